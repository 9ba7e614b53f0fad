// What the bot does on the open screen of an expedition.
import type { Bot } from './Bot.ts';
import { take } from './shop.ts';

/** Sends the best party, if there are provisions for it. */
export async function sendExpedition(bot: Bot): Promise<void> {
  await bot.followLesson();
  await bot.tap('ViewExpedite/btn_auto');
  await take(bot, 'ViewExpedite/btn_send');
}

/** Collects what has been found, and agrees to every question. Returns the questions. */
export async function collectExpedition(bot: Bot): Promise<string[]> {
  const questions: string[] = [];
  await bot.tap('ViewExpedite/btn_collect');
  while (bot.sees('ViewConfirm')) {
    questions.push(bot.read('ViewConfirm').join(' '));
    await bot.tap('ViewConfirm/btn_confirm');
  }
  if (bot.sees('ViewGetRes')) await bot.close();
  return questions;
}
