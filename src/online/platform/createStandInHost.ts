import { CCD } from '../../base/define/CCD.ts';
import type { Platform } from '../../engine/index.ts';
import { createBrowserHost } from './createBrowserHost.ts';
import { restoreAccount } from './loginFunctions.ts';

/** What a browser has in place of the app or the mini-game runtime that a channel's build runs in. */
export async function createStandInHost(platform: Platform, channel: CCD.ChannelId): Promise<object> {
  await restoreAccount(platform);
  if (!CCD.MINI_GAMES.includes(channel)) return createBrowserHost(platform);
  return (await import('./createMiniGameHost.ts')).createMiniGameHost(platform);
}
