// What the bot does on the screens of the Deep.
import { game } from '../../../src/battle/running.ts';
import type { Bot } from './Bot.ts';
import { arrive, closeReveals } from './travel.ts';

/** Waits for the screen of the Deep, hears its lesson and takes the weekly award if there is one. */
export async function settleIn(bot: Bot): Promise<void> {
  await bot.waitFor('ViewChAbyss');
  await bot.followLesson();
  if (bot.sees('ViewChAbyssAward')) await bot.tap('ViewChAbyssAward/btn_get');
}

/** Enters the floor on screen with the team as it is. */
export async function dive(bot: Bot): Promise<void> {
  await bot.tap('ViewChAbyss/btn_enter');
  await bot.followLesson();
  await bot.tap('ViewSelectHero/btn_enter');
  await arrive(bot, () => game.isMaze);
}

/** Leaves the victory, keeps the floor's ability and returns to the screen of the Deep. */
export async function surface(bot: Bot): Promise<void> {
  await bot.waitFor('ViewMazeWin/btn_back');
  await bot.tap('ViewMazeWin/btn_back');
  const isBack = () => !game.isMaze && bot.sees('ViewChAbyss');
  await bot.until(() => isBack() || bot.sees('ViewChAbyssGacha/btn_close'));
  if (!isBack()) await bot.tap('ViewChAbyssGacha/btn_close');
  await arrive(bot, isBack);
  await closeReveals(bot);
}

/** On the draw screen: pays for another ability and waits for the reel. */
export async function redraw(bot: Bot): Promise<void> {
  await bot.tap('ViewChAbyssGacha/btn_draw');
  if (bot.sees('ViewConfirm')) await bot.tap('ViewConfirm/btn_confirm');
  await bot.tap('ViewChAbyssGacha/btn_skip');
  await bot.waitFor('ViewChAbyssGacha/btn_close');
}
