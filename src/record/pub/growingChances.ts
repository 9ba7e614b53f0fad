import { DBManager } from '../../base/data/DBManager.ts';
import { gameRecord } from '../live.ts';
import { _setArray } from '../saving/elements.ts';

// Chances that grow with each try until one succeeds: of good offers, of chests, of drops and of refinements.

/** The tries since the last success. */
export const getPCount = (chance: number): number => gameRecord.pCounts[chance] ?? 0;

/** One more try. */
export function addPCount(chance: number): number {
  const tries = getPCount(chance) + 1;
  _setArray(gameRecord.pCounts, chance, tries);
  return tries;
}

/** The chance succeeded and begins anew; only the very first time it starts further on. */
export function resetPCount(chance: number): void {
  _setArray(gameRecord.pCounts, chance, 0 - (DBManager.getProbabilityData(chance)?.offset ?? 0));
}

/** The chance of the next try in percent; 100 for the last one that it can take. */
export function getPerByPCount(chance: number): number {
  const row = DBManager.getProbabilityData(chance);
  if (!row) return 0;
  const attempt = getPCount(chance) + 1 + row.offset;
  if (attempt >= row.guarantee) return 100;
  // Formulas 0 to 2 grow evenly, with the square and with the cube.
  return row.start + (row.end - row.start) * (attempt / row.count) ** (row.formula + 1);
}
