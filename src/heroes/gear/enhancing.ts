import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { TreeEquipData } from '../../base/tables/gear.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';

const { White, Blue, Purple, Orange } = GD.Rare;

/** The price of a step that the tables do not have. */
const UNPAYABLE = [99, 99, 99_999];

/** What the step from `level` to the next costs, in `MagicRes0` to `MagicRes2`. */
export function getEnhanceCostArray(level: number, rare: number): readonly number[] {
  const row = DBManager.getTreeEquipUpgradeData(level);
  if (!row) return UNPAYABLE;
  const { count0, count1, count2, count3 } = row;
  const byRarity: Record<number, number[]> = {
    [White]: [count0, 0, 0],
    [Blue]: [count0, count1, 0],
    [Purple]: [count0, count1, count2],
    [Orange]: [count0, count1, count3],
  };
  return byRarity[rare] ?? UNPAYABLE;
}

/** The price of so many steps from a level on, without the materials that it does not need. */
export function enhancePrice(level: number, steps: number, rare: number): ResInfo[] {
  const costs = Array.from({ length: steps }, (_, step) => getEnhanceCostArray(level + step, rare));
  return [0, 1, 2]
    .map((material) => ({
      type: GD.ResType.Item,
      id: GD.ItemId.MagicRes0 + material,
      count: costs.reduce((sum, cost) => sum + cost[material], 0),
    }))
    .filter(({ count }) => count > 0);
}

/** Attack and hp of a piece of tree gear at an enhance level. */
export const enhancedValues = (row: TreeEquipData, level: number) => ({
  attack: row.attack + Math.floor(row.attackGrow * level),
  hp: row.hp + Math.floor(row.hpGrow * level),
});
