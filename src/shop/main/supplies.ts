import { DBManager } from '../../base/data/DBManager.ts';
import type { ShopResData } from '../../base/tables/shop.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';

/** The section of a row of `ShopResData`. */
export const ShopResPos = { Card: 0, Gift: 1, Coin: 2, Ticket: 3, Map: 4, Item: 5, Diamond: 6 } as const;

/** The sections of the supply page, from the top. */
export const SUPPLY_SECTIONS = [
  { pos: ShopResPos.Coin, title: 'title_shop_gold' },
  { pos: ShopResPos.Ticket, title: 'title_shop_ticket' },
  { pos: ShopResPos.Map, title: 'title_shop_map' },
  { pos: ShopResPos.Item, title: 'title_shop_res' },
] as const;

/** What one purchase gives. Maps are those that suit the team's level. */
export function goodsOf({ pos, posId, res }: ShopResData, level: number): ResInfo {
  const dropId = pos === ShopResPos.Map ? DBManager.getLevelData(level)?.shopMap : undefined;
  const drop = dropId === undefined ? null : DBManager.getDropData(dropId);
  return drop ? { type: drop.resType, id: drop.resId[posId] ?? 0, count: 1 } : res;
}

interface QuantityLimits {
  /** The free capacity for the goods. */
  room: number;
  goodsEach: number;
  diamonds: number;
  cost: number;
  leftToday: number;
}

/** The most purchases at once: enough to fill the capacity, as far as the diamonds and the day's limit allow. */
export const maxQuantity = ({ room, goodsEach, diamonds, cost, leftToday }: QuantityLimits): number =>
  Math.min(Math.ceil(room / goodsEach), Math.floor(diamonds / cost), leftToday);
