import { expect, it, vi } from 'vitest';
import { homePortal, mapsOf, WORLD_PORTAL } from '../../../content/tables/kit/fieldMaps.ts';
import { CHAIN_END } from '../../../content/tables/kit/mainTasks.ts';
import { DBManager } from '../../../src/base/data/DBManager.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { GConfig } from '../../../src/base/events/GConfig.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { ObjectAction, ObjectId } from '../../../src/battle/objects/ids.ts';
import { CAMP_MAX_TIME, game, MAIN_MAP_ID } from '../../../src/battle/running.ts';
import { GameMap } from '../../../src/battle/world/GameMap.ts';
import type { Point } from '../../../src/engine/index.ts';
import { worldName } from '../../../src/modes/common/worldNames.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { gameRecord } from '../../../src/record/live.ts';
import { rowsOf } from '../../../src/record/rowsOf.ts';
import { startOfWorld } from '../../../src/record/world/regions.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { ViewLayers } from '../../../src/screens/top/ViewLayers.ts';
import { CptGiftTask } from '../../../src/season/giftPass/CptGiftTask.ts';
import { CptNewServerBounty } from '../../../src/season/newServer/CptNewServerBounty.ts';
import { CptTask } from '../../../src/tasks/board/CptTask.ts';
import { showWay } from '../../../src/tasks/mainTask/showWay.ts';
import { startFight } from '../../../tools/fight.ts';
import { openWelcomePage } from '../bot/events.ts';
import { objectsHere } from '../bot/objects.ts';
import { findShown } from '../bot/sight.ts';
import { interceptScreens } from '../director/testKit.ts';
import { watchToasts } from '../player/testKit.ts';
import { startPlayer } from '../town/testKit.ts';

const { FuncId, TaskComplete, TaskId } = GD;

// Whoever has just reached a task can do it, and is told where or what is missing.

/** A row of a list, without its looks. */
const holding = <Row extends object>(row: Row, goal: object): Row => Object.assign(row, goal);

it.each([
  { world: 0, difficulty: 0 },
  { world: 0, difficulty: 1 },
  { world: 1, difficulty: 0 },
  { world: 10, difficulty: 9 },
])(
  'every "Go" button leads on from the town and from every map of $world-$difficulty',
  async ({ world, difficulty }) => {
    const prepare = () => {
      GRecord.setWorld(world, false);
      GRecord.setDifficulty(difficulty, world, false);
      GRecord.unlockFunc(FuncId.Camp, false, false);
    };
    const fight = await startFight({ map: MAIN_MAP_ID, prepare });
    const boards = [...rowsOf('DailyTaskData'), ...rowsOf('WeeklyTaskData')];
    const gifts = [...rowsOf('GiftTaskDaily'), ...rowsOf('GiftTaskWeekly')];
    const buttons = [
      ...boards.map((task) => ({ task, go: () => holding(new CptTask(), { task }).onClickGo() })),
      ...gifts.map((task) => ({ task, go: () => holding(new CptGiftTask(), { task }).onClickGo() })),
      ...rowsOf('NewServerBountyData').map((bounty) => ({
        task: bounty,
        go: () => holding(new CptNewServerBounty(), { bounty }).onClickMove(),
      })),
      // Only time leads on to another day.
    ].filter(({ task }) => task.taskId !== TaskId.Login);
    const answers: unknown[] = interceptScreens();
    const answer = (value: unknown) => void answers.push(value);
    stub(game, { glanceAt: answer, startCamp: () => answer('camp') });
    stub(ViewLayers, { loadView: answer });

    const faults: string[] = [];
    const sentOut = new Set<object>();
    for (const map of [MAIN_MAP_ID, ...mapsOf(world).map(({ id }) => id)]) {
      if (map !== game.mapId) {
        game.changeMap(map);
        await fight.transition();
      }
      for (const { task, go } of buttons) {
        answers.length = 0;
        go();
        if (answers.length !== 1) faults.push(`kind ${task.taskId} on map ${map}: ${answers.length} answers`);
        const portal = objectsHere().find(({ node }) => node === answers[0])?.id;
        if (portal === WORLD_PORTAL) sentOut.add(task);
        if (portal === homePortal(world) && map === startOfWorld() && sentOut.has(task))
          faults.push(`kind ${task.taskId} leads out of the town and back`);
      }
    }
    expect(faults).toEqual([]);
  },
);

