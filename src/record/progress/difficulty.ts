import { gameRecord } from '../live.ts';

/** The highest difficulties of all worlds together. Older records kept that of the first world apart. */
export function getDiffTotal(): number {
  const [first = 0, ...others] = gameRecord.diffMaxs;
  return others.reduce((total, difficulty) => total + difficulty, Math.max(gameRecord.diffMax, first));
}
