import { GD } from '../../base/define/GD.ts';
import { gameRecord } from '../live.ts';
import { rowsOf } from '../rowsOf.ts';
import { addResItem } from './addResItem.ts';
import { getResItemCount } from './items.ts';

/** Daily reset: tops up the items that regenerate. The ticket of a run that has not begun counts, as it may come back. */
export function refreshCurrency(): void {
  const [type, ticket] = gameRecord.heldTicket;
  for (const { id, limit, recover } of rowsOf('DailyCurrencyData')) {
    const isHeld = type === GD.ResType.Item && ticket === id;
    const missing = limit - getResItemCount(id) - Number(isHeld);
    if (missing > 0) addResItem(id, Math.min(missing, recover), { save: false, toast: false });
  }
}

/** How much the player got today of an item that has a daily limit. */
export const getLimNum = (item: number): number => gameRecord.limNums[gameRecord.limIds.indexOf(item)] ?? 0;

export function addLimNum(item: number, count: number): void {
  const { limIds, limNums } = gameRecord;
  if (!limIds.includes(item)) limIds.push(item);
  limNums[limIds.indexOf(item)] = getLimNum(item) + count;
}
