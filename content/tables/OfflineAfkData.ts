import { table } from './kit/table.ts';

const [COINS, DIAMONDS] = [0, 1];

/** [The player's level, currency, price]. */
const PLACES = [
  [10, COINS, 0],
  [12, COINS, 300],
  [15, COINS, 600],
  [20, COINS, 1000],
  [25, COINS, 1600],
  [30, DIAMONDS, 200],
  [40, DIAMONDS, 300],
  [50, DIAMONDS, 450],
  [60, DIAMONDS, 600],
  [70, DIAMONDS, 800],
];

export default table('OfflineAfkData', (row) => {
  for (const [index, [level, costType, newCost]] of PLACES.entries()) row({ id: index + 1, level, costType, newCost });
});
