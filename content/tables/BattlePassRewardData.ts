import { GD } from '../../src/base/define/GD.ts';
import type { Reward } from '../../src/base/tables/columns.ts';
import { range } from './kit/range.ts';
import { berries, coins, diamonds, item } from './kit/rewards.ts';
import { table } from './kit/table.ts';

const { ItemId } = GD;

/** Every fifth level gives something rare, the others what everybody needs. */
function rewardOf(level: number): Reward {
  if (level % 10 === 0) return item(ItemId.WhiteGold, 1);
  if (level % 5 === 0) return diamonds(50);
  const things = [
    coins(100 + 8 * level),
    berries(100 + 8 * level),
    item(ItemId.RefineStone, 2 + Math.floor(level / 10)),
  ];
  return things[level % 3];
}

/** The paid track gives twice as much. */
export default table('BattlePassRewardData', (row) => {
  for (const id of range(0, 49)) {
    const reward = rewardOf(id + 1);
    row({ id, reward0: reward, reward1: { ...reward, count: 2 * reward.count } });
  }
});
