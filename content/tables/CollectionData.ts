import { Harvest } from './kit/rewardDrops.ts';
import { table } from './kit/table.ts';

const [CHOPPED, MINED] = [1, 2];

export default table('CollectionData', (row) => {
  row({ id: 1, model: 'sapling', dropId: Harvest.Wood, hp: 3, resetTime: 20, anim: CHOPPED });
  row({ id: 2, model: 'tree', dropId: Harvest.Wood, hp: 8, resetTime: 45, anim: CHOPPED });
  row({ id: 3, model: 'old_tree', dropId: Harvest.MuchWood, hp: 8, resetTime: 60, anim: CHOPPED });
  row({ id: 11, model: 'pebble_ore', dropId: Harvest.Ore, hp: 10, resetTime: 60, anim: MINED });
  row({ id: 12, model: 'crystal_ore', dropId: Harvest.MuchOre, hp: 12, resetTime: 75, anim: MINED });
});
