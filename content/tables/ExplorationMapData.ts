import { GD } from '../../src/base/define/GD.ts';
import { entryIds, REGIONS } from './kit/exploration.ts';
import { item } from './kit/rewards.ts';
import { table } from './kit/table.ts';

const { ItemId } = GD;

export default table('ExplorationMapData', (row) => {
  for (const { id, world, name, unlock } of REGIONS) {
    row({
      id,
      name,
      iaUnlock: [unlock],
      entryId: entryIds(id),
      reward: [item(ItemId.Diamond, 80 + 20 * world), item(ItemId.RedCrystal, 5)],
    });
  }
});
