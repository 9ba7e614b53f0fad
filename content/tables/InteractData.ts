import { GD } from '../../src/base/define/GD.ts';
import type { BuildingScreen } from '../../src/battle/objects/buildingScreens.ts';
import {
  burrowDoor,
  endsOf,
  expeditionPost,
  homePortal,
  portalsOf,
  SKY_GATE,
  TOWN,
  WICKET_LANE,
  WORLD_PORTAL,
} from './kit/fieldMaps.ts';
import { STORY_BURROW, sideBurrow } from './kit/mazes.ts';
import { range } from './kit/range.ts';
import { hero, item } from './kit/rewards.ts';
import { type RowOf, table } from './kit/table.ts';

const { FuncId, ItemId, View } = GD;
type InteractRow = RowOf<'InteractData'>;

const Action = { Portal: 0, Screen: 1, Maze: 2, Gate: 3, Worlds: 5 } as const;
/** What becomes of a thing once it is open. */
const [VANISHES, RESTS] = [1, 2] as const;
const worlds = range(1, 10);

const berries = (count: number) => item(ItemId.Meat, count);
const wood = (count: number) => item(ItemId.Wood, count);
const crystals = (count: number) => item(ItemId.Crystal, count);

/** What the portals of Hearthwold ask for. */
const HEARTHWOLD_COSTS: Readonly<Record<number, InteractRow['resRequire']>> = {
  0: [wood(8)],
  1: [wood(14)],
  2: [wood(20)],
  3: [wood(26)],
  4: [wood(42), berries(30)],
  5: [wood(50), berries(40), crystals(15)],
  6: [wood(58), berries(50), crystals(20)],
  7: [wood(70), berries(60), crystals(30)],
  12: [wood(34), berries(30)],
  13: [wood(30)],
  14: [wood(40)],
  15: [wood(60)],
  20: [wood(90)],
};

/** In later worlds the longer way round costs more; each new difficulty closes the portals again. */
function ringCost(world: number, place: number) {
  const logs = wood(place % 2 === 0 ? 20 : 40);
  return world >= 4 && place >= 2 ? [logs, crystals(5 * world)] : [logs];
}

interface Building {
  view: BuildingScreen;
  /** The main task or the player's level from which it can be built. */
  taskId?: number;
  level?: number;
  cost: InteractRow['resRequire'];
  /** It grows where others are put up. */
  isTree?: boolean;
}

export const BUILDINGS: Readonly<Record<number, Building>> = {
  2401: { view: View.ViewTalent, taskId: 7, cost: [wood(20)], isTree: true },
  2402: { view: View.ViewPub, taskId: 2, cost: [wood(12)] },
  2403: { view: View.ViewTask, taskId: 25, cost: [berries(80)] },
  2404: { view: View.ViewMaze, taskId: 19, cost: [wood(50), crystals(10)] },
  2405: { view: View.Warehouse, taskId: 11, cost: [wood(30), berries(30)] },
  2406: { view: View.ViewForge, taskId: 21, cost: [wood(60), crystals(15)] },
  2407: { view: View.ViewChallenge, taskId: 46, level: 14, cost: [wood(100), crystals(30)] },
  2408: { view: View.ViewTree, taskId: 40, cost: [wood(90), crystals(25)], isTree: true },
  2409: { view: View.ViewMagic, taskId: 52, level: 15, cost: [wood(110), crystals(35)] },
  2410: { view: View.ViewBountyTask, level: 9, cost: [wood(50), crystals(15)], isTree: true },
  2411: { view: View.Afk0, taskId: 29, cost: [berries(100)] },
  2412: { view: View.Afk1, taskId: 36, cost: [wood(80)] },
  2413: { view: View.Afk2, level: 13, cost: [crystals(60)] },
  2415: { view: View.ViewAshram, taskId: 17, cost: [wood(40)] },
  2416: { view: View.ViewOfflineAfk, level: 10, cost: [wood(60), berries(60)] },
};

/** Nothing is put in, and it always looks the same. */
const ready = (look: string) => ({ prefab: look, iaPf: look });

