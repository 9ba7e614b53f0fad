import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { VeskJsb } from '../../base/host/VeskJsb.ts';
import type { MainTaskDetailData } from '../../base/tables/tasks.ts';
import { pushObjElement } from '../../base/utils/tools/lists.ts';
import { TDUtils } from '../../online/analytics/TDUtils.ts';
import { gameRecord } from '../live.ts';
import { ports } from '../ports.ts';
import { getDifficulty } from '../progress/difficulty.ts';
import { getUserLv } from '../progress/level.ts';
import { grant } from '../resources/gains.ts';
import { getResItemCount } from '../resources/items.ts';
import { rowsOf } from '../rowsOf.ts';
import { saveGameRecord, savingOnce } from '../saving/save.ts';
import { hasBeaten } from '../world/exploration.ts';
import { isIaOpen } from '../world/objects.ts';
import { unlockFunc } from './functions.ts';

// Each difficulty of each world has a chain of main tasks. The record keeps the current task and its progress; a task
// id without a row ends the chain. The first chain unlocks the game's functions and never restarts.

const { FuncId, OnMessage, ScriptCallTag, TaskId } = GD;

type MainTask = [task: number, progress: number];

const noTask = (): MainTask => [-1, 0];

const isFirstChain = (world: number, difficulty: number): boolean => world === 0 && difficulty === 0;

/** The task of the first chain that unlocks these functions. */
const OPENING_TASK = 6;
const OPENED: readonly GD.FuncId[] = [FuncId.Map, FuncId.Mail, FuncId.Activity, FuncId.NewServer];

/** The live pair of task id and progress, or a new [-1, 0] if the record has none. */
export const getMainTask = (world = gameRecord.world, difficulty = getDifficulty(world)): MainTask =>
  gameRecord.mainTaskArr[world]?.[difficulty] ?? noTask();

/** What a world's main task asks for; null when its difficulty has none. */
export const getMainGoal = (world = gameRecord.world): MainTaskDetailData | null =>
  DBManager.getMainTaskDetailData(DBManager.getMainTaskData(getMainTask(world)[0])?.detail ?? -1);

/** How far its goal is reached. What lasts may be older than the task, so it is read from the record, not counted. */
export function getMainTaskProgress(world = gameRecord.world): number {
  const goal = getMainGoal(world);
  const [, counted] = getMainTask(world);
  switch (goal?.taskId) {
    case TaskId.OwnRes:
      return getResItemCount(goal.param);
    case TaskId.CompleteIa:
      return Math.max(counted, isIaOpen(goal.param));
    case TaskId.AdvLv:
      return getUserLv();
    case TaskId.KillMonById:
      // The other chains can begin again, and each time they ask for their boss anew.
      return isFirstChain(world, getDifficulty(world)) && hasBeaten(goal.param) ? goal.count : counted;
    default:
      return counted;
  }
}

/** How many tasks of the first chain are left until this one, whose ids count up. */
export const countTasksUntil = (task: number): number => Math.max(0, task - getMainTask(0, 0)[0]);

export function setMainTask(
  task: number,
  progress: number,
  world = gameRecord.world,
  difficulty = getDifficulty(world),
): void {
  store([task, progress], world, difficulty);
  GConfig.emitEvent(OnMessage.RefreshMainTask);
}

function store(task: MainTask, world: number, difficulty: number): void {
  pushObjElement(gameRecord.mainTaskArr, world + 1, () => []);
  // Older records may have holes.
  gameRecord.mainTaskArr[world] ??= [];
  pushObjElement(gameRecord.mainTaskArr[world], difficulty, noTask);
  gameRecord.mainTaskArr[world][difficulty] = task;
}

/** Begins the chain of a world's difficulty, if there is one, from its first task. */
export function resetMainTaskArray(world = gameRecord.world, difficulty = getDifficulty(world)): void {
  const rows = rowsOf('MainTaskData');
  const first = rows.find((row) => row.world === world && row.difficulty === difficulty);
  if (first && !isFirstChain(world, difficulty)) store([first.id, 0], world, difficulty);
  GConfig.emitEvent(OnMessage.RefreshMainTask);
}

/**
 * Keeps the reward of a finished task from getting lost when its world gets another difficulty. The first chain goes on
 * when the player comes back, but by then its portals are closed. The others begin anew, so theirs is paid now. The
 * caller saves.
 */
export function keepFinishedTask(world: number): void {
  const task = getMainTask(world);
  const row = DBManager.getMainTaskData(task[0]);
  const goal = getMainGoal(world);
  if (!row || !goal || getMainTaskProgress(world) < goal.count) return;
  if (isFirstChain(world, getDifficulty(world))) task[1] = goal.count;
  else grant([row.reward], { save: false });
}

/** Begins the chain of the current world and difficulty unless the player is on it, or has finished it. */
export function fixMainTask(): void {
  const { world, mainTaskArr } = gameRecord;
  const difficulty = getDifficulty();
  const task = mainTaskArr[world]?.[difficulty];
  const row = task && DBManager.getMainTaskData(task[0]);
  if (!task || (row && (row.world !== world || row.difficulty !== difficulty))) resetMainTaskArray();
  else GConfig.emitEvent(OnMessage.RefreshMainTask);
}

/** Advances to the next main task. The caller has granted the reward, which is saved with it. */
export function completeMainTask(): void {
  const task = getMainTask();
  const [finished] = task;
  const row = DBManager.getMainTaskData(finished);
  if (!row) return;
  const { world } = gameRecord;
  const difficulty = getDifficulty();
  savingOnce(() => {
    task[0] = row.next;
    task[1] = 0;
    if (isFirstChain(world, difficulty)) {
      if (finished >= OPENING_TASK) for (const id of OPENED) unlockFunc(id, false, false);
      VeskJsb.callFunction('jsTapTrackEvent', 'main_task', 'id', finished);
      TDUtils.mainTask(finished);
    }
    saveGameRecord();
  });
  GConfig.emitEvent(OnMessage.CompleteMainTask, world, difficulty, finished);
  ports.GViewTop.instance?.callTeachScript(ScriptCallTag.CompleteMainTask + finished);
}
