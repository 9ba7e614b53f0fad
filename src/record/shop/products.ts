import { isAvailable } from '../../base/data/availability.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { CCD } from '../../base/define/CCD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { DailyProChargeGift, FirstDiscountGift, ShopResData } from '../../base/tables/shop.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { addResCard, FOR_LIFE, getCardDay } from '../resources/cards.ts';
import { grant } from '../resources/gains.ts';
import { checkResItem } from '../resources/items.ts';
import { addResTime, checkAdLifelong } from '../resources/timeItems.ts';
import { rowsOf } from '../rowsOf.ts';
import { getCurFundRecruitData, getFundGrowData } from '../season/funds.ts';
import { buyNewServerGift } from '../season/newServer.ts';
import { getCurGiftDate } from '../season/seasons.ts';
import { countTask } from '../tasks/counting.ts';
import { addTotalCharge } from './charges.ts';
import { addCurFirstDiscountGift, buyCurFirstDiscountGift, getFirstDiscountGiftMax } from './firstPurchases.ts';
import { addDailyChargeGift, addLimitChargeGift, addWeeklyChargeGift, getLimitChargeGift } from './packs.ts';
import { addDiamondBuy, isDiamondBuy } from './supplies.ts';

// Everything that is sold for money. A live purchase and a restored one are both granted from here.

const { ItemId, OnMessage, ResType, TaskId } = GD;

export interface Product {
  /** In the channel's currency. */
  price: number;
  /** Books the payment. */
  book(): void;
  /** Writes the offer's counter and adds the goods to the record and to `gains`. It does not save. */
  grant(gains: ResInfo[]): void;
  /** What of it a player can buy only once. */
  unique: readonly Unique[];
}

/** The id of an item or a name such as "card 1", and whether the player has it. */
type Unique = readonly [thing: number | string, isOwned: () => boolean];

/** The store's id of an offer and the id of its price. */
export interface Sale {
  readonly prodId: string;
  readonly priceId: number;
}

const AD_FREE = 0;
const LIFELONG_DAYS = 99_999;
const CARDS = [0, 1, 2];

/** Offers that no table lists. The Bramor channels have products and prices of their own. */
const AD_FREE_SALES = {
  standard: {
    week: { prodId: 'jf52', priceId: 0 },
    lifelong: { prodId: 'jf35_1', priceId: 2 },
    bundle: { prodId: 'jf42', priceId: 9, oldPriceId: 18 },
  },
  bramor: {
    week: { prodId: 'jf72', priceId: 2 },
    lifelong: { prodId: 'jf70', priceId: 3 },
    bundle: { prodId: 'jf71', priceId: 21, oldPriceId: 22 },
  },
} as const;

export const BATTLE_PASS_SALE: Sale = { prodId: 'jf36', priceId: 3 };

export const isBramorChannel = (): boolean =>
  ChannelConfig.channel === CCD.ChannelId.Bramor || ChannelConfig.channel === CCD.ChannelId.BramorTest;

/** How this build sells ad-free time, alone and in the bundle with all cards. */
export const adFreeSales = () => AD_FREE_SALES[isBramorChannel() ? 'bramor' : 'standard'];

function product(priceId: number, grant: Product['grant'], unique: Product['unique'] = []): Product {
  const price = ChannelConfig.getPrice(priceId);
  return { price, book: () => addTotalCharge(price), grant, unique };
}

function addGoods(goods: readonly ResInfo[], gains: ResInfo[]): void {
  grant(goods, { save: false, toast: false, out: gains, gainPath: GD.GainPath.Recharge });
}

const addMarkers = (items: readonly number[], gains: ResInfo[]): void =>
  addGoods(
    items.map((id) => ({ type: ResType.Item, id, count: 1 })),
    gains,
  );

