import { GD } from '../../src/base/define/GD.ts';
import { GLOOBS, type GloobName } from '../art/rigs.ts';
import { BERRY_BASKET, COIN_SACK, FRIEND_BOXES, TINKERS_BOX } from './kit/itemIds.ts';
import { range } from './kit/range.ts';
import { berries, coins, hero, item, quietTime } from './kit/rewards.ts';
import { table } from './kit/table.ts';

const { ItemId } = GD;
/** Who comes by at the end of each week, from January to December. */
const GUESTS: readonly GloobName[] = [
  ...(['tilly', 'marrow', 'sprout', 'plover', 'mossy', 'tansy'] as const),
  ...(['tinker', 'boltbun', 'nan_ember', 'pockets', 'fuse', 'lullaby'] as const),
];
const BOXES = [COIN_SACK, BERRY_BASKET, TINKERS_BOX, COIN_SACK];

/** Each week begins with a day without ads and ends with a friend. */
const weekOf = (week: number, guest: GloobName) => [
  quietTime(1),
  coins(100 + 50 * week),
  item(ItemId.RefreshTicket, 1),
  item(BOXES[week], 1),
  berries(100 + 50 * week),
  item(week % 2 === 0 ? ItemId.TransTicket : ItemId.RefreshTicket2, 1),
  hero(GLOOBS[guest].id, 2 + week),
];

export default table('SignInDataMon', (row) => {
  for (const [index, guest] of GUESTS.entries()) {
    row({
      id: index,
      month: index + 1,
      reward: range(0, 3).flatMap((week) => weekOf(week, guest)),
      attend: [
        item(ItemId.RefreshTicket, 2),
        item(ItemId.WhiteGold, 1),
        item(FRIEND_BOXES[0], 1),
        item(ItemId.WhiteGold, 2),
      ],
    });
  }
});