it('"Go" leads on until the team stands before a boss', async () => {
  const fight = await startFight({ map: 0 });
  const goal = rowsOf('NewServerBountyData').find(
    ({ taskId, param }) => taskId === TaskId.KillMonByType && param === 3,
  )!;
  const places: Point[] = [];
  stub(game, { glanceAt: (place) => void places.push(place) });
  const nextMap = (): number | undefined => {
    showWay(goal);
    const [here, , there] = objectsHere().find(({ node }) => node === places.at(-1))?.dbData.iaParams ?? [];
    return here === game.mapId ? there : here;
  };
  const visited: number[] = [];
  for (let map = nextMap(); map !== undefined && visited.length < 5; map = nextMap()) {
    visited.push(map);
    game.changeMap(map);
    await fight.transition();
  }
  expect(visited).toEqual([1, 4]);
});

it.each([
  { isLearnt: true, map: 0, answer: 'a camp' },
  { isLearnt: true, map: MAIN_MAP_ID, answer: WORLD_PORTAL },
  { isLearnt: false, map: MAIN_MAP_ID, answer: ObjectId.TalentHall },
])('"Go" to camping leads from map $map to $answer', async ({ isLearnt, map, answer }) => {
  const places: unknown[] = [];
  const bot = await startPlayer({
    map,
    prepare() {
      for (const func of isLearnt ? [FuncId.Task, FuncId.Camp] : [FuncId.Task]) GRecord.unlockFunc(func, false, false);
      // Only the row of camping and those below it are still open.
      gameRecord.dailyTask = Array(8).fill(TaskComplete);
    },
  });
  stub(game, { glanceAt: (place) => void places.push(objectsHere().find(({ node }) => node === place)?.id) });
  await bot.tap('BtnTask');
  await bot.tap('ViewTask/task8/btn_go');
  await bot.wait(1);
  expect([game.isCamp ? 'a camp' : places[0], game.isPause, bot.screens]).toEqual([answer, false, []]);
});

it.each([
  { taskId: TaskId.DailyTaskProgress, func: FuncId.Task, screen: 'ViewTask' },
  { taskId: TaskId.BountyTask, func: FuncId.BountyTask, screen: 'ViewBountyTask' },
])('far from the town, $screen opens at once when its button has come', async ({ taskId, func, screen }) => {
  const bot = await startPlayer({ map: 0 });
  const answer = async () => {
    showWay({ taskId, param: -1 });
    await bot.wait(1);
    return bot.screens;
  };
  expect(await answer()).toEqual([]);
  GRecord.unlockFunc(func);
  expect(await answer()).toEqual([screen]);
});

it('"Go" sends nobody anywhere to sign in on another day', async () => {
  const bot = await startPlayer({ map: MAIN_MAP_ID, prepare: () => GRecord.unlockFunc(FuncId.Task, false, false) });
  const toasts = watchToasts();
  const glanceAt = vi.fn();
  stub(game, { glanceAt });
  for (const button of ['BtnTask', 'ViewTask/tab1', 'ViewTask/task0/btn_go']) await bot.tap(button);
  expect([toasts, glanceAt.mock.calls]).toEqual([['toast_signed_in'], []]);
});

it('"Go" also closes the screens from which its own was opened', async () => {
  const bot = await startPlayer({
    map: MAIN_MAP_ID,
    prepare() {
      for (const func of [FuncId.NewServer, FuncId.Task]) GRecord.unlockFunc(func, false, false);
      GRecord.setIaOpen(ObjectId.TaskBoard, 1);
      gameRecord.nsDay = 1;
      // Of the second day only the last bounty is open, which asks for points of the task board.
      gameRecord.nsBountyCount = Array(9).fill(TaskComplete);
    },
  });
  await openWelcomePage(bot, 'bounty');
  await bot.tap('bounty9/btn_go');
  await bot.tap('ViewTask/task1/btn_go');
  expect(bot.screens).toEqual([]);
});

it('the tracker flags the map where the chest lies', async () => {
  const bot = await startPlayer({
    map: MAIN_MAP_ID,
    prepare() {
      GRecord.unlockFunc(FuncId.MainTask, false);
      GRecord.setMainTask(rowsOf('MainTaskDetailData').find(({ taskId }) => taskId === TaskId.OpenChest)!.id, 0);
      for (const portal of [0, 1]) GRecord.setIaOpen(portal, 1);
    },
  });
  GameMap.chestMap = 2;
  await bot.tap('CptMainTask');
  expect(findShown('ViewMiniMap/tag_task').map(({ parent }) => parent?.name)).toEqual(['map2']);
});

