import type { Bot } from './Bot.ts';

export const canClaimMainTask = (bot: Bot): boolean => bot.sees('CptMainTask/reward');

/** Waits until the tracker shows its reward, and takes it. */
export async function claimMainTask(bot: Bot): Promise<void> {
  await bot.until(() => canClaimMainTask(bot));
  await bot.tap('CptMainTask');
}
