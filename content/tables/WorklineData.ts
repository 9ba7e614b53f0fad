import { table } from './kit/table.ts';
import { amount, LINES, lineId, placesOn, WORKSHOPS } from './kit/workshops.ts';

export default table('WorklineData', (row) => {
  for (const workshop of WORKSHOPS) {
    for (const line of LINES) {
      const isFree = workshop === 0 && line === 0;
      row({
        id: lineId(workshop, line),
        ulCost: amount(isFree ? 0 : 10 ** (3 * line + 9 * workshop)),
        workPlace: placesOn(workshop, line),
      });
    }
  }
});
