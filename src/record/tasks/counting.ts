import { isAvailable } from '../../base/data/availability.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { DailyTaskData } from '../../base/tables/tasks.ts';
import { isNatural, isPosInt } from '../../base/utils/tools/numbers.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { gameRecord } from '../live.ts';
import { getDifficulty, getDiffMax, getDiffTotal } from '../progress/difficulty.ts';
import { rowsOf } from '../rowsOf.ts';
import { _setArray } from '../saving/elements.ts';
import { _saveGameRecord, deferringSaves, saveGameRecord } from '../saving/save.ts';
import { addExploredEntry, checkExploredEntry, entriesOfBoss } from '../world/exploration.ts';
import { unlockFunc } from './functions.ts';
import { getMainGoal, getMainTask } from './mainQuest.ts';

// Every event that a task can ask for is reported to `countTask`, which feeds all families of tasks at once.

const { FuncId, OnMessage, TaskComplete, TaskId } = GD;

/** A task whose counter is stored in a list by its id. */
export type CountedTaskRow = Pick<DailyTaskData, 'id' | 'channel' | 'taskId' | 'param' | 'count'>;
type Goal = Pick<CountedTaskRow, 'taskId' | 'param' | 'count'>;

const ANYTHING = -1;

/** The functions that the first victory in each world unlocks. */
export const NEXT_WORLDS: readonly GD.FuncId[] = [
  ...[FuncId.World2, FuncId.World3, FuncId.World4, FuncId.World5, FuncId.World6],
  ...[FuncId.World7, FuncId.World8, FuncId.World9, FuncId.World10, FuncId.World11],
];

/** Counts an event `count` times. `param` qualifies it: a foe's id or type, or a maze's type. */
export function countTask(kind: GD.TaskId, count = 1, param = ANYTHING, save = false): void {
  if (!isPosInt(count)) return;
  const events = deferringSaves(() => {
    const advanced = [
      countDailyTask(kind, count, param) && [OnMessage.RefreshDailyTask],
      countWeeklyTask(kind, count, param) && [OnMessage.RefreshWeeklyTask],
      countMainTask(kind, count, param) && [OnMessage.RefreshMainTask],
      countBountyTask(kind, count, param) && [OnMessage.RefreshBountyTask],
      countWorldTask(kind, count, param) && [],
      countGiftDailyTask(kind, count, param) && [],
      countGiftWeeklyTask(kind, count, param) && [],
      countNewServerTask(kind, count, param) && [OnMessage.RefreshNewServerBounty, OnMessage.RefreshNewServerBountyBtn],
    ].filter((family) => family !== false);
    if (advanced.length > 0) _saveGameRecord(save, false);
    if (kind === TaskId.KillMonById) countExplorationBoss(param);
    return advanced.flat();
  });
  for (const event of events) GConfig.emitEvent(event);
}

const isAskedFor = (goal: Goal, kind: GD.TaskId, param: number): boolean =>
  goal.taskId === kind && (goal.param === ANYTHING || goal.param === param);

/** The new progress; null if the event does not match the goal, or the goal is already reached. */
function advance(goal: Goal, progress: number, kind: GD.TaskId, count: number, param: number): number | null {
  const isOpen = isNatural(progress, false) && progress < goal.count;
  return isOpen && isAskedFor(goal, kind, param) ? Math.min(progress + count, goal.count) : null;
}

/** Counts for one task, and returns whether it advanced. */
export function _countTask(row: CountedTaskRow, counters: number[], kind: GD.TaskId, count = 1, param = ANYTHING) {
  if (!isAvailable(row)) return false;
  const stored = counters[row.id];
  const isCounter = stored === TaskComplete || isNatural(stored, false);
  const progress = advance(row, isCounter ? stored : 0, kind, count, param);
  return progress !== null && _setArray(counters, row.id, progress);
}

/** Counts for all tasks of a list, and returns whether any advanced. */
export function _countTaskArray(
  rows: Iterable<CountedTaskRow>,
  counters: number[],
  kind: GD.TaskId,
  count = 1,
  param = ANYTHING,
): boolean {
  let hasAdvanced = false;
  for (const row of rows) if (_countTask(row, counters, kind, count, param)) hasAdvanced = true;
  return hasAdvanced;
}

type CountedTables = 'DailyTaskData' | 'WeeklyTaskData' | 'GiftTaskDaily' | 'GiftTaskWeekly' | 'NewServerBountyData';
type CounterLists = 'dailyTask' | 'weeklyTask' | 'giftDaily' | 'giftWeekly' | 'nsBountyCount';

const familyOf =
  (table: CountedTables, counters: CounterLists) =>
  (kind: GD.TaskId, count = 1, param = ANYTHING): boolean =>
    _countTaskArray(rowsOf(table), gameRecord[counters], kind, count, param);

export const countDailyTask = familyOf('DailyTaskData', 'dailyTask');
export const countWeeklyTask = familyOf('WeeklyTaskData', 'weeklyTask');
export const countGiftDailyTask = familyOf('GiftTaskDaily', 'giftDaily');
export const countGiftWeeklyTask = familyOf('GiftTaskWeekly', 'giftWeekly');
export const countNewServerTask = familyOf('NewServerBountyData', 'nsBountyCount');

/** Counts for the main task of the current world and difficulty. */
export function countMainTask(kind: GD.TaskId, count = 1, param = ANYTHING): boolean {
  const task = getMainTask();
  const goal = getMainGoal();
  const progress = goal && advance(goal, task[1], kind, count, param);
  if (progress === null) return false;
  task[1] = progress;
  return true;
}

/** Counts for the bounty that the player has accepted. */
export function countBountyTask(kind: GD.TaskId, count = 1, param = ANYTHING): boolean {
  const goal = DBManager.getBountyTaskData(gameRecord.bountyTask[gameRecord.bountyCur] ?? -1);
  const progress = goal && advance(goal, gameRecord.bountyProgress, kind, count, param);
  if (progress === null) return false;
  gameRecord.bountyProgress = progress;
  return true;
}

/** Counts for the task that wins the highest difficulty of the current world. */
export function countWorldTask(kind: GD.TaskId, count = 1, param = ANYTHING): boolean {
  const { world, diffTask } = gameRecord;
  const difficulty = getDifficulty();
  const goal = DBManager.getWorldLevelData(10 * world + difficulty);
  if (!goal || !isAskedFor(goal, kind, param)) return false;
  if (difficulty !== getDiffMax() || !isNatural(diffTask, false)) return false;
  gameRecord.diffTask = Math.min(diffTask + count, goal.count);
  if (gameRecord.diffTask === goal.count) winDifficulty(world, difficulty);
  return true;
}

/** Opens the next difficulty, and with the first one the next world. */
function winDifficulty(world: number, difficulty: number): void {
  _setArray(gameRecord.diffMaxs, world, difficulty + 1);
  if (world < NEXT_WORLDS.length) unlockFunc(NEXT_WORLDS[world], false);
  saveGameRecord();
  GConfig.emitEvent(OnMessage.WorldClear);
  ServerTool.submitLevel(getDiffTotal());
}

/** Records a defeated boss in every exploration entry that lists it. */
export function countExplorationBoss(enemy: number): void {
  for (const { id } of entriesOfBoss(enemy)) {
    if (checkExploredEntry(id, enemy)) continue;
    addExploredEntry(id, enemy);
    GConfig.emitEvent(OnMessage.RefreshExploration);
  }
}

/** Counts a watched ad. The UI root calls it for every ad, so nobody else may. */
export function completeWatchAd(): void {
  countTask(TaskId.WatchRewardAd);
}
