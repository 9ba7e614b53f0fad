import { GD } from '../../src/base/define/GD.ts';
import type { Reward } from '../../src/base/tables/columns.ts';
import { FRIEND_BOXES } from './kit/itemIds.ts';
import { diamonds, item } from './kit/rewards.ts';
import { table } from './kit/table.ts';

const { ItemId } = GD;

/**
 * [Yuan, dollars, what comes with the diamonds]. Purchases are each a cent short of a dollar, so sums are, too: each step
 * lies half a dollar below a full one.
 */
const STEPS: readonly (readonly [yuan: number, dollars: number, extra: Reward])[] = [
  [30, 4.5, item(ItemId.RefreshTicket, 5)],
  [68, 9.5, item(ItemId.WhiteGold, 2)],
  [128, 18.5, item(FRIEND_BOXES[1], 1)],
  [328, 47.5, item(ItemId.WhiteGold, 5)],
  [648, 94.5, item(FRIEND_BOXES[2], 1)],
  [1000, 144.5, item(ItemId.ExWeaponCoin, 5)],
  [1600, 234.5, item(ItemId.WhiteGold, 10)],
  [2500, 369.5, item(FRIEND_BOXES[2], 2)],
  [4000, 589.5, item(ItemId.BlessStone, 10)],
  [6000, 879.5, item(FRIEND_BOXES[2], 4)],
];

export default table('TotalChargeAward', (row) => {
  for (const [index, [yuan, dollars, extra]] of STEPS.entries()) {
    row({ id: index + 1, price_1: yuan, price_2: dollars, res: [diamonds(100 * (index + 1)), extra] });
  }
});
