import { Path } from '../define/assets/paths.ts';
import { Rare } from '../define/game/gear.ts';
import {
  channels,
  choice,
  day,
  flag,
  frame,
  idOf,
  idOrNone,
  list,
  price,
  product,
  type Row,
  real,
  reward,
  text,
  whole,
  words,
} from './columns.ts';

/** Prices. Code names the ids 0, 2, 3, 5, 8, 9, 18, 20, 21 and 22. */
export const ChargeGiftPrice = {
  /** Key of the row. */
  id: whole,
  /** In yuan. */
  price_1: real,
  /** In dollars. */
  price_2: real,
};
export interface ChargeGiftPrice extends Row<typeof ChargeGiftPrice> {
  /** The price in the currency of a channel's `priceId`. */
  [column: `price_${number}`]: number | undefined;
}

/** What stores sell. */
export const ShopGoodsList = {
  /** The id under which a store sells it. */
  key: text,
  /** Told to the store and to analytics. */
  name: text,
  /** The publisher's own id for it. */
  good_id: text.or('null'),
};
export interface ShopGoodsList extends Row<typeof ShopGoodsList> {}

/** Diamond packs and supplies. */
export const ShopResData = {
  /** Records hold a count for each id: keep it small. */
  id: whole,
  /** The builds that have it. */
  channel: channels,
  /** The section: cards 0, gifts 1, coins 2, tickets 3, maps 4, items 5, diamonds 6. */
  pos: choice([0, 1, 2, 3, 4, 5, 6]),
  /** A diamond pack's own place for the double first purchase; a map's place in the drop of the player's level. */
  posId: whole.or(0),
  /** The player's level from which a supply is sold. */
  level: whole.or(0),
  /** The house that takes a supply, which is sold once it stands; -1 for none. */
  house: idOrNone('InteractData').or(-1),
  /** The class of heroes whose own weapons take a supply, which is sold once the player has one; -1 for none. */
  weapon: choice([-1, 0, 1, 2]).or(-1),
  /** What one purchase gives. */
  res: reward,
  /** Diamonds for a supply. */
  cost: whole.or(0),
  /** How often a day a supply is sold; 0 without limit. */
  count: whole.or(0),
  /** How many of them an ad pays for. */
  adCount: whole.or(0),
  /** A diamond pack's price. */
  priceId: idOrNone('ChargeGiftPrice').or(-1),
  /** A diamond pack's product. */
  prodId: product.or('null'),
  /** Replaces the icon of the goods. */
  icon: frame(Path.ShopIcon).or('null'),
  /** The colour of the cell. */
  color: text,
  /** Shown as more for the money before the first purchase. */
  proportion: whole.or(0),
  /** Shown on the corner; 0 for none. */
  discount: whole.or(0),
};
export interface ShopResData extends Row<typeof ShopResData> {}

/** What packs that are sold for money have in common. */
const pack = {
  /** The builds that have it. */
  channel: channels,
  /** What it costs. */
  priceId: price,
  /** What the store sells. */
  prodId: product,
};

/** A pack that is sold again each day or week. */
const repeatedPack = {
  /** Records hold a count for each id: keep it small. */
  id: whole,
  ...pack,
  /** Shown name. */
  name: words,
  /** What is sold. */
  res: list(reward),
  /** How often, up to 15. */
  limit: whole,
  /** The player's level from which it is sold. */
  userLv: whole.or(0),
  /** The order of the cells. */
  sort: whole,
  /** Whether an ad pays for the first. */
  canAd: flag.or(false),
  /** The colour of the cell. */
  bgIndex: whole,
  /** Above 0 it is marked as part of an activity. */
  act: whole.or(0),
};

/** Packs of the day. Their ids differ from those of `DailyProChargeGift`. */
export const DailyChargeGift = repeatedPack;
export interface DailyChargeGift extends Row<typeof DailyChargeGift> {}

/** Packs of the week. */
export const WeeklyChargeGift = repeatedPack;
export interface WeeklyChargeGift extends Row<typeof WeeklyChargeGift> {}

/** Cheap packs of the day, sold one by one or all together. */
export const DailyProChargeGift = {
  /** Row 6 sells them all. */
  id: whole,
  ...pack,
  /** Shown name. */
  name: words,
  /** What is sold, alone or with all other packs. The first is the main thing. */
  res: list(reward),
  /** What is shown beside it. */
  showRes: list(reward),
  /** How often, up to 15. */
  limit: whole,
  /** The price that is crossed out. */
  priceIdOld: price,
  /** The picture behind it, 0 and up. */
  bgIndex: whole,
  /** Row 6: the product that is all packs. */
  buyAllProdId: product.or('null'),
  /** Row 6: its price. */
  buyAllPriceId: idOrNone('ChargeGiftPrice').or(-1),
  /** Row 6: its price that is crossed out. */
  buyAllIdOld: idOrNone('ChargeGiftPrice').or(-1),
};
export interface DailyProChargeGift extends Row<typeof DailyProChargeGift> {}

