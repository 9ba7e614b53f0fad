import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { addResInfoByParam, type ResInfo } from '../../base/utils/rewardLists.ts';
import { isPosInt } from '../../base/utils/tools/numbers.ts';
import { gameRecord } from '../live.ts';
import { _setImportantKeyArray } from '../saving/elements.ts';
import { _saveGameRecord } from '../saving/save.ts';
import type { GainOptions } from './gainOptions.ts';

/** Maps that the player can still enter, by the id of the maze. */
export const getResMapCount = (id: number): number => gameRecord.resMap[id] ?? 0;

export const _setResMap = (id: number, count: number): boolean => _setImportantKeyArray('resMap', id, count);

export function addResMap(id: number, count: number, { save, toast = true, out = [] }: GainOptions = {}): ResInfo[] {
  if (count <= 0 || !_setResMap(id, getResMapCount(id) + count)) return out;
  _saveGameRecord(save);
  if (toast) GConfig.emitEvent(GD.OnMessage.ShowGetResToast, GD.ResType.Map, id, count);
  return addResInfoByParam(GD.ResType.Map, id, count, out);
}

/** False when there are too few. */
export function reduceResMap(id: number, count = 1, save = true): boolean {
  if (!isPosInt(count, false)) return true;
  const left = getResMapCount(id) - count;
  if (left < 0 || !_setResMap(id, left)) return false;
  _saveGameRecord(save);
  return true;
}
