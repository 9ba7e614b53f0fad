import type { Reward } from '../../base/tables/columns.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GViewTop } from '../GViewTop.ts';

type Price = readonly Readonly<Reward>[];

/** Whether the player can pay a price so many times. If not, the first item that is short is reported. */
export function checkPrice(price: Price, times = 1): boolean {
  const short = price.find(({ id, count }) => !GRecord.checkResItem(id, count * times));
  if (short) GViewTop.itemNotEnough(short.id, short.count * times);
  return !short;
}

/** How many times the player can pay a price, up to a limit. */
export const timesAffordable = (price: Price, limit: number): number =>
  Math.min(limit, ...price.map(({ id, count }) => Math.floor(GRecord.getResItemCount(id) / count)));

/** Pays a price and grants the goods in one save. Returns false, with the shortage reported, if it cannot be paid. */
export function buy(price: Price, grant: () => void, times = 1): boolean {
  if (!checkPrice(price, times)) return false;
  GRecord.savingOnce(() => {
    for (const { id, count } of price) GRecord.reduceResItem(id, count * times, false);
    grant();
    GRecord.saveGameRecord();
  });
  return true;
}
