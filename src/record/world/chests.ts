import type { ChestData } from '../../base/tables/world.ts';
import { LCGRandom } from '../../base/utils/LCGRandom.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { newChestSeeds } from '../defaultGameRecord.ts';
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

/**
 * Rolls the next chest of a group: its main and its extra row, or -1 where no row is available. The result depends on
 * the stored seed and on the number and order of the draws below.
 */
export function genChest(group: number): [main: number, extra: number] {
  const random = new LCGRandom();
  random.seed = gameRecord.chestSeed[group] ?? 0;
  const rows = rowsOf('ChestData').filter((row) => row.group === group && isLeft(row));
  const main = rows.filter(({ type }) => type === 0);
  const extra = rows.filter(({ type }) => type !== 0);
  const luckyMain = drawLucky(main, random);
  const luckyExtra = drawLucky(extra, random);
  const drawn: [number, number] = [luckyMain ?? drawByWeight(main, random), luckyExtra ?? drawByWeight(extra, random)];
  gameRecord.chestSeed[group] = random.seed;
  return drawn;
}

const isLeft = ({ id, limit, lvs }: ChestData): boolean =>
  (limit <= 0 || getChestRes(id) < limit) && getUserLv() >= (lvs[0] ?? 0);

const isLucky = ({ proId }: ChestData): boolean => proId >= 0;

/** Tries the pity row, if there is one. */
function drawLucky(rows: readonly ChestData[], random: LCGRandom): number | null {
  const row = rows.findLast(isLucky);
  if (!row) return null;
  const percent = getPerByPCount(row.proId);
  addPCount(row.proId);
  if (!random.canHappen(percent)) return null;
  resetPCount(row.proId);
  return row.id;
}

function drawByWeight(rows: readonly ChestData[], random: LCGRandom): number {
  const common = rows.filter((row) => !isLucky(row));
  return common.length > 0 ? common[random.randomByWeight(common.map(({ weight }) => weight))].id : -1;
}
