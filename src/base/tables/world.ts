import { Path } from '../define/assets/paths.ts';
import { FuncId } from '../define/game/functions.ts';
import { Rare } from '../define/game/gear.ts';
import { TaskId } from '../define/game/tasks.ts';
import {
  channels,
  choice,
  flag,
  frame,
  idOf,
  idOrNone,
  item,
  list,
  prefab,
  type Row,
  real,
  reward,
  script,
  whole,
  words,
} from './columns.ts';

/** Maps outside of mazes. Their ids never meet the stage numbers of `MazeData`. */
export const RankData = {
  /** In world 0 the map's exploration page is a tenth of it. */
  id: whole,
  /** -1 for maps outside the worlds. */
  world: whole,
  /** 10 for the town, 0 for all others. */
  type: choice([0, 10]).or(0),
  /** Shown name. */
  name: words,
  /** The prefab of the map. */
  map: prefab(Path.PrefabMap),
  /** Level of ordinary foes and elites; the difficulty adds to it. */
  emyLv: whole,
  /** Level of bosses; the difficulty adds to it. */
  bossLv: whole,
  /** Recommended power. */
  power: whole,
  /** Whether the world's chest may appear here. */
  chest: flag.or(false),
  /** The portal that first leads here. */
  iaPortal: idOrNone('InteractData'),
  /** The map's maze. */
  iaMaze: idOrNone('InteractData').or(-1),
  /** One of these must be open to reach the map; empty for a map without a way, which then never holds the chest. */
  iaLock: list(idOf('InteractData')).or([]),
  /** Runs on the map. */
  script: script.or('null'),
};
export interface RankData extends Row<typeof RankData> {}

/** Things on maps that the player opens and uses. A map places them by their id. */
export const InteractData = {
  /** Records hold a bit for each id up to the largest open one: keep it small. */
  id: whole,
  /** Shown name. */
  name: words,
  /** 0: once opened and set to vanish, it is not built again. 2: nothing is ever put in. */
  type: whole.or(0),
  /** What it does: portal 0, screen 1, maze 2, portable gate 3, mini-map 4, portal of the worlds 5. */
  iaId: choice([0, 1, 2, 3, 4, 5]),
  /**
   * What that needs: [map, start, other map, start], [view] or [maze]; for the portal of the worlds [edge, map, start,
   * other map, start].
   */
  iaParams: list(whole).or([]),
  /** Once open it can be used again 0, vanishes 1, or only stands there 2. */
  iaStatus: choice([0, 1, 2]).or(0),
  /** The player's level that it needs; -1 for none. */
  level: whole.or(-1),
  /** The main task of world 0 that it needs; -1 for none. */
  taskId: idOrNone('MainTaskData').or(-1),
  /** The function that it needs. */
  funcId: choice({ ...FuncId, None: -1 }).or(-1),
  /** A new difficulty of this world closes it; -1 keeps it open. */
  world: whole.or(-1),
  /** What it looks like until it is open. */
  prefab: prefab(Path.PrefabInteract),
  /** What it looks like once it is open; the same name keeps the look. */
  iaPf: prefab(Path.PrefabInteract).or('null'),
  /** Runs when it opens and ends with `ia_interactOver`. */
  script: script.or('null'),
  /** What must be put in, each item once. Without it there is neither script nor gift. */
  resRequire: list(reward).or([]),
  /** What it gives when it opens. */
  resGet: list(reward).or([]),
};
export interface InteractData extends Row<typeof InteractData> {}

/** Trees and ores. A map places them by their id. */
export const CollectionData = {
  /** Key of the row. */
  id: whole,
  /** What it looks like. */
  model: prefab(Path.PrefabCollection),
  /** Trees from 2010, ores from 2030. One such drop for each difficulty must follow it. */
  dropId: idOf('DropData'),
  /** Hit points. */
  hp: real,
  /** Seconds until it has grown back. */
  resetTime: whole,
  /** Chopped 1, mined for anything else. */
  anim: whole,
};
export interface CollectionData extends Row<typeof CollectionData> {}

