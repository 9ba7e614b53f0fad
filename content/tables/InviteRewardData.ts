/*
 * Turns each step into a row that pairs a number of friends with one reward.
 */
import { GD } from '../../src/base/define/GD.ts';
import { FRIEND_BOXES } from './kit/itemIds.ts';
import { item } from './kit/rewards.ts';
import { table } from './kit/table.ts';

const { ItemId } = GD;

/** [Friends, reward]. */
const STEPS = [
  [1, item(ItemId.WhiteGold, 1)],
  [3, item(ItemId.RefreshTicket, 5)],
  [5, item(FRIEND_BOXES[0], 1)],
  [10, item(ItemId.WhiteGold, 5)],
  [20, item(FRIEND_BOXES[1], 2)],
  [30, item(FRIEND_BOXES[2], 2)],
] as const;

export default table('InviteRewardData', (row) => {
  // The id is the position in STEPS, so a step put in between renumbers those after it.
  for (const [id, [count, reward]] of STEPS.entries()) row({ id, count, reward });
});
