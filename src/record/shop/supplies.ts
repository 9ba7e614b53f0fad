import { isAvailable } from '../../base/data/availability.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { getValueFromHexStr, setValueToHexStr } from '../../base/utils/tools/hexFields.ts';
import { gameRecord } from '../live.ts';
import { getUserLv } from '../progress/level.ts';
import { checkCardReward } from '../resources/cards.ts';
import { _setArray } from '../saving/elements.ts';

// What the main shop sold. Nothing here saves: the goods are saved together with their count.

/** How often a supply was bought today, for diamonds or by an ad. */
export const getShopResCount = (id: number): number => gameRecord.shopResCount[id] ?? 0;

export function addShopResCount(id: number, count = 1): void {
  _setArray(gameRecord.shopResCount, id, getShopResCount(id) + count);
}

/** A new day: supplies can be bought again. */
export function refreshShop(): void {
  gameRecord.shopResCount.fill(0);
}

/** Whether a diamond pack was bought before; the first purchase pays double. */
export const isDiamondBuy = (posId: number): boolean => getValueFromHexStr(gameRecord.diamondBuy, posId) === 1;

export function addDiamondBuy(posId: number): void {
  gameRecord.diamondBuy = setValueToHexStr(gameRecord.diamondBuy, posId, 1);
}

/** Whether a supply waits that an ad pays for. */
export const checkShopSupplyAdRed = (): boolean =>
  [...(DbHelper.getDbShopRes()?.values() ?? [])].some(
    (row) => row.adCount > getShopResCount(row.id) && row.level <= getUserLv() && isAvailable(row),
  );

/** Whether a privilege card has something to collect. */
export const checkShopCardRed = (): boolean => [...(DbHelper.getDbCard()?.keys() ?? [])].some(checkCardReward);
