import { gameRecord } from '../live.ts';

/** The main task of a world's difficulty and its progress: the record's own pair, or a new one that names no task. */
export const getMainTask = (
  world = gameRecord.world,
  difficulty = gameRecord.difficulty[world] ?? 0,
): [task: number, progress: number] => gameRecord.mainTaskArr[world]?.[difficulty] ?? [-1, 0];

/** Puts the player on the quest of the current world and difficulty. Not built yet. */
export function fixMainTask(): void {}
