import type { Bot } from './Bot.ts';
import { canTap, isInView, shownNodes, type Target } from './sight.ts';

/** The buttons that say yes to a purchase. */
const AGREEMENTS = ['ViewConfirm/btn_confirm', 'ViewForgeQuantity/btn_confirm'];

/** Taps goods or a reward, agrees to what is asked, and closes all that opens over the screen. */
export async function take(bot: Bot, target: Target): Promise<void> {
  const depth = bot.screens.length;
  await bot.tap(target);
  await bot.wait(0.3);
  // A hint about missing goods is closed like the rest.
  while (bot.screens.length > depth) {
    const agreement = AGREEMENTS.find((button) => button.startsWith(`${bot.screens.at(-1)}/`));
    if (agreement) await bot.tap(agreement);
    else await bot.close();
    await bot.wait(0.3);
  }
}

/** Takes one of the things in view whose name fits, another one for each `turn`. Does nothing without any. */
export async function takeOne(bot: Bot, screen: string, name: RegExp, turn: number): Promise<void> {
  const root = await bot.waitFor(screen);
  await bot.wait(1);
  const goods = shownNodes(root).filter((node) => name.test(node.name) && isInView(node) && canTap(node));
  if (goods.length > 0) await take(bot, goods[turn % goods.length]);
}

/** Collects the day's rewards of all privilege cards. The shop must be open, and stays open. */
export async function collectCards(bot: Bot): Promise<void> {
  await bot.tap('ViewShop/tab0');
  if (!bot.sees('ViewShop/tab0/red')) return;
  await bot.tap('btn_collect_all');
  await bot.waitFor('ViewGetRes');
  await bot.close();
}
