import { GD } from '../../../src/base/define/GD.ts';
import type { Bot } from './Bot.ts';
import { findShown, isInView } from './sight.ts';

const PAGES = ['ViewFundGrow', 'ViewFundRecruit', 'ViewGift', 'ViewSignInMon'];

/** Closes rewards and notices that lie over a screen. */
export async function returnTo(bot: Bot, screen: string): Promise<void> {
  await bot.wait(0.1);
  await bot.waitFor(screen);
  while (bot.screens.includes(screen) && bot.screens.at(-1) !== screen) await bot.close();
}

/** Shows a page of the benefit hub, and opens the hub first if it is closed. */
export async function openBenefit(bot: Bot, page: GD.BenefitType): Promise<void> {
  if (!bot.screens.includes('ViewBenifit')) await bot.tap('BtnBenifit');
  await bot.waitFor('ViewBenifit');
  await returnTo(bot, 'ViewBenifit');
  await bot.tap(`ViewBenifit/tabs/tab${page}`);
  await bot.waitFor(PAGES[page]);
  await returnTo(bot, 'ViewBenifit');
}

/** Taps the marked rewards that are in view on a pass or a fund. */
export async function claimMarked(bot: Bot, screen = 'ViewBenifit'): Promise<void> {
  for (;;) {
    await bot.wait(0.4);
    const box = findShown('levels/ResBoxRed')
      .map((dot) => dot.parent)
      .find((marked) => marked && isInView(marked));
    if (!box) return;
    await bot.tap(box);
    await returnTo(bot, screen);
  }
}

export async function signIn(bot: Bot): Promise<void> {
  await openBenefit(bot, GD.BenefitType.SignInMon);
  await bot.tap('ViewSignInMon/btn_sign_in');
  await returnTo(bot, 'ViewBenifit');
}

/** Claims the finished tasks on the open gift pass, and goes back to its levels. */
export async function claimGiftTasks(bot: Bot): Promise<void> {
  await bot.tap('ViewGift/btn_switch');
  for (const tab of ['tab0', 'tab1']) {
    await bot.tap(`task_tabs/${tab}`);
    while (bot.sees('ViewGift/btn_claim')) await bot.tap('ViewGift/btn_claim');
  }
  await bot.tap('ViewGift/btn_switch');
}

/** Claims the finished tasks of the gift pass, and then the levels that they reach. */
export async function tendGiftPass(bot: Bot): Promise<void> {
  await openBenefit(bot, GD.BenefitType.FundGift);
  await claimGiftTasks(bot);
  await claimMarked(bot);
}
