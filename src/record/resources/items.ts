import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { isNatural, isPosInt } from '../../base/utils/tools/numbers.ts';
import { TDUtils } from '../../online/analytics/TDUtils.ts';
import { gameRecord } from '../live.ts';
import { _setImportantKeyArray } from '../saving/elements.ts';
import { _saveGameRecord } from '../saving/save.ts';

const { ItemId } = GD;

/** The items whose capacity the warehouse raises. */
const STORED: readonly number[] = [ItemId.Meat, ItemId.Wood, ItemId.Crystal];

export const getResItemCount = (id: number): number => gameRecord.resItem[id] ?? 0;

export const checkResItem = (id: number, count: number): boolean => getResItemCount(id) >= count;

/** An item's capacity; 0 for no limit. */
export function getResMax(id: number): number {
  const max = DBManager.getCurrencyData(id)?.max ?? -1;
  if (max < 0) return 0;
  return STORED.includes(id) ? max + (DBManager.getWarehouseData(gameRecord.wareHouseLv)?.limit ?? 0) : max;
}

/** Whether the player has as much of an item as he can hold. */
export const isResFull = (id: number): boolean => getResMax(id) > 0 && getResItemCount(id) >= getResMax(id);

export const _setResItem = (id: number, count: number): boolean => _setImportantKeyArray('resItem', id, count);

/** Sets a count outright, for items that can be owned. */
export function setResItem(id: number, count: number, save = true, refresh = true): void {
  const row = DBManager.getCurrencyData(id);
  if (!isNatural(count, false) || !row || row.dropId >= 0 || !_setResItem(id, count)) return;
  _saveGameRecord(save);
  if (refresh) GConfig.emitEvent(GD.OnMessage.RefreshItem, id);
}

/** Spends items; false when there are too few. */
export function reduceResItem(id: number, count: number, save = true, refresh = true, report = true): boolean {
  if (!isPosInt(count, false)) return true;
  const left = getResItemCount(id) - count;
  if (left < 0 || !_setResItem(id, left)) return false;
  if (id === ItemId.Diamond) gameRecord.dc += count;
  _saveGameRecord(save);
  if (refresh) GConfig.emitEvent(GD.OnMessage.RefreshItem, id);
  if (report) TDUtils.resChange(GD.GainPath.Game, id, 1, count, left);
  return true;
}
