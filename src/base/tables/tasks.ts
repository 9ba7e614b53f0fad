import { Path } from '../define/assets/paths.ts';
import { TaskId } from '../define/game/tasks.ts';
import { channels, choice, frame, idOf, list, type Row, reward, whole, words } from './columns.ts';

/** The texts of the kinds of task. */
export const TaskData = {
  /** The kind of task. */
  id: choice(TaskId),
  /** Takes the goal as %d and what exactly to do as %s; only kinds 10, 11, 20, 36 and 37 know the latter. */
  desc: words,
};
export interface TaskData extends Row<typeof TaskData> {}

/** What a task asks for. */
const goal = {
  /** What has to be done. */
  taskId: choice(TaskId),
  /** How often. */
  count: whole,
  /** For what exactly: a kind of foe or maze, a foe, an item, an object; -1 for anything. */
  param: whole.or(-1),
};

/** The main tasks. The first row of a world and a difficulty starts their chain. */
export const MainTaskData = {
  /** Rises along the chain of world 0, difficulty 0, which starts at 0: 6 unlocks functions. */
  id: whole,
  /** The world that it belongs to. */
  world: whole,
  /** The difficulty that it belongs to. */
  difficulty: whole,
  /** What has to be done. */
  detail: idOf('MainTaskDetailData'),
  /** The next task; an id without a row ends the chain, never -1. */
  next: whole,
  /** For the task. */
  reward,
};
export interface MainTaskData extends Row<typeof MainTaskData> {}

/** What main tasks ask for. */
export const MainTaskDetailData = {
  /** Key of the row. */
  id: whole,
  ...goal,
  /** Maps that the mini-map marks and the text names; empty for no way to go, [-1] for a hint on levelling up. */
  stage: list(whole),
  /** Shown icon. */
  icon: frame(Path.MainTaskIcon).or('null'),
};
export interface MainTaskDetailData extends Row<typeof MainTaskDetailData> {}

/** A task that is counted as things happen, so not one that is read from the record. */
const countedTask = {
  /** Also the place of its counter in the record: from 0 without a gap. */
  id: whole,
  /** The builds that have it. */
  channel: channels,
  ...goal,
  /** Points for it. */
  progress: whole,
};

/** The tasks of a day. */
export const DailyTaskData = countedTask;
export interface DailyTaskData extends Row<typeof DailyTaskData> {}

/** The tasks of a week. */
export const WeeklyTaskData = countedTask;
export interface WeeklyTaskData extends Row<typeof WeeklyTaskData> {}

/** A chest on the bar of points. `id`, `group` and `progress` rise together in each channel. */
const taskChest = {
  /** Key of the row. */
  id: whole,
  /** The builds that have it. */
  channel: channels,
  /** Its place on the bar: from 0 without a gap in each channel. */
  group: whole,
  /** The points that open it; those of the last chest are the length of the bar. */
  progress: whole,
  /** What is in it. */
  reward: list(reward),
};

/** The chests of a day. */
export const DailyTaskRewardData = taskChest;
export interface DailyTaskRewardData extends Row<typeof DailyTaskRewardData> {}

/** The chests of a week. */
export const WeeklyTaskRewardData = taskChest;
export interface WeeklyTaskRewardData extends Row<typeof WeeklyTaskRewardData> {}

/** Bounties, of which the board draws three. */
export const BountyTaskData = {
  /** Key of the row. */
  id: whole,
  /** Shown name. */
  name: words,
  /** Also its place in the weights of `BT_QUA_PROP`. */
  rare: choice([0, 1, 2, 3]),
  /** The main task of world 0 from which it is drawn. */
  mainId: whole.or(0),
  ...goal,
  /** Maps that the mini-map marks. */
  stage: list(idOf('RankData')).or([]),
  /** Draws the first reward. */
  drop1: idOf('DropData'),
  /** Draws the second reward. */
  drop2: idOf('DropData'),
};
export interface BountyTaskData extends Row<typeof BountyTaskData> {}

/** A task of the gift pass. Its points are `PrincessGift`. */
const giftTask = {
  ...countedTask,
  /** Diamonds for it. */
  diamond: whole.or(0),
};

/** The gift pass's tasks of a day; `DailyTaskProgress` counts here. */
export const GiftTaskDaily = giftTask;
export interface GiftTaskDaily extends Row<typeof GiftTaskDaily> {}

/** The gift pass's tasks of a week; `WeeklyTaskProgress` counts here. */
export const GiftTaskWeekly = giftTask;
export interface GiftTaskWeekly extends Row<typeof GiftTaskWeekly> {}
