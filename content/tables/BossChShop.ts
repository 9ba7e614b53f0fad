import { GD } from '../../src/base/define/GD.ts';
import type { Reward } from '../../src/base/tables/columns.ts';
import { FRIEND_BOXES } from './kit/itemIds.ts';
import { hero, item } from './kit/rewards.ts';
import { table } from './kit/table.ts';

const { ItemId, Rare } = GD;
const { White, Blue, Purple, Orange } = Rare;
const [MARROW, HERON] = [0, 120];

/** [Goods, Boss Trophies, how often in a week, colour]. */
const OFFERS: readonly (readonly [res: Reward, price: number, max: number, rare: number])[] = [
  [item(ItemId.WhiteGold, 1), 400, 1, Orange],
  [item(FRIEND_BOXES[1], 1), 250, 1, Purple],
  [hero(HERON, 2), 200, 3, Orange],
  [hero(MARROW, 3), 120, 3, Purple],
  [item(ItemId.ExWeaponCoin, 1), 100, 4, Purple],
  [item(ItemId.RandomRankMaze3, 1), 100, 2, Purple],
  [item(ItemId.RandomMaze1, 1), 60, 3, Blue],
  [item(ItemId.RandomMaze2, 1), 60, 3, Blue],
  [item(ItemId.RedCrystal, 5), 50, 6, Blue],
  [item(ItemId.RefineStoneEx, 2), 40, 10, Purple],
  [item(ItemId.LockStone, 1), 30, 10, Blue],
  [item(ItemId.RefineStone, 5), 20, 20, Blue],
  [item(ItemId.ForgeRes2, 10), 20, 10, Blue],
  [item(ItemId.ForgeRes1, 15), 15, 10, White],
  [item(ItemId.ForgeRes0, 20), 10, 20, White],
  [item(ItemId.Meat, 100), 10, 20, White],
];

export default table('BossChShop', (row) => {
  for (const [id, [res, price, max, rare]] of OFFERS.entries()) row({ id, sort: id, res, price, max, rare });
});
