import { browserAssets } from './browserAssets.ts';
import { browserPage } from './browserPage.ts';
import { browserStorage } from './browserStorage.ts';
import { languageOf, systemOf } from './device.ts';
import { manifestIn } from './newBuild.ts';
import type { Platform, PrefabModules } from './Platform.ts';
import { pageText } from './pageTexts.ts';

/** The game in a web page: it draws on the canvas and takes everything else from the browser. */
export function createBrowserPlatform(canvas: HTMLCanvasElement, prefabs: PrefabModules): Platform {
  const { navigator } = window;
  const language = languageOf(navigator.language);
  return {
    now: () => Date.now(),
    setTimer: (callback, milliseconds) => window.setTimeout(callback, milliseconds),
    clearTimer: (timer) => window.clearTimeout(timer),
    random: () => Math.random(),
    storage: browserStorage(
      () => window.localStorage,
      (trouble) => {
        void browserPage.ask({ title: '', text: pageText(trouble, language), buttons: [pageText('goOn', language)] });
      },
    ),
    fetch: (...request) => window.fetch(...request),
    assets: browserAssets(new URL('assets/', document.baseURI).href, prefabs, manifestIn(document)),
    page: browserPage,
    language,
    system: systemOf(navigator.userAgent, navigator.maxTouchPoints),
    host: (globalThis as { JSB?: object }).JSB ?? null,
    canvas,
  };
}