it.each([
  { list: 'MainTaskDetailData', world: 0 },
  { list: 'DailyTaskData', world: 3 },
] as const)('without a burrow map, $list leads to the free burrow of world $world', async ({ list, world }) => {
  const bot = await startPlayer({
    map: MAIN_MAP_ID,
    prepare() {
      GRecord.setWorld(world, false);
      GRecord.setWorldStatus(world, 1);
      GRecord.setIaOpen(ObjectId.MazeHouse, 1);
    },
  });
  const burrowTask = rowsOf(list).find(({ taskId }) => taskId === TaskId.CompleteRank)!;
  const glanceAt = vi.fn();
  stub(game, { glanceAt });
  showWay(burrowTask);
  await bot.until(() => bot.sees('ViewMiniMap/tag_task'));
  await bot.tap(findShown('ViewMiniMap/tag_task')[0].parent!);
  await bot.until(() => !game.isTown && bot.canSteer);
  showWay(burrowTask);
  const burrow = objectsHere().find(({ dbData }) => dbData.iaId === ObjectAction.Maze);
  expect(glanceAt.mock.calls).toEqual([[burrow?.node]]);
});

it.each([
  { maps: 1, screen: 'ViewMaze' },
  { maps: 0, screen: 'ViewMiniMap' },
])('with $maps burrow maps, the bounty for burrows opens $screen', async ({ maps, screen }) => {
  const bot = await startPlayer({
    map: MAIN_MAP_ID,
    prepare() {
      GRecord.unlockFunc(FuncId.NewServer, false, false);
      gameRecord.nsDay = 1;
      GRecord.setWorldStatus(0, 1);
      GRecord.setIaOpen(ObjectId.MazeHouse, 1);
      GRecord.addResMap(10, maps, { toast: false });
    },
  });
  const bounty = rowsOf('NewServerBountyData').find(({ taskId }) => taskId === TaskId.CompleteRank)!;
  await openWelcomePage(bot, 'bounty');
  await bot.tap(`bounty${bounty.id}/btn_go`);
  expect(bot.screens.at(-1)).toBe(screen);
});

it('every house that cannot be built yet says what it waits for', async () => {
  await startPlayer({ map: MAIN_MAP_ID, level: 5, prepare: () => GRecord.setMainTask(3, 0) });
  const closed = objectsHere().filter(({ dbData, isLock }) => isLock && dbData.funcId < 0);
  expect(closed.length).toBeGreaterThan(10);
  const silent = closed.filter(({ node }) => !['level', 'tasks'].some((sign) => node.child(sign)?.active));
  expect(silent.map(({ id }) => id)).toEqual([]);
});

it('a house that a run has unlocked asks for no level any more', async () => {
  await startPlayer({ map: MAIN_MAP_ID, level: 9, prepare: () => GRecord.setMainTask(60, 0) });
  const dock = objectsHere().find(({ id }) => id === ObjectId.Dispatch)!;
  const look = () => [dock.isLock, dock.node.child('level')?.active];
  expect(look()).toEqual([true, true]);
  GRecord.setUserLv(10);
  GConfig.emitEvent(GD.OnMessage.ExitMaze);
  expect(look()).toEqual([false, false]);
});

it('every bounty can be done when it is offered, and says where in another world', async () => {
  const bounties = rowsOf('BountyTaskData');
  const camps = bounties.filter(({ taskId }) => taskId === TaskId.AutoTime);
  // A day's last minute ends the camp before it counts.
  expect(Math.max(...camps.map(({ count }) => 60 * count))).toBeLessThan(CAMP_MAX_TIME);
  const worldOf = (stage: readonly number[]) => DBManager.getRankData(stage[0])?.world ?? 0;
  // With the first chain only the second world is won.
  const closed = bounties.filter(({ stage, mainId }) => worldOf(stage) > (mainId === CHAIN_END ? 1 : 0));
  expect(closed.map(({ id }) => id)).toEqual([]);

  const bot = await startPlayer({ prepare: () => GRecord.setWorld(2, false) });
  const named = bounties.filter(({ stage }) => stage.length > 0).slice(-3);
  gameRecord.bountyTask = named.map(({ id }) => id);
  GRecord.updateBountyTime();
  GViewTop.loadView('ViewBountyTask');
  await bot.until(() => bot.screens.length > 0);
  for (const [slot, { stage }] of named.entries()) {
    expect(bot.read(`bounty${slot}/lb_goal`)[0]).toContain(worldName(worldOf(stage)));
  }
});
