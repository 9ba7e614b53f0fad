import { GD } from '../../base/define/GD.ts';
import { addResInfoByParam, type ResInfo } from '../../base/utils/rewardLists.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { localRecord, saveLocalRecord } from '../device/localRecord.ts';
import { gameRecord } from '../live.ts';
import { _setImportantKeyArray } from '../saving/elements.ts';
import { _saveGameRecord } from '../saving/save.ts';

const DAY = 86_400_000;
/** Nobody buys so many days; only the perk for life lasts longer. */
const LONG = 1000 * DAY;
/** The time without ads. */
const AD_FREE = 0;

/** When a perk ends, by the server's clock; 0 when there was none. */
export const getResTime = (id: number): number => gameRecord.resTime[id] ?? 0;

export const _setResTime = (id: number, end: number): boolean => _setImportantKeyArray('resTime', id, end);

/** Moves the end of a perk; one that is over begins anew. */
function moveEnd(id: number, days: number): boolean {
  const end = Math.floor(Math.max(getResTime(id), ServerTool.timestamp) + days * DAY);
  if (!_setResTime(id, end)) return false;
  if (id === AD_FREE) {
    localRecord.adCardTips = end;
    saveLocalRecord();
  }
  return true;
}

/** Extends a perk by days or parts of them. It is never announced. */
export function addResTime(id: number, days: number, save = true, _toast = true, out: ResInfo[] = []): ResInfo[] {
  if (days <= 0 || !moveEnd(id, days)) return out;
  _saveGameRecord(save);
  ChannelConfig.skipAd = checkAdFree();
  return addResInfoByParam(GD.ResType.TimeItem, id, 1, out);
}

/** Shortens a perk, for developers. */
export const reduceResTime = (id: number, days: number): void => void moveEnd(id, -days);

// --- time without ads

/** Milliseconds that are left of it. */
const adFreeTime = (): number => getResTime(AD_FREE) - ServerTool.timestamp;

/** Whether the player sees no ads now. */
export const checkAdFree = (): boolean => adFreeTime() > 0;

/** Whether the player never sees ads again. */
export const checkAdLifelong = (): boolean => adFreeTime() > LONG;

/** Whether ads come back within a day, as after the trial. */
export const checkAdTry = (): boolean => checkAdFree() && adFreeTime() < DAY;

/** Whether the player is to be told that it is over; true only once for each time that was extended. */
export function checkAdCardTips(): boolean {
  if (checkAdFree() || getResTime(AD_FREE) !== localRecord.adCardTips) return false;
  localRecord.adCardTips = -1;
  saveLocalRecord();
  return true;
}
