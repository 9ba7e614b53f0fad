import { describe, expect, test, vi } from 'vitest';
import { DictManager } from '../../base/data/DictManager.ts';
import { CD } from '../../base/define/CD.ts';
import { GD } from '../../base/define/GD.ts';
import type { MainTaskDetailData, TaskData } from '../../base/tables/tasks.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { GRecord } from '../GRecord.ts';
import { type SmallTables, startRecord } from '../testKit.ts';
import { claimMail } from './claimedMails.ts';
import { TaskManager } from './TaskManager.ts';

const { FuncId, OnMessage, TaskComplete, TaskId } = GD;
const FOE = 7;

const tasks = [
  { id: 0, taskId: TaskId.Recruit, count: 10, progress: 5 },
  { id: 1, taskId: TaskId.KillMonById, param: FOE, count: 3, progress: 10 },
  { id: 2, taskId: TaskId.KillMonById, count: 10, progress: 20 },
  { id: 3, taskId: TaskId.Recruit, count: 1, progress: 40, channel: [1] },
];
const goal = { taskId: TaskId.Recruit, count: 10 };

const tables: SmallTables = {
  DailyTaskData: tasks,
  WeeklyTaskData: tasks,
  GiftTaskDaily: [...tasks.slice(0, 1), { id: 1, taskId: TaskId.DailyTaskProgress, count: 25, progress: 1 }],
  GiftTaskWeekly: [{ id: 0, taskId: TaskId.WeeklyTaskProgress, count: 25, progress: 1 }],
  NewServerBountyData: tasks,
  BountyTaskData: [{ id: 4, ...goal }],
  MainTaskDetailData: [{ id: 1, ...goal }],
  // The first chain ends after task 6, the others after one task; two worlds differ in how they say so.
  MainTaskData: [
    ...[0, 1, 2, 3, 4, 5, 6].map((id) => ({ id, world: 0, difficulty: 0, next: id < 6 ? id + 1 : 99, detail: 1 })),
    { id: 11, world: 0, difficulty: 1, next: 99, detail: 1 },
    { id: 20, world: 1, difficulty: 0, next: -1, detail: 1 },
  ],
  ExplorationEntryData: [
    { id: 1, type: 2, params: [8, FOE] },
    { id: 2, type: 2, params: [8] },
    { id: 3, type: 1, params: [FOE] },
  ],
  WorldLevelData: [0, 1, 10, 100].map((id) => ({ id, taskId: TaskId.KillMonById, param: FOE, count: 2 })),
};

const start = () => startRecord(createTestPlatform(), tables);

describe('counting', () => {
  test.each([
    ['up to the goal', [8], TaskId.Recruit, 5, -1, [10]],
    ['what is asked for exactly, and what is asked for at all', [], TaskId.KillMonById, 2, FOE, [0, 2, 2]],
    ['only for those who ask for anything', [], TaskId.KillMonById, 2, 8, [0, 0, 2]],
    ['nothing that was claimed', [TaskComplete], TaskId.Recruit, 1, -1, [TaskComplete]],
    ['from 0 where a counter is broken', [null, 1, Number.NaN], TaskId.KillMonById, 1, 8, [null, 1, 1]],
  ])('%s', (_, before, kind, count, param, after) => {
    const game = start();
    GRecord.gameRecord.dailyTask = before as number[];
    GRecord.countTask(kind, count, param);
    expect(GRecord.gameRecord.dailyTask).toEqual(after);
    expect(game.take(OnMessage.RefreshDailyTask)).toHaveLength(before[0] === TaskComplete ? 0 : 1);
  });

  test.each([0, -1, 1.5, Number.NaN])('no count of %s', (count) => {
    const game = start();
    const record = GRecord.getRecordString();
    const error = vi.spyOn(console, 'error').mockImplementation(() => {});
    error.mockClear();
    game.events.length = 0;
    GRecord.countTask(TaskId.Recruit, count);
    expect([GRecord.getRecordString(), game.events, error.mock.calls.length]).toEqual([record, [], 1]);
  });

  test('for all kinds of tasks at once', () => {
    const game = start();
    const set = vi.spyOn(game.platform.storage, 'set');
    Object.assign(GRecord.gameRecord, { bountyTask: [-1, 4], bountyCur: 1 });
    game.events.length = 0;
    GRecord.countTask(TaskId.Recruit, 2);
    expect(set).not.toHaveBeenCalled();
    GRecord.countTask(TaskId.Recruit, 2, -1, true);
    const { dailyTask, weeklyTask, giftDaily, nsBountyCount, bountyProgress } = GRecord.gameRecord;
    expect([dailyTask, weeklyTask, giftDaily, nsBountyCount]).toEqual([[4], [4], [4], [4]]);
    expect([GRecord.getMainTask(), bountyProgress, set.mock.calls.length]).toEqual([[0, 4], 4, 1]);
    const events = [
      ...[OnMessage.RefreshDailyTask, OnMessage.RefreshWeeklyTask, OnMessage.RefreshMainTask],
      ...[OnMessage.RefreshBountyTask, OnMessage.RefreshNewServerBounty, OnMessage.RefreshNewServerBountyBtn],
    ].map((event) => [event]);
    expect(game.events).toEqual([...events, ...events]);
  });
});

