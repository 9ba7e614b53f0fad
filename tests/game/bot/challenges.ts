// What the bot does in the challenge hall and on the screens of its modes.
import type { GD } from '../../../src/base/define/GD.ts';
import { game } from '../../../src/battle/running.ts';
import type { Bot } from './Bot.ts';
import { take } from './shop.ts';
import { arrive, leaveResult } from './travel.ts';

/** On the open hall: presses a mode's card. */
export async function openMode(bot: Bot, mode: GD.ChallengeType): Promise<void> {
  await bot.followLesson();
  await bot.tap(`ViewChallenge/challenge${mode}/btn_start`);
}

/** On a mode's screen: starts the run that it offers, with the team as it is or with the best one. */
export async function startChallenge(bot: Bot, screen: string, { picksBest = false } = {}): Promise<void> {
  await bot.tap(`${screen}/btn_start`);
  await bot.followLesson();
  if (picksBest) await take(bot, 'ViewSelectHero/btn_auto_select');
  await bot.tap('ViewSelectHero/btn_enter');
  await arrive(bot, () => game.isMaze);
}

/** On the screen of the vault or the watch: sweeps the level shown, without an ad. */
export async function sweep(bot: Bot, screen: 'ViewChCoin' | 'ViewChGuard'): Promise<void> {
  await bot.tap(`${screen}/btn_sweep`);
  await leaveResult(bot, 'ViewMazeWin');
}

export async function giveUp(bot: Bot): Promise<void> {
  await bot.tap('btn_pause');
  await bot.tap('ViewConfirm/btn_confirm');
}
