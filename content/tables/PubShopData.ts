import { GD } from '../../src/base/define/GD.ts';
import { GLOOBS } from '../art/rigs.ts';
import { pubHeroes } from './kit/pubHeroes.ts';
import { range } from './kit/range.ts';
import { hero } from './kit/rewards.ts';
import { table } from './kit/table.ts';

const { White, Red } = GD.Rare;
/** Cheers for five pieces, and how often a week, by rarity. */
const PRICES = [200, 350, 700, 1400, 2400];
const MOST = [10, 10, 6, 4, 2];
/** Foes drop their pieces all the time. */
const EVERYWHERE: readonly number[] = [GLOOBS.pip.id, GLOOBS.fen.id, GLOOBS.dewey.id];

/** Guests come and go with the server's list; a game without one has all four. The regulars are always there. */
const GUESTS = 4;
const offers = range(White, Red)
  .reverse()
  .flatMap((rare) => pubHeroes(rare).map((id) => ({ id, rare })))
  .filter(({ id }) => !EVERYWHERE.includes(id));

export default table('PubShopData', (row) => {
  for (const [index, { id, rare }] of offers.entries()) {
    row({
      id: index + 1,
      week: index < GUESTS ? 0 : -1,
      sort: index,
      res: hero(id, 5),
      price: PRICES[rare],
      max: MOST[rare],
      rare,
    });
  }
});
