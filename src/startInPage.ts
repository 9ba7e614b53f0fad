import { prefabs } from 'virtual:prefabs';
import type { CCD } from './base/define/CCD.ts';
import { GD } from './base/define/GD.ts';
import {
  createBrowserPlatform,
  openScreen,
  pageText,
  playInPage,
  reportError,
  runInOneTab,
  startEngine,
} from './engine/index.ts';
import { channelSettings } from './online/channel/channelSettings.ts';
import { createStandInHost } from './online/platform/createStandInHost.ts';
import { launch } from './start/launch/launch.ts';

/** Starts the game of a channel on the page's canvas. */
export function startInPage(channel: CCD.ChannelId): void {
  const canvas = document.querySelector('canvas');
  if (!canvas) throw new Error('The page has no canvas.');
  const platform = createBrowserPlatform(canvas, prefabs);

  const start = async () => {
    await runInOneTab(platform);
    const engine = startEngine(platform);
    // Not earlier, since an engine that starts resets it.
    channelSettings.channel = channel;
    // Marks the end of the start in the browser's timeline. An announcement may still hold the world then.
    engine.events.once(GD.OnMessage.EnterGame, () => performance.mark('playable'));
    platform.host ??= await createStandInHost(platform, channel);
    const [canDraw] = await Promise.all([openScreen(), launch()]);
    if (!canDraw) return;
    playInPage(engine);
    // After the game's first frame, and before the browser shows that.
    requestAnimationFrame(() => {
      document.getElementById('waiting')?.remove();
      performance.mark('drawn');
    });
  };
  // Not awaited: scripts that load later import the first one, and would wait for it in turn.
  start().catch((error) => {
    reportError(error);
    const { language, page } = platform;
    page.showEnd(pageText('notLoaded', language), pageText('again', language));
  });
}
