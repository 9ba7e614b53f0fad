import { GLOOBS } from '../art/rigs.ts';
import { range } from './kit/range.ts';
import { rounded } from './kit/rounded.ts';
import { table } from './kit/table.ts';
import { amount, lineOf, PLACES, placeId, WORKSHOPS } from './kit/workshops.ts';

const MOST_LEVELS = 80;
/** Every ten levels a product takes less time. */
const SECONDS = range(0, MOST_LEVELS / 10).map((step) => rounded(3 - 0.3 * step));
/** Everybody makes what they carry themselves. */
const WORKERS = Object.entries(GLOOBS).filter(([name]) => name !== 'drip');

export default table('WorkPlaceData', (row) => {
  for (const workshop of WORKSHOPS) {
    for (const place of PLACES) {
      const id = placeId(workshop, place);
      const [worker, { weapon }] = WORKERS[id % WORKERS.length];
      row({
        id,
        line: lineOf(workshop, place),
        // The first place of a line costs about as much as the line itself.
        resStart: amount(id === 0 ? 0 : 100 * 10 ** Math.round(1.5 * place + 9 * workshop)),
        pdPrice: amount(40 * 8 ** id),
        PdTime: SECONDS,
        upCost: amount(60 * 10 ** id),
        lvLimit: MOST_LEVELS,
        grLimit: 4,
        pdSf: weapon,
        worker,
      });
    }
  }
});
