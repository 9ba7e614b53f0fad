import { GD } from '../../src/base/define/GD.ts';
import constants from './DbConstArray.ts';
import { addDays, FIRST_DAY, LAST_DAY, periodsOf } from './kit/days.ts';
import { pubHeroes } from './kit/pubHeroes.ts';
import { range } from './kit/range.ts';
import { table } from './kit/table.ts';

const { Purple, Orange, Red } = GD.Rare;
const DAYS = 30;
const POOLS = periodsOf(DAYS);
/** How often a featured hero comes; the others of the pub weigh 10. */
const WEIGHT = 40;

const [purple, orange, red] = [Purple, Orange, Red].map(pubHeroes);
/** The heroes of a pool; each pool starts one further in every list. */
const featured = (pool: number) => [
  red[pool % red.length],
  ...[0, 3].map((step) => orange[(pool + step) % orange.length]),
  ...[0, 2].map((step) => purple[(pool + step) % purple.length]),
];

const weights = (key: string) => constants.rows.find((row) => row.key === key)?.value ?? [];

export default table('UPPoolData', (row) => {
  for (const id of range(0, POOLS - 1)) {
    const list = featured(id);
    row({
      id,
      startDay: addDays(FIRST_DAY, DAYS * id),
      // The pool is over when this day begins.
      endDay: id === POOLS - 1 ? LAST_DAY : addDays(FIRST_DAY, DAYS * (id + 1)),
      heroes: list,
      probabilities: list.map(() => WEIGHT),
      unrestrictedRarityProbabilities: weights('PUB_REF_PROP2'),
      restrictedRarityProbabilities: weights('PUB_REF_PROP'),
    });
  }
});
