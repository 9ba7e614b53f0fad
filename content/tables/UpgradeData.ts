import { range } from './kit/range.ts';
import { table } from './kit/table.ts';

function pieces(level: number): number {
  if (level < 10) return 1;
  if (level < 20) return 2 + Math.floor((level - 10) / 4);
  if (level < 30) return 5 + Math.floor((level - 20) / 2);
  if (level < 50) return level - 20;
  return level < 75 ? 2 * level - 70 : 3 * level - 145;
}
const RELIC_TOP = 50;

export default table('UpgradeData', (row) => {
  for (const level of range(1, 99)) {
    row({
      id: level,
      count1: pieces(level),
      count2: Math.round(6 + 4 * level + 0.2 * level ** 2),
      countM: level < RELIC_TOP ? 10 + 4 * level : 0,
    });
  }
});
