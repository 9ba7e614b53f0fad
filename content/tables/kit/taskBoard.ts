import { GD } from '../../../src/base/define/GD.ts';
import { BURROW, ELITES, FOES } from './mainTasks.ts';

const { TaskId } = GD;

interface BoardTask {
  taskId: GD.TaskId;
  param?: number;
  count: number;
}

/** What fills a good day; a week asks for five times as much. */
export const DAILY_GOALS: readonly BoardTask[] = [
  { taskId: TaskId.Login, count: 1 },
  { taskId: TaskId.KillMonByType, param: FOES, count: 150 },
  { taskId: TaskId.KillMonByType, param: ELITES, count: 5 },
  { taskId: TaskId.LvUpHero, count: 3 },
  { taskId: TaskId.Recruit, count: 2 },
  { taskId: TaskId.CollectRes, count: 20 },
  { taskId: TaskId.OpenChest, count: 5 },
  { taskId: TaskId.CompleteRank, param: BURROW, count: 2 },
  { taskId: TaskId.AutoTime, count: 20 },
  { taskId: TaskId.BountyTask, count: 2 },
];

/** The points at which the five chests open. */
export const CHEST_POINTS = [20, 40, 60, 80, 100];
