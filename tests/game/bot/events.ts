import type { Bot } from './Bot.ts';
import { returnTo } from './passes.ts';
import { findShown, isInView } from './sight.ts';

const HUB = 'ViewNewServerActivity';
const PAGES = {
  bounty: 'ViewNewServerBounty',
  gift: 'ViewNewServerGift',
  sign_in: 'ViewNewServerSignIn',
  payback: 'ViewNewServerPayback',
};

/** Opens a page of the new-server event, from the map or from another of its screens. */
export async function openWelcomePage(bot: Bot, page: keyof typeof PAGES): Promise<void> {
  if (!bot.screens.includes(HUB)) await bot.tap('BtnNewServerActivity');
  await bot.waitFor(HUB);
  await returnTo(bot, HUB);
  await bot.tap(`${HUB}/btn_${page}`);
  await bot.waitFor(PAGES[page]);
}

/** Taps the marked present on the open sign-in page, if there is one. */
export async function takeWelcomePresent(bot: Bot): Promise<void> {
  const box = findShown(`${PAGES.sign_in}/ResBoxRed`)[0]?.parent;
  if (box) await bot.tap(box);
  await returnTo(bot, PAGES.sign_in);
}

/** Claims the finished bounties of the shown day, which brings those of the others along, and opens the chests. */
export async function claimWelcomeBounties(bot: Bot): Promise<void> {
  for (const mark of ['btn_claim', 'chest_red']) {
    const shown = findShown(`${PAGES.bounty}/${mark}`).find(isInView);
    const control = mark === 'btn_claim' ? shown : shown?.parent?.parent;
    if (control) await bot.tap(control);
    await returnTo(bot, PAGES.bounty);
  }
}

/** Turns one bingo card on the open festival and closes the reward of a line. */
export async function turnCard(bot: Bot): Promise<void> {
  await bot.tap('ViewActivity/btn_draw');
  await bot.wait(0.9);
  await returnTo(bot, 'ViewActivity');
}
