/*
 * Runs asset loading from `assets` down to pages and frames against a source held in memory. Each
 * case starts with a new source and engine, and since `assets` keeps what it has loaded by source,
 * nothing carries over. The source notes requested names in `fetched` and fails those in `broken`,
 * which shows whether work was shared, repeated or given up. The last case needs no source and
 * checks only the arithmetic of a page.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { Component } from '../core/Component.ts';
import { startEngine } from '../core/Engine.ts';
import type { AssetSource } from '../platform/Platform.ts';
import { createTestPlatform, type TestPlatform } from '../platform/testPlatform.ts';
import { type Prefab, prefab } from '../prefab/Prefab.ts';
import { AssetType } from './AssetType.ts';
import { AtlasPage } from './AtlasPage.ts';
import { assets } from './assets.ts';
import type { FrameEntry, Manifest } from './manifest.ts';

class Picture extends Component {
  frame = '';
  row: Prefab | null = null;
  frames: string[] = [];
}

/**
 * The prefix names a picture of another bundle, one that no case opens with `loadBundle`.
 */
const row = prefab('game', 'prefab/ui/cpt/CptRow', () => (
  <node>
    <Picture frame="load:texture/logo" />
  </node>
));
/**
 * Loading this has to reach three pages: `ui` from the plain property, `hero` from the list and
 * `load` through the nested prefab.
 */
const view = prefab('game', 'prefab/ui/view/ViewTest', () => (
  <node>
    <Picture frame="texture/ui/panel" frames={['texture/hero/pip']} row={row} />
  </node>
));

/**
 * At 2 pixels per unit, 60 by 80 pixels are 30 by 40 units, the same as `size`, so an unchanged
 * frame has no transparent edges.
 */
const frame = (page: string, changes: Partial<FrameEntry> = {}): FrameEntry => ({
  type: 'frame',
  page,
  rect: [20, 40, 60, 80],
  size: [30, 40],
  ...changes,
});

const manifest: Manifest = {
  version: '1',
  pages: Object.fromEntries(['ui', 'hero', 'load'].map((page) => [page, { width: 200, height: 400, scale: 2 }])),
  bundles: {
    game: {
      'texture/ui/panel': frame('ui', { size: [50, 60], offset: [5, 8], border: [1, 2, 3, 4] }),
      'texture/ui/icon/coin': frame('ui'),
      'texture/hero/pip': frame('hero'),
      'data/a': { type: 'json', file: 'a.json' },
      'data/deep/b': { type: 'json', file: 'b.json' },
    },
    load: { 'texture/logo': frame('load') },
  },
};

let platform: TestPlatform;
let broken: Set<string>;
let fetched: string[];

beforeEach(() => {
  broken = new Set();
  fetched = [];
  const fetch = async (file: string) => {
    // Noted before the failure is thrown, so failed attempts count as well.
    fetched.push(file);
    if (broken.has(file)) throw new Error(`${file} is gone`);
    return JSON.stringify({ file });
  };
  const source: AssetSource = {
    manifest: async () => {
      await fetch('manifest');
      return manifest;
    },
    text: fetch,
    data: async () => new ArrayBuffer(0),
    image: async (file) => {
      await fetch(file);
      // A page without pixels still counts as loaded, and cutting frames from it needs only the
      // sizes in the manifest.
      return null;
    },
    prefabs: {
      'game/prefab/ui/view/ViewTest': async () => ({ default: view }),
      'game/prefab/ui/cpt/CptRow': async () => ({ default: row }),
    },
  };
  platform = createTestPlatform({ assets: source });
  startEngine(platform);
});

