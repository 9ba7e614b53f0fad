/*
 * Makes levels 1 to 100 with their experience and a tier for drops and shop that stops at 9.
 */
import { range } from './kit/range.ts';
import { table } from './kit/table.ts';

const TOP = 100;
/** The first levels come faster than the curve. */
const START = [12, 40, 100, 210];

export default table('LevelData', (row) => {
  for (const level of range(1, TOP)) {
    const tier = Math.min(9, Math.floor(level / 10));
    // Level 4 takes 210 from START, level 5 gets 9 * 5 * 8 = 360, and the top level 0.
    row({
      id: level,
      exp: level === TOP ? 0 : (START[level - 1] ?? 9 * level * (level + 3)),
      dropMap: tier,
      shopMap: 5100 + tier,
    });
  }
});
