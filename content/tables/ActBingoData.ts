import { GD } from '../../src/base/define/GD.ts';
import { GLOOBS } from '../art/rigs.ts';
import { FESTIVALS } from './kit/festivals.ts';
import { range } from './kit/range.ts';
import { berries, coins, hero, item, rosedrops, scrap } from './kit/rewards.ts';
import { table } from './kit/table.ts';

const { ItemId } = GD;
const CARDS = range(0, 24);
const MORE_WITH_EACH_CARD = 1;

/** Who comes to each festival. */
const GUESTS = [GLOOBS.fuse.id, GLOOBS.tansy.id, GLOOBS.marrow.id, GLOOBS.popper.id];

const LINES = [
  coins(300),
  berries(300),
  rosedrops(5),
  scrap(60),
  item(ItemId.ForgeRes2, 8),
  item(ItemId.RefreshTicket, 2),
  item(ItemId.MagicRes0, 50),
  item(ItemId.TransTicket, 2),
  item(ItemId.RandomMaze0, 1),
  item(ItemId.RandomMaze2, 1),
];
const DIAGONALS = [item(ItemId.WhiteGold, 1), item(ItemId.RandomMaze3, 1)];

export default table('ActBingoData', (row) => {
  for (const id of FESTIVALS.keys()) {
    row({
      id,
      costItem: CARDS.map((card) => 5 + MORE_WITH_EACH_CARD * card),
      costDiamond: CARDS.map((card) => 10 + 5 * card),
      diamondPer: 20,
      diamondCount: [5, 15],
      coinCount: [30, 80],
      reward0: LINES,
      reward1: DIAGONALS,
      rewardSpe: hero(GUESTS[id], 20),
      progress: 40,
      resetCount: 1,
      resetDiamond: 50,
      countGap: MORE_WITH_EACH_CARD,
    });
  }
});
