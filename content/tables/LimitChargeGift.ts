/*
 * Builds the packs that come up for a new hero, a level reached, money spent or a screen left.
 * Each group of packs has its own list above and its own loop below, and all of them go through
 * `add`, which joins a pack with the price of its product. Ids are given out in separate ranges: 0
 * to 7 for heroes, 20 to 25 for popups, 30 to 35 for thanks and from 100 on for levels. A longer
 * list must not run into the next range.
 */
import { GD } from '../../src/base/define/GD.ts';
import type { Reward } from '../../src/base/tables/columns.ts';
import { GLOOBS, type GloobName } from '../art/rigs.ts';
import { WITH_PURCHASES } from './kit/builds.ts';
import { FRIEND_BOXES } from './kit/itemIds.ts';
import { PRICES, priceAbove } from './kit/prices.ts';
import { sold } from './kit/products.ts';
import { coins, crystals, hero, item, rosedrops } from './kit/rewards.ts';
import { type RowOf, table } from './kit/table.ts';

const { ItemId, Rare } = GD;
const { Blue, Purple, Orange, Red } = Rare;
/** What brings a pack up. */
const Unlock = { Hero: 0, Level: 1, Spent: 4, Popup: 5 } as const;
const [SMALL, MEDIUM, LARGE] = ['pack_0', 'pack_1', 'pack_2'];

/** Welcome gifts for heroes who just came, with what they say. */
const WELCOMES: readonly GloobName[] = [
  ...(['captain_cork', 'wick', 'heron', 'sir_crumb', 'mirelle'] as const),
  ...(['old_bell', 'thistle_rex', 'professor_hum'] as const),
];
/**
 * Tells the second group of WELCOMES by position, so a hero added to the first group moves this
 * border.
 */
const isRed = (index: number) => index >= 5;

/** At every tenth level: what the new maps ask for. */
const LEVEL_GIFTS: readonly (readonly Reward[])[] = [
  [crystals(150), item(ItemId.ForgeRes0, 200)],
  [rosedrops(25), item(ItemId.ForgeRes2, 20)],
  [item(ItemId.MagicRes1, 100), item(ItemId.RandomMaze2, 2)],
  [rosedrops(30), item(ItemId.RefineStone, 20)],
  [item(ItemId.ExWeaponCoin, 3), item(ItemId.RandomRankMaze1, 2)],
  [item(ItemId.RefineStoneEx, 20), item(ItemId.BlessStone, 3)],
];

/** For those who have spent a lot already; one step of `TotalChargeAward` each. */
const FIRST_STEP = 3;
/**
 * The position gives the group, the colour from CARD_COLOURS and the step that unlocks the pack,
 * so the order counts and both lists need the same length.
 */
const THANKS: readonly (readonly [host: GloobName, ...res: Reward[]])[] = [
  ['nan_ember', item(ItemId.WhiteGold, 3), coins(500)],
  ['tinker', item(ItemId.ExWeaponCoin, 3), item(ItemId.ForgeRes2, 30)],
  ['tansy', item(FRIEND_BOXES[1], 2)],
  ['mirelle', item(ItemId.BlessStone, 5), item(ItemId.RefineStoneEx, 10)],
  ['professor_hum', item(ItemId.ExWeaponCoin, 6)],
  ['thistle_rex', item(FRIEND_BOXES[2], 2)],
];

/** Never honey, on which the price button would be lost. */
const CARD_COLOURS = [10, 1, 5, 2, 1, 4];

/** On the way out of the talents, for each ten levels. */
const ROSEDROPS = [20, 25, 30, 35, 40];
/**
 * The thanks packs use groups 0 to 5, so this is the first free one. All talent packs share it.
 */
const TALENT_GROUP = 6;

/**
 * The omitted fields are filled in by `add`, so no pack can set its own price or limit.
 */
type Pack = Omit<RowOf<'LimitChargeGift'>, 'limit' | 'priceId' | 'prodId' | 'priceIdOri'>;

export default table('LimitChargeGift', (row) => {
  // Adds one pack, sold once. The product decides the price, and the next price up serves as the
  // original one.
  const add = (product: string, pack: Pack) => {
    const sale = sold(product);
    const priceIdOri = priceAbove(sale.priceId);
    // The percentage saved against the higher price: 6 instead of 10 would give 40.
    const disCount = Math.round(100 * (1 - PRICES[sale.priceId][0] / PRICES[priceIdOri][0]));
    // The sale comes after the pack and the discount last, so what is worked out here wins over a
    // field of the same name in the pack.
    row({ ...pack, ...sale, limit: 1, priceIdOri, disCount });
  };

  for (const [id, model] of WELCOMES.entries()) {
    const { id: heroId } = GLOOBS[model];
    // The red heroes, from id 5 on, come in the medium product with 4 in the hero reward; the
    // others are small with 6.
    add(isRed(id) ? MEDIUM : SMALL, {
      id,
      channel: WITH_PURCHASES,
      unlockType: Unlock.Hero,
      unlockValue: heroId,
      name: 'lcg_name_hero',
      bubble: `lcg_bubble_${model}`,
      tag: 'lcg_tag_new',
      res: [hero(heroId, isRed(id) ? 4 : 6), item(ItemId.RandomMaze1, 1)],
      heroId,
      iconPath: 'limit_luggage',
      bgIndex: isRed(id) ? Red : Orange,
    });
  }

  // Whoever leaves the Taproom with a good hero on offer, but without the money.
  add(SMALL, {
    id: 20,
    unlockType: Unlock.Popup,
    name: 'lcg_name_pub',
    desc: 'lcg_desc6',
    bubble: 'lcg_bubble_pub',
    iconPath: 'limit_round',
    res: [coins(1000), item(ItemId.WhiteGold, 1)],
    bgIndex: Purple,
  });
  for (const [tier, count] of ROSEDROPS.entries()) {
    // Tier 2, for example, has id 23 and gives 30 rosedrops and 200 crystals.
    add(SMALL, {
      id: 21 + tier,
      unlockType: Unlock.Popup,
      name: 'lcg_name_talent',
      bubble: 'lcg_bubble_talent',
      res: [rosedrops(count), crystals(100 + 50 * tier)],
      group: TALENT_GROUP,
      iconPath: `limit_roses_${tier}`,
      bgIndex: Purple,
    });
  }

  for (const [group, [host, ...res]] of THANKS.entries()) {
    // Group 3 is the first large pack: it has id 33 and unlocks at step 3 + 3 = 6.
    add(group < 3 ? MEDIUM : LARGE, {
      id: 30 + group,
      channel: WITH_PURCHASES,
      unlockType: Unlock.Spent,
      unlockValue: FIRST_STEP + group,
      name: `lcg_name_vip_${group}`,
      tag: 'lcg_tag_thanks',
      res,
      heroId: GLOOBS[host].id,
      group,
      iconPath: `limit_vip_${group}`,
      bgIndex: CARD_COLOURS[group],
    });
  }

  for (const [index, res] of LEVEL_GIFTS.entries()) {
    // Index 3 is the first medium pack: it has id 103 and unlocks at level 40.
    add(index < 3 ? SMALL : MEDIUM, {
      id: 100 + index,
      channel: WITH_PURCHASES,
      unlockType: Unlock.Level,
      unlockValue: 10 * (index + 1),
      name: 'lcg_name_level',
      bubble: `lcg_bubble_level_${index}`,
      res,
      iconPath: `limit_cake_${index}`,
      bgIndex: index < 3 ? Blue : Purple,
    });
  }
});
