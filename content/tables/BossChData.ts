import { GD } from '../../src/base/define/GD.ts';
import { bossMaze, WEEK } from './kit/mazes.ts';
import { item } from './kit/rewards.ts';
import { table } from './kit/table.ts';

const { ItemId } = GD;
/**
 * Damage that earns one more reward each. A team that has just unlocked the boss reaches the first, and the strongest
 * reach the last. `npm run balance` plays them.
 */
const MARKS = [5e3, 40e3, 200e3, 550e3, 1.5e6, 3.5e6, 8e6];

/** The bosses of worlds 1 to 7, one for each day. */
export default table('BossChData', (row) => {
  for (const day of WEEK) {
    row({
      id: day as 0 | 1 | 2 | 3 | 4 | 5 | 6,
      nameKey: `emy_name_${100 * (day + 1) + 21}`,
      infoKey: `boss_ch_info_${day}`,
      bossIdArray: [day + 1],
      mazeId: bossMaze(day),
      chestDmgs: MARKS,
      rewardArray: [item(ItemId.ChBossExchangeCoin, 1), item(ItemId.RedCrystal, 1)],
      rewardNum: 2,
    });
  }
});