export default table('InteractData', (row) => {
  for (const world of range(0, 10)) {
    for (const [place, id] of portalsOf(world)
      .sort((one, other) => one - other)
      .entries()) {
      row({
        id,
        name: 'ia_name_0',
        iaId: Action.Portal,
        iaParams: endsOf(id),
        world,
        prefab: 'enter_0',
        iaPf: 'enter_1',
        script: 'ia_enter',
        resRequire: world === 0 ? HEARTHWOLD_COSTS[id] : ringCost(world, place),
        resGet: [item(ItemId.Coin, 10)],
      });
    }
  }

  // Ways that stay open whatever the difficulty.
  for (const world of range(0, 10)) {
    row({
      id: homePortal(world),
      name: 'ia_name_home',
      iaId: Action.Portal,
      iaParams: [TOWN, 1, TOWN, 1],
      ...ready('home_gate'),
    });
  }
  for (const world of range(0, 10)) {
    row({
      id: burrowDoor(world),
      name: 'ia_name_burrow',
      iaId: Action.Maze,
      iaParams: [sideBurrow(world)],
      ...ready('burrow'),
    });
  }
  row({
    id: WORLD_PORTAL,
    name: 'ia_name_worlds',
    iaId: Action.Worlds,
    iaParams: [0, 0, 0, TOWN, 1],
    ...ready('enter_1'),
  });
  for (const world of worlds.slice(0, -1)) {
    row({
      id: expeditionPost(world),
      name: 'ia_name_post',
      iaId: Action.Screen,
      iaParams: [View.ViewWorldLevel],
      ...ready('post'),
    });
  }

  // A chest can be found again and again. Its screen takes it off the map.
  row({
    id: 2200,
    name: 'ia_name_chest',
    iaId: Action.Screen,
    iaParams: [View.ViewChest],
    ...ready('chest_0'),
  });

  // The way home of the first night. Somebody who leaves the game on it starts again at the second jar.
  const tutorial = { iaId: Action.Screen, iaParams: [View.ViewNull], script: 'ia_build' };
  const jar = {
    ...tutorial,
    name: 'ia_name_jar',
    iaStatus: VANISHES,
    ...ready('jam_jar'),
    resRequire: [berries(3)],
    resGet: [hero(100, 1)],
  };
  row({
    id: 2290,
    name: 'ia_name_lantern',
    ...tutorial,
    iaStatus: RESTS,
    prefab: 'lantern_dark',
    iaPf: 'lantern',
    resRequire: [wood(2)],
  });
  row({ id: 2291, ...jar });
  row({ id: 2292, name: 'ia_name_burrow', iaId: Action.Maze, iaParams: [STORY_BURROW], ...ready('burrow') });
  // It comes before the first foes, so nobody has berries yet.
  row({ id: 2293, ...jar, resRequire: [wood(2)] });
  row({
    id: 2303,
    name: 'ia_name_home',
    iaId: Action.Portal,
    iaParams: [WICKET_LANE, 0, TOWN, 0],
    prefab: 'home_gate_dark',
    iaPf: 'home_gate',
    script: 'ia_enter',
    resRequire: [berries(4)],
  });

  row({
    id: SKY_GATE,
    name: 'ia_name_2400',
    iaId: Action.Screen,
    iaParams: [View.ViewWorldLevel],
    funcId: FuncId.World2,
    ...ready('build0'),
  });
  for (const [id, { view, cost, isTree, ...needs }] of Object.entries(BUILDINGS)) {
    row({
      id: Number(id),
      name: `ia_name_${id}`,
      iaId: Action.Screen,
      iaParams: [view],
      ...needs,
      prefab: isTree ? 'tree_lock' : 'build_lock',
      iaPf: `build${Number(id) - SKY_GATE}`,
      script: 'ia_build',
      resRequire: cost,
    });
  }

  // The portable gate, where the player puts it up and in the town.
  row({ id: 2500, name: 'ia_name_gate', iaId: Action.Portal, iaParams: [TOWN, 1], ...ready('portal_0') });
  row({ id: 2501, name: 'ia_name_gate', iaId: Action.Gate, ...ready('portal_0') });
});
