import { CCTools } from '../../base/utils/CCTools.ts';
import { resetOnRestart } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { flag, list, newRecord, number, rowsById, uuidSet } from '../fieldKinds.ts';
import { readRecord, type StoredRecord, takeKnown } from '../saving/storedRecord.ts';
import type { HexStrField } from '../shapes.ts';

export const LOCAL_KEY = 'QV_VESK_LOCAL_202306';

/** A map id, followed by the respawn second of each of its enemy slots. */
type MapSlotRefresh = number[];

/** What only this device knows of the player. */
const fields = {
  dateTag: number(0),
  showView: list<unknown>(),
  /** No banners on this device any more. */
  removeBanner: flag(false),
  /** The expiry of the ad-free time whose reminder is still due; -1 for none. */
  adCardTips: number(-1),
  enemyRefresh: rowsById<MapSlotRefresh>(),
  /** Uuids of gear that is marked as new; then the same for tree and relic gear. */
  eqpRed: uuidSet(),
  treeEqpRed: uuidSet(),
  remainsEqpRed: uuidSet(),
};

export const defaultLocalRecord = () => newRecord(fields);

export const localRecord = resetOnRestart(defaultLocalRecord());

const asideKey = (owner: unknown): string => `${LOCAL_KEY}_${owner}`;

/** The record of who plays now. If another player's is in its place, that is set aside until he is back. */
function readOwn(): StoredRecord | null {
  const { uid } = ServerTool;
  const stored = readRecord(LOCAL_KEY);
  // Older versions, and games without a server, store no owner.
  if (!stored || (stored.owner ?? uid) === uid) return stored;
  CCTools.saveRecord(stored, asideKey(stored.owner));
  return { ...readRecord(asideKey(uid)), removeBanner: stored.removeBanner };
}

export function loadLocalRecord(): void {
  const stored = readOwn();
  if (stored) takeKnown(localRecord, fields, stored);
  ChannelConfig.removeBanner = localRecord.removeBanner;
}

/** Whether a mark of gear has changed since this record was stored. */
const marks = resetOnRestart({ areUnsaved: false });

export function saveLocalRecord(): void {
  const { uid } = ServerTool;
  marks.areUnsaved = !CCTools.saveRecord(uid < 0 ? localRecord : { ...localRecord, owner: uid }, LOCAL_KEY);
}

/** Deletes the stored local record; the one in memory stays. */
export function removeLocalRecord(): void {
  CCTools.removeRecord(LOCAL_KEY);
  marks.areUnsaved = false;
}

/** The marks are stored by the next save of the game record, right after the gear to which they belong. */
export function setGearMarks(field: 'eqpRed' | 'treeEqpRed' | 'remainsEqpRed', uuids: HexStrField): void {
  if (localRecord[field] === uuids) return;
  localRecord[field] = uuids;
  marks.areUnsaved = true;
}

export function saveGearMarks(): void {
  if (marks.areUnsaved) saveLocalRecord();
}

export function refreshLocalRecord(): void {
  localRecord.showView = [];
  saveLocalRecord();
}

export function setEnemyRefresh(rows: MapSlotRefresh[]): void {
  localRecord.enemyRefresh = rows;
}

export const getEnemyRefresh = (): MapSlotRefresh[] => localRecord.enemyRefresh;

export function removeBanner(): void {
  localRecord.removeBanner = true;
  saveLocalRecord();
}
