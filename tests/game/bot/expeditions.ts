// What the bot does on the open screen of an expedition.
import type { Bot } from './Bot.ts';

export async function sendExpedition(bot: Bot): Promise<void> {
  await bot.followLesson();
  await bot.tap('ViewExpedite/btn_auto');
  await bot.tap('ViewExpedite/btn_send');
  await bot.tap('ViewConfirm/btn_confirm');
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