/** The ten difficulties of each world. */
export const WorldLevelData = {
  /** 10 x world + difficulty. */
  id: whole,
  /** 0 to 10. */
  world: whole,
  /** The builds that have it. */
  channel: channels,
  /** Recommended power. */
  power: whole,
  /** Added to the level of foes on maps; rows 0 to 9 decide for all worlds. */
  lv: whole.or(0),
  /** The factor of experience; rows 0 to 9 decide for all worlds. */
  exp: real.or(1),
  /** Most of the world's relic material in a day; above 0 from world 1 on. */
  dayMax: whole.or(0),
  /** The task that wins the difficulty. */
  taskId: choice(TaskId),
  /** How often. */
  count: whole,
  /** For what exactly; -1 for anything. */
  param: whole.or(-1),
  /** For the first win. */
  res: reward,
  /** What the boss is said to drop. */
  drop: list(reward),
  /** The map where the journey starts; below 0 for the town. */
  rank: idOrNone('RankData'),
};
export interface WorldLevelData extends Row<typeof WorldLevelData> {}

/** Mazes of all kinds, which players also own as maps. */
export const MazeData = {
  /** Key of the row. */
  id: whole,
  /** Shown name. */
  name: words,
  /** Shown description. */
  desc: words,
  /** Shown icon. */
  icon: frame(Path.Icon),
  /** Rarity, which colours its frame. */
  rare: choice(Rare),
  /** Which task counts it; 1 also makes it a guard run. */
  type: whole.or(0),
  /** The numbers of its map prefabs. All but the last are shuffled. */
  maps: list(whole),
  /** Foes, found by the places that maps name; -1 and -2 are the bosses that an abyss run draws. */
  enemies: list(whole),
  /** Level of ordinary foes and elites; an abyss run has its own. */
  emyLv: whole,
  /** Level of bosses; an abyss run has its own. */
  bossLv: whole,
  /** Seconds for each stage; 0 without limit. */
  time: whole.or(0),
  /** What runs in each stage, in the order of play. */
  scripts: list(script).or([]),
  /** Draws the hero who offers help. */
  hero: idOrNone('DropData').or(-1),
  /** The level of that hero. */
  heroLv: whole.or(1),
  /** Recommended power. */
  power: whole,
  /** Items that it is said to drop. */
  drops: list(item).or([]),
};
export interface MazeData extends Row<typeof MazeData> {}

/** Chests on maps and from dispatches. For each group and type a free row must always be at hand. */
export const ChestData = {
  /** Records hold a count for each id: keep it small. */
  id: whole,
  /** On maps 0, from a dispatch 1. */
  group: choice([0, 1]),
  /** The main reward 0, the extra one 1. */
  type: choice([0, 1]),
  /** How often in a day; 0 without limit. */
  limit: whole.or(0),
  /** The player's levels from which each drop counts, ascending; the first is needed at all. */
  lvs: list(whole),
  /** Drops, side by side with `lvs`. */
  drops: list(idOf('DropData')),
  /** A chance that grows until this row comes; -1 draws it by weight. */
  proId: idOrNone('ProbabilityData').or(-1),
  /** How often it is drawn; for rows without `proId`. */
  weight: whole.or(0),
};
export interface ChestData extends Row<typeof ChestData> {}

/** Regions of the exploration screen. Those of world 0 come first. */
export const ExplorationMapData = {
  /** Key of the row. */
  id: whole,
  /** Shown name. */
  name: words,
  /**
   * Each can open the region: an object, -1 for always, -n for world n - 1. The first also tells the region's world.
   */
  iaUnlock: list(whole),
  /** What can be found; their shares add up to 100. */
  entryId: list(idOf('ExplorationEntryData')),
  /** For a fully explored region. */
  reward: list(reward),
};
export interface ExplorationMapData extends Row<typeof ExplorationMapData> {}

/** What can be found in a region. */
export const ExplorationEntryData = {
  /** Key of the row. */
  id: whole,
  /** Maps 1, bosses 2, objects 3. */
  type: choice([1, 2, 3]),
  /** Rows of `RankData`, `EnemyModuleData` or `InteractData`. */
  params: list(whole),
  /** Its share of the region in percent. */
  progress: whole,
};
export interface ExplorationEntryData extends Row<typeof ExplorationEntryData> {}
