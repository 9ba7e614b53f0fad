import { GD } from '../../src/base/define/GD.ts';
import { item } from './kit/rewards.ts';
import { table } from './kit/table.ts';
import { CHEST_POINTS } from './kit/taskBoard.ts';

const { ItemId } = GD;
const EXTRAS = [
  item(ItemId.RefreshTicket, 1),
  item(ItemId.RefreshTicket2, 1),
  item(ItemId.ExWeaponCoin, 1),
  item(ItemId.RandomMaze1, 1),
  item(ItemId.WhiteGold, 1),
];

export default table('WeeklyTaskRewardData', (row) => {
  for (const [id, progress] of CHEST_POINTS.entries()) {
    row({ id, group: id, progress, reward: [item(ItemId.Diamond, 20), item(ItemId.PassPoint, 10), EXTRAS[id]] });
  }
});
