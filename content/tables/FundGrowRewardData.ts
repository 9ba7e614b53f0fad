import { range } from './kit/range.ts';
import { berries, coins, diamonds } from './kit/rewards.ts';
import { table } from './kit/table.ts';

const LEVELS_PER_PAGE = 6;

/** For every fifth level from 10 on. */
export default table('FundGrowRewardData', (row) => {
  for (const id of range(0, 17)) {
    const level = 5 * id + 10;
    row({
      id,
      version: 1,
      level,
      reward0: coins(20 * level),
      reward1: diamonds(2 * level),
      reward2: berries(20 * level),
      group: Math.floor(id / LEVELS_PER_PAGE),
    });
  }
});
