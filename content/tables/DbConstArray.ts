import { GD } from '../../src/base/define/GD.ts';
import type { ConstArrays } from '../../src/base/tables/constants.ts';
import { range } from './kit/range.ts';
import { RELICS } from './kit/relics.ts';
import { table } from './kit/table.ts';

const { ItemId } = GD;

/** One list for each rarity. */
function offers<Kind extends 'WEAPON' | 'STONE' | 'LUCK'>(kind: Kind, amount: (rare: number) => [number, number]) {
  const lists = range(0, 4).map((rare) => [`PUB_${kind}_${rare}`, amount(rare)]);
  return Object.fromEntries(lists) as Pick<ConstArrays, `PUB_${Kind}_${0 | 1 | 2 | 3 | 4}`>;
}

const lists: ConstArrays = {
  ASHRAM_MAX: [24, 20, 16, 10],
  ASHRAM_TIME: [900, 1200, 1800, 3600],
  ASHRAM_UNLOCK_COST: [0, 100, 300, 800],
  ASHRAM_UNLOCK_LV: [1, 12, 25, 45],
  BINGO_STEP: [12, 6, 18, 8, 16],
  BT_QUA_PROP: [50, 32, 14, 4],
  CHEST_COUNT: [12, 24],
  CHEST_DROP: [ItemId.Coin, ItemId.Meat, ItemId.Crystal, ItemId.RedCrystal, ItemId.ForgeRes0, ItemId.Diamond],
  CHEST_REDUCE: [30, 60],
  EMY_LV: [4, 9, 19, 29, 39, 54, 69, 79, 89, 99, 109, 999],
  EXPEDITE_COST: [80, 60, 30],
  EXPEDITE_HERO: [1, 1.2, 1.4, 1.7, 2],
  HERO_UPGRADE_OLD: [80, 83, 86, 89, 92],

  EQP_DEC_COUNT: [1, 3, 2, 2, 6],
  EQP_DEC_ID: [ItemId.ForgeRes0, ItemId.ForgeRes0, ItemId.RefineStone, ItemId.RefineStoneEx, ItemId.RefineStoneEx],
  TREE_EQP_DEC_COUNT: [5, 3, 8, 3, 8],
  TREE_EQP_DEC_ID: [ItemId.MagicRes0, ItemId.MagicRes1, ItemId.MagicRes1, ItemId.MagicRes2, ItemId.MagicRes2],
  REMAINS_EQP_DEC_COUNT: RELICS.flatMap(() => [2, 6, 18, 50]),
  REMAINS_EQP_DEC_ID: RELICS.flatMap((_, relic) => Array(4).fill(ItemId.RelicUpRes + Math.min(relic, 9))),
  REFINE_COST: [5, 5, 3, 3],
  SS_EQUIP_ADDITION: [5, 12, 22, 40],

  PUB_DROP: [100, 101, 102, 103, 104],
  PUB_LIST: [
    [170, 140, 100],
    [30, 140, 20],
    [70, 200, 240],
    [210, 150, 30],
    [240, 40, 100],
    [180, 20, 70],
    [0, 200, 140],
    [40, 150, 10],
    [110, 30, 170],
    [250, 180, 40],
  ].flat(),
  PUB_PROP: [10, 9, 7, 5, 3],
  PUB_PROP_W: [10, 9, 7, 4, 2],
  PUB_REF_PROP: [52, 33, 12, 3, 0],
  PUB_REF_PROP2: [46, 32, 15, 6, 1],
  PUB_REF_PROP_W: [50, 30, 15, 5, 0],
  PUB_REF_PROP_W2: [40, 40, 20],
  PUB_SAME_PROP: [60, 60, 50, 40, 30],
  PUB_UP_SAME_PROP: [50, 50, 50, 40, 30],
  PUB_SCORE_N: [1, 1.5, 2.5],
  PUB_UP_WEAPON: [120, 220, 60],
  RECRUIT_COST_UP: [1, 60, 40, 70],
  RECRUIT_COST_W: [1, 60, 40, 70],
  PUB_EXP_0: [6, 9],
  PUB_EXP_1: [6, 8],
  PUB_EXP_2: [5, 7],
  PUB_EXP_3: [4, 6],
  PUB_EXP_4: [3, 5],
  PUB_EXP_4D: [6, 10],
  ...offers('WEAPON', (rare) => [1 + rare, 3 + 2 * rare]),
  ...offers('STONE', (rare) => [4 + 4 * rare, 8 + 8 * rare]),
  ...offers('LUCK', (rare) => [2 + 2 * rare, 4 + 3 * rare]),
};

export default table('DbConstArray', (row) => {
  for (const [key, value] of Object.entries(lists)) row({ key, value });
});
