import type { TestServer } from '../../../server/testServer.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { ServerTool } from '../../../src/online/server/ServerTool.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import type { Bot } from '../bot/Bot.ts';
import { signIn } from '../modes/testKit.ts';

export const diamonds = (): number => GRecord.getResItemCount(GD.ItemId.Diamond);

export const sent = (server: TestServer, path: string): unknown[] =>
  server.requests.filter((request) => request.path === path).map(({ body }) => body);

/** Signs in on a new device, given by a number, or on a stored one. Mail and rankings are unlocked. */
export async function startOnline(server: TestServer, device: number | ReadonlyMap<string, string>): Promise<Bot> {
  const bot = await signIn(server, device);
  for (const func of [GD.FuncId.Mail, GD.FuncId.Ranking]) GRecord.unlockFunc(func, false);
  GRecord.saveGameRecord();
  await bot.wait(0.5);
  await bot.followLesson();
  return bot;
}

/** Starts the game again on the same device, a minute later. */
export function restart(server: TestServer, bot: Bot): Promise<Bot> {
  server.time = ServerTool.timestamp + 60_000;
  return startOnline(server, bot.run.platform.stored);
}

/** The keys of the toasts that screens show from now on. */
export function watchToasts(): string[] {
  const keys: string[] = [];
  stub(GViewTop, { showDictToast: (key) => void keys.push(key) });
  return keys;
}
