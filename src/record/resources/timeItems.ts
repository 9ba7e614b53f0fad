import { GD } from '../../base/define/GD.ts';
import { addResInfoByParam, type ResInfo } from '../../base/utils/rewardLists.ts';
import { localRecord, saveLocalRecord } from '../device/localRecord.ts';
import { gameRecord } from '../live.ts';
import { ports } from '../ports.ts';
import { _setImportantKeyArray } from '../saving/elements.ts';
import { _saveGameRecord } from '../saving/save.ts';
import { checkAdFree } from '../world/ads.ts';

const DAY = 86_400_000;
const AD_FREE = 0;

/** When a perk ends, by the server's clock; 0 when there was none. */
export const getResTime = (id: number): number => gameRecord.resTime[id] ?? 0;

export const _setResTime = (id: number, end: number): boolean => _setImportantKeyArray('resTime', id, end);

/** Moves the end of a perk; one that is over begins anew. */
function moveEnd(id: number, days: number): boolean {
  const end = Math.floor(Math.max(getResTime(id), ports.ServerTool.timestamp) + days * DAY);
  if (!Number.isFinite(end) || !_setResTime(id, end)) return false;
  if (id === AD_FREE) {
    localRecord.adCardTips = end;
    saveLocalRecord();
  }
  return true;
}

/** Extends a perk by days or parts of them. It is never announced. */
export function addResTime(id: number, days: number, save = true, _toast = true, out: ResInfo[] = []): ResInfo[] {
  if (!moveEnd(id, days)) return out;
  _saveGameRecord(save);
  ports.ChannelConfig.skipAd = checkAdFree();
  return addResInfoByParam(GD.ResType.TimeItem, id, 1, out);
}

/** Shortens a perk, for developers. */
export const reduceResTime = (id: number, days: number): void => void moveEnd(id, -days);
