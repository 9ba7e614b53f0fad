import { GD } from '../../src/base/define/GD.ts';
import { diamonds, item } from './kit/rewards.ts';
import { table } from './kit/table.ts';

/** How many recruits each level needs. */
const RECRUITS = [10, 20, 35, 50, 70, 90, 115, 140, 170, 200];

/** The levels of the first season, which all later ones repeat. */
export default table('FundRecruitRewardData', (row) => {
  for (const [id, level] of RECRUITS.entries()) {
    row({
      id,
      version: 1,
      level,
      reward0: diamonds(Math.floor(level / 2)),
      reward1: item(GD.ItemId.WhiteGold, 1 + Math.floor(id / 3)),
      reward2: diamonds(2 * level),
    });
  }
});
