import { CCTools } from '../../base/utils/CCTools.ts';
import { resetOnRestart } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { readRecord, takeKnown } from '../saving/storedRecord.ts';
import type { HexStrField } from '../shapes.ts';

export const LOCAL_KEY = 'QV_VESK_LOCAL_202306';

/** A map, and for each of its places the second in which a foe returns there. */
type MapSlotRefresh = number[];

/** Marks that belong to this device, not to the account. */
export interface LocalRecord {
  dateTag: number;
  showView: unknown[];
  /** No banners on this device any more. */
  removeBanner: boolean;
  /** The end of the ad-free time of which the player is still to be told; -1 for none. */
  adCardTips: number;
  enemyRefresh: MapSlotRefresh[];
  /** Uuids of gear that is marked as new, 10 bits each; then the same for tree and relic gear. */
  eqpRed: HexStrField;
  treeEqpRed: HexStrField;
  remainsEqpRed: HexStrField;
}

export const defaultLocalRecord = (): LocalRecord => ({
  dateTag: 0,
  showView: [],
  removeBanner: false,
  adCardTips: -1,
  enemyRefresh: [],
  eqpRed: '',
  treeEqpRed: '',
  remainsEqpRed: '',
});

export const localRecord = resetOnRestart(defaultLocalRecord());

export function loadLocalRecord(): void {
  const stored = readRecord(LOCAL_KEY);
  if (stored) takeKnown(localRecord, stored);
  ChannelConfig.removeBanner = localRecord.removeBanner;
}

export const saveLocalRecord = (): void => void CCTools.saveRecord(localRecord, LOCAL_KEY);

/** Deletes what is stored; the marks of this run stay. */
export const removeLocalRecord = (): void => CCTools.removeRecord(LOCAL_KEY);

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
