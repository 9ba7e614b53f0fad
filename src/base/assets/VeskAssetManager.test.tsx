import { beforeEach, describe, expect, it, vi } from 'vitest';
import { type AssetSource, Component, engine, Node, prefab, Sprite, startEngine } from '../../engine/index.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { DBManager } from '../data/DBManager.ts';
import { DictManager } from '../data/DictManager.ts';
import { CCTools } from '../utils/CCTools.ts';
import { VeskAssetManager } from './VeskAssetManager.ts';

class CptResBar extends Component {}
class ViewSetting extends Component {
  prepared = false;
  found = false;
  protected override start(): void {
    this.found = this.prepared;
  }
}

const prefabs = [
  prefab('game', 'prefab/ui/cpt/CptResBar2', () => (
    <node angle={5}>
      <CptResBar />
    </node>
  )),
  prefab('game', 'prefab/ui/view/ViewSetting', () => (
    <node>
      <ViewSetting />
    </node>
  )),
  prefab('game', 'prefab/ui/view/ViewLanguage', () => <node />),
  prefab('game', 'prefab/ui/effect/EftLevelUp', () => <node />),
];

const table = (rows: Record<string, unknown>[]) => ({
  ExportKey: { name: Object.keys(rows[0])[0], type: 0 },
  ExportFunctions: [] as unknown[],
  ExportDatas: rows,
});
const goodDatabase = {
  CurrencyData: table([{ id: 1, icon: 'coin' }]),
  dict_en_us: table([{ key: 'hello', value: 'Hello' }]),
};

/** Pages that have been asked for and wait to arrive, or to fail. */
let pages: Map<string, { resolve(image: null): void; reject(failure: Error): void }>;
let database: unknown;
let sprite: Sprite;

/** Lets everything happen that is due. */
const settle = () => new Promise((resolve) => setTimeout(resolve, 0));

async function arrive(page: string): Promise<void> {
  pages.get(page)?.resolve(null);
  await settle();
}

