import { GD } from '../../src/base/define/GD.ts';
import { ITEM_ICONS } from '../art/names.ts';
import { mapsOf, powerAt, worldAt } from './kit/fieldMaps.ts';
import { porter, visitor, WATCH_ELITE, WATCH_WORLDS, watchFoe } from './kit/mazeFoes.ts';
import {
  BURROW_KINDS,
  BURROW_TIERS,
  bossMaze,
  burrowMap,
  CHALLENGE_LEVELS,
  DEEP_ARENAS,
  dailyBoss,
  deepLevel,
  deepMaze,
  MazeKind,
  ratedFloor,
  STORY_BURROW,
  Stages,
  sideBurrow,
  TOWER_FLOORS,
  TOWERS,
  towerLevel,
  towerMaze,
  UNLIT_STREET,
  vaultLevel,
  vaultMaze,
  WEEK,
  watchLevel,
  watchMaze,
} from './kit/mazes.ts';
import { range } from './kit/range.ts';
import { SupportHeroes } from './kit/rewardDrops.ts';
import { type RowOf, table } from './kit/table.ts';

const { ItemId, Rare } = GD;
type MazeRow = RowOf<'MazeData'>;

const [ROOTS, CELLAR, ARENA] = Stages.Burrow;

/** A place that stays empty, and those of the bosses that a run of the Deep draws. */
const [NOBODY, FIRST_BOSS, SECOND_BOSS] = [-3, -1, -2];
const STAGE_TIME = 180;
/** The same for everybody. A team that has just unlocked the boss lasts up to half a minute. */
const DAILY_BOSS_LEVEL = 42;
const STORY_GLOOMCAP = 8;
const STORY_PUFFCAP = 9;
const SHADOWS = [60, 61, 62];

const ordinary = (world: number) => range(1, 3).map((place) => 100 * world + place);
const elite = (world: number) => 100 * world + 11;

/**
 * A maze sends its groups close together and without a rest, so it asks for more power than the field at the same
 * level: this many times as much. `npm run balance` plays the ladders to check it.
 */
const DEMAND = { plain: 1.2, watch: 1.6, bossRoom: 1.5, bossAfterHalls: 2 } as const;
/** Each cleared floor of the Deep leaves an ability, which the team's power does not count. */
const deepDemand = (floor: number) => DEMAND.bossAfterHalls - 0.03 * floor;
/** Up to this level heroes have few skills, and need a fifth more still. */
const [YOUNG_LEVEL, YOUNG_DEMAND] = [25, 1.2];

const mazePower = (level: number, demand: number) =>
  100 * Math.round((powerAt(level) * demand * (level <= YOUNG_LEVEL ? YOUNG_DEMAND : 1)) / 100);

/** What every maze needs to say; those that nobody owns as a map all look the same. */
const place = (
  id: number,
  name: string,
  level: number,
  demand: number = DEMAND.plain,
): Omit<MazeRow, 'maps' | 'enemies'> => ({
  id,
  name,
  desc: 'maze_desc_place',
  icon: 'burrow',
  rare: Rare.White,
  emyLv: level,
  bossLv: level + 2,
  time: STAGE_TIME,
  power: mazePower(level, demand),
});

/** The main tasks lead a young team into the first tier, so it has no elite and only a small boss. */
const FIRST_BURROW = { bossLv: 2, power: 2500 };

/** Relic gear only turns up from this tier on. */
const RELIC_TIER = 3;
/** What is said to be found, by the kind of the burrow. */
const finds = (tier: number): readonly (readonly number[])[] => [
  [ItemId.Coin, ItemId.Meat],
  [ItemId.EquipHeroShow, ItemId.ForgeRes0, ItemId.ForgeRes1],
  [ItemId.EquipTree1Show, ...(tier < RELIC_TIER ? [] : [ItemId.EquipRelicShow]), ItemId.MagicRes0],
  [ItemId.RedCrystal, ItemId.Meat],
];

/** Every fifth floor has an elite, every tenth a boss. Each tower begins with the foes of another world. */
function towerFoes(tower: number, floor: number): number[] {
  const home = worldAt(towerLevel(floor));
  const world = home === 0 ? 0 : 1 + ((home - 1 + 3 * tower) % 10);
  const foes = tower === 0 ? SHADOWS : ordinary(world);
  if (floor % 10 === 0) return [...foes, elite(world), visitor(world), foes[0]];
  if (floor % 5 === 0) return [...foes, elite(world), foes[0], foes[1]];
  return [...foes, ...foes];
}

