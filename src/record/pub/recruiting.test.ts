import { describe, expect, test, vi } from 'vitest';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { GRecord } from '../GRecord.ts';
import type { PubOffer, PubWeaponOffer } from '../shapes.ts';
import { setTables } from '../testKit.ts';
import { outcomes, startPub } from './testPub.ts';

const { ItemId, ProbId, ResType } = GD;

/** Puts offers into a pool and recruits from it. */
function recruitFrom(offers: PubOffer[], random?: () => number, before = {}) {
  const game = startPub({}, random);
  Object.assign(GRecord.gameRecord, { pubHero: offers, ...before });
  const result = GRecord.recruit(false);
  return { game, hero: result?.reward.id ?? -1, result };
}

test('good offers are drawn by chances that grow while they stand by', () => {
  const offers = (): PubOffer[] => [
    [100, 1, 0],
    [130, 1, 0],
    [131, 1, 0],
  ];
  const draw = (random: () => number) => {
    const { hero } = recruitFrom(offers(), random);
    expect(GRecord.getPCount(ProbId.HeroGacha)).toBe(hero === 100 ? 2 : -1);
    return hero;
  };
  // White weighs 3; the orange ones weigh 2 and 3, as their chance grows from one to the other.
  expect(outcomes(8, draw)).toEqual({ 100: 3, 130: 2, 131: 3 });

  recruitFrom(
    [
      [130, 1, 0],
      [140, 1, 0],
      [131, 1, 0],
    ],
    () => 0.5,
  );
  expect([ProbId.HeroGacha, ProbId.HeroGacha2].map(GRecord.getPCount)).toEqual([2, -1]);
});

test.each([
  ['the last orange one', 12, 131],
  ['the purple one', 6, 120],
  ['whoever is drawn', 5, 130],
])('a first good hero who is due: %s', (_, pubTotalCount, expected) => {
  const offers: PubOffer[] = [
    [130, 1, 0],
    [120, 1, 0],
    [131, 1, 0],
  ];
  expect(recruitFrom(offers, () => 0, { pubTotalCount }).hero).toBe(expected);
});

test.each<[string, PubOffer[], number, RecruitOutcome]>([
  [
    'the first of three',
    [
      [130, 2, 0],
      [120, 1, 0],
      [100, 1, 0],
    ],
    1,
    { pieces: 2, score: 10, refresh: false, pool: [0, 1, 2] },
  ],
  [
    'a lucky one, three times',
    [
      [130, 2, 1],
      [110, 1, 0],
      [100, 1, 0],
    ],
    3,
    { pieces: 6, score: 60, refresh: true, pool: [0, 1, 2] },
  ],
  [
    'the second',
    [
      [130, 0, 0],
      [120, 1, 0],
      [100, 1, 0],
    ],
    2,
    { pieces: 2, score: 30, refresh: true, pool: [1, 2] },
  ],
  [
    'the last',
    [
      [130, 0, 0],
      [120, 0, 0],
      [140, 1, 0],
    ],
    1,
    { pieces: 1, score: 25, refresh: true, pool: [2] },
  ],
])('a recruit of %s', (_, offers, pubTimes, { pieces, score, refresh, pool }) => {
  const { result } = recruitFrom(offers, () => 0, { pubTimes });
  expect(result).toMatchObject({ reward: { count: pieces }, idx: 0, pool, refresh, isNew: true });
  expect(GRecord.getResItemCount(ItemId.PubScore)).toBe(score);
  expect(GRecord.getPubHeroes(false).filter(([, left]) => left > 0)).toHaveLength(refresh ? 3 : 2);
});
interface RecruitOutcome {
  pieces: number;
  score: number;
  refresh: boolean;
  pool: number[];
}

