import { GD } from '../../src/base/define/GD.ts';
import { range } from './kit/range.ts';
import { diamonds, item } from './kit/rewards.ts';
import { table } from './kit/table.ts';

/** How many recruits each level needs. */
const RECRUITS = [10, 20, 35, 50, 70, 90, 115, 140, 170, 200];

/** The same in every season. */
export default table('FundRecruitRewardData', (row) => {
  for (const version of range(1, 4)) {
    for (const [index, level] of RECRUITS.entries()) {
      row({
        id: RECRUITS.length * (version - 1) + index,
        version,
        level,
        reward0: diamonds(Math.floor(level / 2)),
        reward1: item(GD.ItemId.WhiteGold, 1 + Math.floor(index / 3)),
        reward2: diamonds(2 * level),
      });
    }
  }
});
