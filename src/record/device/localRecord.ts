import { CCTools } from '../../base/utils/CCTools.ts';
import { resetOnRestart } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { notFarAhead } from '../calendar/wrongClock.ts';
import { flag, list, newRecord, number, rowsById, uuidSet } from '../fieldKinds.ts';
import { readRecord, takeKnown } from '../saving/storedRecord.ts';
import type { HexStrField } from '../shapes.ts';

export const LOCAL_KEY = 'QV_VESK_LOCAL_202306';

/** A map id, followed by the respawn second of each of its enemy slots. */
type MapSlotRefresh = number[];

/** State that belongs to this device, not to the account. */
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

export function loadLocalRecord(): void {
  const stored = readRecord(LOCAL_KEY);
  if (stored) takeKnown(localRecord, fields, stored);
  localRecord.enemyRefresh = localRecord.enemyRefresh.map(([map, ...seconds]) => [
    map,
    ...seconds.map((second) => notFarAhead(second, 'seconds')),
  ]);
  ChannelConfig.removeBanner = localRecord.removeBanner;
}

/** Whether a mark of gear has changed since this record was stored. */
const marks = resetOnRestart({ areUnsaved: false });

export function saveLocalRecord(): void {
  marks.areUnsaved = !CCTools.saveRecord(localRecord, LOCAL_KEY);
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
