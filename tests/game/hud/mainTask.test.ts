import { expect, it } from 'vitest';
import { GD } from '../../../src/base/define/GD.ts';
import { game, heroMgr, MAIN_MAP_ID } from '../../../src/battle/running.ts';
import { engine } from '../../../src/engine/index.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { VeskScript } from '../../../src/scripts/VeskScript.ts';
import { startFight } from '../../../tools/fight.ts';
import { Bot } from '../bot/Bot.ts';
import { canClaimMainTask, claimMainTask } from '../bot/mainTask.ts';
import { findObject } from '../bot/objects.ts';
import { isInView } from '../bot/sight.ts';
import { interceptScreens, isInputBlocked } from '../director/testKit.ts';

const { FuncId, ItemId, TaskId } = GD;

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
  const { bot } = await startAt(9, () => GRecord.setUserLv(5, false));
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