test.each([
  ['the first victory opens a world', 0, [0, 0], [0], [1, 0], FuncId.World2, 1],
  ['the second one a difficulty', 0, [1, 0], [1], [2, 0], null, 2],
  ['an old difficulty wins nothing', 0, [1, 0], [0], [1, 0], null, null],
  ['after the last world there is none', 10, [1], [], [1, 0, 0, 0, 0, 0, 0, 0, 0, 0, 1], null, 2],
])('%s', (_, world, diffMaxs, difficulty, after, unlocked, score) => {
  const game = start();
  Object.assign(GRecord.gameRecord, {
    world,
    diffMaxs,
    difficulty,
    unlockFunc: diffMaxs[0] > 0 ? [FuncId.World2] : [],
  });
  GRecord.saveGameRecord();
  for (const foe of [FOE, 8, FOE]) GRecord.countTask(TaskId.KillMonById, 1, foe);
  expect(GRecord.gameRecord.diffMaxs).toEqual(after);
  expect(game.take(OnMessage.UnlockFunc)).toEqual(unlocked === null ? [] : [[unlocked]]);
  expect(game.take(OnMessage.WorldClear)).toHaveLength(score === null ? 0 : 1);
  expect(game.asked('ServerTool.submitLevel')).toEqual(score === null ? [] : [[score]]);
  // A victory is stored at once.
  game.restart();
  expect(GRecord.gameRecord.diffMaxs).toEqual(after);
});

test('a defeated boss is found wherever the exploration looks for it', () => {
  const game = start();
  GRecord.countTask(TaskId.KillMonById, 1, FOE);
  GRecord.countTask(TaskId.KillMonByType, 1, 8);
  expect(game.take(OnMessage.RefreshExploration)).toHaveLength(1);
});

test('tasks are claimed once, and their points count for the gift pass until the next day', () => {
  const game = start();
  const [recruit, foe, foes] = tasks;
  const [, points] = tables.GiftTaskDaily as [unknown, typeof recruit];
  GRecord.countTask(TaskId.KillMonById, 3, FOE);
  expect([recruit, foe, foes].map(GRecord.completeDailyTask)).toEqual([false, true, false]);
  expect([GRecord.completeDailyTask(foe), GRecord.getGiftDailyCount(points)]).toEqual([false, 10]);
  expect(GRecord.completeGiftDaily(points)).toBe(false);
  GRecord.countTask(TaskId.KillMonById, 7);
  GRecord.countTask(TaskId.KillMonById, 7, 8);
  expect([GRecord.completeDailyTask(foes), GRecord.getGiftDailyCount(points)]).toEqual([true, 30]);
  expect([1, 2].map(() => GRecord.completeGiftDaily(points))).toEqual([true, false]);
  expect([game.take(OnMessage.CompleteDailyTask), game.take(OnMessage.CompleteGiftDaily)]).toEqual([[[], []], [[]]]);
  expect([1, 2].map(() => GRecord.getDailyTaskReward({ group: 2 }))).toEqual([true, false]);

  // What was claimed is stored; Tuesday begins daily tasks anew and leaves the weekly ones.
  game.restart();
  expect(TaskManager.getDailyTaskProgress()).toBe(30);
  game.passDays(1);
  expect([TaskManager.getDailyTaskProgress(), GRecord.getGiftDailyCount(points)]).toEqual([0, 0]);
  expect([GRecord.checkDailyTaskReward({ group: 2 }), GRecord.getWeeklyTaskCount(foes)]).toEqual([true, 10]);
  game.passDays(6);
  expect(GRecord.getWeeklyTaskCount(foes)).toBe(0);
});

