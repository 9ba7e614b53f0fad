import { DBManager } from '../../base/data/DBManager.ts';
import { offeredEntries } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import type { DropData } from '../../base/tables/items.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { error } from '../../base/utils/log.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import type { Random } from '../../base/utils/tools/random.ts';
import { GRecord } from '../../record/GRecord.ts';

const { DropType, ResType } = GD;

/** What a row of `DropItemData` carries. */
export const DropKind = { Item: 0, Gear: 1, GuardExperience: 2, TreeGear: 3, Map: 4, RelicGear: 5 } as const;

/** A value of 250 percent grants two units for sure and a third half of the time. */
function unitsByRate(percent: number, random?: Random): number {
  return percent <= 0 ? 0 : Math.floor(percent / 100) + Number(JSTools.randomPer(percent % 100, random));
}

/** A chance that grows with every miss and starts anew after a hit. */
function hitsByProbability(chance: number, random?: Random): boolean {
  const percent = GRecord.getPerByPCount(chance);
  GRecord.addPCount(chance);
  const hits = JSTools.randomPer(percent, random);
  if (hits) GRecord.resetPCount(chance);
  return hits;
}

/** How many units of each entry a roll grants. */
function countsOf(
  type: DropData['type'],
  values: readonly number[],
  rateBonus: number,
  random?: Random,
): readonly number[] {
  switch (type) {
    case DropType.Rate:
      return values.map((percent) => unitsByRate(percent + rateBonus, random));
    case DropType.Weight: {
      const drawn = JSTools.randomByWeight(values, random);
      return values.map((_, index) => Number(index === drawn));
    }
    case DropType.Probability:
      return values.map((chance) => Number(hitsByProbability(chance, random)));
    default:
      return values;
  }
}

/**
 * Rolls a table once, without following entries that name other tables. `rateBonus` is added to each percent of a Rate
 * table, whose units come as entries of their own.
 */
export function rollTable(dropId: number, rateBonus = 0, random?: Random): ResInfo[] {
  if (dropId < 0) return [];
  const row = DBManager.getDropData(dropId);
  if (!row) {
    error(`There is no drop table ${dropId}`);
    return [];
  }
  const { ids, values } = offeredEntries(row);
  return countsOf(row.type, values, rateBonus, random).flatMap((count, index) => {
    const entry = { type: row.resType, id: ids[index], count };
    // An id of -1 stands for drawing nothing.
    if (count <= 0 || entry.id < 0) return [];
    return row.type === DropType.Rate ? units(entry) : [entry];
  });
}

const units = (entry: ResInfo): ResInfo[] => Array.from({ length: entry.count }, () => ({ ...entry, count: 1 }));

/** Rolls a table and all that it leads to. It credits nothing. `random` makes the roll reproducible. */
export const genDrop = (dropId: number, random?: Random): ResInfo[] =>
  rollTable(dropId, 0, random).flatMap((entry) => genRes(entry, random));

function genRes(entry: ResInfo, random?: Random): ResInfo[] {
  switch (entry.type) {
    case ResType.Equip:
    case ResType.TreeEquip:
      return units(entry);
    case ResType.Drop:
      return units(entry).flatMap(({ id }) => genDrop(id, random));
    case ResType.GameDrop: {
      const row = DBManager.getDropItemData(entry.id);
      if (!row || row.resType === DropKind.GuardExperience) return [];
      if (row.resType !== DropKind.Item) return genDrop(row.resId, random);
      return [{ type: ResType.Item, id: row.resId, count: row.resNum * entry.count }];
    }
    default:
      return [entry];
  }
}
