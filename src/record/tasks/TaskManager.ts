import { isAvailable } from '../../base/data/availability.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { NewServerBountyData, NewServerBountyDay } from '../../base/tables/season.ts';
import type { DailyTaskData, MainTaskDetailData, TaskData, WeeklyTaskData } from '../../base/tables/tasks.ts';
import { isNullStr } from '../../base/utils/tools/texts.ts';
import { ports } from '../ports.ts';
import { rowsOf } from '../rowsOf.ts';
import { getNewServerBountyCount } from '../season/newServer.ts';
import { getDailyTaskCount, getWeeklyTaskCount } from './claiming.ts';

const { TaskComplete, TaskId } = GD;

/** The kinds of object (`iaId`) whose task reads "build": those that open a screen or a small map. */
const BUILT: readonly number[] = [1, 4];

/** Task texts, the task rows of this channel, and the activity points of claimed tasks. */
export class TaskManager {
  /** A task's text, with its count and its target filled in. */
  static getFormatTaskDesc(task: TaskData, count: number, param: number): string {
    const text = inflect(DictManager.getString(task.desc), count).replace('%d', () => String(count));
    const name = nameOf(task.id, param);
    return isNullStr(name) ? text : text.replace('%s', () => inflect(name, count));
  }

  /** A main task's text, which may name a map. */
  static getMainTaskDesc({ taskId, count, param, stage }: MainTaskDetailData): string {
    const task = DBManager.getTaskData(taskId);
    if (!task) return '';
    const text = TaskManager.getFormatTaskDesc(task, count, param);
    const map = DBManager.getRankData(stage[0]);
    return map ? text.replace('{#rank_name}', () => DictManager.getString(map.name)) : text;
  }

  /** The activity points of the claimed daily tasks. */
  static getDailyTaskProgress(): number {
    return points(rowsOf('DailyTaskData'), (task) => getDailyTaskCount(task) === TaskComplete);
  }

  /** The activity points of the claimed weekly tasks. */
  static getWeeklyTaskProgress(): number {
    return points(rowsOf('WeeklyTaskData'), (task) => getWeeklyTaskCount(task) === TaskComplete);
  }

  static getAllDailyTask(): DailyTaskData[] {
    return rowsOf('DailyTaskData').filter(isAvailable);
  }

  static getAllWeeklyTask(): WeeklyTaskData[] {
    return rowsOf('WeeklyTaskData').filter(isAvailable);
  }

  static getAllNewServerBountyDay(): NewServerBountyDay[] {
    return rowsOf('NewServerBountyDay');
  }

  static getAllNewServerBounty(): NewServerBountyData[] {
    return rowsOf('NewServerBountyData').filter(isAvailable);
  }

  /** The bounties of the event up to a day. */
  static getAllNewServerBountyByDay(day: number): NewServerBountyData[] {
    const ids = TaskManager.getAllNewServerBountyDay().flatMap(({ id, bountyId }) => (id <= day ? bountyId : []));
    return TaskManager.getAllNewServerBounty().filter(({ id }) => ids.includes(id));
  }

  /** The bounties of these ids, in their order. */
  static getNewServerBounty(ids: readonly number[]): NewServerBountyData[] {
    const rows = ids.map((id) => DBManager.getNewServerBountyData(id));
    return rows.filter((row) => row !== null).filter(isAvailable);
  }

  /** The points of the new-server event. */
  static getNewServerBountyProgress(): number {
    return points(rowsOf('NewServerBountyData'), ({ id }) => getNewServerBountyCount(id) < 0);
  }

  /** Closes the task board, so that the player can go and do the task. */
  static jumpTo(_kind: GD.TaskId): void {
    ports.GViewTop.removeGameUI(AD.CptName.ViewTask);
  }
}

function points<Task extends { readonly progress: number }>(
  tasks: readonly Task[],
  isClaimed: (task: Task) => boolean,
): number {
  let total = 0;
  for (const task of tasks) if (isClaimed(task)) total += task.progress;
  return total;
}

/** Picks from each "{singular|plural}" in a text. */
const inflect = (text: string, count: number): string =>
  text.replace(/\{([^{}|]*)\|([^{}]*)\}/g, count === 1 ? '$1' : '$2');

/** The name of a task's target; null for kinds of task without one. */
function nameOf(kind: GD.TaskId, param: number): string | null {
  switch (kind) {
    case TaskId.KillMonByType:
      return DictManager.getString(`emy_type_${param}`);
    case TaskId.KillMonById:
      return textOf(DBManager.getEnemyModuleData(param));
    case TaskId.CompleteRank:
      return DictManager.getString(`maze_type_${param}`);
    case TaskId.OwnRes:
      return textOf(DBManager.getCurrencyData(param));
    case TaskId.CompleteIa:
      return deedOf(param);
    default:
      return null;
  }
}

const textOf = (row: { readonly name: string } | null): string | null => row && DictManager.getString(row.name);

/** The action that a task asks for at an interactive object. */
export function deedOf(object: number): string | null {
  const key = `ia_task_desc_${object}`;
  const deed = DictManager.getString(key);
  if (deed !== key) return deed;
  const row = DBManager.getInteractData(object);
  const name = textOf(row);
  if (!row || !name || !BUILT.includes(row.iaId)) return name;
  return DictManager.getString('ia_action_build').replace('{#ia_name}', () => name);
}