describe('main tasks', () => {
  test('the first chain opens functions at its sixth task and is told to analytics', () => {
    const host = { jsTapTrackEvent: vi.fn() };
    const game = startRecord(createTestPlatform({ host }), tables);
    for (let task = 0; task < 6; task++) GRecord.completeMainTask();
    expect([GRecord.getMainTask(), game.take(OnMessage.UnlockFunc)]).toEqual([[6, 0], []]);
    GRecord.completeMainTask();
    expect(game.take(OnMessage.UnlockFunc).flat()).toEqual([
      FuncId.Map,
      FuncId.Mail,
      FuncId.Activity,
      FuncId.NewServer,
    ]);
    expect(game.take(OnMessage.CompleteMainTask).at(-1)).toEqual([0, 0, 6]);
    expect([game.asked('TDUtils.mainTask').length, host.jsTapTrackEvent.mock.lastCall]).toEqual([
      7,
      ['main_task', 'id', 6],
    ]);
    GRecord.completeMainTask();
    expect([GRecord.getMainTask(), game.take(OnMessage.CompleteMainTask)]).toEqual([[99, 0], []]);
  });

  describe('what came before its task', () => {
    /** A recruit comes first; another difficulty begins with this goal, too. */
    function startBefore(later: Partial<MainTaskDetailData>): void {
      startRecord(createTestPlatform(), {
        ...tables,
        CurrencyData: [{ id: 3, dropId: -1 }],
        MainTaskDetailData: [
          { id: 1, ...goal },
          { id: 2, ...later },
        ],
        MainTaskData: [
          { id: 0, world: 0, difficulty: 0, next: 1, detail: 1 },
          { id: 1, world: 0, difficulty: 0, next: 99, detail: 2 },
          { id: 11, world: 0, difficulty: 1, next: 99, detail: 2 },
        ],
      });
    }
    const boss = { taskId: TaskId.KillMonById, param: FOE, count: 1 };
    const beatBoss = () => GRecord.countTask(TaskId.KillMonById, 1, FOE);

    test.each<[string, Partial<MainTaskDetailData>, () => void]>([
      ['a defeated boss', boss, beatBoss],
      ['an open object', { taskId: TaskId.CompleteIa, param: 5, count: 1 }, () => GRecord.setIaOpen(5, 1)],
      ['a team level', { taskId: TaskId.AdvLv, count: 2 }, () => GRecord.setUserLv(2)],
      ['an item', { taskId: TaskId.OwnRes, param: 3, count: 2 }, () => GRecord.setResItem(3, 2)],
    ])('counts for it: %s', (_, later, act) => {
      startBefore(later);
      act();
      GRecord.completeMainTask();
      expect(GRecord.getMainTaskProgress()).toBe(later.count);
    });

    test('does not count in chains that can begin again: there a boss falls once for each', () => {
      startBefore(boss);
      beatBoss();
      GRecord.setDifficulty(1, 0);
      const fromBefore = GRecord.getMainTaskProgress();
      beatBoss();
      expect([fromBefore, GRecord.getMainTaskProgress()]).toEqual([0, 1]);
    });
  });

  test('each world and difficulty has its own chain; one that is over stays so', () => {
    const game = start();
    GRecord.completeMainTask();
    GRecord.setWorld(1);
    expect(GRecord.getMainTask()).toEqual([20, 0]);
    GRecord.completeMainTask();
    game.restart();
    expect(GRecord.getMainTask()[0]).toBe(-1);
    GRecord.setWorld(0);
    expect(GRecord.getMainTask()).toEqual([1, 0]);
    GRecord.setWorld(1);
    expect(GRecord.getMainTask()[0]).toBe(-1);

    GRecord.setDifficulty(1, 0);
    GRecord.setWorld(0);
    GRecord.completeMainTask();
    game.restart();
    expect(GRecord.getMainTask()).toEqual([99, 0]);
    // Another difficulty begins its chain again, but never the very first one.
    GRecord.setDifficulty(0);
    expect(GRecord.getMainTask()).toEqual([1, 0]);
    GRecord.setDifficulty(1);
    expect([GRecord.getMainTask(), GRecord.getMainTask(3, 1)]).toEqual([
      [11, 0],
      [-1, 0],
    ]);
    expect(GRecord.gameRecord.mainTaskArr).toHaveLength(2);
  });

  test('a finished task waits while the player is in another world, and is paid once if its chain will begin anew', () => {
    const reward = { type: GD.ResType.Item, id: 3, count: 45 };
    const game = startRecord(createTestPlatform(), {
      ...tables,
      CurrencyData: [{ id: reward.id, dropId: -1 }],
      MainTaskData: tables.MainTaskData?.map((row) => ({ ...row, reward })),
    });
    const state = () => [GRecord.getMainTask(0), GRecord.getMainTask(1), GRecord.getResItemCount(reward.id)];
    for (const world of [1, 0]) {
      GRecord.setWorld(world);
      GRecord.countTask(TaskId.Recruit, goal.count);
    }
    const [first, second] = [0, 20].map((task) => [task, goal.count]);
    expect(state()).toEqual([first, second, 0]);

    GRecord.setDifficulty(1, 1);
    expect(game.take(OnMessage.ShowGetResToast)).toEqual([[reward.type, reward.id, reward.count]]);
    GRecord.setDifficulty(0, 1);
    expect(state()).toEqual([first, [20, 0], reward.count]);
    // The first chain never begins anew.
    GRecord.setDifficulty(1, 0);
    GRecord.setDifficulty(0, 0);
    expect(state()).toEqual([first, [20, 0], reward.count]);
  });
});

