import { prefabs } from 'virtual:prefabs';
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

const canvas = document.querySelector('canvas');
if (!canvas) throw new Error('The page has no canvas.');
const platform = createBrowserPlatform(canvas, prefabs);
runInOneTab(platform);
const engine = startEngine(platform);

// Marks the end of the start in the browser's timeline: the world runs for the first time.
engine.events.once(GD.OnMessage.GameResume, () => performance.mark('playable'));

// Not awaited: scripts that load later import this one, and would wait for it in turn.
start().catch((error) => {
  reportError(error);
  const { language, page } = platform;
  page.showEnd(pageText('notLoaded', language), pageText('again', language));
});

async function start(): Promise<void> {
  platform.host ??= await createStandInHost(platform, channelSettings.channel);
  const [canDraw] = await Promise.all([openScreen(), launch()]);
  if (canDraw) playInPage(engine);
}
