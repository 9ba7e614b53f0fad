import { FIRST_DAY, LAST_DAY } from './kit/days.ts';
import { range } from './kit/range.ts';
import { table } from './kit/table.ts';

/** The first week of each month; the last one stays. */
export default table('ForgeActivityData', (row) => {
  for (const month of range(1, 12)) {
    const first = 20260000 + 100 * month;
    row({
      id: month,
      startDay: Math.max(first + 1, FIRST_DAY),
      endDay: month === 12 ? LAST_DAY : first + 7,
      max: 20,
      guaranteedMinimum: 10,
    });
  }
});
