import { range } from './kit/range.ts';
import { table } from './kit/table.ts';

export default table('TreeEquipUpgradeData', (row) => {
  for (const level of range(0, 99)) {
    row({ id: level, count0: 5 + 2 * level, count1: 2 + level, count2: 1 + Math.floor(level / 2), count3: 2 + level });
  }
});
