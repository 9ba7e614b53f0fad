import { FIRST_DAY, firstOfMonth, LAST_DAY, MONTHS } from './kit/days.ts';
import { range } from './kit/range.ts';
import { table } from './kit/table.ts';

/** The first week of each month; the last one stays. */
export default table('ForgeActivityData', (row) => {
  for (const month of range(1, MONTHS)) {
    const first = firstOfMonth(month);
    row({
      id: month,
      startDay: Math.max(first, FIRST_DAY),
      endDay: month === MONTHS ? LAST_DAY : first + 6,
      max: 20,
      guaranteedMinimum: 10,
    });
  }
});
