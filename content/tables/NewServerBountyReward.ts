import { GD } from '../../src/base/define/GD.ts';
import { FRIEND_BOXES } from './kit/itemIds.ts';
import { diamonds, item } from './kit/rewards.ts';
import { table } from './kit/table.ts';

const { ItemId } = GD;

/** [Points, what comes with the diamonds]. */
const CHESTS = [
  [100, item(ItemId.RefreshTicket, 3)],
  [300, item(ItemId.WhiteGold, 1)],
  [500, item(FRIEND_BOXES[0], 1)],
  [700, item(ItemId.WhiteGold, 3)],
  [1000, item(FRIEND_BOXES[2], 2)],
] as const;

export default table('NewServerBountyReward', (row) => {
  for (const [id, [progress, extra]] of CHESTS.entries()) {
    row({ id, progress, reward: [diamonds(progress / 5), extra] });
  }
});
