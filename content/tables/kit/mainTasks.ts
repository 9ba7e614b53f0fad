import { GD } from '../../../src/base/define/GD.ts';
import type { Reward } from '../../../src/base/tables/columns.ts';
import { mapsOf, SKY_GATE, TOWN } from './fieldMaps.ts';
import { GLOOMCAP, STUMPJAW } from './foes.ts';
import { range } from './range.ts';
import { berries, coins, crystals, diamonds, hero, item, quietTime, rosedrops, scrap, wood } from './rewards.ts';

const { ItemId, ResType, TaskId } = GD;

/** Kinds of foes and of mazes that tasks count. */
export const [FOES, ELITES, BOSSES] = [1, 2, 3];
export const BURROW = 0;

/** After the last task of a chain comes one that does not exist. For bounties it is larger than all others. */
export const CHAIN_END = 9999;

interface MainTask {
  id: number;
  world: number;
  difficulty: number;
  goal: { taskId: GD.TaskId; param?: number; count: number };
  /** Where to go; nowhere while the map is locked, and for a chest, which lies elsewhere each time. */
  stage: readonly number[];
  reward: Reward;
}
type Goal = MainTask['goal'];

const beat = (kind: number, count: number): Goal => ({ taskId: TaskId.KillMonByType, param: kind, count });
const beatBoss = (boss: number): Goal => ({ taskId: TaskId.KillMonById, param: boss, count: 1 });
const open = (object: number): Goal => ({ taskId: TaskId.CompleteIa, param: object, count: 1 });
const burrows = (count: number): Goal => ({ taskId: TaskId.CompleteRank, param: BURROW, count });
const reach = (level: number): Goal => ({ taskId: TaskId.AdvLv, count: level });
const recruit = (count: number): Goal => ({ taskId: TaskId.Recruit, count });
const levelUp = (count: number): Goal => ({ taskId: TaskId.LvUpHero, count });
const learn = (count: number): Goal => ({ taskId: TaskId.Talent, count });

const gearBurrow: Reward = { type: ResType.Map, id: 11, count: 2 };
const [PIP, BURDOCK] = [10, 20];

type Step = readonly [goal: Goal, stage: readonly number[], reward: Reward];

/**
 * How the game begins. Goals that can be met early are read from the record, so that nobody does anything twice. The
 * first maps yield two crystals a minute, so a task that costs crystals follows one that gives them.
 */
const FIRST_STEPS: readonly Step[] = [
  [open(2303), [], berries(20)],
  [levelUp(1), [], wood(12)],
  [open(2402), [], coins(110)],
  [recruit(1), [], berries(40)],
  [beat(FOES, 12), [], coins(60)],
  [{ taskId: TaskId.CollectRes, count: 6 }, [], rosedrops(3)],
  [open(0), [], coins(60)],
  [open(2401), [TOWN], crystals(20)],
  [learn(2), [TOWN], berries(50)],
  [beat(FOES, 20), [1], coins(100)],
  [reach(5), [-1], hero(BURDOCK, 4)],
  [open(2405), [TOWN], crystals(20)],
  [levelUp(3), [TOWN], quietTime(3)],
  [beat(ELITES, 1), [1], coins(100)],
  [open(1), [1], rosedrops(3)],
  [recruit(2), [TOWN], berries(90)],
  [{ taskId: TaskId.OpenChest, count: 1 }, [], diamonds(30)],
  [open(2415), [TOWN], diamonds(20)],
  [beat(FOES, 30), [2], crystals(10)],
  [open(2404), [TOWN], gearBurrow],
  [burrows(1), [TOWN], crystals(15)],
  [open(2406), [TOWN], scrap(24)],
  [{ taskId: TaskId.Forge, count: 2 }, [TOWN], berries(120)],
  [open(2), [2], rosedrops(4)],
  [beat(ELITES, 2), [3], coins(200)],
  [open(2403), [TOWN], crystals(50)],
  [learn(4), [TOWN], rosedrops(5)],
  [open(3), [3], coins(200)],
  [beatBoss(STUMPJAW), [4], hero(PIP, 10)],
  [open(2411), [TOWN], diamonds(50)],
  [reach(10), [-1], item(ItemId.WhiteGold, 1)],
];

/** The second half of Hearthwold: a portal, the foes and elites behind it, then something in the town. */
const LATER_MAPS = [
  { map: 10, from: 4, portal: 12, foes: 80, elites: 3, town: [recruit(2), levelUp(3), open(2412)] },
  { map: 11, from: 10, portal: 4, foes: 100, elites: 4, town: [open(2408), burrows(2), levelUp(4)] },
  { map: 12, from: 11, portal: 5, foes: 120, elites: 4, town: [open(2407), learn(4), recruit(2)] },
  { map: 13, from: 12, portal: 6, foes: 140, elites: 5, town: [open(2409), levelUp(4), burrows(2)] },
  { map: 14, from: 13, portal: 7, foes: 150, elites: 5, town: [learn(4)] },
];

const laterSteps = LATER_MAPS.flatMap(({ map, from, portal, foes, elites, town }, index): Step[] => {
  const forTown = (goal: Goal, next: Goal | undefined) => {
    // Maps are rare, so a task that asks for burrows follows one that gives them.
    if (next?.taskId === TaskId.CompleteRank) return gearBurrow;
    return goal.taskId === TaskId.CompleteIa ? coins(200 + 30 * index) : berries(200 + 50 * index);
  };
  return [
    [open(portal), [from], rosedrops(Math.min(8, 5 + index))],
    [beat(FOES, foes), [map], berries(150 + 50 * index)],
    [beat(ELITES, elites), [map], crystals(50 + 10 * index)],
    ...town.map((goal, step): Step => [goal, [TOWN], forTown(goal, town[step + 1])]),
  ];
});

/** The Sky Gate only appears when Gloomcap is beaten, so the tracker leads to him first. */
const LAST_STEPS: readonly Step[] = [
  [beatBoss(GLOOMCAP), [14], rosedrops(8)],
  [open(SKY_GATE), [TOWN], diamonds(200)],
];

const firstChain = [...FIRST_STEPS, ...laterSteps, ...LAST_STEPS].map(
  ([goal, stage, reward], id): MainTask => ({ id, world: 0, difficulty: 0, goal, stage, reward }),
);

/** Whoever beats the boss of a world wins its difficulty. */
export const bossOf = (world: number) => (world === 0 ? GLOOMCAP : 100 * world + 21);

/** Every other world and difficulty asks for its foes, its elites and its boss. */
function chainOf(world: number, difficulty: number): MainTask[] {
  const step = world + difficulty;
  // From the second difficulty on, Hearthwold begins on its way to the throne.
  const maps = mapsOf(world).map(({ id }) => id);
  const [first, second, lair] = world === 0 ? [12, 13, 14] : [maps[0], maps[1], maps[3]];
  const steps: readonly Step[] = [
    [beat(FOES, 60 + 10 * difficulty), [first], coins(200 + 20 * step)],
    [beat(ELITES, 4 + difficulty), [second], rosedrops(4 + Math.floor(step / 2))],
    [beatBoss(bossOf(world)), [lair], diamonds(40 + 5 * step)],
  ];
  const start = 1000 + 30 * world + 3 * difficulty;
  return steps.map(([goal, stage, reward], index) => ({ id: start + index, world, difficulty, goal, stage, reward }));
}

/** The chains of all worlds and difficulties, one after the other. */
export const CHAINS: readonly (readonly MainTask[])[] = [
  firstChain,
  ...range(1, 109).map((level) => chainOf(Math.floor(level / 10), level % 10)),
];
