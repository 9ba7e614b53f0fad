import { GD } from '../../base/define/GD.ts';
import { addResInfoByParam, type ResInfo } from '../../base/utils/rewardLists.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { localRecord, saveLocalRecord } from '../device/localRecord.ts';
import { gameRecord } from '../live.ts';
import { _setImportantKeyArray } from '../saving/elements.ts';
import { _saveGameRecord } from '../saving/save.ts';
import type { GainOptions } from './gainOptions.ts';

const DAY = 86_400_000;
/** More time than this counts as lifelong. */
const LIFELONG = 1000 * DAY;
/** The id of the ad-free time. */
const AD_FREE = 0;

/** When a perk ends, by the server's clock; 0 when there was none. */
export const getResTime = (id: number): number => gameRecord.resTime[id] ?? 0;

export const _setResTime = (id: number, end: number): boolean => _setImportantKeyArray('resTime', id, end);

/** Moves the expiry of a perk. An expired one counts from now. */
function moveEnd(id: number, days: number): boolean {
  const end = Math.floor(Math.max(getResTime(id), ServerTool.timestamp) + days * DAY);
  if (!_setResTime(id, end)) return false;
  if (id === AD_FREE) {
    localRecord.adCardTips = end;
    saveLocalRecord();
  }
  return true;
}

/** Extends a perk by days, which may be fractional. It shows no toast. */
export function addResTime(id: number, days: number, { save, out = [] }: GainOptions = {}): ResInfo[] {
  if (days <= 0 || !moveEnd(id, days)) return out;
  _saveGameRecord(save);
  ChannelConfig.skipAd = checkAdFree();
  return addResInfoByParam(GD.ResType.TimeItem, id, 1, out);
}

/** Shortens a perk, for developers. */
export const reduceResTime = (id: number, days: number): void => void moveEnd(id, -days);

// --- ad-free time

/** The milliseconds that are left. */
const adFreeTime = (): number => getResTime(AD_FREE) - ServerTool.timestamp;

/** Whether the ad-free time is running. */
export const checkAdFree = (): boolean => adFreeTime() > 0;

/** Whether the ad-free time is lifelong. */
export const checkAdLifelong = (): boolean => adFreeTime() > LIFELONG;

/** Whether less than a day of ad-free time is left, as during the trial. */
export const checkAdTry = (): boolean => checkAdFree() && adFreeTime() < DAY;

/** Whether the reminder that the ad-free time has ended is due. It returns true once for each expiry. */
export function checkAdCardTips(): boolean {
  if (checkAdFree() || getResTime(AD_FREE) !== localRecord.adCardTips) return false;
  localRecord.adCardTips = -1;
  saveLocalRecord();
  return true;
}
