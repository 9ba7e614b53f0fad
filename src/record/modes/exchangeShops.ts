import { DbHelper } from '../../base/data/DbHelper.ts';
import { getTimeDateIntTag } from '../../base/utils/tools/dates.ts';
import { getValueFromHexStr, setValueToHexStr } from '../../base/utils/tools/hexFields.ts';
import { countDays } from '../calendar/countDays.ts';
import { gameRecord } from '../live.ts';
import { ports } from '../ports.ts';

// What the abyss and the daily boss pay with buys goods that change with the week. Whoever sells them saves.

type Purchases = 'chBuy' | 'chBuy2';

const countOf = (purchases: Purchases, goods: number): number => getValueFromHexStr(gameRecord[purchases], goods, 8);

function add(purchases: Purchases, goods: number, count: number): void {
  const bought = countOf(purchases, goods) + count;
  gameRecord[purchases] = setValueToHexStr(gameRecord[purchases], goods, bought, 8);
}

/** How often something was bought this week. */
export const getChAbyssBuy = (goods: number): number => countOf('chBuy', goods);
export const addChAbyssBuy = (goods: number, count = 1): void => add('chBuy', goods, count);

export const getChBossBuy = (goods: number): number => countOf('chBuy2', goods);
export const addChBossBuy = (goods: number, count = 1): void => add('chBuy2', goods, count);

/** The week of the goods on sale, counted from the design's first one. */
export const getChShopWeek = (): number =>
  Math.floor(countDays(DbHelper.getConstNumber('ABYSS_SHOP_WEEK'), getTimeDateIntTag(ports.ServerTool.timestamp)) / 7);
