import { DbHelper } from '../../base/data/DbHelper.ts';
import { getTimeDateIntTag } from '../../base/utils/tools/dates.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { countDays } from '../calendar/countDays.ts';
import { addPacked, getPacked } from '../saving/packed.ts';

// Weekly purchase counts of the abyss, boss and pub exchange shops. The caller saves.

/** How often something was bought this week. */
export const getChAbyssBuy = (goods: number): number => getPacked('chBuy', goods);
export const addChAbyssBuy = (goods: number, count = 1): void => addPacked('chBuy', goods, count);

export const getChBossBuy = (goods: number): number => getPacked('chBuy2', goods);
export const addChBossBuy = (goods: number, count = 1): void => addPacked('chBuy2', goods, count);

export const getPubBuy = (goods: number): number => getPacked('pubBuy', goods);
export const addPubBuy = (goods: number, count = 1): void => addPacked('pubBuy', goods, count);

/** Whole weeks since `ABYSS_SHOP_WEEK`; the shops choose their goods by it. */
export const getChShopWeek = (): number =>
  Math.floor(countDays(DbHelper.getConstNumber('ABYSS_SHOP_WEEK'), getTimeDateIntTag(ServerTool.timestamp)) / 7);