function adFree({ priceId }: Sale, days: number, cards: readonly number[] = []): Product {
  const grant = (gains: ResInfo[]) => {
    addResTime(AD_FREE, days, { save: false, toast: false, out: gains });
    for (const card of cards) addResCard(card, { save: false, toast: false, out: gains });
    GConfig.emitEvent(OnMessage.RefreshViewChest);
    GConfig.emitEvent(OnMessage.RefreshShopCard);
    GConfig.emitEvent(OnMessage.RefreshShopTgRed);
  };
  return product(priceId, grant, days === LIFELONG_DAYS ? [['adFree', checkAdLifelong], ...lifelongCards(cards)] : []);
}

/** Those of the cards that never run out; the others can be renewed at any time. */
const lifelongCards = (cards: readonly number[]): Unique[] =>
  cards
    .filter((id) => DBManager.getCardData(id)?.count === FOR_LIFE)
    .map((id) => [`card ${id}`, () => getCardDay(id) === FOR_LIFE]);

const marker = (item: number): Unique => [item, () => checkResItem(item, 1)];

function card(id: number, priceId: number): Product {
  const grant = (gains: ResInfo[]) => {
    addResCard(id, { save: false, toast: false, out: gains });
    GConfig.emitEvent(OnMessage.RefreshShopTgRed);
  };
  return product(priceId, grant, lifelongCards([id]));
}

const diamondPack = ({ priceId, posId, res }: ShopResData): Product =>
  product(priceId, (gains) => {
    countTask(TaskId.ShopBuy, 1, -1, false);
    const count = isDiamondBuy(posId) ? res.count : 2 * res.count;
    addDiamondBuy(posId);
    addGoods([{ ...res, count }], gains);
  });

type Pack = Pick<DailyProChargeGift, 'id' | 'res'>;

/** One or more packs of the charge shop; `count` notes the purchase of each. */
const chargePacks = (priceId: number, packs: readonly Pack[], count: (id: number) => void): Product =>
  product(priceId, (gains) => {
    for (const { id, res } of packs) {
      count(id);
      addGoods(res, gains);
    }
    GConfig.emitEvent(OnMessage.RefreshChargeRed);
  });

/** Row 0 stands alone and rows 1 to 3 are pages 0 to 2. These purchases count as a task, but towards no total. */
function firstDiscount({ id, priceId, reward_1, reward_2, reward_3 }: FirstDiscountGift): Product {
  const page = Math.max(0, id - 1);
  const grant = (gains: ResInfo[]) => {
    // Only the first order opens the days that follow. Another one that was paid brings all goods at once.
    const isFirst = getFirstDiscountGiftMax(page) === 0;
    if (isFirst) {
      buyCurFirstDiscountGift(page);
      addCurFirstDiscountGift(page);
    }
    addGoods(isFirst ? reward_1 : [...reward_1, ...reward_2, ...reward_3], gains);
    GConfig.emitEvent(OnMessage.RefreshFirstDiscount);
    GConfig.emitEvent(OnMessage.RefreshFirstDisExtra);
  };
  const unique: Unique = [`discount ${page}`, () => getFirstDiscountGiftMax(page) > 0];
  return { ...product(priceId, grant, [unique]), book: () => countTask(TaskId.Charge) };
}

interface TrackOffer {
  readonly prodId: readonly string[];
  readonly priceId: readonly number[];
}

/**
 * The products of a pass or a fund: its advanced track, its luxury track, and both. The running offer comes first, as
 * others may have the same products at other prices. Their orders may still be open.
 */
function* tracks(
  running: TrackOffer | null,
  others: readonly TrackOffer[],
  advanced: number,
  luxury: number,
): Generator<Entry> {
  for (const { prodId, priceId } of running ? [running, ...others] : others) {
    for (const [index, markers] of [[advanced], [luxury], [advanced, luxury]].entries()) {
      const grant = (gains: ResInfo[]) => {
        addMarkers(markers, gains);
        GConfig.emitEvent(OnMessage.RefreshDailyTask);
      };
      yield [prodId[index], product(priceId[index], grant, markers.map(marker))];
    }
  }
}

