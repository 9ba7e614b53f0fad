import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { gameRecord } from '../live.ts';
import { _setArray } from '../saving/elements.ts';
import { claimPacked, getPacked } from '../saving/packed.ts';
import { saveGameRecord } from '../saving/save.ts';
import type { CountedTaskRow } from './counting.ts';
import { TaskManager } from './TaskManager.ts';

// A counter stops at its goal. Once the task is claimed it reads `TaskComplete` until the next reset.

const { OnMessage, TaskComplete, TaskId } = GD;

type Task = Pick<CountedTaskRow, 'id' | 'count'>;
type GiftTask = Pick<CountedTaskRow, 'id' | 'count' | 'taskId'>;
type ClaimEvent = (typeof OnMessage)[`Complete${'DailyTask' | 'WeeklyTask' | 'GiftDaily' | 'GiftWeekly'}`];
type Chest = { readonly group: number };

export const getDailyTaskCount = ({ id }: Pick<Task, 'id'>): number => gameRecord.dailyTask[id] ?? 0;

export const getWeeklyTaskCount = ({ id }: Pick<Task, 'id'>): number => gameRecord.weeklyTask[id] ?? 0;

/** The progress of a daily gift-pass task. One kind reads the day's activity points instead of a counter. */
export function getGiftDailyCount({ id, taskId }: Pick<GiftTask, 'id' | 'taskId'>): number {
  const stored = gameRecord.giftDaily[id] ?? 0;
  return stored !== TaskComplete && taskId === TaskId.DailyTaskProgress ? TaskManager.getDailyTaskProgress() : stored;
}

/** The progress of a weekly gift-pass task. One kind reads the week's activity points instead of a counter. */
export function getGiftWeeklyCount({ id, taskId }: Pick<GiftTask, 'id' | 'taskId'>): number {
  const stored = gameRecord.giftWeekly[id] ?? 0;
  return stored !== TaskComplete && taskId === TaskId.WeeklyTaskProgress ? TaskManager.getWeeklyTaskProgress() : stored;
}

function claim({ id, count }: Task, progress: number, counters: number[], event: ClaimEvent): boolean {
  if (progress < count || !_setArray(counters, id, TaskComplete)) return false;
  saveGameRecord();
  GConfig.emitEvent(event);
  return true;
}

/** Claims a daily task; false while it is open and after it was claimed. */
export const completeDailyTask = (task: Task): boolean =>
  claim(task, getDailyTaskCount(task), gameRecord.dailyTask, OnMessage.CompleteDailyTask);

export const completeWeeklyTask = (task: Task): boolean =>
  claim(task, getWeeklyTaskCount(task), gameRecord.weeklyTask, OnMessage.CompleteWeeklyTask);

/** Claims a gift-pass task. The caller has granted the reward, which is saved with it. */
export const completeGiftDaily = (task: GiftTask): boolean =>
  claim(task, getGiftDailyCount(task), gameRecord.giftDaily, OnMessage.CompleteGiftDaily);

export const completeGiftWeekly = (task: GiftTask): boolean =>
  claim(task, getGiftWeeklyCount(task), gameRecord.giftWeekly, OnMessage.CompleteGiftWeekly);

/** Whether an activity chest is unclaimed. */
export const checkDailyTaskReward = ({ group }: Chest): boolean => getPacked('dailyTaskR', group) === 0;
export const checkWeeklyTaskReward = ({ group }: Chest): boolean => getPacked('weeklyTaskR', group) === 0;

/** Marks a chest as claimed; false if it already was. The caller checks the points, grants the reward and saves. */
export const getDailyTaskReward = ({ group }: Chest): boolean => claimPacked('dailyTaskR', group);
export const getWeeklyTaskReward = ({ group }: Chest): boolean => claimPacked('weeklyTaskR', group);
