import { describe, expect, it } from 'vitest';
import { mapsOf } from '../../../content/tables/kit/fieldMaps.ts';
import { GLOOMCAP } from '../../../content/tables/kit/foes.ts';
import { DBManager } from '../../../src/base/data/DBManager.ts';
import { GD } from '../../../src/base/define/GD.ts';
import type { MainTaskData, MainTaskDetailData } from '../../../src/base/tables/tasks.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { placeTeam } from '../../../src/battle/director/maps.ts';
import { ObjectAction, ObjectId } from '../../../src/battle/objects/ids.ts';
import { game, heroMgr, MAIN_MAP_ID } from '../../../src/battle/running.ts';
import { engine, type Point } from '../../../src/engine/index.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { rowsOf } from '../../../src/record/rowsOf.ts';
import { isMapUnlocked, startOfWorld } from '../../../src/record/world/regions.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { Hand } from '../../../src/screens/kit/Hand.ts';
import { ViewDialog } from '../../../src/screens/script/ViewDialog.ts';
import { VeskScript } from '../../../src/scripts/VeskScript.ts';
import { CptMainTask } from '../../../src/tasks/mainTask/CptMainTask.ts';
import { startFight } from '../../../tools/fight.ts';
import { Bot } from '../bot/Bot.ts';
import { canClaimMainTask, claimMainTask, trackedGoal } from '../bot/mainTask.ts';
import { findObject, objectsHere } from '../bot/objects.ts';
import { isInView, shownNodes } from '../bot/sight.ts';
import { interceptScreens, isInputBlocked, killTeam, loseConnection } from '../director/testKit.ts';

const { FuncId, ItemId, TaskId } = GD;
/** The task that pays for the Taproom's first guest. */
const LIGHT_TAPROOM = 2;

async function startAt(task: number, prepare?: () => void, map = MAIN_MAP_ID) {
  const fight = await startFight({
    map,
    prepare: () => {
      GRecord.unlockFunc(FuncId.MainTask, false);
      GRecord.setMainTask(task, 0);
      prepare?.();
    },
  });
  return { fight, bot: new Bot(fight.run) };
}

it('counts, pays once, and ignores presses while the next bar fills', async () => {
  const { bot } = await startAt(9, () => {
    GRecord.setUserLv(5, false);
    GRecord.setIaOpen(0, 1);
  });
  GRecord.countTask(TaskId.KillMonByType, 7, 1);
  await bot.wait(0.1);
  expect(bot.read('lb_task_bar')).toEqual(['7 /20']);

  const asked = interceptScreens();
  await bot.tap('CptMainTask');
  expect(asked).toEqual(['ViewMiniMap']);

  GRecord.countTask(TaskId.KillMonByType, 13, 1);
  const coins = GRecord.getResItemCount(ItemId.Coin);
  await claimMainTask(bot);
  await bot.tap('CptMainTask');
  expect([GRecord.getMainTask()[0], GRecord.getResItemCount(ItemId.Coin) - coins]).toEqual([10, 100]);
  await bot.wait(0.5);
  expect(canClaimMainTask(bot)).toBe(true);
});

