import { isAvailable } from '../../base/data/availability.ts';
import { GD } from '../../base/define/GD.ts';
import type { DailyTaskData, DailyTaskRewardData } from '../../base/tables/tasks.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { grant } from '../resources/gains.ts';
import { rowsOf } from '../rowsOf.ts';
import { savingOnce } from '../saving/save.ts';
import * as claiming from './claiming.ts';
import { TaskManager } from './TaskManager.ts';

const { ChestState, TaskComplete } = GD;

export type BoardTask = DailyTaskData;
export type BoardChest = DailyTaskRewardData;

/** One page of the task board. Its rows are those of the running channel. */
export interface BoardPage {
  tasks(): BoardTask[];
  chests(): BoardChest[];
  /** The activity points of the claimed tasks. */
  points(): number;
  counterOf(task: BoardTask): number;
  claim(task: BoardTask): boolean;
  isClosed(chest: BoardChest): boolean;
  markOpened(chest: BoardChest): boolean;
}

/** Tasks with their counters. */
export type TaskList = Pick<BoardPage, 'tasks' | 'counterOf'>;

export const DAILY_PAGE: BoardPage = {
  tasks: () => TaskManager.getAllDailyTask(),
  chests: () => rowsOf('DailyTaskRewardData').filter(isAvailable),
  points: () => TaskManager.getDailyTaskProgress(),
  counterOf: claiming.getDailyTaskCount,
  claim: claiming.completeDailyTask,
  isClosed: claiming.checkDailyTaskReward,
  markOpened: claiming.getDailyTaskReward,
};

export const WEEKLY_PAGE: BoardPage = {
  tasks: () => TaskManager.getAllWeeklyTask(),
  chests: () => rowsOf('WeeklyTaskRewardData').filter(isAvailable),
  points: () => TaskManager.getWeeklyTaskProgress(),
  counterOf: claiming.getWeeklyTaskCount,
  claim: claiming.completeWeeklyTask,
  isClosed: claiming.checkWeeklyTaskReward,
  markOpened: claiming.getWeeklyTaskReward,
};

export const BOARD_PAGES = [DAILY_PAGE, WEEKLY_PAGE] as const;

/** In the order in which the board lists its tasks. */
export const TaskState = { Finished: 0, Open: 1, Claimed: 2 } as const;
export type TaskState = (typeof TaskState)[keyof typeof TaskState];

export function taskStateOf(page: TaskList, task: BoardTask): TaskState {
  const counter = page.counterOf(task);
  if (counter === TaskComplete) return TaskState.Claimed;
  return counter >= task.count ? TaskState.Finished : TaskState.Open;
}

export const sortedTasksOf = <Task extends BoardTask>(page: { tasks(): Task[] } & TaskList): Task[] =>
  page.tasks().sort((one, other) => taskStateOf(page, one) - taskStateOf(page, other) || one.id - other.id);

export function chestStateOf(page: BoardPage, chest: BoardChest): GD.ChestState {
  if (!page.isClosed(chest)) return ChestState.Open;
  return page.points() >= chest.progress ? ChestState.CanOpen : ChestState.Close;
}

const readyChestsOf = (page: BoardPage): BoardChest[] =>
  page.chests().filter((chest) => chestStateOf(page, chest) === ChestState.CanOpen);

/** Whether a task can be claimed or a chest opened. */
export const hasRewardWaiting = (page: BoardPage): boolean =>
  page.tasks().some((task) => taskStateOf(page, task) === TaskState.Finished) || readyChestsOf(page).length > 0;

/** Claims the finished tasks of both pages. */
export function claimFinishedTasks(): void {
  savingOnce(() => {
    for (const page of BOARD_PAGES) for (const task of page.tasks()) page.claim(task);
  });
}

/** Opens the ready chests of both pages, and returns what they held. */
export function openReadyChests(): ResInfo[] {
  return savingOnce(() => {
    const opened = BOARD_PAGES.flatMap((page) => readyChestsOf(page).filter((chest) => page.markOpened(chest)));
    const rewards = opened.flatMap(({ reward }) => reward);
    return rewards.length > 0 ? grant(rewards, { toast: false }) : [];
  });
}
