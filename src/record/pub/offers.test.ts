import { describe, expect, test } from 'vitest';
import { GD } from '../../base/define/GD.ts';
import { GRecord } from '../GRecord.ts';
import { PubUPManager } from './PubUPManager.ts';
import { ELSEWHERE, outcomes, POOL_END, startPub } from './testPub.ts';

const { ResType } = GD;

const rarities = (isUp: boolean) =>
  GRecord.getPubHeroes(isUp)
    .map(([hero]) => Math.floor(hero / 10) - 10)
    .sort();

const own = (...ids: number[]) => {
  for (const id of ids) GRecord.addHeroExp(id, 1, { save: false, toast: false });
};

test.each([0, 0.5, 0.999])(
  'a new player gets the heroes who are meant for the start, whatever is drawn (%s)',
  (random) => {
    const game = startPub({ PUB_LIST: [ELSEWHERE, 120, 100, 110, 130, 101, 102] }, () => random);
    const offered = () =>
      GRecord.getPubHeroes(false)
        .map(([hero]) => hero)
        .sort();
    GRecord.refreshPub(false);
    expect(offered()).toEqual([100, 110, 120]);
    GRecord.setPubTimes(false, 3);
    expect(GRecord.recruit(false)).toMatchObject({ reward: { id: 120, count: 3 }, refresh: true, isNew: true });
    expect([offered(), GRecord.getPubTotalCount(false)]).toEqual([[101, 102, 130], 1]);
    expect(GRecord.recruit(false)?.reward.id).toBe(130);
    // Now there are no such heroes left, and all offers are white.
    expect([rarities(false), GRecord.getPubTotalCount(false)]).toEqual([[0, 0, 0], 2]);
    GRecord.recruit(false);
    expect([GRecord.getPubTotalCount(false), GRecord.funcIsUnlock(GD.FuncId.HeroList)]).toEqual([3, true]);
    // Three at once are one recruit.
    expect(GRecord.gameRecord.dailyTask).toEqual([3]);
    expect(game.asked('TDUtils.gacha')[0]).toEqual([0, 3, [120, expect.any(Number), expect.any(Number)], 120]);
  },
);

describe.each([
  ['common', false, 'pubCount', 'pubBonus', 'pubTotalCount'],
  ['featured', true, 'pubUpCount', 'pubUpBonus', 'pubUpTotalCount'],
] as const)('offers of the %s pool', (_, isUp, count, bonus, total) => {
  test.each([
    ['no good hero is due yet', 5, [], 9, [0, 0, 0], 9, 2],
    ['a first purple one is due', 6, [], 10, [0, 0, 2], 10, 2],
    ['a first orange one is due', 12, [120], 10, [0, 0, 3], 10, 2],
    ['a bonus is due', 12, [120, 130], 10, [0, 0, 2], 0, 3],
  ])('%s', (_, recruits, owned, before, expected, after, nextBonus) => {
    startPub();
    own(...owned);
    Object.assign(GRecord.gameRecord, { [total]: recruits, [count]: before });
    GRecord.refreshPub(isUp);
    const { [count]: counted, [bonus]: next } = GRecord.gameRecord;
    expect([rarities(isUp), counted, next]).toEqual([expected, after, nextBonus]);
  });

  test('never twice the same hero; lower ones stand in for those who are missing', () => {
    startPub({ PUB_REF_PROP2: [0, 0, 0, 0, 1], PUB_DROP: [100, 0, 102, 0, 0] });
    for (let round = 0; round < 20; round++) {
      GRecord.refreshPub(isUp);
      const offered = GRecord.getPubHeroes(isUp).map(([hero]) => hero);
      expect(new Set(offered).size).toBe(3);
      if (!isUp) expect(rarities(false)).toEqual([2, 2, 2]);
    }
  });
});

test('whom the drop names more often is offered more often; only heroes of the build count', () => {
  // Two heroes are given, so that one is drawn.
  const draw = (random: () => number) => {
    startPub({ PUB_LIST: [110, 111] }, random);
    GRecord.refreshPub(false);
    return Math.min(...GRecord.getPubHeroes(false).map(([hero]) => hero));
  };
  expect(outcomes(8, draw)).toEqual({ 100: 4, 101: 2, 102: 2 });
});

