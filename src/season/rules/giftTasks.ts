import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { GiftTaskDaily } from '../../base/tables/tasks.ts';
import { GRecord } from '../../record/GRecord.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { TaskState, taskStateOf } from '../../record/tasks/boardPages.ts';

export type GiftTask = GiftTaskDaily;

export interface GiftTaskList {
  tasks(): GiftTask[];
  counterOf(task: GiftTask): number;
  complete(task: GiftTask): boolean;
}

/** The daily and the weekly tasks of the gift pass, in the order of their tabs. */
export const GIFT_TASK_LISTS: readonly GiftTaskList[] = [
  {
    tasks: () => rowsOf('GiftTaskDaily'),
    counterOf: (task) => GRecord.getGiftDailyCount(task),
    complete: (task) => GRecord.completeGiftDaily(task),
  },
  {
    tasks: () => rowsOf('GiftTaskWeekly'),
    counterOf: (task) => GRecord.getGiftWeeklyCount(task),
    complete: (task) => GRecord.completeGiftWeekly(task),
  },
];

const isFinished = (list: GiftTaskList, task: GiftTask): boolean => taskStateOf(list, task) === TaskState.Finished;

export const hasFinishedTask = (list: GiftTaskList): boolean => list.tasks().some((task) => isFinished(list, task));

export const canGetTaskReward = (): boolean => GIFT_TASK_LISTS.some(hasFinishedTask);

/** Pays a task's points and diamonds, if it is finished and unclaimed now. */
export function claimGiftTask(list: GiftTaskList, task: GiftTask): void {
  if (!isFinished(list, task)) return;
  GRecord.savingOnce(() => {
    GRecord.addGiftValue(task.progress);
    if (task.diamond > 0) GRecord.addResItem(GD.ItemId.Diamond, task.diamond);
    list.complete(task);
  });
  GConfig.emitEvent(GD.OnMessage.RefreshGiftRedTag);
}