export default table('MazeData', (row) => {
  for (const tier of BURROW_TIERS) {
    const level = 10 * tier + 5;
    const world = worldAt(level);
    for (const kind of BURROW_KINDS) {
      row({
        ...place(burrowMap(tier, kind), `maze_name_${kind}_${tier}`, level, DEMAND.bossAfterHalls),
        ...(tier === 0 && FIRST_BURROW),
        desc: `maze_desc_${kind}`,
        icon: ITEM_ICONS[ItemId.RandomMaze0 + kind],
        rare: Math.floor(tier / 2) as GD.Rare,
        maps: tier < 3 ? [kind % 2 === 0 ? ROOTS : CELLAR, ARENA] : [ROOTS, CELLAR, ARENA],
        enemies: [...ordinary(world), tier === 0 ? NOBODY : elite(world), visitor(world), porter(kind)],
        hero: tier < 4 ? SupportHeroes.Upper : SupportHeroes.Lower,
        heroLv: level,
        drops: finds(tier)[kind],
      });
    }
  }
  for (const world of range(0, 10)) {
    const { level } = mapsOf(world).find(({ hasBurrow }) => hasBurrow) ?? mapsOf(world)[0];
    row({
      ...place(sideBurrow(world), `maze_name_side_${world}`, level + 1),
      maps: [world % 2 === 0 ? ROOTS : CELLAR, ARENA],
      enemies: [...ordinary(world), elite(world), NOBODY, NOBODY],
    });
  }

  // Gloomcap cannot be beaten here; the light only has to last.
  row({
    ...place(STORY_BURROW, 'maze_name_story', 1),
    type: MazeKind.Story,
    maps: [ARENA],
    enemies: [STORY_PUFFCAP, STORY_PUFFCAP, STORY_PUFFCAP, STORY_PUFFCAP, STORY_GLOOMCAP, NOBODY],
    time: 36,
    scripts: ['maze_100'],
    hero: SupportHeroes.FirstNight,
    heroLv: 12,
  });
  row({
    ...place(UNLIT_STREET, 'maze_name_street', 9, DEMAND.bossAfterHalls),
    type: MazeKind.Story,
    maps: Stages.Street,
    enemies: [...SHADOWS, elite(0), visitor(0), NOBODY],
  });

  for (const tower of TOWERS) {
    for (const floor of TOWER_FLOORS) {
      row({
        ...place(
          towerMaze(tower, floor),
          `tower_name_${tower}`,
          towerLevel(floor),
          floor % 10 === 0 ? DEMAND.bossRoom : DEMAND.plain,
        ),
        type: MazeKind.Tower,
        maps: Stages.Tower,
        enemies: towerFoes(tower, floor),
      });
    }
  }
  for (const step of CHALLENGE_LEVELS) {
    const level = vaultLevel(step);
    const world = worldAt(level);
    row({
      ...place(vaultMaze(step), 'ch_name1', level),
      type: MazeKind.Vault,
      maps: Stages.Vault,
      enemies: [...ordinary(world), elite(world), elite(world), NOBODY],
    });
  }
  for (const step of CHALLENGE_LEVELS) {
    // Each building holds out for four levels.
    const building = Math.floor(step / 4);
    const [first, second, third, strong] = range(1, WATCH_ELITE).map((foe) => watchFoe(WATCH_WORLDS[building], foe));
    row({
      ...place(watchMaze(step), 'ch_name2', watchLevel(step), DEMAND.watch),
      type: MazeKind.Watch,
      maps: [Stages.Watch[building]],
      enemies: [first, second, third, strong, first, second],
      // The waves tell when it is over.
      time: 0,
      scripts: [`guard_${1 + building}`],
    });
  }
  for (const arena of DEEP_ARENAS) {
    const [near, far] = [2 * arena + 1, 2 * arena + 2];
    row({
      ...place(deepMaze(arena), 'ch_name3', deepLevel(ratedFloor(arena)), deepDemand(ratedFloor(arena))),
      type: MazeKind.Deep,
      maps: Stages.Deep,
      enemies: [...ordinary(near).slice(0, 2), ordinary(far)[0], elite(far), FIRST_BOSS, SECOND_BOSS],
    });
  }
  for (const day of WEEK) {
    row({
      ...place(bossMaze(day), 'ch_name4', DAILY_BOSS_LEVEL),
      bossLv: DAILY_BOSS_LEVEL,
      type: MazeKind.DailyBoss,
      maps: Stages.DailyBoss,
      enemies: [NOBODY, NOBODY, NOBODY, NOBODY, dailyBoss(day), NOBODY],
      time: 90,
    });
  }
});
