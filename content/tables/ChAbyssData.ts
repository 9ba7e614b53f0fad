import { GD } from '../../src/base/define/GD.ts';
import { visitor } from './kit/mazeFoes.ts';
import { DEEP_ARENAS, DEEP_FLOORS, deepLevel, deepMaze } from './kit/mazes.ts';
import { range } from './kit/range.ts';
import { deepDrop } from './kit/rewardDrops.ts';
import { item } from './kit/rewards.ts';
import { table } from './kit/table.ts';

const { ItemId } = GD;

/** Only one of the two pays, so they come from different worlds. */
const FIRST_BOSSES = [1, 3, 5, 7, 9].map(visitor);
const SECOND_BOSSES = [2, 4, 6, 8, 10].map(visitor);
/** From this floor on the first boss brings company. */
const COMPANY = 5;

export default table('ChAbyssData', (row) => {
  for (const floor of DEEP_FLOORS) {
    const echoes = [1 + Math.floor(floor / 5), 3 + Math.floor(floor / 4)] as const;
    row({
      id: floor,
      emyLv: deepLevel(floor),
      bossLv: deepLevel(floor),
      mazeId: range(0, 1).map((step) => deepMaze((floor + 2 * step) % DEEP_ARENAS.length)),
      boss1: FIRST_BOSSES,
      boss2: floor < COMPANY ? [] : SECOND_BOSSES,
      emyCoin0: echoes,
      bsCoin0: [5 * echoes[0], 5 * echoes[1]],
      emyCoin1: 30 + 5 * floor,
      bsCoin1: 300 + 20 * floor,
      bsDrop: deepDrop(floor),
      awards: [ItemId.AbGachaCoin, ItemId.AbExchangeCoin, ItemId.EquipTree3Show, ItemId.EquipTree1Show].map((id) =>
        item(id, 0),
      ),
      awards2: [item(ItemId.AbGachaCoin, 0)],
      first: [item(ItemId.AbExchangeCoin, 10 + 2 * floor), ...(floor % 5 === 4 ? [item(ItemId.Diamond, 30)] : [])],
      coinBase: 20 + 5 * floor,
    });
  }
});
