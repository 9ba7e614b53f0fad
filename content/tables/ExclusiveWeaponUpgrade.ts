import { range } from './kit/range.ts';
import { table } from './kit/table.ts';

export default table('ExclusiveWeaponUpgrade', (row) => {
  for (const level of range(0, 49)) {
    row({
      id: level,
      wChip: 1 + Math.floor(level / 5),
      stone: 5 + 3 * level,
      hChip: Math.floor(level / 3),
      // A failure takes everything; luck always fills what is missing.
      per: level < 30 ? 100 : 80,
    });
  }
});
