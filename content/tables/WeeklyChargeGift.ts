import { GD } from '../../src/base/define/GD.ts';
import { type ChargeGift, chargeGifts } from './kit/chargeGifts.ts';
import { FRIEND_BOXES, PICNIC_BASKET } from './kit/itemIds.ts';
import { range } from './kit/range.ts';
import { item } from './kit/rewards.ts';
import { table } from './kit/table.ts';

const { ItemId, Rare } = GD;
const oneOfEach = (first: number, last: number) => range(first, last).map((id) => item(id, 1));

const GIFTS: readonly ChargeGift[] = [
  [[item(PICNIC_BASKET, 1)], 0, Rare.White],
  [oneOfEach(ItemId.RandomMaze0, ItemId.RandomMaze3), 10, Rare.Blue],
  [[item(ItemId.WhiteGold, 3), item(ItemId.RefreshTicket, 5)], 15, Rare.Purple],
  [[item(ItemId.RefineStone, 20), item(ItemId.RefineStoneEx, 10), item(ItemId.LockStone, 4)], 30, Rare.Purple],
  [[item(FRIEND_BOXES[1], 1), item(FRIEND_BOXES[2], 1)], 20, Rare.Orange],
  [[...oneOfEach(ItemId.RandomRankMaze0, ItemId.RandomRankMaze3), item(ItemId.BlessStone, 2)], 35, Rare.Red],
];

export default table('WeeklyChargeGift', (row) => {
  for (const gift of chargeGifts('weekly', GIFTS)) row(gift);
});
