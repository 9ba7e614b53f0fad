import { GD } from '../../src/base/define/GD.ts';
import { TOWER_FLOORS, TOWERS, towerMaze } from './kit/mazes.ts';
import { item } from './kit/rewards.ts';
import { table } from './kit/table.ts';

const { ItemId } = GD;

/** Every tenth floor has a map to a deeper burrow, in each tower of another kind. */
const awards = (tower: number, floor: number) => [
  item(ItemId.MagicRes0, 10 + 2 * floor),
  ...(floor % 5 === 0 ? [item(ItemId.MagicRes2, floor / 5)] : []),
  ...(floor % 10 === 0 ? [item(ItemId.Diamond, 50), item(ItemId.RandomRankMaze0 + tower, 1)] : []),
  ...(floor >= 20 && floor % 5 === 0 ? [item(ItemId.AbGachaTicket, 1)] : []),
];

export default table('ChTowerData', (row) => {
  for (const type of TOWERS) {
    for (const floor of TOWER_FLOORS) {
      row({ id: 100 * type + floor - 1, type, floor, mazeId: towerMaze(type, floor), awards: awards(type, floor) });
    }
  }
});
