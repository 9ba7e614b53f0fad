import { expect, test } from 'vitest';
import { game } from '../../../src/battle/running.ts';
import { ViewDialog } from '../../../src/screens/script/ViewDialog.ts';
import { startFight } from '../../../tools/fight.ts';
import { Bot } from '../bot/Bot.ts';
import { killTeam, loseConnection } from './testKit.ts';

test('without a connection lessons still speak, and camps and defeats have their results', async () => {
  const bot = new Bot((await startFight()).run);
  game.startCamp();
  await bot.wait(1);
  loseConnection();
  ViewDialog.showDialog('More room!', 0, 0, false, 10);
  await bot.until(() => bot.read('ViewDialog').includes('More room!'));
  game.endCamp();
  await bot.waitFor('ViewCampWin');
  await bot.close();
  killTeam();
  for (const screen of ['ViewRevive', 'ViewResultLose']) {
    await bot.waitFor(screen);
    await bot.close();
  }
  await bot.until(() => !game.isTravelling);
  expect([game.curMap.isLose, bot.screens]).toEqual([false, []]);
});
