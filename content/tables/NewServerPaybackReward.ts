import { GD } from '../../src/base/define/GD.ts';
import { range } from './kit/range.ts';
import { diamonds, item } from './kit/rewards.ts';
import { table } from './kit/table.ts';

export default table('NewServerPaybackReward', (row) => {
  for (const id of range(0, 14)) row({ id, reward: [diamonds(60), item(GD.ItemId.RefineStone, 5)] });
});