describe('a press on the tracker of an open goal', () => {
  const nameOf = (place: Point) =>
    objectsHere().find(({ node }) => node === place)?.id ??
    (game.curMap.collections.some(({ node }) => node === place) ? 'tree' : 'foe');

  /** What the tracker answers to each of these tasks: a screen, or a look at an object, a tree or a foe. */
  async function answersAt(map: number, tasks: readonly number[], open: readonly number[]) {
    const { bot } = await startAt(tasks[0], () => open.forEach((portal) => void GRecord.setIaOpen(portal, 1)), map);
    const answers: unknown[] = interceptScreens();
    stub(game, { glanceAt: (place) => void answers.push(nameOf(place)) });
    for (const task of tasks) {
      GRecord.setMainTask(task, 0);
      await bot.wait(1.2); // a head start fills its bar first
      await bot.tap('CptMainTask');
      answers.push(...bot.screens);
      await bot.closeAll();
    }
    return answers;
  }
  const [levelUp, pub, recruit, foes, harvest, firstPortal] = [1, 2, 3, 4, 5, 6];
  const [talents, foesOnMap1, reachLevel, elite, chest, burrow, forge, boss] = [8, 9, 10, 13, 16, 20, 22, 28];
  const [WORLD_PORTAL, HOME_PORTAL] = [990, 300];
  const { Pub, TalentHall, MazeHouse, Forge } = ObjectId;

  it.each<[place: string, map: number, Record<number, unknown>, open?: readonly number[]]>([
    [
      'in the town, before there is a map',
      MAIN_MAP_ID,
      {
        [levelUp]: 'ViewHeroList',
        [pub]: Pub,
        [recruit]: Pub,
        [foes]: WORLD_PORTAL,
        [harvest]: WORLD_PORTAL,
        [firstPortal]: WORLD_PORTAL,
      },
    ],
    [
      'in the field, before there is a map',
      0,
      {
        [levelUp]: HOME_PORTAL,
        [pub]: HOME_PORTAL,
        [recruit]: HOME_PORTAL,
        [foes]: 'foe',
        [harvest]: 'tree',
        [firstPortal]: 0,
      },
    ],
    ['beyond the first map, before there is a map', 1, { [levelUp]: 0, [pub]: 0, [recruit]: 0, [foes]: 'foe' }, [0]],
    [
      'in the town',
      MAIN_MAP_ID,
      {
        [levelUp]: 'ViewHeroList',
        [talents]: TalentHall,
        [foesOnMap1]: 'ViewMiniMap',
        [reachLevel]: 'ViewConfirm',
        [chest]: 'ViewMiniMap',
        [burrow]: MazeHouse,
        [forge]: Forge,
        [boss]: 'ViewMiniMap',
      },
      [0, 3],
    ],
    [
      'in the field',
      1,
      {
        [talents]: 'ViewMiniMap',
        [foesOnMap1]: 'foe',
        [reachLevel]: 'ViewConfirm',
        [elite]: 'foe',
        [chest]: 'ViewMiniMap',
        [boss]: 'ViewMiniMap',
      },
      [0, 3],
    ],
  ])('%s shows the way', async (_, map, expected, open = []) => {
    const answers = await answersAt(map, Object.keys(expected).map(Number), open);
    expect(answers).toEqual(Object.values(expected));
  });

  /** The map behind a portal, or the one to which the mini map leads; undefined where the goal is met. */
  function nextMap(from: number, answer: unknown, { param, stage }: MainTaskDetailData): number | undefined {
    if (answer === 'ViewMiniMap') return stage.find(isMapUnlocked) ?? from;
    if (answer === WORLD_PORTAL) return startOfWorld();
    const object = typeof answer === 'number' && answer !== param ? DBManager.getInteractData(answer) : null;
    if (object?.iaId !== ObjectAction.Portal) return undefined;
    const [one, , other] = object.iaParams;
    return from === one ? other : one;
  }

  it.each(Array.from({ length: 11 }, (_, world) => world))(
    'leads to each goal of world %i, on every difficulty and from every map',
    async (world) => {
      const { fight } = await startAt(0);
      const tracker = engine.scene.getComponentInChildren(CptMainTask)!;
      const answers: unknown[] = interceptScreens();
      stub(game, { glanceAt: (place) => void answers.push(nameOf(place)) });
      const goalOf = ({ detail }: MainTaskData) => DBManager.getMainTaskDetailData(detail)!;
      // The first task belongs to the way to the town; a level is only explained, and the mini map shows any chest.
      const elsewhere: readonly GD.TaskId[] = [TaskId.AdvLv, TaskId.OpenChest];
      const tasks = rowsOf('MainTaskData').filter(
        (task) => task.world === world && task.id > 0 && !elsewhere.includes(goalOf(task).taskId),
      );

      /** The first chain opens portals on its way; each higher difficulty begins with all of them closed. */
      function begin(task: MainTaskData): void {
        GRecord.setWorld(world, false);
        GRecord.setDifficulty(task.difficulty, world, false);
        GRecord.setWorldStatus(world, 0);
        const objects = tasks.filter(
          (other) => other.difficulty === task.difficulty && goalOf(other).taskId === TaskId.CompleteIa,
        );
        for (const other of objects) GRecord.setIaOpen(goalOf(other).param, other.id < task.id ? 1 : 0);
        GRecord.setMainTask(task.id, 0);
      }

      const maps = [MAIN_MAP_ID, ...mapsOf(world).map(({ id }) => id)];
      const steps = new Map<string, number | undefined>();
      for (const map of maps) {
        if (map !== game.mapId) {
          game.changeMap(map);
          await fight.transition();
        }
        for (const task of tasks) {
          begin(task);
          answers.length = 0;
          tracker.onClick();
          expect(answers, `task ${task.id} on map ${map}`).toHaveLength(1);
          steps.set(`${task.id} ${map}`, nextMap(map, answers[0], trackedGoal()!));
        }
      }
      for (const { id } of tasks) {
        for (const start of maps) {
          const way: number[] = [];
          for (let map: number | undefined = start; map !== undefined; map = steps.get(`${id} ${map}`)) {
            expect(way, `task ${id}`).not.toContain(map);
            way.push(map);
          }
        }
      }
    },
  );

  it('needs no way in a maze, where the tracker is hidden', async () => {
    const { fight, bot } = await startAt(foes, undefined, 0);
    game.enterMazeMap(10);
    await fight.transition();
    expect(bot.sees('CptMainTask')).toBe(false);
  });
});

