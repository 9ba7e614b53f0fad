import { expect, it } from 'vitest';
import { startTestServer } from '../../../server/testServer.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { GConfig } from '../../../src/base/events/GConfig.ts';
import { Hero } from '../../../src/battle/heroes/Hero.ts';
import { game, heroMgr, MAIN_MAP_ID } from '../../../src/battle/running.ts';
import { Animation, Shape } from '../../../src/engine/index.ts';
import { ServerTool } from '../../../src/online/server/ServerTool.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import type { Bot } from '../bot/Bot.ts';
import { findShown, middleOf } from '../bot/sight.ts';
import { signIn } from '../modes/testKit.ts';
import { sent } from '../player/testKit.ts';
import { enter, openPanel, startPanel, watchToastTexts } from './testKit.ts';

const DEVELOPER = 100_002;

async function tapTimes(bot: Bot, button: string, times: number): Promise<void> {
  for (let taps = 0; taps < times; taps++) await bot.tap(button);
}

it("shows only to a developer, who is reported on each opening and can load another player's save", async () => {
  const server = await startTestServer({ developers: [DEVELOPER] });
  const player = await signIn(server, 1);
  const playerId = ServerTool.uid;
  expect([player.sees('CptMainUI'), player.sees('BtnGM')]).toEqual([true, false]);
  GRecord.setResItem(GD.ItemId.Coin, 4242);
  await player.wait(30);

  const developer = await signIn(server, 2);
  expect(ServerTool.uid).toBe(DEVELOPER);
  await openPanel(developer);
  expect(sent(server, 'user/role/ban_self')).toEqual([{ reason: 'open gm' }]);
  const toasts = watchToastTexts();
  await enter(developer, 'gm_load_record', String(playerId));
  expect([GRecord.getResItemCount(GD.ItemId.Coin), toasts]).toEqual([4242, ['load data success!!! please reset game']]);

  await developer.tap('gm_invite/btn_run');
  await developer.waitFor('ViewInvite');
  expect(developer.read('ViewInvite').join()).toContain(DEVELOPER);
});

it('pauses the world while it is open, and shows the switches as they were left', async () => {
  const bot = await startPanel();
  expect(game.isPause).toBe(true);
  await bot.tap('gm_invincible/btn_on');
  await bot.tap('gm_statistics/btn_on');
  await enter(bot, 'gm_speed', '0');
  await bot.close();
  expect([game.isPause, bot.sees('CptFrameStatistics')]).toEqual([false, true]);

  // It works while the game's clock stands still.
  await openPanel(bot);
  expect(bot.read('gm_speed/field')).toEqual(['0']);
  await enter(bot, 'gm_speed', '1');
  await bot.tap('gm_invincible/btn_off');
  await bot.tap('gm_statistics/btn_off');
  expect([GConfig.gameSpeed, Hero.isInvincible, bot.sees('CptFrameStatistics')]).toEqual([1, false, false]);
});

it('does not change the field map under a maze run', async () => {
  const bot = await startPanel();
  await bot.close();
  game.enterMazeMap(10);
  await bot.waitFor('ViewSupportHero');
  await bot.dismissAll();
  await openPanel(bot);
  const toasts = watchToastTexts();
  await enter(bot, 'gm_go_to_stage', '1');
  await bot.wait(2);
  expect([game.mapId, toasts]).toEqual([MAIN_MAP_ID, ['leave the maze first!!!']]);
});

it('the monster viewer walks through both lists, plays clips and zooms in tenths', async () => {
  const bot = await startPanel();
  await bot.tap('gm_monsters/btn_run');
  const model = () => bot.read('ViewMonstersTest/lb_name')[0].split(' ')[0];
  const shownAfter = async (button: string) => {
    await bot.tap(`ViewMonstersTest/${button}`);
    return model();
  };
  const walk = [];
  for (const button of ['Previous', 'Next', 'Next', 'Normal', 'Boss', 'Previous', 'Next'])
    walk.push(await shownAfter(button));
  expect(walk).toEqual(['es9', 'e10', 'e100', 'e100', 'boss0', 'boss9', 'boss0']);

  await bot.tap('clips/skill_3');
  const [holder] = findShown('monster');
  expect(holder.getComponentsInChildren(Animation).map(({ current }) => current)).toEqual(['skill_3']);

  await tapTimes(bot, 'ZoomIn', 9);
  expect([holder.scaleX, bot.read('lb_zoom')]).toEqual([1.9, ['190%']]);
  await tapTimes(bot, 'ZoomOut', 15);
  expect(bot.read('lb_zoom')).toEqual(['50%']);

  await tapTimes(bot, 'ChangeBackground', 4);
  expect(findShown('ViewMonstersTest/background')[0].getComponent(Shape)?.color).toBe(0x00ff00);
  const hide = middleOf(findShown('Hide')[0]);
  await bot.tapAt(hide);
  expect([bot.sees('Exit'), bot.sees('monster')]).toEqual([false, true]);
  await bot.tapAt(hide);
  await bot.tap('Exit');
  expect(bot.screens).toEqual(['ViewGM']);
});

it('the test map can be walked, coloured and zoomed, and its exit leads to the town', async () => {
  const bot = await startPanel();
  await bot.tap('gm_test_map/btn_run');
  await bot.until(() => game.isTestMap);
  await bot.tap('ViewGM/btn_close');
  const { x } = heroMgr.node;
  bot.steer(0);
  await bot.wait(0.5);
  expect(heroMgr.node.x).toBeGreaterThan(x);

  await bot.tap('btn_colour');
  await tapTimes(bot, 'btn_zoom_in', 3);
  expect([game.curMap.node.child('bg')?.tint, game.camera.zoom, bot.read('lb_zoom')]).toEqual([
    0x00ff00,
    1.3,
    ['130%'],
  ]);

  const { skCDs } = heroMgr.heros[0].skills;
  skCDs.fill(100);
  await bot.tap('btn_skill2');
  expect([skCDs[1] > 0, skCDs[2] > 0]).toEqual([true, false]);

  GConfig.emitEvent(GD.OnMessage.GMOpactiy, 0);
  expect(bot.sees('ViewTestMap')).toBe(false);
  GConfig.emitEvent(GD.OnMessage.GMOpactiy, 255);
  await bot.tap('btn_exit');
  await bot.waitFor('BtnGM');
  expect([game.mapId, game.camera.zoom, bot.screens]).toEqual([MAIN_MAP_ID, 1, []]);
});

it('the speed button, once its slot is active, switches between half and full speed', async () => {
  const bot = await startPanel();
  await bot.close();
  for (const slot of findShown('developer')[0].children) slot.active = true;
  await bot.tap('GameSpeed');
  expect([GConfig.gameSpeed, bot.read('GameSpeed')]).toEqual([0.5, ['x0.5']]);
  await bot.tap('GameSpeed');
  expect([GConfig.gameSpeed, bot.read('GameSpeed')]).toEqual([1, ['x1.0']]);
});
