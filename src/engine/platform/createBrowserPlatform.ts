import { browserAssets } from './browserAssets.ts';
import { browserPage } from './browserPage.ts';
import { browserStorage } from './browserStorage.ts';
import { languageOf, systemOf } from './device.ts';
import type { Platform, PrefabModules } from './Platform.ts';

/** The game in a web page: it draws on the canvas and takes everything else from the browser. */
export function createBrowserPlatform(canvas: HTMLCanvasElement, prefabs: PrefabModules): Platform {
  const { navigator } = window;
  return {
    now: () => Date.now(),
    setTimer: (callback, milliseconds) => window.setTimeout(callback, milliseconds),
    clearTimer: (timer) => window.clearTimeout(timer),
    random: () => Math.random(),
    storage: browserStorage(() => window.localStorage),
    fetch: (...request) => window.fetch(...request),
    assets: browserAssets(new URL('assets/', document.baseURI).href, prefabs),
    page: browserPage,
    language: languageOf(navigator.language),
    system: systemOf(navigator.userAgent, navigator.maxTouchPoints),
    host: (globalThis as { JSB?: object }).JSB ?? null,
    canvas,
  };
}
