import { GD } from '../../../src/base/define/GD.ts';
import { BOSSES, BURROW, ELITES, FOES } from './mainTasks.ts';

const { ResPath, TaskId } = GD;

interface Bounty {
  taskId: GD.TaskId;
  param?: number;
  count: number;
  jumpId?: GD.ResPath;
}

const beat = (param: number, count: number): Bounty => ({ taskId: TaskId.KillMonByType, param, count });
const recruit = (count: number): Bounty => ({ taskId: TaskId.Recruit, count, jumpId: ResPath.Pub });
const levelUp = (count: number): Bounty => ({ taskId: TaskId.LvUpHero, count, jumpId: ResPath.HeroList });
const burrows = (count: number): Bounty => ({
  taskId: TaskId.CompleteRank,
  param: BURROW,
  count,
  jumpId: ResPath.Maze,
});
const learn = (count: number): Bounty => ({ taskId: TaskId.Talent, count, jumpId: ResPath.Talent });
const forge = (count: number): Bounty => ({ taskId: TaskId.Forge, count, jumpId: ResPath.Forge });
const points = (count: number): Bounty => ({ taskId: TaskId.DailyTaskProgress, count, jumpId: ResPath.Task });
const reach = (count: number): Bounty => ({ taskId: TaskId.AdvLv, count });
const harvest = (count: number): Bounty => ({ taskId: TaskId.CollectRes, count });
const chests = (count: number): Bounty => ({ taskId: TaskId.OpenChest, count });

/** Always five bounties, because players' progress is stored by the place of a bounty in the whole week. */
type Day = readonly [Bounty, Bounty, Bounty, Bounty, Bounty];

/** What a new server asks for on its first seven days. All of it counts from the first day on. */
export const FIRST_WEEK: readonly Day[] = [
  [{ taskId: TaskId.Login, count: 1 }, recruit(3), levelUp(5), beat(FOES, 60), reach(5)],
  [burrows(2), harvest(30), learn(6), chests(3), points(40)],
  [recruit(8), beat(ELITES, 8), forge(4), { taskId: TaskId.AutoTime, count: 30 }, reach(12)],
  [{ taskId: TaskId.BountyTask, count: 2 }, chests(8), levelUp(20), beat(FOES, 400), points(80)],
  [recruit(15), burrows(8), { taskId: TaskId.Decompose, count: 20 }, harvest(100), reach(18)],
  [
    { taskId: TaskId.Magic, count: 3, jumpId: ResPath.Magic },
    beat(BOSSES, 3),
    learn(20),
    { taskId: TaskId.ShopBuy, count: 2, jumpId: ResPath.Shop2 },
    points(100),
  ],
  [recruit(25), beat(ELITES, 40), burrows(15), { taskId: TaskId.OwnHeroPiece, count: 20 }, reach(22)],
];
