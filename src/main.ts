import { prefabs } from 'virtual:prefabs';
import {
  createBrowserPlatform,
  EngineEvent,
  type Node,
  openScreen,
  pageText,
  playInPage,
  reportError,
  startEngine,
} from './engine/index.ts';
import { createBrowserHost } from './online/platform/createBrowserHost.ts';

const canvas = document.querySelector('canvas');
if (!canvas) throw new Error('The page has no canvas.');
const platform = createBrowserPlatform(canvas, prefabs);
platform.host ??= createBrowserHost(platform);
const engine = startEngine(platform);

// Marks in the browser's own timeline when the first picture of each scene has been seen.
engine.events.on(EngineEvent.SceneChanging, ({ name }: Node) => {
  requestAnimationFrame(() => requestAnimationFrame(() => performance.mark(`scene ${name}`)));
});

if (await openScreen()) {
  playInPage(engine);
  try {
    const { openTown } = await import('./town/walk.tsx');
    await openTown();
  } catch (error) {
    reportError(error);
    const { language, page } = platform;
    page.showEnd(pageText('notLoaded', language), pageText('again', language));
  }
}
