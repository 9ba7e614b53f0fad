import { stub } from '../../../src/base/testStubs.ts';
import { createBrowserHost } from '../../../src/online/platform/createBrowserHost.ts';
import { ServerTool } from '../../../src/online/server/ServerTool.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import type { Bot } from '../bot/Bot.ts';
import { typeInto } from '../bot/social.ts';
import { startPlayer } from '../modes/testKit.ts';

export async function openPanel(bot: Bot): Promise<void> {
  await bot.tap('BtnGM');
  await bot.waitFor('ViewGM');
}

/** An offline developer in the town, with the panel open. */
export async function startPanel(): Promise<Bot> {
  const { bot } = await startPlayer(() => {
    ServerTool.isGM = true;
  });
  bot.run.platform.host = createBrowserHost(bot.run.platform);
  await openPanel(bot);
  return bot;
}

/** Types into the field of a row, which is named by its title's key, and confirms. */
export async function enter(bot: Bot, row: string, text: string): Promise<void> {
  await typeInto(bot, row, text);
  await bot.tap(`${row}/btn_ok`);
}

/** The texts of the toasts from now on. */
export function watchToastTexts(): string[] {
  const texts: string[] = [];
  stub(GViewTop, { showToast: (text) => void texts.push(text) });
  return texts;
}
