import { GD } from '../../base/define/GD.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { type RecordGame, type SmallTables, startRecord } from '../testKit.ts';

const { ItemId, ProbId, ResType, DropType } = GD;

/** Three heroes of each rarity: 100 to 102 are white, 140 to 142 red. */
const heroes = [0, 1, 2, 3, 4].flatMap((rare) => [0, 1, 2].map((place) => ({ id: 100 + 10 * rare + place, rare })));
export const ELSEWHERE = 99;
const POOL_START = 20260101;
export const POOL_END = 20260108;

const numbers = {
  PUB_HERO_2: 6,
  PUB_HERO_3: 12,
  PUB_REF_UP_COUNT: 2,
  PUB_DOUBLE_TIME: 20260105,
  PUB_BASE_SCORE1: 10,
  PUB_BASE_SCORE2: 20,
  PUB_AD_COUNT: 3,
  PUB_WEAPON_UP: 3,
  RECRUIT_COST_0: 100,
  RECRUIT_COST_1: 15,
  RECRUIT_COST_2: 30,
};
const lists: Record<string, number[]> = {
  PUB_LIST: [],
  PUB_DROP: [100, 101, 102, 103, 104],
  PUB_REF_PROP: [0, 0, 0, 0, 1],
  PUB_REF_PROP2: [1, 0, 0, 0, 0],
  PUB_PROP: [3, 1, 1, 1, 1],
  PUB_PROP_W: [3, 1, 1, 1],
  PUB_REF_PROP_W: [1, 0, 0, 0, 0],
  PUB_REF_PROP_W2: [1, 0, 0],
  PUB_SCORE_N: [1, 1.5, 2.5],
  PUB_UP_WEAPON: [101],
  PUB_WEAPON_0: [1, 1],
  PUB_WEAPON_2: [5, 5],
  PUB_STONE_0: [2, 2],
  PUB_LUCK_0: [3, 3],
  PUB_EXP_4: [3, 3],
  PUB_EXP_4D: [6, 6],
  RECRUIT_COST_UP: [1, 60, 40, 70],
  RECRUIT_COST_W: [2, 61, 41, 71],
};

export const startPub = (
  changes: Record<string, number[]> = {},
  random?: () => number,
): RecordGame<ReturnType<typeof createTestPlatform>> => {
  const tables: SmallTables = {
    HeroData: [...heroes, { id: ELSEWHERE, rare: 4, channel: [1] }],
    DropData: [0, 1, 2, 3, 4].map((rare) => {
      const ids = heroes.filter((hero) => hero.rare === rare).map(({ id }) => id);
      return {
        id: 100 + rare,
        resType: ResType.Hero,
        type: DropType.Weight,
        resId: [ELSEWHERE, ...ids],
        per: [9, 2, 1, 1],
      };
    }),
    UPPoolData: [
      ...[
        { id: 0, channel: [1], startDay: POOL_START, endDay: 20270101, heroes: [102], probabilities: [1] },
        { id: 1, startDay: POOL_START, endDay: POOL_END, heroes: [ELSEWHERE, 100], probabilities: [5, 7] },
      ].map((pool) => ({
        ...pool,
        unrestrictedRarityProbabilities: [1, 0, 0, 0, 0],
        restrictedRarityProbabilities: [0, 0, 0, 0, 1],
      })),
    ],
    DailyTaskData: [{ id: 0, taskId: GD.TaskId.Recruit, count: 9 }],
    ExclusiveWeaponData: [{ id: 100 }, { id: 101 }],
    // A chance that grows by one percent with each try.
    ProbabilityData: [ProbId.HeroGacha, ProbId.HeroGacha2, ProbId.WeaponGacha].map((id) => ({
      ...{ id, offset: 1, guarantee: 100, count: 100, formula: 0 as const, start: 0, end: 100 },
    })),
    CurrencyData: [ItemId.Coin, ItemId.Diamond, ItemId.WhiteGold, ItemId.ExWeaponCoin, ItemId.PubScore, 13].map(
      (id) => ({ id }),
    ),
    DbConstNumber: Object.entries(numbers).map(([key, value]) => ({ key, value })),
    DbConstArray: Object.entries({ ...lists, ...changes }).map(([key, value]) => ({ key, value })),
  };
  return startRecord(createTestPlatform(random ? { random } : {}), tables);
};

/** The outcomes of a draw as the random source goes evenly from 0 to 1: each as often as it is likely. */
export function outcomes<Result extends string | number>(steps: number, draw: (random: () => number) => Result) {
  const found: Partial<Record<Result, number>> = {};
  for (let step = 0; step < steps; step++) {
    const result = draw(() => (step + 0.5) / steps);
    found[result] = (found[result] ?? 0) + 1;
  }
  return found;
}
