import { WITHOUT_STORE } from '../../../../content/tables/kit/builds.ts';
import { GD } from '../../../../src/base/define/GD.ts';
import { largestOf } from '../../../../src/record/fieldKinds.ts';
import { schema } from '../../../../src/record/GameRecord.ts';
import type { Checker } from '../Checker.ts';
import { BUILDS, isDistinct, isEverywhere, rises } from './kit.ts';

const { ResType } = GD;
/** Where the player's record counts what is sold. A limit that does not fit there would never be reached. */
const PACKS = [
  ['DailyChargeGift', 'cgDaily'],
  ['WeeklyChargeGift', 'cgWeekly'],
  ['DailyProChargeGift', 'cgDaily'],
] as const;
const EXCHANGES = [
  ['BossChShop', 'chBuy2'],
  ['ChAbyssShop', 'chBuy'],
  ['PubShopData', 'pubBuy'],
] as const;
const DIAMOND_SECTION = 6;
const MAP_SECTION = 4;
/** Unlock types of limited packs. Those that pop up by a rule need a window of time, which 4 has not. */
const UNLOCK_SPENT = 4;
/** Where limited packs of each unlock type begin. */
const FIRST_IDS: Readonly<Record<number, readonly [first: number, last: number]>> = {
  0: [0, 99],
  1: [100, 109],
  2: [110, 199],
  4: [0, 99],
  5: [0, 99],
};
const TALENT_GROUP = 6;
/** The products of three-day packs, by their row. */
const FIRST_DISCOUNTS = ['jf49', 'jf68', 'jf73', 'jf74'];

