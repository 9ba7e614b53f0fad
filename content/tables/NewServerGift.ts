import { GD } from '../../src/base/define/GD.ts';
import type { Reward } from '../../src/base/tables/columns.ts';
import { FRIEND_BOXES } from './kit/itemIds.ts';
import { sold } from './kit/products.ts';
import { berries, coins, crystals, item, rosedrops, scrap, wood } from './kit/rewards.ts';
import { table } from './kit/table.ts';

const { ItemId } = GD;

/** For the first three days, and for those after them. An ad pays for the first of each. */
const WAVES: readonly (readonly (readonly Reward[])[])[] = [
  [
    [coins(200), berries(200)],
    [wood(150), crystals(80)],
    [rosedrops(10), item(ItemId.RefreshTicket, 3)],
    [item(FRIEND_BOXES[0], 1), item(ItemId.WhiteGold, 1)],
    [item(FRIEND_BOXES[1], 1), item(ItemId.WhiteGold, 2)],
  ],
  [
    [coins(300), berries(300)],
    [scrap(200), item(ItemId.ForgeRes1, 80), item(ItemId.ForgeRes2, 15)],
    [rosedrops(20), item(ItemId.RandomMaze1, 1)],
    [item(FRIEND_BOXES[1], 1), item(ItemId.RandomMaze3, 1)],
    [item(FRIEND_BOXES[2], 1), item(ItemId.WhiteGold, 3)],
  ],
];

export default table('NewServerGift', (row) => {
  for (const [wave, gifts] of WAVES.entries()) {
    for (const [index, reward] of gifts.entries()) {
      const id = gifts.length * wave + index;
      const sale = index === 0 ? { priceId: -1 } : sold(`welcome_${(gifts.length - 1) * wave + index - 1}`);
      row({ id, name: `ns_gift_name_${id}`, wave, limit: index === 0 ? 3 : 1, ...sale, reward });
    }
  }
});
