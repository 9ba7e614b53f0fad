// The game as the build of the channel that the address names.
import { prefabs } from 'virtual:prefabs';
import type { CCD } from '../../src/base/define/CCD.ts';
import { GD } from '../../src/base/define/GD.ts';
import { createBrowserPlatform, openScreen, type Point, playInPage, startEngine } from '../../src/engine/index.ts';
import { ChannelConfig } from '../../src/online/channel/ChannelConfig.ts';
import { channelSettings } from '../../src/online/channel/channelSettings.ts';
import { createStandInHost } from '../../src/online/platform/createStandInHost.ts';
import { GViewTop } from '../../src/screens/GViewTop.ts';
import { launch } from '../../src/start/launch/launch.ts';
import { findShown, middleOf } from '../game/bot/sight.ts';

const platform = createBrowserPlatform(document.querySelector('canvas')!, prefabs);
const engine = startEngine(platform);
engine.events.once(GD.OnMessage.GameResume, () => performance.mark('playable'));
channelSettings.channel = Number(new URLSearchParams(location.search).get('channel')) as CCD.ChannelId;

async function start(): Promise<void> {
  platform.host = await createStandInHost(platform, channelSettings.channel);
  await Promise.all([openScreen(), launch()]);
  playInPage(engine);
}
void start();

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
