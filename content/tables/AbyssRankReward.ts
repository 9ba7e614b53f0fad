import { GD } from '../../src/base/define/GD.ts';
import { item } from './kit/rewards.ts';
import { table } from './kit/table.ts';

/** [First place, last place, pearls]. */
const PLACES = [
  [1, 1, 300],
  [2, 2, 250],
  [3, 3, 210],
  [4, 10, 170],
  [11, 20, 130],
  [21, 50, 90],
  [51, 100, 60],
];

export default table('AbyssRankReward', (row) => {
  for (const [id, [min, max, pearls]] of PLACES.entries()) {
    row({ id, min, max, resIResArray: [item(GD.ItemId.AbExchangeCoin, pearls)] });
  }
});
