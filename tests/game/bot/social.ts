import { EditBox } from '../../../src/engine/index.ts';
import type { Bot } from './Bot.ts';
import { findShown } from './sight.ts';

/** Taps a button of the fold-out row "More". */
async function tapInMore(bot: Bot, button: string, screen: string): Promise<void> {
  if (!bot.sees(button)) await bot.tap('btn_more');
  await bot.tap(button);
  await bot.waitFor(screen);
  await bot.wait(0.5);
}

/** Folds the row in again, since it covers other buttons. */
export const closeMore = (bot: Bot) => bot.tap('btn_more');

export const openSettings = (bot: Bot) => tapInMore(bot, 'btn_setting', 'ViewSetting');
export const openMail = (bot: Bot) => tapInMore(bot, 'btn_mail/BtnMail', 'ViewMail');
export const openRankings = (bot: Bot) => tapInMore(bot, 'btn_rank/rank', 'ViewRank');

/** Without a page there is no keyboard, so the text is put into the field. */
export async function typeInto(bot: Bot, screen: string, text: string, name = 'field'): Promise<void> {
  await bot.tap(`${screen}/${name}`);
  const field = findShown(`${screen}/${name}`)[0].getComponent(EditBox);
  if (field) field.text = text;
}

/** Reads and claims every new mail of the open list. */
export async function claimMails(bot: Bot): Promise<void> {
  for (const letter of findShown('ViewMail/sealed')) {
    await bot.tap(letter);
    await bot.tap('ViewMailDetail/btn_confirm');
    await bot.wait(0.5);
    if (bot.sees('ViewGetRes')) await bot.close();
  }
}

/** Sends a gift code from the open settings. The gift code screen stays open. */
export async function redeemCode(bot: Bot, code: string): Promise<void> {
  if (!bot.sees('ViewCode')) await bot.tap('ViewSetting/btn_code');
  await typeInto(bot, 'ViewCode', code);
  await bot.tap('ViewCode/btn_exchange');
  if (bot.sees('ViewGetRes')) await bot.close();
}

/** Asks for a new name from the open settings. */
export async function rename(bot: Bot, name: string): Promise<void> {
  if (!bot.sees('ViewUserInfo')) await bot.tap('ViewSetting/btn_profile');
  if (!bot.sees('ViewChangeName')) await bot.tap('ViewUserInfo/btn_rename');
  await typeInto(bot, 'ViewChangeName', name);
  await bot.tap('ViewChangeName/btn_ok');
}