describe('prices', () => {
  const { Coin, Diamond, WhiteGold, ExWeaponCoin } = ItemId;
  const heroPool = (isUp: boolean) => (open: number, inCoins: boolean) => {
    GRecord.gameRecord[isUp ? 'pubUpHero' : 'pubHero'] = [0, 1, 2].map((place) => [
      100 + place,
      place < open ? 1 : 0,
      0,
    ]);
    Object.assign(GRecord.gameRecord, { pubTimes: 2, pubUpTimes: 2 });
    return GRecord.reduceRecruitCost(isUp, inCoins);
  };
  const weaponPool = (open: number, inCoins: boolean) => {
    GRecord.gameRecord.pubWeapon = [0, 1, 2].map(
      (place): PubWeaponOffer => [ResType.ExWeapon, 100, place < open ? 1 : 0, 0],
    );
    GRecord.gameRecord.pubWTimes = 2;
    return GRecord.reduceRecruitWeaponCost(inCoins);
  };
  test.each([
    [
      'common',
      heroPool(false),
      [
        [3, true, Coin, 100],
        [3, false, Coin, 100],
        [2, true, Diamond, 15],
        [1, false, Diamond, 30],
      ],
    ],
    [
      'featured',
      heroPool(true),
      [
        [3, true, WhiteGold, 1],
        [3, false, Diamond, 60],
        [2, true, Diamond, 40],
        [1, false, Diamond, 70],
      ],
    ],
    [
      'weapon',
      weaponPool,
      [
        [3, true, ExWeaponCoin, 2],
        [3, false, Diamond, 61],
        [2, true, Diamond, 41],
        [1, false, Diamond, 71],
      ],
    ],
  ] as const)('of the %s pool, twice', (_, pay, prices) => {
    const game = startPub();
    for (const [open, inCoins, item, price] of prices) {
      GRecord.setResItem(item, 2 * price - 1, false, false);
      expect(pay(open, inCoins)).toBe(false);
      expect([game.asked('GViewTop.itemNotEnough'), GRecord.getResItemCount(item)]).toEqual([[[item]], 2 * price - 1]);
      GRecord.setResItem(item, 2 * price + 1, false, false);
      expect([pay(open, inCoins), GRecord.getResItemCount(item)]).toEqual([true, 1]);
    }
    expect([pay(0, true), game.asked('GViewTop.itemNotEnough')]).toEqual([false, []]);
  });

  test('either currency will do for the first featured hero', () => {
    startPub();
    GRecord.refreshPub(true);
    const canPay = () => [1, 2].map((times) => GRecord.checkRecruitCost(true, times));
    expect(canPay()).toEqual([false, false]);
    GRecord.setResItem(WhiteGold, 1);
    expect(canPay()).toEqual([true, false]);
    GRecord.setResItem(Diamond, 120);
    expect(canPay()).toEqual([true, true]);
  });
});

test.each([
  ['hero', () => GRecord.refreshPub(false), () => GRecord.reduceRecruitCost(false, true), () => GRecord.recruit(false)],
  ['weapon', GRecord.refreshPubWeapon, () => GRecord.reduceRecruitWeaponCost(true), GRecord.recruitWeapon],
])('a %s, its price and the new offers are stored on the device in one piece', (_, refresh, pay, recruit) => {
  const game = startPub();
  GConfig.sceneOnStart(GD.View.SceneStage, []);
  refresh();
  for (const item of [ItemId.Coin, ItemId.ExWeaponCoin]) GRecord.setResItem(item, 500, false);
  GRecord.saveGameRecord();
  const set = vi.spyOn(game.platform.storage, 'set');
  game.asked('ServerTool.checkCheat');
  expect([pay(), recruit()]).toEqual([true, expect.objectContaining({ refresh: true })]);
  expect([set.mock.calls.length, game.asked('ServerTool.checkCheat')]).toEqual([1, []]);
  // The pub itself shows what came.
  expect([game.take(GD.OnMessage.ShowGetResToast), game.asked('GViewTop.loadView')]).toEqual([[], []]);
  const record = GRecord.getRecordString();
  game.restart();
  expect(GRecord.getRecordString()).toBe(record);
});

test.each([
  [0, [8, 16, 24, 100]],
  [1, [1.6, 6.4, 14.4, 100]],
  [2, [0.32, 2.56, 8.64, 100]],
] as const)('a chance of formula %i grows until it must succeed, then begins anew', (formula, chances) => {
  startPub();
  const id = ProbId.Cube0;
  setTables({ ProbabilityData: [{ id, offset: 1, guarantee: 4, count: 5, formula, start: 0, end: 40 }] });
  // The very first tries are fewer: what is counted before them is the offset.
  for (const tries of [chances.slice(1), chances]) {
    for (const chance of tries) {
      expect(GRecord.getPerByPCount(id)).toBeCloseTo(chance);
      GRecord.addPCount(id);
    }
    GRecord.resetPCount(id);
  }
  expect(GRecord.getPerByPCount(ProbId.Cube1)).toBe(0);
});
