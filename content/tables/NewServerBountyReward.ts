import { GD } from '../../src/base/define/GD.ts';
import { FRIEND_BOXES } from './kit/itemIds.ts';
import { diamonds, item } from './kit/rewards.ts';
import { table } from './kit/table.ts';

const { ItemId } = GD;

/** [Points, diamonds, what comes with them]. */
const CHESTS = [
  [100, 20, item(ItemId.RefreshTicket, 3)],
  [300, 60, item(ItemId.WhiteGold, 1)],
  [500, 100, item(FRIEND_BOXES[0], 1)],
  [700, 140, item(ItemId.WhiteGold, 3)],
  [740, 200, item(FRIEND_BOXES[2], 2)],
] as const;

export default table('NewServerBountyReward', (row) => {
  for (const [id, [progress, count, extra]] of CHESTS.entries()) {
    row({ id, progress, reward: [diamonds(count), extra] });
  }
});
