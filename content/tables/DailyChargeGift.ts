import { GD } from '../../src/base/define/GD.ts';
import type { Reward } from '../../src/base/tables/columns.ts';
import { sold } from './kit/products.ts';
import { berries, coins, crystals, item, rosedrops, scrap, wood } from './kit/rewards.ts';
import { table } from './kit/table.ts';

const { ItemId, Rare } = GD;

/** [Goods, the player's level from which it is sold]. */
const GIFTS: readonly (readonly [res: readonly Reward[], userLv: number])[] = [
  [[coins(200), berries(300)], 0],
  [[wood(200), crystals(100)], 0],
  [[scrap(150), item(ItemId.ForgeRes1, 60), item(ItemId.ForgeRes2, 10)], 8],
  [[item(ItemId.MagicRes0, 100), item(ItemId.MagicRes1, 50), item(ItemId.MagicRes2, 10)], 15],
  [[rosedrops(20), item(ItemId.RefreshTicket, 3)], 10],
  [[item(ItemId.WhiteGold, 1), item(ItemId.RandomMaze3, 1)], 15],
];
const COLOURS = [Rare.White, Rare.White, Rare.Blue, Rare.Blue, Rare.Purple, Rare.Orange];

/** The first one can be had for an ad. */
export default table('DailyChargeGift', (row) => {
  for (const [id, [res, userLv]] of GIFTS.entries()) {
    const canAd = id === 0;
    row({
      id,
      name: `daily_gift_${id}`,
      ...sold(`daily_${id}`),
      res,
      limit: 2,
      userLv,
      sort: id,
      canAd,
      bgIndex: COLOURS[id],
    });
  }
});
