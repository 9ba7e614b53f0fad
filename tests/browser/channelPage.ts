// The game as the build of the channel that the address names.
import type { CCD } from '../../src/base/define/CCD.ts';
import { channelSettings } from '../../src/online/channel/channelSettings.ts';

channelSettings.channel = Number(new URLSearchParams(location.search).get('channel')) as CCD.ChannelId;
void import('../../src/main.ts');

/** What a test does in the page. */
export interface ChannelPage {
  /** The middle of a node that is on screen, in the page's pixels. */
  find(name: string): Promise<{ x: number; y: number } | undefined>;
  /** Resolves with whether the ad paid. */
  showAd(): Promise<boolean>;
}

const channelPage: ChannelPage = {
  async find(name) {
    const [{ engine }, { findShown, middleOf }] = await Promise.all([
      import('../../src/engine/index.ts'),
      import('../game/bot/sight.ts'),
    ]);
    const [node] = findShown(name);
    if (!node) return undefined;
    const [{ x, y }, { width, height }] = [middleOf(node), engine.visibleSize];
    return { x: (x / width) * innerWidth, y: (1 - y / height) * innerHeight };
  },
  async showAd() {
    const { GViewTop } = await import('../../src/screens/GViewTop.ts');
    return new Promise((resolve) => {
      const unpaid = () => resolve(false);
      GViewTop.showRewardAd(1, () => resolve(true), unpaid, unpaid);
    });
  },
};
Object.assign(globalThis, { channelPage });
