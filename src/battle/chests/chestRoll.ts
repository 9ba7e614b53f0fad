import { DBManager } from '../../base/data/DBManager.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import type { ChestData } from '../../base/tables/world.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { GRecord } from '../../record/GRecord.ts';
import { genDrop } from '../drops/rolls.ts';

/** Values of `group` in `ChestData`. */
export const ChestGroup = { World: 0, Dispatch: 1 } as const;

/** The drop table of the highest step that the player has reached, or else the first. */
export const dropTableFor = ({ lvs, drops }: Pick<ChestData, 'lvs' | 'drops'>, level: number): number =>
  drops[lvs.findLastIndex((needed) => level >= needed)] ?? drops[0];

/** By how many percent the main reward of the day's `count`th world chest shrinks. */
export function reductionFor(count: number): number {
  const step = DbHelper.getConstArray('CHEST_COUNT').findLastIndex((threshold) => count > threshold);
  return DbHelper.getConstArray('CHEST_REDUCE')[step] ?? 0;
}

export interface RolledChest {
  main: ResInfo | null;
  extras: ResInfo[];
  /** Stores the draw. The caller saves it with the rewards. */
  book: () => void;
}

/** Draws the next chest of a group, which stays the same until one is booked. */
export function rollChest(group: number): RolledChest {
  const rows = GRecord.genChest(group);
  const book = GRecord.keepChestRoll(group);
  const random = GRecord.chestContentsRandom(group);
  const [mains, extras] = rows.map((id) => {
    const row = DBManager.getChestData(id);
    return row ? genDrop(dropTableFor(row, GRecord.getUserLv()), random) : [];
  });
  return { main: mains[0] ?? null, extras, book };
}