export function checkShop(check: Checker): void {
  check.each(
    'ChargeGiftPrice',
    'a price needs yuan and dollars; a missing one is free',
    ({ price_1, price_2 }) => price_1 > 0 && price_2 > 0,
  );

  check.each('CardData', 'card 1 is for life with count -1, the others last some days', ({ id, count }) =>
    id === 1 ? count === -1 : count > 0,
  );
  for (const card of check.rows('CardData')) {
    const rewards = check.rows('CardRewardData').filter(({ group }) => group === card.group);
    if (!BUILDS.every((build) => rewards.some(({ channel }) => channel.includes(build)))) {
      check.fault(card, 'CardRewardData has no rewards for it in some build, where it would be paid for nothing');
    }
  }

  for (const [table, field] of PACKS) {
    const most = largestOf(schema[field]);
    check.each(table, `a pack is sold 1 to ${most} times`, ({ limit }) => limit >= 1 && limit <= most);
    check.each(table, 'a pack holds something', ({ res }) => res.length > 0);
  }
  check.each(
    'DailyProChargeGift',
    'DailyChargeGift has this id, too, and both are counted in one place',
    ({ id }) => !check.row('DailyChargeGift', id),
  );
  check.each('DailyProChargeGift', 'every build needs it, because buying everything pays out all rows', isEverywhere);
  const all = check.row('DailyProChargeGift', 6);
  check.whole(
    'DailyProChargeGift',
    'row 6 sells all of them together',
    !!all && all.buyAllProdId !== 'null' && all.buyAllPriceId >= 0,
  );

  check.each('LimitChargeGift', 'its id belongs to another unlock type', ({ id, unlockType }) => {
    const [first, last] = FIRST_IDS[unlockType];
    return id >= first && id <= last;
  });
  check.whole('LimitChargeGift', 'the ids ascend', rises(check.rows('LimitChargeGift').map(({ id }) => id)));
  for (const build of BUILDS) {
    const offered = check.rows('LimitChargeGift').filter(({ channel }) => channel.includes(build));
    const popups = offered.filter(
      ({ desc, group, unlockType }) => unlockType !== UNLOCK_SPENT && (desc === 'lcg_desc6' || group === TALENT_GROUP),
    );
    const forPub = popups.filter(({ desc }) => desc === 'lcg_desc6').length;
    check.whole(
      'LimitChargeGift',
      `build ${build} needs one pack with "lcg_desc6" and some of group 6`,
      forPub === 1 && popups.length > 1,
    );
  }
  check.each(
    'LimitChargeGift',
    'TotalChargeAward has no such step',
    ({ unlockType, unlockValue }) => unlockType !== UNLOCK_SPENT || !!check.row('TotalChargeAward', unlockValue),
  );

  for (const currency of ['price_1', 'price_2'] as const) {
    check.whole(
      'TotalChargeAward',
      `the steps of ${currency} rise`,
      rises(check.rows('TotalChargeAward').map((step) => step[currency])),
    );
    const charges = [0, 3, 4].map(
      (id) => check.row('ChargeGiftPrice', check.row('FirstPayGift', id)?.charge)?.[currency] ?? 0,
    );
    check.whole(
      'FirstPayGift',
      `what rows 0, 3 and 4 wait for rises in ${currency}`,
      charges[0] <= charges[1] && charges[1] <= charges[2],
    );
  }

  check.each(
    'FirstDiscountGift',
    `the products of rows 0 to 3 are ${FIRST_DISCOUNTS.join(', ')}`,
    ({ id, prodId }) => FIRST_DISCOUNTS[id] === prodId,
  );
  check.each(
    'FirstDiscountGift',
    'the second thing of each day is shown',
    (gift) =>
      [gift.reward_2, gift.reward_3, gift.rewardShow_1].every(({ length }) => length >= 2) && gift.reward_1.length > 0,
  );
  const [single, ...pages] = check.rows('FirstDiscountGift');
  const paged = pages.flatMap(({ channel }) => channel);
  check.whole(
    'FirstDiscountGift',
    'a build has either row 0 or rows 1 to 3; those without a store have row 0',
    !!single &&
      !single.channel.some((build) => paged.includes(build)) &&
      WITHOUT_STORE.every((build) => single.channel.includes(build)),
  );

  const supplies = check.rows('ShopResData');
  const diamonds = supplies.filter(({ pos }) => pos === DIAMOND_SECTION);
  check.whole('ShopResData', 'diamond packs need a posId of their own', isDistinct(diamonds.map(({ posId }) => posId)));
  for (const currency of ['price_1', 'price_2'] as const) {
    const forMoney = diamonds.map(({ res, priceId }) => {
      const price = check.row('ChargeGiftPrice', priceId)?.[currency] ?? 0;
      return price > 0 ? res.count / price : 0;
    });
    check.whole('ShopResData', `a larger diamond pack gives more for the same ${currency}`, rises(forMoney));
    check.whole(
      'ShopResData',
      `no diamond pack promises more than it gives for ${currency}`,
      diamonds.every(({ discount }, index) => 100 + discount <= (100 * forMoney[index]) / forMoney[0]),
    );
  }
  check.each(
    'ShopResData',
    'a diamond pack needs a product, a supply a price in diamonds',
    ({ pos, prodId, priceId, cost }) => (pos === DIAMOND_SECTION ? prodId !== 'null' && priceId >= 0 : cost > 0),
  );
  check.each(
    'ShopResData',
    'the maps of a level have no such place',
    ({ pos, posId }) =>
      pos !== MAP_SECTION ||
      check.rows('LevelData').every(({ shopMap }) => posId < (check.row('DropData', shopMap)?.resId.length ?? 0)),
  );

  for (const [table, field] of EXCHANGES) {
    const most = largestOf(schema[field]);
    check.each(
      table,
      `sold at most ${most} times a week, and never for nothing`,
      ({ max, price }) => max <= most && price > 0,
    );
  }
  check.each('BossChShop', 'week is -1: a number is on sale in one single week ever', ({ week }) => week < 0);
  // Without a server these ids are on its list.
  check.each(
    'ChAbyssShop',
    'only rows 50 to 53 are goods of a week',
    ({ id, week }) => week >= 0 === (id >= 50 && id <= 53),
  );
  check.each(
    'PubShopData',
    'only rows 1 to 4 are goods of a week',
    ({ id, week }) => week >= 0 === (id >= 1 && id <= 4),
  );
  check.each('PubShopData', 'it sells pieces of heroes', ({ res }) => res.type === ResType.Hero);
}
