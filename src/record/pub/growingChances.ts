import { DBManager } from '../../base/data/DBManager.ts';
import { gameRecord } from '../live.ts';
import { _setArray } from '../saving/elements.ts';

// Pity counters: chances that grow with each failed try. The pub, chests, drops and refining use them.

/** The tries since the last success. */
export const getPCount = (chance: number): number => gameRecord.pCounts[chance] ?? 0;

/** Counts a try and returns the new count. */
export function addPCount(chance: number): number {
  const tries = getPCount(chance) + 1;
  _setArray(gameRecord.pCounts, chance, tries);
  return tries;
}

/** Restarts the counter after a success. The row's offset is a head start for the first run only. */
export function resetPCount(chance: number): void {
  _setArray(gameRecord.pCounts, chance, 0 - (DBManager.getProbabilityData(chance)?.offset ?? 0));
}

/** The chance of the next try in percent; 100 once the guarantee is reached. */
export function getPerByPCount(chance: number): number {
  const row = DBManager.getProbabilityData(chance);
  if (!row) return 0;
  const attempt = getPCount(chance) + 1 + row.offset;
  if (attempt >= row.guarantee) return 100;
  // Formulas 0 to 2 are linear, quadratic and cubic.
  return row.start + (row.end - row.start) * (attempt / row.count) ** (row.formula + 1);
}