type Entry = readonly [prodId: string, product: Product];

/** The table of products. Limited packs share product ids, so only the one that `subId` names is listed. */
function* products(subId: number): Generator<Entry> {
  // Support corrects a player's totals with this order; its sub id is the amount.
  yield ['charge_fix', { price: subId, book: () => addTotalCharge(subId), grant() {}, unique: [] }];

  for (const { week, lifelong, bundle } of Object.values(AD_FREE_SALES)) {
    yield [week.prodId, adFree(week, 7)];
    yield [lifelong.prodId, adFree(lifelong, LIFELONG_DAYS)];
    yield [bundle.prodId, adFree(bundle, LIFELONG_DAYS, CARDS)];
  }

  yield [
    BATTLE_PASS_SALE.prodId,
    product(BATTLE_PASS_SALE.priceId, (gains) => addMarkers([ItemId.VipBattlePass], gains), [
      marker(ItemId.VipBattlePass),
    ]),
  ];
  yield* tracks(getCurGiftDate(), rowsOf('GiftDateData'), ItemId.giftReward1, ItemId.giftReward2);
  yield* tracks(getFundGrowData(), rowsOf('FundGrowData'), ItemId.FundGrowAdv, ItemId.FundGrowLux);
  yield* tracks(getCurFundRecruitData(), rowsOf('FundRecruitData'), ItemId.FundRecruitAdv, ItemId.FundRecruitLux);

  for (const row of rowsOf('FirstDiscountGift')) yield [row.prodId, firstDiscount(row)];
  for (const row of rowsOf('ShopResData').filter(isAvailable)) yield [row.prodId, diamondPack(row)];
  for (const { id, priceId, prodId, prodIdRe } of rowsOf('CardData')) {
    yield [prodId, card(id, priceId)];
    yield [prodIdRe, card(id, priceId)];
  }

  for (const row of rowsOf('DailyChargeGift').filter(isAvailable)) {
    yield [row.prodId, chargePacks(row.priceId, [row], addDailyChargeGift)];
  }
  const deals = rowsOf('DailyProChargeGift');
  for (const row of deals) {
    yield [row.prodId, chargePacks(row.priceId, [row], addDailyChargeGift)];
    yield [row.buyAllProdId, chargePacks(row.buyAllPriceId, deals, addDailyChargeGift)];
  }
  for (const row of rowsOf('WeeklyChargeGift').filter(isAvailable)) {
    yield [row.prodId, chargePacks(row.priceId, [row], addWeeklyChargeGift)];
  }

  for (const { id, prodId, priceId, reward } of rowsOf('NewServerGift').filter(isAvailable)) {
    const grant = (gains: ResInfo[]) => {
      buyNewServerGift(id);
      addGoods(reward, gains);
    };
    yield [prodId, product(priceId, grant)];
  }

  const limited = DBManager.getLimitChargeGift(subId);
  if (limited && isAvailable(limited)) {
    const grant = (gains: ResInfo[]) => {
      addLimitChargeGift(limited.id);
      addGoods(limited.res, gains);
    };
    const unique: Unique = [`pack ${limited.id}`, () => getLimitChargeGift(limited.id)];
    yield [limited.prodId, product(limited.priceId, grant, limited.limit > 0 ? [unique] : [])];
  }
}

/** Whether both products have the same thing that a player can buy only once. */
export const sharesUnique = (one: Product, other: Product | null): boolean =>
  one.unique.some(([thing]) => other?.unique.some(([same]) => same === thing));

/** Whether the player already has something of it that can be bought only once. */
export const isOwned = ({ unique }: Product): boolean => unique.some(([, isThere]) => isThere());

/** What the tables hold where a row sells nothing. */
const NO_PRODUCT = 'null';

/** Null for a product that this build does not sell. */
export function findProduct(prodId: string, subId = 0): Product | null {
  if (prodId === NO_PRODUCT) return null;
  for (const [id, found] of products(subId)) if (id === prodId) return found;
  return null;
}