/** Packs that show up once something has happened, and those of the VIP shop. */
export const LimitChargeGift = {
  /** From 100 for unlock type 1, from 110 for type 2, below 100 for others. */
  id: whole,
  ...pack,
  /** Owns a hero 0, reaches a level 1, an object 2, a step of `TotalChargeAward` 4, pops up by a rule 5. */
  unlockType: choice([0, 1, 2, 4, 5]),
  /** That hero, level, object or step. */
  unlockValue: whole.or(0),
  /** Above 0 it is sold once; below 0 without limit. */
  limit: whole,
  /** Shown name. */
  name: words,
  /** "lcg_desc6" marks the pack for players who leave the pub and a good hero without the money. */
  desc: words.or('null'),
  /** What the hero beside it says. */
  bubble: words.or('null'),
  /** The label on its corner. */
  tag: words.or('null'),
  /** What is sold. */
  res: list(reward),
  /** The price that is crossed out. */
  priceIdOri: price,
  /** Shown in percent. */
  disCount: whole.or(0),
  /** The hero beside it. */
  heroId: idOrNone('HeroData').or(-1),
  /** The place in the VIP shop; 6 for packs that are offered on the way out of the talents, one for each 10 levels. */
  group: whole.or(0),
  /** The colour of the cell. */
  bgIndex: whole.or(0),
  /** The picture on its cell. */
  iconPath: frame(Path.Shop).or('null'),
  /** Above 0 it is marked as part of an activity. */
  act: whole.or(0),
};
export interface LimitChargeGift extends Row<typeof LimitChargeGift> {}

/** Nothing reads it. */
export const FirstChargeGift = { id: whole };
export interface FirstChargeGift extends Row<typeof FirstChargeGift> {}

/** Cheap first packs that give something on three days. Row 0 stands alone, rows 1 to 3 are three pages. */
export const FirstDiscountGift = {
  /** Key of the row. */
  id: whole,
  ...pack,
  /** The price that is crossed out. */
  priceIdOri: price,
  /** What the purchase gives. */
  reward_1: list(reward),
  /** What the second day gives; the second of it is shown. */
  reward_2: list(reward),
  /** What the third day gives; the second of it is shown. */
  reward_3: list(reward),
  /** The second of it is shown for the first day. */
  rewardShow_1: list(reward),
};
export interface FirstDiscountGift extends Row<typeof FirstDiscountGift> {}

/** Gifts for money spent: rows 0 to 2 on three days, rows 3 and 4 at once. */
export const FirstPayGift = {
  /** The gift. */
  id: choice([0, 1, 2, 3, 4]),
  /** All that was ever spent must reach this price, which rises from row 0 to rows 3 and 4. */
  charge: price,
  /** What it is said to be worth. */
  worth: price,
  /** What is given. */
  reward: list(reward),
};
export interface FirstPayGift extends Row<typeof FirstPayGift> {}

/** Steps of money spent, from 1 without a gap. */
export const TotalChargeAward = {
  /** Key of the row. */
  id: whole,
  /** In yuan. */
  price_1: real,
  /** In dollars. */
  price_2: real,
  /** What the step gives. */
  res: list(reward),
};
export interface TotalChargeAward extends Row<typeof TotalChargeAward> {
  /** The step in the currency of a channel's `priceId`. */
  [column: `price_${number}`]: number | undefined;
}

/** Privilege cards: 0 and 2 for some days, 1 for life. */
export const CardData = {
  /** The card. */
  id: choice([0, 1, 2]),
  /** Shown name. */
  name: words,
  /** Shown description. */
  desc: words,
  /** Shown icon. */
  icon: frame(Path.Icon),
  /** Rarity, which colours its frame. */
  rare: choice(Rare),
  /** Days that a purchase adds; -1 for life. */
  count: whole,
  /** Its rewards in `CardRewardData`. */
  group: whole,
  /** What it costs. */
  priceId: price,
  /** What the store sells. */
  prodId: product,
  /** The product of a renewal. */
  prodIdRe: product.or('null'),
  /** Shown in percent as money's worth; 0 for none. */
  rebates: whole.or(0),
};
export interface CardData extends Row<typeof CardData> {}

/** What cards give. Each group needs a row for every channel; the last that fits counts. */
export const CardRewardData = {
  /** Key of the row. */
  id: whole,
  /** `group` of the card. */
  group: whole,
  /** The builds that have it. */
  channel: channels,
  /** With each purchase. */
  buyReward: list(reward),
  /** On each day. */
  reward: list(reward),
  /** What the shop shows. */
  showReward: list(reward),
};
export interface CardRewardData extends Row<typeof CardRewardData> {}

/** The featured pool of the pub: five heroes for a while. Ids go from 0 without a gap, and one pool is always open. */
export const UPPoolData = {
  /** Key of the row. */
  id: whole,
  /** The builds that have it. */
  channel: channels,
  /** The first day. */
  startDay: day,
  /** The day on which it is over. */
  endDay: day,
  /** The featured heroes. */
  heroes: list(idOf('HeroData')),
  /** How often each of them is drawn within its rarity. */
  probabilities: list(whole),
  /** How often each rarity is drawn, white to red, for the first good offers of a day. */
  unrestrictedRarityProbabilities: list(whole),
  /** The same after them. */
  restrictedRarityProbabilities: list(whole),
};
export interface UPPoolData extends Row<typeof UPPoolData> {}
