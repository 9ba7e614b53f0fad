import { GD } from '../../src/base/define/GD.ts';
import { FRIEND_BOXES } from './kit/itemIds.ts';
import { range } from './kit/range.ts';
import { coins, diamonds, item, rosedrops } from './kit/rewards.ts';
import { table } from './kit/table.ts';

const LEVELS_PER_PAGE = 6;

/** The dearer track pays more diamonds than the cheaper one, and between them what a growing team is short of. */
const grandRewards = (level: number, page: number) => [
  diamonds(5 * level),
  item(GD.ItemId.WhiteGold, 3 + page),
  diamonds(5 * level),
  rosedrops(level),
  diamonds(5 * level),
  item(FRIEND_BOXES[1], 2),
];

/** For every fifth level from 10 on. */
export default table('FundGrowRewardData', (row) => {
  for (const id of range(0, 17)) {
    const level = 5 * id + 10;
    const page = Math.floor(id / LEVELS_PER_PAGE);
    row({
      id,
      version: 1,
      level,
      reward0: coins(20 * level),
      reward1: diamonds(2 * level),
      reward2: grandRewards(level, page)[id % LEVELS_PER_PAGE],
      group: page,
    });
  }
});
