import { GD } from '../../src/base/define/GD.ts';
import { item } from './kit/rewards.ts';
import { table } from './kit/table.ts';
import { CHEST_POINTS } from './kit/taskBoard.ts';

const { ItemId } = GD;
/** A full board is worth a little more than a level of the pass. */
const STARS = [20, 20, 20, 20, 30];

export default table('DailyTaskRewardData', (row) => {
  for (const [id, progress] of CHEST_POINTS.entries()) {
    row({ id, group: id, progress, reward: [item(ItemId.Diamond, 20), item(ItemId.PassPoint, STARS[id])] });
  }
});