it('explains a level goal, hides at the end of a chain and comes back with another', async () => {
  const { bot } = await startAt(10);
  await bot.tap('CptMainTask');
  expect(bot.screens).toEqual(['ViewConfirm']);
  GRecord.setMainTask(9999, 0);
  await bot.wait(0.1);
  expect(bot.sees('CptMainTask')).toBe(false);
  GRecord.setMainTask(4, 3);
  await bot.wait(0.1);
  expect(bot.read('lb_task_bar')).toEqual(['3 /12']);
});

it('a claimed task is spoken of, and its function announced and then shown', async () => {
  const { bot } = await startAt(6, () => GRecord.setIaOpen(0, 1));
  GViewTop.instance?.addTeachScript();
  const mapButton = engine.scene.find('btn_map')!;
  await claimMainTask(bot);
  await bot.followLesson();
  expect([bot.screens, mapButton.active]).toEqual([['ViewUnlockFunc'], false]);
  await bot.tapAt({ x: 360, y: 200 });
  expect([mapButton.active, mapButton.opacity, isInputBlocked()]).toEqual([true, 0, true]);
  await bot.wait(1);
  expect([bot.screens, mapButton.opacity, isInputBlocked()]).toEqual([[], 255, false]);
});

it('the button of a new function shows also when its announcement does not load', async () => {
  const { bot } = await startAt(6, () => GRecord.setIaOpen(0, 1));
  GViewTop.instance?.addTeachScript();
  loseConnection();
  await claimMainTask(bot);
  await bot.followLesson();
  await bot.until(() => engine.scene.find('btn_map')!.active);
});

it('a function whose announcement is on its way when the team falls is announced once that is back', async () => {
  const LESSON = 47;
  const { fight, bot } = await startAt(11, () => GRecord.unlockFunc(FuncId.QuickAccess, false), 0);
  VeskScript.setEventTag(LESSON, 0);
  GViewTop.instance?.addTeachScript();
  GRecord.addResItem(ItemId.Diamond, 10);
  GRecord.completeMainTask();
  await fight.until(() => game.isPause);
  expect(bot.screens).toEqual([]);
  killTeam();
  await bot.waitFor('ViewRevive');
  await bot.tap('btn_diamond');
  await bot.waitFor('ViewUnlockFunc');
  await bot.closeAll();
  expect(VeskScript.isAwaited(`func_name_${FuncId.QuickAccess}`)).toBe(false);
});

it('the next world is announced to a team that has fallen together with the boss', async () => {
  const { bot } = await startAt(0, () => GRecord.setResItem(ItemId.Diamond, 10));
  GRecord.countTask(TaskId.KillMonById, 1, GLOOMCAP);
  killTeam();
  await bot.tap('ViewRevive/btn_diamond');
  await bot.waitFor('ViewConfirm');
});