describe('assets', () => {
  it('are there once they are loaded, not before, with everything that they are drawn with', async () => {
    expect(assets.bundle('game')).toBeNull();
    const game = await assets.loadBundle('game');
    expect(assets.bundle('game')).toBe(game);
    expect(game.get('prefab/ui/view/ViewTest', AssetType.Prefab)).toBeNull();

    const loading = game.load('prefab/ui/view/ViewTest', AssetType.Prefab);
    // A prefab is entered as loaded only after the pages it names, so no caller gets it while its
    // pictures are on their way.
    expect(game.get('prefab/ui/view/ViewTest', AssetType.Prefab)).toBeNull();
    expect(await loading).toBe(view);
    expect(game.get('prefab/ui/view/ViewTest', AssetType.Prefab)).toBe(view);
    expect(assets.get('texture/hero/pip', AssetType.Frame)).not.toBeNull();
    expect(assets.get('load:texture/logo', AssetType.Frame)).not.toBeNull();
    // Nothing asked for this frame: its page came with `panel`, and `get` cuts it from there.
    expect(game.get('texture/ui/icon/coin', AssetType.Frame)).not.toBeNull();
    expect(fetched.sort()).toEqual(['hero', 'load', 'manifest', 'ui']);
  });

  it('are cut from their pages in units, with the edges that were left out', async () => {
    const game = await assets.loadBundle('game');
    const panel = await game.load('texture/ui/panel', AssetType.Frame);
    expect(panel).toMatchObject({ width: 50, height: 60, border: [1, 2, 3, 4], anchor: [0.5, 0.5] });
    // The offset counts from the top but `ink` from the bottom, so y is 60 - 8 - 40 = 12.
    expect(panel.ink).toEqual({ x: 5, y: 12, width: 30, height: 40 });
    const { u0, v0, u1, v1 } = panel.region;
    // Pixels 20 to 80 of 200 in width and 40 to 120 of 400 in height, as shares of the page.
    expect([u0, v0, u1, v1].map((part) => part.toFixed(6))).toEqual(['0.100000', '0.100000', '0.400000', '0.300000']);
    expect(game.get('texture/ui/panel', AssetType.Frame)).toBe(panel);
  });

  it('load by folders, with the folders in them; preloading only fetches', async () => {
    const game = await assets.loadBundle('game');
    await game.preloadDir('data/', AssetType.Json);
    // A missing slash at the end is added. Both prefabs need the page `load`, yet it is fetched
    // once.
    await game.preloadDir('prefab/ui', AssetType.Prefab);
    expect(fetched.sort()).toEqual(['a.json', 'b.json', 'hero', 'load', 'manifest', 'ui']);
    expect(game.get('data/a', AssetType.Json)).toBeNull();
    expect(game.get('prefab/ui/view/ViewTest', AssetType.Prefab)).toBeNull();
    // The file is here, but no page has been made of it yet to cut frames from.
    expect(game.get('texture/hero/pip', AssetType.Frame)).toBeNull();

    expect(await game.loadDir('data', AssetType.Json)).toEqual([{ file: 'a.json' }, { file: 'b.json' }]);
    expect(await game.loadDir('prefab/ui/', AssetType.Prefab)).toEqual([view, row]);
    expect(await game.loadDir('', AssetType.Prefab)).toHaveLength(2);
    expect(await game.loadDir('prefab/none/', AssetType.Prefab)).toEqual([]);
    // Still the six from preloading, because loading takes up the answers that `Downloads` kept.
    expect(fetched).toHaveLength(6);
  });

  it('tell what is missing, and load when they are asked for again', async () => {
    const game = await assets.loadBundle('game');
    await expect(game.load('texture/ui/panl', AssetType.Frame)).rejects.toThrow('has no frame "texture/ui/panl"');
    await expect(game.load('data/a', AssetType.Frame)).rejects.toThrow('has no frame "data/a", but a json');

    broken.add('hero').add('b.json');
    await expect(game.load('prefab/ui/view/ViewTest', AssetType.Prefab)).rejects.toThrow(/ViewTest.*hero is gone/);
    // One failure does not stop the other file, so `data/a` is there afterwards. The `s` flag lets
    // the pattern cross the line break before the reasons.
    await expect(game.loadDir('data', AssetType.Json)).rejects.toThrow(/1 of 2 in "data" failed.*b\.json is gone/s);
    expect(game.get('data/a', AssetType.Json)).toEqual({ file: 'a.json' });
    broken.clear();
    // A failed download is forgotten, so this asks for `hero` again.
    expect(await game.load('prefab/ui/view/ViewTest', AssetType.Prefab)).toBe(view);
    expect(await game.loadDir('data', AssetType.Json)).toHaveLength(2);
  });

  it('give up a bundle that is late or fails, and open it at the next call', async () => {
    broken.add('manifest');
    await expect(assets.loadBundle('game')).rejects.toThrow('Bundle "game" does not load: manifest is gone');
    broken.clear();
    const answers: ((manifest: Manifest) => void)[] = [];
    platform.assets.manifest = () => new Promise((resolve) => answers.push(resolve));
    // The expectation is attached before the clock moves, so that the rejection finds a handler.
    const late = expect(assets.loadBundle('game', 60_000)).rejects.toThrow('no answer in 60000 ms');
    platform.advance(60_000);
    await late;
    const again = assets.loadBundle('game', 60_000);
    // `answers[0]` belongs to the call that was given up and stays open; the new call asked for
    // the manifest again.
    answers[1](manifest);
    expect(await again).toBe(assets.bundle('game'));
    await expect(assets.loadBundle('activity')).rejects.toThrow('There is no bundle "activity"');
  });

  it('fetch a picture from the web once for each address', async () => {
    const address = 'https://pictures.example/a.png';
    broken.add(address);
    await expect(assets.loadRemoteFrame(address)).rejects.toThrow('is gone');
    broken.clear();
    const [first, second] = await Promise.all([assets.loadRemoteFrame(address), assets.loadRemoteFrame(address)]);
    expect(second).toBe(first);
    expect(assets.remoteFrame(address)).toBe(first);
    // One entry is the failed attempt, the other is shared by the two calls made together.
    expect(fetched).toEqual([address, address]);
  });
});

it('a page takes the memory of all its mipmaps', () => {
  const page = new AtlasPage(null, { width: 1957, height: 2037, scale: 1 });
  let bytes = 0;
  // Each level has about a quarter of the bytes of the one before, so 1957 * 2037 * 4 = 15,945,636
  // grows by a third to about 21.3 million. Rounding up keeps the sides from reaching 0, and the
  // loop ends at 1 by 1.
  for (let [wide, high] = [1957, 2037]; wide + high > 2; wide = Math.ceil(wide / 2), high = Math.ceil(high / 2)) {
    bytes += 4 * wide * high;
  }
  expect(page.bytes / bytes).toBeCloseTo(1, 2);
});
