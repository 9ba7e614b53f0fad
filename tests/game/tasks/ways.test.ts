import { expect, it } from 'vitest';
import { mapsOf } from '../../../content/tables/kit/fieldMaps.ts';
import { CHAIN_END } from '../../../content/tables/kit/mainTasks.ts';
import { DBManager } from '../../../src/base/data/DBManager.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { CAMP_MAX_TIME, game, MAIN_MAP_ID } from '../../../src/battle/running.ts';
import { GameMap } from '../../../src/battle/world/GameMap.ts';
import { worldName } from '../../../src/modes/common/worldNames.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { gameRecord } from '../../../src/record/live.ts';
import { rowsOf } from '../../../src/record/rowsOf.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { CptGiftTask } from '../../../src/season/giftPass/CptGiftTask.ts';
import { CptNewServerBounty } from '../../../src/season/newServer/CptNewServerBounty.ts';
import { CptTask } from '../../../src/tasks/board/CptTask.ts';
import { startFight } from '../../../tools/fight.ts';
import { objectsHere } from '../bot/objects.ts';
import { findShown } from '../bot/sight.ts';
import { interceptScreens } from '../director/testKit.ts';
import { startPlayer } from '../town/testKit.ts';

const { FuncId, TaskId } = GD;

// Whoever has just reached a task can do it, and is told where or what is missing.

/** What is done in no place: the heads-up display has the buttons for it, and levels come with everything. */
const ANYWHERE: readonly GD.TaskId[] = [
  ...[TaskId.Login, TaskId.LvUpHero, TaskId.Decompose, TaskId.ShopBuy, TaskId.AdvLv],
];

/** A row of a list, without its looks. */
const holding = <Row extends object>(row: Row, goal: object): Row => Object.assign(row, goal);

it.each(Array.from({ length: 11 }, (_, world) => world))(
  'every "Go" button leads on from the town and from every map of world %i',
  async (world) => {
    const fight = await startFight({ map: MAIN_MAP_ID, prepare: () => GRecord.setWorld(world, false) });
    const boards = [...rowsOf('DailyTaskData'), ...rowsOf('WeeklyTaskData')];
    const gifts = [...rowsOf('GiftTaskDaily'), ...rowsOf('GiftTaskWeekly')];
    const buttons = [
      ...boards.map((task) => ({ task, go: () => holding(new CptTask(), { task }).onClickGo() })),
      ...gifts.map((task) => ({ task, go: () => holding(new CptGiftTask(), { task }).onClickGo() })),
      ...rowsOf('NewServerBountyData').map((bounty) => ({
        task: bounty,
        go: () => holding(new CptNewServerBounty(), { bounty }).onClickMove(),
      })),
    ].filter(({ task }) => !ANYWHERE.includes(task.taskId));
    const answers: unknown[] = interceptScreens();
    stub(game, { glanceAt: (place) => void answers.push(place) });

    const silent: string[] = [];
    for (const map of [MAIN_MAP_ID, ...mapsOf(world).map(({ id }) => id)]) {
      if (map !== game.mapId) {
        game.changeMap(map);
        await fight.transition();
      }
      for (const { task, go } of buttons) {
        if (task.taskId === TaskId.AutoTime && !game.isTown) continue;
        answers.length = 0;
        go();
        if (answers.length !== 1) silent.push(`kind ${task.taskId} on map ${map}`);
      }
    }
    expect(silent).toEqual([]);
  },
);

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

it('every house that cannot be built yet says what it waits for', async () => {
  await startPlayer({ map: MAIN_MAP_ID, level: 5, prepare: () => GRecord.setMainTask(3, 0) });
  const closed = objectsHere().filter(({ dbData, isLock }) => isLock && dbData.funcId < 0);
  expect(closed.length).toBeGreaterThan(10);
  const silent = closed.filter(({ node }) => !['level', 'tasks'].some((sign) => node.child(sign)?.active));
  expect(silent.map(({ id }) => id)).toEqual([]);
});

it('every bounty can be done when it is offered, and says where in another world', async () => {
  const bounties = rowsOf('BountyTaskData');
  const camps = bounties.filter(({ taskId }) => taskId === TaskId.AutoTime);
  expect(Math.max(...camps.map(({ count }) => 60 * count))).toBeLessThanOrEqual(CAMP_MAX_TIME);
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
