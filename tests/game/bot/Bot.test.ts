import { expect, it } from 'vitest';
import { game, MAIN_MAP_ID } from '../../../src/battle/running.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { startFight } from '../../../tools/fight.ts';
import { Bot } from './Bot.ts';

it('walks by joystick, and cannot tap or steer through a screen', async () => {
  const bot = new Bot((await startFight({ map: MAIN_MAP_ID })).run);
  const goal = game.curMap.startPos[1];
  expect(await bot.walkTo(goal)).toBe(true);

  GViewTop.loadView('ViewLanguage');
  await bot.waitFor('ViewLanguage');
  GViewTop.showBindTip();
  await bot.until(() => bot.screens.length === 2);
  await bot.wait(1);
  expect([bot.canSteer, await bot.walkTo(game.curMap.startPos[0])]).toEqual([false, false]);
  await expect(bot.tap('ViewLanguage/panel', 1)).rejects.toThrow(/is free of .*ViewConfirm/);
  await bot.tap('ViewConfirm/btn_cancel');
  await bot.closeAll();
  expect(bot.canSteer).toBe(true);
});
