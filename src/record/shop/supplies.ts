import { isAvailable } from '../../base/data/availability.ts';
import type { ShopResData } from '../../base/tables/shop.ts';
import { hasExWeapon } from '../gear/exclusiveWeapons.ts';
import { gameRecord } from '../live.ts';
import { getUserLv } from '../progress/level.ts';
import { checkCardReward } from '../resources/cards.ts';
import { rowsOf } from '../rowsOf.ts';
import { _setArray } from '../saving/elements.ts';
import { getPacked, setPacked } from '../saving/packed.ts';
import { isIaOpen } from '../world/objects.ts';

// Purchase counts of the main shop. Nothing here saves: the goods are saved together with their count.

/** How often a supply was bought today, for diamonds or by an ad. */
export const getShopResCount = (id: number): number => gameRecord.shopResCount[id] ?? 0;

export function addShopResCount(id: number, count = 1): void {
  _setArray(gameRecord.shopResCount, id, getShopResCount(id) + count);
}

/** Daily reset: supplies can be bought again. */
export function refreshShop(): void {
  gameRecord.shopResCount.fill(0);
}

/** Whether a diamond pack was bought before; the first purchase pays double. */
export const isDiamondBuy = (posId: number): boolean => getPacked('diamondBuy', posId) === 1;
export const addDiamondBuy = (posId: number): void => setPacked('diamondBuy', posId, 1);

/** Whether the player has the level for a supply, and the house or a weapon that takes it. */
export const isSupplyOnSale = ({ level, house, weapon }: ShopResData): boolean =>
  level <= getUserLv() && (house < 0 || isIaOpen(house) === 1) && (weapon < 0 || hasExWeapon(weapon));

/** Whether a supply is still available for an ad today. */
export const checkShopSupplyAdRed = (): boolean =>
  rowsOf('ShopResData').some((row) => row.adCount > getShopResCount(row.id) && isSupplyOnSale(row) && isAvailable(row));

/** Whether a privilege card has something to collect. */
export const checkShopCardRed = (): boolean => rowsOf('CardData').some(({ id }) => checkCardReward(id));
