import { GD } from '../../../src/base/define/GD.ts';
import { BURROW, FOES } from './mainTasks.ts';

const { TaskId } = GD;

/** What a day asks for on the lantern pass. */
export const GIFT_GOALS = [
  { taskId: TaskId.Login, count: 1 },
  { taskId: TaskId.DailyTaskProgress, count: 100 },
  { taskId: TaskId.KillMonByType, param: FOES, count: 100 },
  { taskId: TaskId.Recruit, count: 2 },
  { taskId: TaskId.OpenChest, count: 3 },
  { taskId: TaskId.CollectRes, count: 10 },
  { taskId: TaskId.CompleteRank, param: BURROW, count: 1 },
  { taskId: TaskId.LvUpHero, count: 2 },
];