it.each([
  { map: 0, portal: 300 },
  { map: MAIN_MAP_ID, portal: 990 },
])('the lesson about the map shows the World Portal of map $map, and then the team again', async ({ map, portal }) => {
  const { bot } = await startAt(6, () => GRecord.setIaOpen(0, 1), map);
  GViewTop.instance?.addTeachScript();
  const seen = () => [isInView(findObject(portal)!.node), isInView(heroMgr.node)];
  await bot.walkTo({ x: 1900, y: 1600 }, { near: 200 });
  await claimMainTask(bot);
  await bot.wait(2);
  expect(seen()).toEqual([true, false]);
  await bot.followLesson();
  expect([seen(), bot.screens]).toEqual([[false, true], ['ViewUnlockFunc']]);
});

it('each visit to the town announces one thing that is due', async () => {
  const { fight, bot } = await startAt(20, () => {
    GRecord.setUserLv(4, false);
    GRecord.unlockFunc(FuncId.HeroList, false);
    for (const tag of [30, 31, 32]) VeskScript.setEventTag(tag, 0);
  });
  const news: string[] = [];
  for (let visit = 0; visit < 3; visit++) {
    await bot.wait(1);
    news.push(...bot.read('ViewUnlockFunc/lb_name'));
    await bot.closeAll();
    game.changeMap(MAIN_MAP_ID);
    await fight.transition();
  }
  expect(news).toEqual(['Rankings', 'Benefits']);
});

it.each([
  { tag: 31, screen: 'ViewBenifit', button: 'BtnBenifit' },
  { tag: 48, screen: 'ViewTask', button: 'BtnTask' },
  { tag: 50, screen: 'ViewBountyTask', button: 'BtnBountyTask' },
  // A challenge has no button, only a card in the hall.
  { tag: 34, screen: 'ViewChallenge' },
] as const)('the town does not announce what the player has found by himself on $screen', async (found) => {
  const { tag, screen, button } = found;
  const prepare = () => {
    GRecord.setUserLv(3, false);
    GRecord.unlockFunc(FuncId.HeroList, false);
    GRecord.setIaOpen(ObjectId.ChallengeHall, 1);
    VeskScript.setEventTag(tag, 0);
  };
  const { fight, bot } = await startAt(20, prepare, 0);
  const isButtonShown = () => button !== undefined && bot.sees(button);
  GViewTop.instance?.addTeachScript();
  // Its button waits for the announcement, but hints and houses lead there, too.
  GRecord.addResItem(ItemId.Exp, 1_000_000);
  for (const board of [FuncId.Task, FuncId.BountyTask]) GRecord.unlockFunc(board, false, false);
  await bot.wait(1);
  expect(isButtonShown()).toBe(false);
  GViewTop.loadView(screen);
  await bot.dismissAll();
  expect(isButtonShown()).toBe(button !== undefined);

  game.changeMap(MAIN_MAP_ID);
  await fight.transition();
  await bot.wait(1);
  expect(bot.screens).toEqual([]);
});

it('one hand at a time points, at what the player can pay for, and none while somebody speaks', async () => {
  const { fight, bot } = await startAt(LIGHT_TAPROOM, () => {
    GRecord.setIaOpen(ObjectId.Pub, 1);
    GRecord.setResItem(ItemId.Coin, 0);
  });
  const hands = async () => {
    await bot.wait(0.3);
    return shownNodes().flatMap((node) => (node.getComponent(Hand) ? node.name : []));
  };
  const { x, y } = findObject(ObjectId.Pub)!.node;
  placeTeam({ x, y: y - 100 });
  await fight.play(3);
  expect(await hands()).toEqual(['teach_finger']);
  await claimMainTask(bot);
  expect(await hands()).toEqual(['finger_use']);
  ViewDialog.showDialog('Hello!', 0, 0, true, 10);
  expect(await hands()).toEqual([]);
  GViewTop.removeAllScriptUI();
  expect(await hands()).toEqual(['finger_use']);
});