beforeEach(async () => {
  for (const level of ['log', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  pages = new Map();
  database = goodDatabase;
  const names = ['a', 'b', 'ui/icon/coin', 'ui/public/box/board-grade-3'];
  const source: AssetSource = {
    manifest: async () => ({
      version: '1',
      pages: Object.fromEntries(names.map((name) => [name, { width: 8, height: 8, scale: 1 }])),
      bundles: {
        data: { db: { type: 'json', file: 'db.json' } },
        game: Object.fromEntries(
          names.map((page) => [`texture/${page}`, { type: 'frame', page, rect: [0, 0, 8, 8], size: [8, 8] }]),
        ),
      },
    }),
    text: async () => JSON.stringify(database),
    data: async () => new ArrayBuffer(0),
    image: (page) => new Promise((resolve, reject) => pages.set(page, { resolve, reject })),
    prefabs: Object.fromEntries(prefabs.map((one) => [`${one.bundle}/${one.path}`, async () => ({ default: one })])),
  };
  startEngine(createTestPlatform({ assets: source }));
  sprite = engine.scene.addChild(new Node()).addComponent(Sprite);
  await CCTools.loadBundle('game');
});

describe('a sprite', () => {
  const shown = () => sprite.frame?.path ?? null;

  it('shows the picture that was asked for last, whichever arrives last', async () => {
    const [doneA, doneB] = [vi.fn(), vi.fn()];
    VeskAssetManager.setSpriteFrame(sprite, 'texture/a', doneA);
    VeskAssetManager.setSpriteFrame(sprite, 'texture/b', doneB);
    await arrive('b');
    await arrive('a');
    expect([shown(), doneA.mock.calls.length, doneB.mock.calls.length]).toEqual(['texture/b', 0, 1]);

    VeskAssetManager.setSpriteFrame(sprite, 'texture/a', doneA);
    expect([shown(), doneA.mock.calls.length]).toEqual(['texture/a', 1]);
    // Inside `done` the sprite can be asked to show the next one.
    VeskAssetManager.setSpriteFrame(sprite, 'texture/b', () => VeskAssetManager.setSpriteFrame(sprite, 'texture/a'));
    expect(shown()).toBe('texture/a');
  });

  it('stays empty when it was emptied meanwhile, and loads once for the same picture', async () => {
    const done = vi.fn();
    VeskAssetManager.setSpriteFrame(sprite, 'texture/a', done);
    VeskAssetManager.setSpriteFrame(sprite, '');
    await arrive('a');
    expect([shown(), done.mock.calls.length]).toEqual([null, 0]);

    const again = vi.fn();
    VeskAssetManager.setSpriteFrame(sprite, 'texture/b', done);
    VeskAssetManager.setSpriteFrame(sprite, 'texture/b', again);
    await arrive('b');
    expect([shown(), done.mock.calls.length, again.mock.calls.length]).toEqual(['texture/b', 1, 0]);
  });

  it.each(['setSpriteFrame', 'setSpriteFrameR'] as const)(
    'can ask again for a picture that failed: %s',
    async (set) => {
      VeskAssetManager[set](sprite, 'texture/a');
      pages.get('a')?.reject(new Error('offline'));
      await settle();
      VeskAssetManager[set](sprite, 'texture/a');
      await arrive('a');
      expect(shown()).toBe('texture/a');
    },
  );

  it('keeps its icon when there is no other, and takes no picture any more when it is gone', async () => {
    VeskAssetManager.setIcon(sprite, 'coin');
    await arrive('ui/icon/coin');
    VeskAssetManager.setIcon(sprite, 'null');
    expect(shown()).toBe('texture/ui/icon/coin');
    VeskAssetManager.setRareBg(sprite, 3);
    expect(shown()).toBeNull();
    sprite.node.destroy();
    sprite.destroy();
    await arrive('ui/public/box/board-grade-3');
    expect(shown()).toBeNull();
  });
});

describe('prefabs', () => {
  it('are created at once only when they are loaded', async () => {
    const parent = engine.scene.addChild(new Node());
    const path = 'prefab/ui/cpt/CptResBar2';
    expect([VeskAssetManager.getAndCreatePf(path, parent), VeskAssetManager.getAndCreatePf('null')]).toEqual([
      null,
      null,
    ]);
    expect(
      vi
        .mocked(console.error)
        .mock.calls.map(([, ...values]) => values)
        .slice(-2),
    ).toEqual([['not found pf!!! please set check path:::', path], ['path is null!!!']]);
    VeskAssetManager.preLoadPathByScene('game');
    await settle();
    expect(VeskAssetManager.getAndCreateCpt('CptResBar2', parent)).toBeNull();
    await CCTools.getResAsync('game', path, 'prefab');
    expect(VeskAssetManager.getAndCreateCpt('CptResBar2', parent)).toBeInstanceOf(CptResBar);
    expect(parent.children.map(({ angle }) => angle)).toEqual([5]);
  });

  it('of screens are set up before they start', async () => {
    const opened: ViewSetting[] = [];
    const open = (view: Component) => {
      if (!(view instanceof ViewSetting)) return;
      view.prepared = view.isRunning;
      opened.push(view);
    };
    VeskAssetManager.loadAndCreateCptWithDependence('ViewSetting', engine.scene, open);
    await settle();
    engine.step(1 / 60);
    expect(opened[0].found).toBe(true);
  });

  it.each([
    ['is not there', 'ViewMail', 'game'],
    ['lacks its component', 'ViewLanguage', 'game'],
    ['lies in a bundle that is not loaded', 'ViewSetting', 'none'],
  ] as const)('of a screen that %s are told as failed and leave nothing behind', async (_, name, bundle) => {
    if (bundle === 'none') startEngine(createTestPlatform());
    const children = engine.scene.children.length;
    const [done, fail] = [vi.fn(), vi.fn()];
    VeskAssetManager.loadAndCreateCpt(name, engine.scene, done, fail);
    await settle();
    engine.step(1 / 60);
    expect([done.mock.calls.length, fail.mock.calls.length, engine.scene.children.length]).toEqual([0, 1, children]);
  });

  it('of effects appear where they are wanted', async () => {
    VeskAssetManager.loadAndCreateUiEft('EftLevelUp', engine.scene, { x: 3, y: 4 }, 90);
    await settle();
    expect(engine.scene.child('EftLevelUp')).toMatchObject({ x: 3, y: 4, angle: 90 });
  });
});

describe('the design database', () => {
  it('builds its tables at once and a dictionary when its language is wanted', async () => {
    await CCTools.loadBundle('data');
    await VeskAssetManager.loadDataBase();
    expect(DBManager.getDb('dict_en_us')).toBeNull();
    DictManager.initDictManager('en-us');
    expect(DictManager.getString('hello')).toBe('Hello');
    VeskAssetManager.setResItemIcon(sprite, 1);
    await arrive('ui/icon/coin');
    expect(sprite.frame?.path).toBe('texture/ui/icon/coin');
    VeskAssetManager.releaseSelectedDb('dict_en_us');
    expect(DBManager.getDb('dict_en_us')).toBeNull();
  });

  it('rejects when it is missing or incomplete', async () => {
    await expect(VeskAssetManager.loadDataBase()).rejects.toThrow('"data" is not loaded');
    await CCTools.loadBundle('data');
    const hero = { name: 'hero', type: 'HeroData', isArray: false };
    database = { Task: { ...table([{ id: 1, hero: 3 }]), ExportFunctions: [hero] } };
    await expect(VeskAssetManager.loadDataBase()).rejects.toThrow('not complete');
  });
});

it('has fonts for each language, and none for others', () => {
  const [title, number] = [
    { path: 'a', families: ['a'] },
    { path: 'b', families: ['b'] },
  ];
  VeskAssetManager.initLanguageFont('en-us', [title]);
  VeskAssetManager.setLanguageFont('en-us');
  VeskAssetManager.setFont(2, number);
  VeskAssetManager.setLanguageFont('ko');
  expect(VeskAssetManager.getFont(0)).toBeUndefined();
  VeskAssetManager.setLanguageFont('en-us');
  expect([0, 1, 2].map((slot) => VeskAssetManager.getFont(slot as 0 | 1 | 2))).toEqual([title, undefined, number]);
});
