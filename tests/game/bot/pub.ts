// What the bot does in the Taproom and at the Story Oak. Each function begins on the open screen.

import type { Bot } from './Bot.ts';
import { findShown } from './sight.ts';

/** Waits until the lamp has chosen, and greets a new hero. Returns whether there was one. */
export async function watchRecruit(bot: Bot): Promise<boolean> {
  await bot.until(() => bot.sees('btn_recruit') || bot.sees('ViewGetNewHero'));
  await bot.wait(0.2);
  const isNew = bot.sees('ViewGetNewHero');
  if (isNew) await bot.close();
  await bot.waitFor('btn_recruit');
  return isNew;
}

/** Recruits once in the open pub; leftover offers, which cost diamonds, are given up first unless they are wanted. */
export async function recruit(bot: Bot, { takesLeftovers = false } = {}): Promise<boolean> {
  await bot.waitFor('btn_recruit');
  if (!takesLeftovers && bot.sees('btn_give_up')) await bot.tap('btn_give_up');
  await bot.tap('btn_recruit');
  return watchRecruit(bot);
}

/** Learns talents with a green arrow for as long as one is in view. Returns how many. */
export async function learnTalents(bot: Bot, most = Number.POSITIVE_INFINITY): Promise<number> {
  let learnt = 0;
  for (; learnt < most; learnt++) {
    if (!bot.sees('ViewTalent/on') && bot.sees('ViewTalent/btn_up_tip')) await bot.tap('ViewTalent/btn_up_tip');
    const badge = findShown('ViewTalent/on').at(0)?.parent;
    if (!badge) break;
    // An open bubble may cover it; a tap on the background closes that.
    await bot.tapAt({ x: 4, y: 400 });
    await bot.tap(badge);
    // The view may glide to show the bubble, and a tap would only stop it.
    await bot.wait(0.5);
    await bot.tap('ViewTalent/btn_upgrade');
    await bot.wait(1.2);
    if (bot.screens.at(-1) !== 'ViewTalent') break;
  }
  return learnt;
}
