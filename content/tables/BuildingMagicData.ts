import { GD } from '../../src/base/define/GD.ts';
import { MAGIC_LEVELS, magicIds, magicPlayerLevel } from './kit/magic.ts';
import { item } from './kit/rewards.ts';
import { table } from './kit/table.ts';

const { ItemId } = GD;

export default table('BuildingMagicData', (row) => {
  for (const level of MAGIC_LEVELS) {
    row({
      id: level,
      ids: magicIds(level),
      magicLv: level,
      res: [item(ItemId.MagicRes0, 20 * level), item(ItemId.MagicRes1, 12 * level), item(ItemId.MagicRes2, 5 * level)],
      advLv: magicPlayerLevel(level),
    });
  }
});
