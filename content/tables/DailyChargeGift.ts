import { GD } from '../../src/base/define/GD.ts';
import { type ChargeGift, chargeGifts } from './kit/chargeGifts.ts';
import { berries, coins, crystals, item, rosedrops, scrap, wood } from './kit/rewards.ts';
import { table } from './kit/table.ts';

const { ItemId, Rare } = GD;

/** What the Forge and the Leaf Tree take is sold from the level at which teams have usually built them. */
const GIFTS: readonly ChargeGift[] = [
  [[coins(200), berries(300)], 0, Rare.White],
  [[wood(200), crystals(100)], 0, Rare.White],
  [[scrap(150), item(ItemId.ForgeRes1, 60), item(ItemId.ForgeRes2, 10)], 10, Rare.Blue],
  [[item(ItemId.MagicRes0, 100), item(ItemId.MagicRes1, 50), item(ItemId.MagicRes2, 10)], 18, Rare.Blue],
  [[rosedrops(20), item(ItemId.RefreshTicket, 3)], 10, Rare.Purple],
  [[item(ItemId.WhiteGold, 1), item(ItemId.RandomMaze3, 1)], 15, Rare.Orange],
];

export default table('DailyChargeGift', (row) => {
  for (const gift of chargeGifts('daily', GIFTS)) row(gift);
});
