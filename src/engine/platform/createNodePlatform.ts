import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { AssetSource, Platform, PrefabModules } from './Platform.ts';
import { silentPage } from './silentPage.ts';

/** Built assets on the disk. Pictures are not read, since nothing is drawn. */
export function nodeAssets(prefabs: PrefabModules, folder = 'build/assets'): AssetSource {
  const text = (file: string) => readFile(join(folder, file), 'utf8');
  return {
    prefabs,
    manifest: async () => JSON.parse(await text('manifest.json')),
    text,
    data: async (file) => new Uint8Array(await readFile(join(folder, file))).buffer,
    image: async () => null,
  };
}

/** The game in Node, without a screen or sound. What it stores lasts as long as the platform. */
export function createNodePlatform(prefabs: PrefabModules): Platform {
  const stored = new Map<string, string>();
  const timers = new Map<number, NodeJS.Timeout>();
  let last = 0;
  return {
    now: () => Date.now(),
    setTimer(callback, milliseconds) {
      const timer = ++last;
      const run = () => {
        timers.delete(timer);
        callback();
      };
      timers.set(timer, setTimeout(run, milliseconds));
      return timer;
    },
    clearTimer(timer) {
      clearTimeout(timers.get(timer));
      timers.delete(timer);
    },
    random: () => Math.random(),
    storage: {
      get: (key) => stored.get(key) ?? null,
      set: (key, value) => void stored.set(key, value),
      remove: (key) => void stored.delete(key),
    },
    fetch,
    assets: nodeAssets(prefabs),
    page: silentPage,
    language: 'en-us',
    system: 'unknown',
    host: null,
    canvas: null,
  };
}