test('tasks say what to do', () => {
  const texts = {
    beat: 'Beat {|%d }%s',
    do: '%s',
    own: 'Own %s ×%d',
    camp: 'Camp at {#rank_name}, %d min',
    emy_type_3: '{a boss|bosses}',
    ia_task_desc_5: 'Light the Forge',
    ia_action_build: 'Build {#ia_name}',
    name: 'a $& gate',
    null: 'null',
  };
  startRecord(createTestPlatform(), {
    dict_en_us: Object.entries(texts).map(([key, value]) => ({ key, value })),
    EnemyModuleData: [{ id: FOE, name: 'name' }],
    CurrencyData: [
      { id: 1, name: 'name' },
      { id: 2, name: 'null' },
    ],
    InteractData: [
      { id: 6, name: 'name', iaId: 4 },
      { id: 7, name: 'name', iaId: 2 },
    ],
    RankData: [{ id: 30, name: 'name' }],
    TaskData: [{ id: TaskId.AutoTime, desc: 'camp' }],
  });
  DictManager.initDictManager(CD.Language.EnUs);
  const say = (id: GD.TaskId, desc: string, param: number, count = 3) =>
    TaskManager.getFormatTaskDesc({ id, desc } satisfies TaskData, count, param);
  expect([
    say(TaskId.KillMonByType, 'beat', 3),
    say(TaskId.KillMonByType, 'beat', 3, 1),
    say(TaskId.KillMonById, 'beat', FOE),
    say(TaskId.KillMonById, 'beat', 8),
    say(TaskId.OwnRes, 'own', 1),
    say(TaskId.OwnRes, 'own', 2),
    ...[5, 6, 7].map((object) => say(TaskId.CompleteIa, 'do', object)),
  ]).toEqual([
    'Beat 3 bosses',
    'Beat a boss',
    'Beat 3 a $& gate',
    'Beat 3 %s',
    'Own a $& gate ×3',
    'Own %s ×3',
    ...['Light the Forge', 'Build a $& gate', 'a $& gate'],
  ]);
  const camp: MainTaskDetailData = { id: 0, taskId: TaskId.AutoTime, count: 5, param: -1, stage: [30], icon: 'null' };
  expect(TaskManager.getMainTaskDesc(camp)).toBe('Camp at a $& gate, 5 min');
  expect(TaskManager.getMainTaskDesc({ ...camp, taskId: TaskId.Login })).toBe('');
});

test('a mail pays once, however many came before', () => {
  startRecord(createTestPlatform(), { CurrencyData: [{ id: 1 }] });
  const claim = (mail: number) => claimMail(mail, [{ type: GD.ResType.Item, id: 1, count: 1 }]);
  for (let mail = 0; mail < 300; mail++) claim(mail);
  claim(299);
  expect(GRecord.getResItemCount(1)).toBe(300);
});
