// The game as the build of the channel that the address names.
import type { CCD } from '../../src/base/define/CCD.ts';
import { engine, type Point } from '../../src/engine/index.ts';
import { ChannelConfig } from '../../src/online/channel/ChannelConfig.ts';
import { GViewTop } from '../../src/screens/GViewTop.ts';
import { startInPage } from '../../src/startInPage.ts';
import { findShown, middleOf } from '../game/bot/sight.ts';

startInPage(Number(new URLSearchParams(location.search).get('channel')) as CCD.ChannelId);

/** What a test does in the page. */
export const channelPage = {
  channel: () => ChannelConfig.channel,

  /** The middle of a node that is on screen, in the page's pixels. */
  find(name: string): Point | undefined {
    const [node] = findShown(name);
    if (!node) return undefined;
    const [{ x, y }, scale] = [middleOf(node), innerWidth / engine.visibleSize.width];
    return { x: x * scale, y: innerHeight - y * scale };
  },

  /** Resolves with whether the ad paid. */
  showAd: () =>
    new Promise<boolean>((resolve) => {
      const unpaid = () => resolve(false);
      GViewTop.showRewardAd(1, () => resolve(true), unpaid, unpaid);
    }),
};
Object.assign(globalThis, { channelPage });
