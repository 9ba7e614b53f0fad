import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GViewTop } from '../../screens/GViewTop.ts';

/** Whether the player has all items of a price. If not, it opens the hint of the first one that is lacking. */
export function checkPrice(price: readonly ResInfo[]): boolean {
  const lacking = price.find(({ id, count }) => !GRecord.checkResItem(id, count));
  if (lacking) GViewTop.itemNotEnough(lacking.id, lacking.count);
  return !lacking;
}

/** Spends the items and delivers what they buy, in one save. Returns false if one is lacking. */
export function pay(price: readonly ResInfo[], deliver: () => void): boolean {
  if (!checkPrice(price)) return false;
  GRecord.savingOnce(() => {
    for (const { id, count } of price) GRecord.reduceResItem(id, count);
    deliver();
  });
  return true;
}
