import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { PubShopData } from '../../base/tables/challenges.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { TDUtils } from '../../online/analytics/TDUtils.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { isOffered } from '../../record/heroes/offered.ts';
import { rowsOf } from '../../record/rowsOf.ts';

const { ItemId, ResType } = GD;
const HOUR = 3_600_000;

export const ExchangeShopType = { Abyss: 0, Boss: 1, Pub: 2 } as const;
export type ExchangeShopType = (typeof ExchangeShopType)[keyof typeof ExchangeShopType];

/** A row of any exchange shop. Only those of the abyss have a lock. */
export type Goods = PubShopData & { readonly unlock?: number };

interface ExchangeShop {
  table: 'ChAbyssShop' | 'BossChShop' | 'PubShopData';
  currency: number;
  /** This week's purchases of a row. */
  bought(id: number): number;
  addBought(id: number, count: number): void;
  report(id: number, count: number): void;
}

export const EXCHANGE_SHOPS: Readonly<Record<ExchangeShopType, ExchangeShop>> = {
  [ExchangeShopType.Abyss]: {
    table: 'ChAbyssShop',
    currency: ItemId.AbExchangeCoin,
    bought: GRecord.getChAbyssBuy,
    addBought: GRecord.addChAbyssBuy,
    report: TDUtils.shopAbyssBuy,
  },
  [ExchangeShopType.Boss]: {
    table: 'BossChShop',
    currency: ItemId.ChBossExchangeCoin,
    bought: GRecord.getChBossBuy,
    addBought: GRecord.addChBossBuy,
    report: TDUtils.shopBossBuy,
  },
  [ExchangeShopType.Pub]: {
    table: 'PubShopData',
    currency: ItemId.PubScore,
    bought: GRecord.getPubBuy,
    addBought: GRecord.addPubBuy,
    report: TDUtils.shopPubBuy,
  },
};

/** False for the pieces and the tree gear of a hero whom this build does not have. */
function isSold({ type, id }: ResInfo): boolean {
  if (type === ResType.Hero) return isOffered(id);
  const hero = type === ResType.TreeEquip ? (DBManager.getTreeEquipData(id)?.heroId ?? -1) : -1;
  return hero < 0 || isOffered(hero);
}

/** The goods of a shop in the order of their cells: the permanent ones, and those that are on sale this week. */
export const goodsOnSale = (shop: ExchangeShopType, isThisWeeks: (goods: Goods) => boolean): Goods[] =>
  rowsOf(EXCHANGE_SHOPS[shop].table)
    .filter((goods) => (goods.week < 0 || isThisWeeks(goods)) && isSold(goods.res))
    .sort((one, other) => one.sort - other.sort);

/**
 * The goods on sale by the server's answer, a JSON list of this week's ids. An empty text lists none, so the permanent
 * goods are left. Nothing is on sale if the answer is missing or unreadable.
 */
export function goodsListedIn(shop: ExchangeShopType, answer: string | null): Goods[] {
  if (answer === null) return [];
  try {
    const ids: unknown = JSON.parse(answer || '[]') ?? [];
    if (!Array.isArray(ids)) throw new Error('not a list');
    return goodsOnSale(shop, ({ id }) => ids.includes(id));
  } catch (error) {
    CCTools.error('Unreadable list of goods', answer, error);
    return [];
  }
}

/** The time until the new week. A started hour counts as a whole one. */
export function timeToMonday(): [days: number, hours: number] {
  const now = ServerTool.timestamp;
  const hours = Math.ceil((JSTools.getNextMonday(now).getTime() - now) / HOUR);
  return [Math.floor(hours / 24), hours % 24];
}

/** Says in how many days and hours the goods and their limits are renewed. */
export const restockText = (): string => DictManager.getFormatString('lb_refresh_time', ...timeToMonday());
