import { GD } from '../../src/base/define/GD.ts';
import type { Reward } from '../../src/base/tables/columns.ts';
import { GLOOBS } from '../art/rigs.ts';
import { berries, coins, hero, item, rosedrops } from './kit/rewards.ts';
import { table } from './kit/table.ts';

const { ItemId } = GD;
/** Any purchase opens the three days. The other two gifts wait for sums. */
const [ANY_PURCHASE, SMALL_SUM, LARGE_SUM] = [0, 30, 31];

/** [What has to be spent, the price of the same goods, the goods]. */
const GIFTS: readonly (readonly [charge: number, worth: number, reward: readonly Reward[]])[] = [
  [ANY_PURCHASE, 3, [hero(GLOOBS.tilly.id, 8), coins(300)]],
  [ANY_PURCHASE, 3, [rosedrops(10), berries(300)]],
  [ANY_PURCHASE, 3, [item(ItemId.WhiteGold, 1), item(ItemId.RefreshTicket, 3)]],
  [SMALL_SUM, 5, [hero(GLOOBS.lullaby.id, 10), item(ItemId.WhiteGold, 2)]],
  [LARGE_SUM, 7, [hero(GLOOBS.heron.id, 10), item(ItemId.WhiteGold, 4)]],
];

export default table('FirstPayGift', (row) => {
  for (const [id, [charge, worth, reward]] of GIFTS.entries()) {
    row({ id, charge, worth, reward });
  }
});
