import { range } from './kit/range.ts';
import { table } from './kit/table.ts';

const [SUNDAY, MONDAY, TUESDAY, WEDNESDAY, THURSDAY, FRIDAY, SATURDAY] = range(0, 6);

/** Everybody may climb the first one; each of the others wants one camp. */
const DAYS = [
  range(SUNDAY, SATURDAY),
  [MONDAY, THURSDAY, SUNDAY],
  [TUESDAY, FRIDAY, SUNDAY],
  [WEDNESDAY, SATURDAY, SUNDAY],
];

export default table('ChTowerTypeData', (row) => {
  for (const [id, days] of DAYS.entries()) {
    row({
      id: id as 0 | 1 | 2 | 3,
      name: `tower_name_${id}`,
      camp: (id - 1) as -1 | 0 | 1 | 2,
      img: `tower${id}`,
      days,
      dayStr: `tower_days_${id}`,
    });
  }
});
