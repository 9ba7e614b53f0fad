import { GD } from '../../src/base/define/GD.ts';
import type { Reward } from '../../src/base/tables/columns.ts';
import { mapsOf } from './kit/fieldMaps.ts';
import { bossOf } from './kit/mainTasks.ts';
import { range } from './kit/range.ts';
import { hero, item } from './kit/rewards.ts';
import { rounded } from './kit/rounded.ts';
import { table } from './kit/table.ts';

const { ItemId, TaskId } = GD;
const AURORA = 830;
const HARDEST = 9;
/**
 * What each difficulty adds to the level of all foes; six levels are as much as one world. The steps shrink so that
 * the strongest team, of about 420,000 power, can beat the hardest difficulty of the last world.
 */
const EXTRA_LEVELS = [0, 6, 12, 18, 21, 24, 27, 29, 31, 33];

/** Diamonds and rosedrops in turn, and the first light for the last step. */
function firstWin(world: number, difficulty: number): Reward {
  const step = world + difficulty;
  if (difficulty === HARDEST) return hero(AURORA, 10);
  return difficulty % 2 === 0 ? item(ItemId.Diamond, 100 + 10 * step) : item(ItemId.RedCrystal, 10 + 2 * step);
}

const keeps = (world: number) => [
  ItemId.Coin,
  ItemId.Meat,
  ItemId.RedCrystal,
  ItemId.EquipHeroShow,
  ...(world > 0 ? [ItemId.RelicRes + Math.min(8, world - 1), ItemId.RelicUpRes + world - 1] : []),
];

export default table('WorldLevelData', (row) => {
  for (const world of range(0, 10)) {
    for (const difficulty of range(0, HARDEST)) {
      row({
        id: 10 * world + difficulty,
        world,
        power: Number((10_000 * 1.26 ** (world + EXTRA_LEVELS[difficulty] / 6)).toPrecision(3)),
        lv: EXTRA_LEVELS[difficulty],
        exp: rounded(1 + 0.1 * difficulty),
        dayMax: world === 0 ? 0 : 40 + 5 * world + 10 * difficulty,
        taskId: TaskId.KillMonById,
        count: 1,
        param: bossOf(world),
        res: firstWin(world, difficulty),
        drop: keeps(world).map((id) => item(id, 1)),
        // A new difficulty closes the portals; from map 12 two of them lead to the throne of Hearthwold.
        rank: world === 0 && difficulty > 0 ? 12 : mapsOf(world)[0].id,
      });
    }
  }
});
