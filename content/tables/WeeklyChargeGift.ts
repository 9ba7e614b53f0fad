import { GD } from '../../src/base/define/GD.ts';
import type { Reward } from '../../src/base/tables/columns.ts';
import { FRIEND_BOXES, PICNIC_BASKET } from './kit/itemIds.ts';
import { sold } from './kit/products.ts';
import { range } from './kit/range.ts';
import { item } from './kit/rewards.ts';
import { table } from './kit/table.ts';

const { ItemId, Rare } = GD;
const oneOfEach = (first: number, last: number) => range(first, last).map((id) => item(id, 1));

/** [Goods, the player's level from which it is sold]. */
const GIFTS: readonly (readonly [res: readonly Reward[], userLv: number])[] = [
  [[item(PICNIC_BASKET, 1)], 0],
  [oneOfEach(ItemId.RandomMaze0, ItemId.RandomMaze3), 10],
  [[item(ItemId.WhiteGold, 3), item(ItemId.RefreshTicket, 5)], 15],
  [[item(ItemId.RefineStone, 20), item(ItemId.RefineStoneEx, 10), item(ItemId.LockStone, 4)], 30],
  [[item(FRIEND_BOXES[1], 1), item(FRIEND_BOXES[2], 1)], 20],
  [[...oneOfEach(ItemId.RandomRankMaze0, ItemId.RandomRankMaze3), item(ItemId.BlessStone, 2)], 35],
];
const COLOURS = [Rare.White, Rare.Blue, Rare.Purple, Rare.Purple, Rare.Orange, Rare.Red];

/** The first one can be had for an ad. */
export default table('WeeklyChargeGift', (row) => {
  for (const [id, [res, userLv]] of GIFTS.entries()) {
    const canAd = id === 0;
    row({
      id,
      name: `weekly_gift_${id}`,
      ...sold(`weekly_${id}`),
      res,
      limit: 2,
      userLv,
      sort: id,
      canAd,
      bgIndex: COLOURS[id],
    });
  }
});
