import { GViewTop } from '../../../src/screens/GViewTop.ts';
import type { Bot } from '../bot/Bot.ts';

/** Moves the clock to nine in the morning of a day of 2026, and lets the game notice. */
export async function goTo(bot: Bot, month: number, day: number): Promise<void> {
  bot.run.platform.time = new Date(2026, month - 1, day, 9).getTime();
  GViewTop.instance?.countTime();
  await bot.wait(0.2);
}
