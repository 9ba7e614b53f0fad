// What the bot does at the task board and the notice tree. Each function expects its screen, and leaves it open.
import type { Bot } from './Bot.ts';
import { findShown } from './sight.ts';

/** Claims all tasks and opens all chests, on whichever page has a dot. */
export async function clearTaskBoard(bot: Bot): Promise<void> {
  await bot.waitFor('ViewTask/btn_close');
  await bot.wait(0.4);
  for (const tab of ['ViewTask/tab0', 'ViewTask/tab1']) {
    if (!bot.sees(`${tab}/red`)) continue;
    await bot.tap(tab);
    if (bot.sees('ViewTask/btn_claim')) await bot.tap('ViewTask/btn_claim');
    const chest = findShown('ViewTask/chest_red').at(0)?.parent;
    if (!chest) continue;
    await bot.tap(chest);
    await bot.waitFor('ViewGetRes');
    await bot.close();
  }
}

/** Claims the finished bounty, and accepts the first that is free. */
export async function tendBounties(bot: Bot): Promise<void> {
  await bot.waitFor('ViewBountyTask/offer');
  await bot.followLesson();
  if (bot.sees('ViewBountyTask/btn_claim')) {
    await bot.tap('ViewBountyTask/btn_claim');
    // A full store may have taken nothing.
    await bot.wait(0.5);
    if (bot.sees('ViewGetRes')) await bot.close();
  }
  if (!bot.sees('ViewBountyTask/mask')) await bot.tap('ViewBountyTask/btn_accept');
}
