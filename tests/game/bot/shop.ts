import type { Bot } from './Bot.ts';

/** Collects the day's rewards of all privilege cards. The shop must be open, and stays open. */
export async function collectCards(bot: Bot): Promise<void> {
  await bot.tap('ViewShop/tab0');
  if (!bot.sees('ViewShop/tab0/red')) return;
  await bot.tap('btn_collect_all');
  await bot.waitFor('ViewGetRes');
  await bot.close();
}
