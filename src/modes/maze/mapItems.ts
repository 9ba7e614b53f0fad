import type { MazeData } from '../../base/tables/world.ts';
import { GRecord } from '../../record/GRecord.ts';
import { rowsOf } from '../../record/rowsOf.ts';

/** The mazes for which the player holds a map, the highest id first. */
export const heldMazes = (): MazeData[] =>
  rowsOf('MazeData')
    .filter(({ id }) => GRecord.getResMapCount(id) > 0)
    .sort((a, b) => b.id - a.id);

/** Tenths of the recommended power from which a maze is easy, fair and hard. */
const THRESHOLDS = [11, 10, 9];

/** From 0, easy, to 3. Compared in whole numbers, since 1.1 has no exact binary form. */
export const mazeDifficulty = (power: number, recommended: number): number =>
  THRESHOLDS.filter((tenths) => 10 * power < tenths * recommended).length;