test('heroes whom the player has come as often as they are meant to', () => {
  const draw = (random: () => number) => {
    startPub({ PUB_LIST: [110, 111], PUB_SAME_PROP: [25] }, random);
    own(102);
    GRecord.refreshPub(false);
    return Math.min(...GRecord.getPubHeroes(false).map(([hero]) => hero));
  };
  // A quarter of the draws, and the last quarter of the others.
  expect(outcomes(8, draw)).toEqual({ 100: 2, 101: 2, 102: 4 });
});

test('each day begins with a few good offers and with refreshes for ads', () => {
  const game = startPub({ PUB_REF_PROP: [1, 0, 0, 0, 0], PUB_REF_PROP2: [0, 0, 0, 1, 0] });
  const days = [0, 1].map((days) => {
    game.passDays(days);
    const offers = [1, 2, 3].map(() => {
      GRecord.refreshPub(false);
      return rarities(false);
    });
    const refreshes = [1, 2, 3, 4].map(() => GRecord.reducePubAdCount(true));
    return { offers, refreshes };
  });
  const day = {
    offers: [
      [3, 3, 3],
      [3, 3, 3],
      [0, 0, 0],
    ],
    refreshes: [true, true, true, false],
  };
  expect(days).toEqual([day, day]);
});

test.each([
  ['the last day of double pieces', new Date(2026, 0, 5, 23, 59), 6],
  ['the day after', new Date(2026, 0, 6), 3],
])('red heroes on %s', (_, moment, pieces) => {
  const game = startPub({ PUB_REF_PROP2: [0, 0, 0, 0, 1] });
  game.platform.time = moment.getTime();
  GRecord.refreshPub(false);
  expect(GRecord.getPubHeroes(false).map((offer) => offer[1])).toEqual([pieces, pieces, pieces]);
  expect(GRecord.getPubTime(false)).toBe(game.platform.time + 30 * 60_000);
});

test('the featured pool opens and closes by its days, and stays for those who play on', () => {
  const game = startPub();
  const at = (day: number, millisecond = 0) => {
    game.platform.time = new Date(2026, 0, day, 0, 0, 0, millisecond).getTime();
  };
  at(1);
  GRecord.gameRecord.pubUpCount = 10;
  GRecord.refreshPub(true);
  expect(GRecord.getPubHeroes(true)).toEqual([1, 2, 3].map(() => [-1, 0, 1]));
  expect([GRecord.getPubCount(true), GRecord.checkRecruitCost(true, 0), GRecord.recruit(true)]).toEqual([
    10,
    false,
    null,
  ]);
  at(1, 1);
  expect(PubUPManager.getUPPoolData()).toMatchObject({
    heroes: [100],
    endDay: POOL_END,
    restrictedRarityProbabilities: [0, 0, 0, 0, 1],
    heroesProData: [
      [100, 101, 102],
      [110, 111, 112],
      [120, 121, 122],
      [130, 131, 132],
      [140, 141, 142],
    ],
    probabilities: [[7, 1, 1], ...[1, 2, 3, 4].map(() => [2, 1, 1])],
  });
  at(8, 1);
  expect(PubUPManager.getUPPoolData()).not.toBeNull();
  game.restart();
  expect(PubUPManager.getUPPoolData()).toBeNull();
});

describe('weapon offers', () => {
  test('featured weapons come more often', () => {
    const draw = (random: () => number) => {
      startPub({}, random);
      GRecord.refreshPubWeapon();
      return GRecord.getPubWeapon(0)[1];
    };
    expect(outcomes(4, draw)).toEqual({ 100: 1, 101: 3 });
  });

  test.each([
    ['stones', [0, 1, 0], [13, 14, 15], 2],
    ['luck', [0, 0, 1], [16], 3],
  ])('of %s', (_, kinds, items, count) => {
    startPub({ PUB_REF_PROP_W2: kinds });
    const seen = new Set<number>();
    for (let round = 0; round < 20; round++) {
      GRecord.refreshPubWeapon();
      for (const [type, id, offered] of GRecord.getPubWeapons()) {
        if (offered > 0) expect([type, offered]).toEqual([ResType.Item, count]);
        seen.add(id);
      }
    }
    expect([...seen].sort()).toEqual(items);
  });

  test('each tenth batch or recruit brings a bonus', () => {
    startPub();
    GRecord.gameRecord.pubWCount = 9;
    GRecord.refreshPubWeapon();
    expect(
      GRecord.getPubWeapons()
        .map(([, , count]) => count)
        .sort(),
    ).toEqual([1, 1, 5]);
    expect([GRecord.getPubWCount(), GRecord.getPubWBonus()]).toEqual([0, 3]);
  });
});
