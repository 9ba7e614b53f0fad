import { CCD } from '../../src/base/define/CCD.ts';
import { GD } from '../../src/base/define/GD.ts';
import type { Reward } from '../../src/base/tables/columns.ts';
import { GLOOBS } from '../art/rigs.ts';
import { priceAbove } from './kit/prices.ts';
import { sold } from './kit/products.ts';
import { berries, coins, crystals, hero, item, rosedrops } from './kit/rewards.ts';
import { table } from './kit/table.ts';

const { ChannelId } = CCD;
const { ItemId } = GD;

/** Builds with one gift, and builds with three pages of them. A build that had both would show the wrong one. */
const WITH_ONE = [ChannelId.Null, ChannelId.Tap, ChannelId.TapTest, ChannelId.LocalTest, ChannelId.Hykb];
const WITH_THREE = [
  ...[ChannelId.WeChat, ChannelId.WeChatTest, ChannelId.WeChatToken],
  ...[ChannelId.Pelvar, ChannelId.PelvarTest],
];

type Day = readonly [first: Reward, second: Reward];
const tilly: readonly Day[] = [
  [hero(GLOOBS.tilly.id, 8), item(ItemId.WhiteGold, 1)],
  [berries(300), rosedrops(10)],
  [coins(300), item(ItemId.WhiteGold, 1)],
];
const GIFTS: readonly { prodId: string; channel: readonly number[]; days: readonly Day[] }[] = [
  { prodId: 'jf49', channel: WITH_ONE, days: tilly },
  { prodId: 'jf68', channel: WITH_THREE, days: tilly },
  {
    prodId: 'jf73',
    channel: WITH_THREE,
    days: [
      [hero(GLOOBS.lullaby.id, 8), item(ItemId.RefreshTicket, 5)],
      [crystals(200), item(ItemId.ForgeRes2, 15)],
      [rosedrops(20), item(ItemId.RandomMaze1, 2)],
    ],
  },
  {
    prodId: 'jf74',
    channel: WITH_THREE,
    days: [
      [hero(GLOOBS.heron.id, 8), item(ItemId.WhiteGold, 2)],
      [rosedrops(30), item(ItemId.RandomMaze3, 2)],
      [item(ItemId.WhiteGold, 2), item(ItemId.RefineStoneEx, 10)],
    ],
  },
];

export default table('FirstDiscountGift', (row) => {
  for (const [id, { prodId, channel, days }] of GIFTS.entries()) {
    const [first, second, third] = days;
    const sale = sold(prodId);
    row({
      id,
      channel,
      ...sale,
      priceIdOri: priceAbove(sale.priceId),
      reward_1: first,
      reward_2: second,
      reward_3: third,
      rewardShow_1: first,
    });
  }
});
