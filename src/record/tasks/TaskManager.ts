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

/** Objects that open a screen or a small map: they are built first. */
const BUILT: readonly number[] = [1, 4];

/** What tasks say, which of them the build has, and the points for those that were claimed. */
export class TaskManager {
  /** What to do and how often. */
  static getFormatTaskDesc(task: TaskData, count: number, param: number): string {
    const text = inflect(DictManager.getString(task.desc), count).replace('%d', () => String(count));
    const name = nameOf(task.id, param);
    return isNullStr(name) ? text : text.replace('%s', () => inflect(name, count));
  }

  /** What a main task asks for; it may name the map where that is. */
  static getMainTaskDesc({ taskId, count, param, stage }: MainTaskDetailData): string {
    const task = DBManager.getTaskData(taskId);
    if (!task) return '';
    const text = TaskManager.getFormatTaskDesc(task, count, param);
    const map = DBManager.getRankData(stage[0]);
    return map ? text.replace('{#rank_name}', () => DictManager.getString(map.name)) : text;
  }

  /** The points of the day. */
  static getDailyTaskProgress(): number {
    return points(rowsOf('DailyTaskData'), (task) => getDailyTaskCount(task) === TaskComplete);
  }

  /** The points of the week. */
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

  /** The player goes to do a task: the board closes. */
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

/** What exactly a task asks for; most kinds of task need no such thing. */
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

/** What there is to do with an object. */
function deedOf(object: number): string | null {
  const key = `ia_task_desc_${object}`;
  const deed = DictManager.getString(key);
  if (deed !== key) return deed;
  const row = DBManager.getInteractData(object);
  const name = textOf(row);
  if (!row || !name || !BUILT.includes(row.iaId)) return name;
  return DictManager.getString('ia_action_build').replace('{#ia_name}', () => name);
}
