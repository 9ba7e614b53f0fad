import { GViewTop } from '../../../src/screens/GViewTop.ts';
import type { Bot } from '../bot/Bot.ts';

/** Moves the clock to an hour of a day of 2026, and lets the game notice. */
export async function goTo(bot: Bot, month: number, day: number, hour = 9): Promise<void> {
  bot.run.platform.time = new Date(2026, month - 1, day, hour).getTime();
  GViewTop.instance?.countTime();
  await bot.wait(0.2);
}
