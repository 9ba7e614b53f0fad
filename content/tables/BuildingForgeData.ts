import { GD } from '../../src/base/define/GD.ts';
import { FORGE_TIERS, recipeId } from './kit/forge.ts';
import { item } from './kit/rewards.ts';
import { table } from './kit/table.ts';

export default table('BuildingForgeData', (row) => {
  for (const [index, tier] of FORGE_TIERS.entries()) {
    const level = index + 1;
    row({
      id: level,
      eqpLv: tier,
      feData1: recipeId(level, 0),
      feData2: recipeId(level, 1),
      feData3: recipeId(level, 2),
      res: [item(GD.ItemId.ForgeRes0, 40 * level ** 2), item(GD.ItemId.ForgeRes1, 10 * level ** 2)],
      advLv: tier,
    });
  }
});
