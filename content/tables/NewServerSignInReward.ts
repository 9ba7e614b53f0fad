import { GD } from '../../src/base/define/GD.ts';
import { GLOOBS } from '../art/rigs.ts';
import { FRIEND_BOXES } from './kit/itemIds.ts';
import { berries, coins, crystals, hero, item, rosedrops } from './kit/rewards.ts';
import { table } from './kit/table.ts';

const { ItemId } = GD;
const DAYS = [
  coins(200),
  berries(200),
  item(FRIEND_BOXES[0], 1),
  rosedrops(10),
  item(ItemId.RefreshTicket, 3),
  crystals(100),
  item(ItemId.WhiteGold, 1),
  hero(GLOOBS.heron.id, 10),
];

export default table('NewServerSignInReward', (row) => {
  for (const [id, reward] of DAYS.entries()) row({ id, reward });
});
