import type { WrittenTableName } from '../../../../content/tables/kit/table.ts';
import { GD } from '../../../../src/base/define/GD.ts';
import { GIFT_LEVEL_POINTS } from '../../../../src/record/season/giftLevels.ts';
import type { Checker } from '../Checker.ts';
import { BUILDS, isEverywhere, rises, sum } from './kit.ts';

const { TaskId } = GD;
/** Goals that are read from the record: only main tasks know them all. */
const FROM_RECORD: readonly number[] = [
  ...[TaskId.OwnRes, TaskId.CompleteIa, TaskId.AdvLv, TaskId.DailyTaskProgress, TaskId.WeeklyTaskProgress],
];
const SHARES: readonly number[] = [TaskId.Share, TaskId.ShareRecord];
/** Nothing counts these. */
export const UNCOUNTED = [...FROM_RECORD, ...SHARES];
/** Their texts name what exactly to do. */
const WITH_NAMES: readonly number[] = [
  TaskId.KillMonByType,
  TaskId.KillMonById,
  TaskId.CompleteRank,
  TaskId.OwnRes,
  TaskId.CompleteIa,
];
const MOST_BITS = 256;

const count = (text: string, place: string) => text.split(place).length - 1;

/** The points of all tasks but those few that bring the most. */
const pointsWithout = (missed: number, tasks: readonly { progress: number }[]) =>
  sum(
    tasks
      .map(({ progress }) => progress)
      .sort((one, other) => other - one)
      .slice(missed),
  );

function checkBoard(
  check: Checker,
  tasks: 'DailyTaskData' | 'WeeklyTaskData',
  chests: 'DailyTaskRewardData' | 'WeeklyTaskRewardData',
) {
  check.each(
    tasks,
    'nothing counts goals that are read from the record, and no build counts shares',
    ({ taskId }) => !UNCOUNTED.includes(taskId),
  );
  for (const build of BUILDS) {
    const points = check.rows(tasks).filter(({ channel }) => channel.includes(build));
    const rewards = check.rows(chests).filter(({ channel }) => channel.includes(build));
    check.whole(chests, `build ${build} needs a chest`, rewards.length > 0);
    const marks = rewards.map(({ progress }) => progress);
    check.whole(
      chests,
      'id, group and progress rise together in each build',
      [marks, rewards.map(({ id }) => id), rewards.map(({ group }) => group)].every(rises),
    );
    check.whole(
      tasks,
      'the last chest opens without any two tasks: one that cannot be done any more, and one that was missed',
      pointsWithout(2, points) >= (marks.at(-1) ?? 0),
    );
  }
}

export function checkTasks(check: Checker): void {
  checkBoard(check, 'DailyTaskData', 'DailyTaskRewardData');
  checkBoard(check, 'WeeklyTaskData', 'WeeklyTaskRewardData');
  for (const [table, board] of [
    ['GiftTaskDaily', TaskId.DailyTaskProgress],
    ['GiftTaskWeekly', TaskId.WeeklyTaskProgress],
  ] as const) {
    check.each(table, 'all builds list it, so all have to count it', isEverywhere);
    check.each(
      table,
      `of the goals that are read from the record it knows only ${board}`,
      ({ taskId }) => !FROM_RECORD.includes(taskId) || taskId === board,
    );
  }

  const month = 28 * pointsWithout(1, check.rows('GiftTaskDaily')) + 4 * pointsWithout(1, check.rows('GiftTaskWeekly'));
  check.whole(
    'GiftTaskDaily',
    'four weeks reach the last level of the pass without the task that brings the most',
    month >= GIFT_LEVEL_POINTS * (check.rows('GiftData').length - 1),
  );

  const tables: readonly WrittenTableName[] = [
    ...(['MainTaskDetailData', 'BountyTaskData', 'DailyTaskData', 'WeeklyTaskData', 'NewServerBountyData'] as const),
    ...(['GiftTaskDaily', 'GiftTaskWeekly', 'WorldLevelData'] as const),
  ];
  for (const table of tables as readonly 'BountyTaskData'[]) {
    check.each(
      table,
      'its text says what exactly to do, so param has to name it',
      ({ taskId, param }) => !WITH_NAMES.includes(taskId) || param >= 0,
    );
    check.each(table, 'a goal is above 0', (row) => row.count > 0);
  }
  check.each('TaskData', 'its text takes the goal as %d, and %s where it names what to do', ({ id, desc }) => {
    const [text = ''] = check.texts.get(desc) ?? [];
    const names = WITH_NAMES.includes(id) ? 1 : 0;
    // An object says itself what to do with it, and once is enough.
    return count(text, '%s') === names && (count(text, '%d') === 1 || id === TaskId.CompleteIa);
  });
  for (const { taskId, param, id } of check.rows('MainTaskDetailData')) {
    if (taskId !== TaskId.CompleteIa) continue;
    check.whole(
      'MainTaskDetailData',
      `row ${id}: content/texts needs "ia_task_desc_${param}"`,
      check.texts.has(`ia_task_desc_${param}`),
    );
  }

  const main = new Map(check.rows('MainTaskData').map((task) => [task.id, task]));
  const ofFirst = check.rows('MainTaskData').filter(({ world, difficulty }) => world === 0 && difficulty === 0);
  check.whole('MainTaskData', 'the journey begins with task 0', ofFirst[0]?.id === 0);
  check.each('MainTaskData', 'a chain ends with the id of no task, never with -1', ({ next }) => next >= 0);
  check.each('MainTaskData', 'the next task belongs to the same world and difficulty, and its id is higher', (task) => {
    const next = main.get(task.next);
    return !next || (next.id > task.id && next.world === task.world && next.difficulty === task.difficulty);
  });
  const end = ofFirst.at(-1)?.next ?? -1;
  check.each(
    'BountyTaskData',
    'no bounty waits longer than until the end of the first chain of main tasks',
    ({ mainId }) => mainId <= end,
  );

  for (const [rare, weight] of check.list('BT_QUA_PROP').entries()) {
    const free = check.rows('BountyTaskData').filter((bounty) => bounty.rare === rare && bounty.mainId === 0);
    check.whole(
      'BountyTaskData',
      `rarity ${rare} needs three bounties with mainId 0 for new players`,
      weight === 0 || free.length >= 3,
    );
  }
  check.each(
    'BountyTaskData',
    'nothing counts goals that are read from the record',
    ({ taskId }) => !FROM_RECORD.includes(taskId),
  );
  check.each('BountyTaskData', 'both drops need something in them', ({ drop1, drop2 }) =>
    [drop1, drop2].every((id) => (check.row('DropData', id)?.resId.length ?? 0) > 0),
  );
  for (const table of [
    'DailyTaskData',
    'WeeklyTaskData',
    'GiftTaskDaily',
    'GiftTaskWeekly',
    'NewServerBountyData',
  ] as const) {
    check.each(table, 'records hold a list as long as the largest id: keep it small', ({ id }) => id < MOST_BITS);
  }
}
