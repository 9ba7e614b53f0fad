/*
 * Makes three recipes for each forge tier; the costs rise with the level, and the drop is chosen
 * by the same level and recipe.
 */
import { GD } from '../../src/base/define/GD.ts';
import { forgeDrop } from './kit/dropIds.ts';
import { FORGE_TIERS, recipeId } from './kit/forge.ts';
import { item } from './kit/rewards.ts';
import { table } from './kit/table.ts';

const { ItemId } = GD;

/** A weapon, a charm, and either of them in blue or better. */
export default table('ForgeEquipData', (row) => {
  for (const index of FORGE_TIERS.keys()) {
    const level = index + 1;
    const scrap = [item(ItemId.ForgeRes0, 4 + 4 * level)];
    const better = [item(ItemId.ForgeRes1, 2 + 2 * level), item(ItemId.ForgeRes2, level)];
    // The position is the recipe number: at level 1, recipes 0 and 1 cost 8 ForgeRes0 each, recipe
    // 2 costs 4 ForgeRes1 and 1 ForgeRes2.
    for (const [recipe, res] of [scrap, scrap, better].entries()) {
      row({ id: recipeId(level, recipe), res, dropId: forgeDrop(level, recipe) });
    }
  }
});
