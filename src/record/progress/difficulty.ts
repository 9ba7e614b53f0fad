import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { getter } from '../fields.ts';
import { gameRecord } from '../live.ts';
import { rowsOf } from '../rowsOf.ts';
import { _setArray } from '../saving/elements.ts';
import { getPacked, setPacked } from '../saving/packed.ts';
import { _saveGameRecord } from '../saving/save.ts';
import { fixMainTask, keepFinishedTask, resetMainTaskArray } from '../tasks/mainQuest.ts';
import { setIaOpen } from '../world/objects.ts';

export const getWorld = getter('world');

export function setWorld(world: number, save = true): void {
  gameRecord.world = world;
  clearDiffTask();
  fixMainTask();
  _saveGameRecord(save);
  GConfig.emitEvent(GD.OnMessage.RefreshExploration);
}

/** The difficulty that the player has chosen for a world. */
export const getDifficulty = (world = gameRecord.world): number => gameRecord.difficulty[world] ?? 0;

export function setDifficulty(difficulty: number, world = gameRecord.world, save = true): void {
  keepFinishedTask(world);
  _setArray(gameRecord.difficulty, world, difficulty);
  resetMainTaskArray(world, difficulty);
  _saveGameRecord(save);
}

/** The highest unlocked difficulty of a world. Older records kept that of world 0 in `diffMax`. */
export function getDiffMax(world = gameRecord.world): number {
  const highest = gameRecord.diffMaxs[world] ?? 0;
  return world === 0 ? Math.max(gameRecord.diffMax, highest) : highest;
}

/**
 * Chooses between texts about what the first victory on a difficulty opens: `key_WORLD` names the next world, `key` is
 * about the next difficulty, and `key_last` is for the hardest one, after which there is nothing.
 */
export function keyOfVictory(key: string, world: number, difficulty: number): string {
  if (difficulty === 0 && DBManager.getWorldLevelData(10 * (world + 1))) return `${key}_${world}`;
  const hasNext = DBManager.getWorldLevelData(10 * world + difficulty + 1)?.world === world;
  return hasNext ? key : `${key}_last`;
}

/** The highest difficulties of all worlds together. */
export const getDiffTotal = (): number =>
  gameRecord.diffMaxs.slice(1).reduce((total, difficulty) => total + difficulty, getDiffMax(0));

/** Resets the task that unlocks the next difficulty. */
export function clearDiffTask(): void {
  gameRecord.diffTask = 0;
}

/** Kinds of objects that a new difficulty closes: portals and mini-maps. */
const REBUILT: readonly number[] = [0, 4];

/** Opens or closes the objects of a world that must be rebuilt on each difficulty. */
export function setWorldStatus(world: number, open: 0 | 1): void {
  for (const { id, iaId, world: home } of rowsOf('InteractData')) {
    if (home === world && REBUILT.includes(iaId)) setIaOpen(id, open);
  }
}

const awardOf = (world: number, difficulty: number): number => 10 * world + difficulty;

export const getDiffAward = (world: number, difficulty: number): number =>
  getPacked('diffAwards', awardOf(world, difficulty));

/** Marks the reward of a difficulty as taken. */
export const setDiffAward = (world: number, difficulty: number, taken: 0 | 1): void =>
  setPacked('diffAwards', awardOf(world, difficulty), taken);
