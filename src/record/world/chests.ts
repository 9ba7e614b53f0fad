import type { ChestData } from '../../base/tables/world.ts';
import { LCGRandom } from '../../base/utils/LCGRandom.ts';
import type { Random } from '../../base/utils/tools/random.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { newChestSeeds, SEEDS } from '../defaultGameRecord.ts';
import { getter } from '../fields.ts';
import { gameRecord } from '../live.ts';
import { ports } from '../ports.ts';
import { getUserLv } from '../progress/level.ts';
import { addPCount, getPerByPCount, resetPCount } from '../pub/growingChances.ts';
import { rowsOf } from '../rowsOf.ts';
import { _setArray } from '../saving/elements.ts';

/** Chests opened on maps today. */
export const getChestToday = getter('chestToday');

export function addChestToday(): void {
  gameRecord.chestToday++;
}

/** How often a row of `ChestData` was drawn today. */
export const getChestRes = (chest: number): number => gameRecord.chestRes[chest] ?? 0;

export function addChestRes(chest: number): void {
  _setArray(gameRecord.chestRes, chest, getChestRes(chest) + 1);
}

/** When the next chest appears on the maps. */
export const getChestTime = getter('chestTime');

export function refreshChestTime(): void {
  gameRecord.chestTime = ServerTool.timestamp + ports.GameMap.CHEST_REFRESH_CD * 1000;
}

/** Daily reset: new seeds. */
export function refreshChestSeed(): void {
  gameRecord.chestSeed = newChestSeeds();
}

// --- the roll. It depends on the stored seed alone, and is stored when the chest is taken. Until then the same chest
// comes again, however often the game is closed.

type Chest = [main: number, extra: number];

/**
 * Rolls the next chest of a group: its main and its extra row, or -1 where no row is available. The result depends on
 * the number and order of the draws below.
 */
export const genChest = (group: number): Chest => roll(group).chest;

/** Random numbers for what the next chest of a group holds. Their multiplier differs, so they tell nothing about rows. */
export function chestContentsRandom(group: number): Random {
  const random = new LCGRandom(4621, 49_297, SEEDS, gameRecord.chestSeed[group]);
  return () => random.getRandom();
}

/**
 * Keeps the roll of the next chest. Call the returned function when the chest is taken: it stores that roll, even if a
 * new day has brought another seed. The caller saves it with the rewards.
 */
export function keepChestRoll(group: number): () => void {
  const { chest, seed, tries } = roll(group);
  return () => {
    gameRecord.chestSeed[group] = seed;
    for (const { chance, isHit } of tries) {
      if (isHit) resetPCount(chance);
      else addPCount(chance);
    }
    for (const row of chest) if (row >= 0) addChestRes(row);
  };
}

interface Try {
  /** A pity counter. */
  chance: number;
  isHit: boolean;
}

function roll(group: number): { chest: Chest; seed: number; tries: Try[] } {
  const random = new LCGRandom();
  random.seed = gameRecord.chestSeed[group] ?? 0;
  const tries: Try[] = [];
  const rows = rowsOf('ChestData').filter((row) => row.group === group && isLeft(row));
  const main = rows.filter(({ type }) => type === 0);
  const extra = rows.filter(({ type }) => type !== 0);
  const luckyMain = drawLucky(main, random, tries);
  const luckyExtra = drawLucky(extra, random, tries);
  const chest: Chest = [luckyMain ?? drawByWeight(main, random), luckyExtra ?? drawByWeight(extra, random)];
  return { chest, seed: random.seed, tries };
}

const isLeft = ({ id, limit, lvs }: ChestData): boolean =>
  (limit <= 0 || getChestRes(id) < limit) && getUserLv() >= (lvs[0] ?? 0);

const isLucky = ({ proId }: ChestData): boolean => proId >= 0;

/** Tries the pity row, if there is one. */
function drawLucky(rows: readonly ChestData[], random: LCGRandom, tries: Try[]): number | null {
  const row = rows.findLast(isLucky);
  if (!row) return null;
  const isHit = random.canHappen(getPerByPCount(row.proId));
  tries.push({ chance: row.proId, isHit });
  return isHit ? row.id : null;
}

function drawByWeight(rows: readonly ChestData[], random: LCGRandom): number {
  const common = rows.filter((row) => !isLucky(row));
  return common.length > 0 ? common[random.randomByWeight(common.map(({ weight }) => weight))].id : -1;
}
