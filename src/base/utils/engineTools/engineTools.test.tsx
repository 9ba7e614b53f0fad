/*
 * Runs the helpers gathered in `CCTools` against a real engine on a test platform, with storage
 * and prefabs held in memory. Before each test the engine is started anew, so stored texts, loaded
 * bundles and scene nodes do not carry over. Time passes only when a test calls `play`, which
 * makes the tween results repeatable. Console output is silenced, and the error messages are read
 * back from the mock through `logged`.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import {
  AssetType,
  assets,
  engine,
  instantiate,
  Node,
  prefab,
  ScrollView,
  startEngine,
} from '../../../engine/index.ts';
import { createTestPlatform, type TestPlatform } from '../../../engine/platform/testPlatform.ts';
import { GD } from '../../define/GD.ts';
import { CCTools } from '../CCTools.ts';

const box = prefab('game', 'prefab/box', () => <node />);

let platform: TestPlatform;

beforeEach(() => {
  vi.restoreAllMocks();
  for (const level of ['log', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  const source = createTestPlatform().assets;
  // Only the prefabs are replaced; the other assets stay as the default test platform has them.
  // The loader resolves to `box` itself, which lets a test compare by identity.
  platform = createTestPlatform({
    assets: { ...source, prefabs: { 'game/prefab/box': async () => ({ default: box }) } },
  });
  startEngine(platform);
});

/**
 * `error` passes its tag as the first argument, so the message is the second.
 */
const logged = () => vi.mocked(console.error).mock.calls.map(([, text]) => text);

/**
 * Advances whole frames of 1/60 s, rounded to the nearest: 0.14 s gives 8 steps and 0.02 s gives
 * 1, together the 9 steps of 0.15 s.
 */
function play(seconds: number): void {
  for (let steps = Math.round(seconds * 60); steps > 0; steps--) engine.step(1 / 60);
}

describe('records', () => {
  it('come back equal, and are null when there is none', () => {
    CCTools.saveRecord({ lv: 3, list: [1, null] }, 'save');
    expect(CCTools.loadRecord('save')).toEqual({ lv: 3, list: [1, null] });
    CCTools.removeRecord('save');
    // An empty text counts as no record: it is not parsed, so nothing is logged either.
    platform.stored.set('empty', '');
    expect([CCTools.loadRecord('save'), CCTools.loadRecord('empty')]).toEqual([null, null]);
    expect(logged()).toEqual([]);
  });

  it('that cannot be read survive the next save under another key', () => {
    platform.stored.set('save', '{broken');
    expect(CCTools.loadRecord('save')).toBeNull();
    CCTools.saveRecord({}, 'save');
    // The broken text was copied to a second key on loading, before the save overwrote the first.
    // Sorting puts it in front because "b" comes before "}".
    expect([...platform.stored.values()].sort()).toEqual(['{broken', '{}']);
    expect(logged()).toEqual(['存档解析json 失败！']);
  });

  it('say when the device takes nothing', () => {
    platform.storage.set = () => {
      throw new Error('full');
    };
    expect(CCTools.saveRecord({}, 'save')).toBe(false);
  });
});

describe('assets', () => {
  it('that are loaded are handed over inside the call, others later', async () => {
    await CCTools.loadBundle('game');
    const done = vi.fn();
    CCTools.getResWithCb('game', 'prefab/box', AssetType.Prefab, done);
    // The bundle is there but the prefab is still loading, and without an await in between `done`
    // cannot have run yet.
    expect([CCTools.getRes('game', 'prefab/box', AssetType.Prefab), done.mock.calls.length]).toEqual([null, 0]);
    expect(await CCTools.getResAsync('game', 'prefab/box', AssetType.Prefab)).toBe(box);
    CCTools.getResWithCb('game', 'prefab/box', AssetType.Prefab, done);
    CCTools.loadRes('game', 'prefab/box', AssetType.Prefab, done);
    // The first call comes from the load that was under way, the other two from inside
    // `getResWithCb` and `loadRes`, as the prefab was loaded by then.
    expect(done.mock.calls).toEqual([[box], [box], [box]]);
  });

  it('that are missing are logged and told to those who want to know', async () => {
    const [done, fail] = [vi.fn(), vi.fn()];
    // No bundle is loaded yet, so `fail` runs inside this call and `done` is dropped.
    CCTools.loadRes('game', 'prefab/box', AssetType.Prefab, done, fail);
    expect(CCTools.getResAsync('game', 'prefab/box', AssetType.Prefab)).toBeUndefined();
    expect(logged()).toEqual(['bundle 获取失败！', 'bundle 获取失败！']);
    const bundle = await CCTools.loadBundle('game');
    CCTools.loadRes('game', 'prefab/none', AssetType.Prefab, done, fail);
    await expect(CCTools.getResAsyncByBundle(bundle, 'prefab/none', AssetType.Prefab)).rejects.toThrow('获取资源失败');
    await expect(CCTools.loadBundle('activity')).rejects.toThrow();
    // Skips the two bundle messages checked above. `loadRes` and `getResAsyncByBundle` each log
    // the same missing prefab in their own words.
    expect(logged().slice(2)).toEqual(['资源 获取失败！', '获取资源失败', '资源包加载失败']);
    // `fail` was told once about the missing bundle and once about the missing prefab.
    expect([done.mock.calls.length, fail.mock.calls.length]).toEqual([0, 2]);
  });

  it('of the web are fetched once, and never for an empty address', async () => {
    const done = vi.fn();
    for (const address of ['', 'null', null]) CCTools.getSpriteFrameRemote(address, done);
    CCTools.getSpriteFrameRemote('https://pictures.example/a.png', done);
    // The three empty addresses end at once, while the real picture is still on its way.
    expect(done).not.toHaveBeenCalled();
    const frame = await assets.loadRemoteFrame('https://pictures.example/a.png');
    CCTools.getSpriteFrameRemote('https://pictures.example/a.png', done);
    // One call from the load in flight, one made at once from the cached frame.
    expect(done.mock.calls).toEqual([[frame], [frame]]);
  });
});

describe('movements', () => {
  it('pop up and shut within 0.15 s', () => {
    const node = engine.scene.addChild(new Node());
    CCTools.addActionPopUp(node);
    // The small scale is set before the tween starts, so it shows without a frame having passed.
    expect(node.scale).toBe(0.3);
    play(0.15);
    expect(node.scale).toBe(1);
    const done = vi.fn();
    CCTools.addActionShut(node, done);
    // Stops one frame short of the end, since the callback follows the last scale step.
    play(0.14);
    expect(done).not.toHaveBeenCalled();
    play(0.02);
    expect([node.scale, done.mock.calls.length]).toEqual([0, 1]);
  });

  it('breathe without turning a mirrored node round, and shake to both sides', () => {
    const node = engine.scene.addChild(new Node());
    node.scaleX = -2;
    CCTools.addActionBreathe(node, 0.5, 0.1);
    // Rounded to three digits, because tweened values carry small floating-point errors.
    const scales = () => [node.scaleX, node.scaleY].map((scale) => Number(scale.toFixed(3)));
    play(0.1);
    // Both scales are multiplied by 0.5 from where they were, so -2 becomes -1 and keeps its sign.
    expect(scales()).toEqual([-1, 0.5]);
    play(0.1);
    expect(scales()).toEqual([-2, 1]);

    CCTools.addActionShake(node, 6, 0.2, 0.3);
    const angles: number[] = [];
    // One sample at each turning point: a half swing, three full swings, a half swing back, the
    // pause, and the first half swing of the next round.
    for (const seconds of [0.1, 0.2, 0.2, 0.2, 0.1, 0.3, 0.1]) {
      play(seconds);
      angles.push(Math.round(node.angle));
    }
    expect(angles).toEqual([6, -6, 6, -6, 0, 0, 6]);
    // Shaking stops the node's other tweens; had the breathing gone on, the scale would have moved
    // during these 1.2 s.
    expect(node.scaleX).toBeCloseTo(-2);
  });

  it('shake the screen once at a time, and leave it where it was', () => {
    const node = engine.scene.addChild(new Node());
    node.y = 100;
    CCTools.screenShake(node, 2, 8);
    play(0.06);
    expect(node.y).toBe(108);
    // Ignored, as the first shake still runs. Otherwise it would take 108 as the resting height
    // and leave the node there.
    CCTools.screenShake(node, 9, 50);
    play(0.2);
    expect(node.y).toBe(100);
    // The first shake, two rounds of 0.1 s, has ended, so a new one is accepted.
    CCTools.screenShake(node, 1, 8);
    play(0.06);
    expect(node.y).toBe(108);
  });
});

describe('places', () => {
  it('find a child before its nieces, and never the root', () => {
    const root = instantiate(
      <node name="a">
        <node name="b">
          <node name="c" x={1} />
        </node>
        <node name="c" x={2} />
      </node>,
    );
    // The direct child wins although the deeper "c" comes first in the tree.
    expect(CCTools.findNode('c', root)?.x).toBe(2);
    expect(CCTools.findNode('a', root)).toBeNull();
  });

  it('carry rectangles from node to node, and merge them', () => {
    const [target, node] = [new Node(), new Node()].map((made) => engine.scene.addChild(made));
    target.setPosition(10, 0);
    target.scale = 2;
    node.setPosition(50, 20);
    node.setSize(40, 20);
    node.setAnchor(0, 1);
    // With its anchor at the top left, the node spans 50 to 90 by 0 to 20 in the world. Less the
    // target's 10 in x and halved by its scale, that is 20 to 40 by 0 to 10.
    expect(CCTools.getNodeRectInTarget(target, node)).toEqual({ x: 20, y: 0, width: 20, height: 10 });
    const out = { x: 0, y: 0, width: 0, height: 0 };
    CCTools.mergeRect({ x: 0, y: 0, width: 10, height: 10 }, { x: 5, y: -5, width: 20, height: 5 }, out);
    // The right edge is max(10, 25) = 25 and the top max(10, 0) = 10, measured from the corner (0,
    // -5).
    expect(out).toEqual({ x: 0, y: -5, width: 25, height: 15 });
    expect(CCTools.getRectArea(out)).toBe(375);
  });

  it('copy everything below an object', () => {
    const original = { list: [{ a: 1 }], none: null, text: 'x' };
    const copy = CCTools.cloneObject(original);
    original.list[0].a = 2;
    // The later change to the original does not reach the copy, and a null field arrives as an
    // empty object.
    expect(copy).toEqual({ list: [{ a: 1 }], none: {}, text: 'x' });
  });
});

describe('scroll views', () => {
  /** A view of 100 x 100 on a list of 100 x 400 that grows downward, or one of 400 x 100 that grows to the right. */
  function list(horizontal: boolean): ScrollView {
    const node = engine.scene.addChild(new Node());
    node.setSize(100, 100);
    const content = node.addChild(new Node());
    content.setAnchor(0, horizontal ? 1 : 0);
    content.setSize(horizontal ? 400 : 100, horizontal ? 100 : 400);
    // Either way the content's top left corner lies on that of the view: the tall list hangs from
    // its bottom anchor, -350 + 400 = 50.
    content.setPosition(-50, horizontal ? 50 : -350);
    for (let place = 50; place < 400; place += 100) {
      const item = content.addChild(new Node(String(place)));
      item.setSize(80, 80);
      item.setPosition(horizontal ? place : 50, horizontal ? -50 : place);
    }
    const scrollView = node.addComponent(ScrollView);
    return Object.assign(scrollView, { horizontal, vertical: !horizontal, content });
  }

  it('bring a place of the content to a share of the view', () => {
    const across = list(true);
    CCTools.scrollToOffset(across, 250);
    // Place 250 at the middle needs 250 - 100 * 0.5 = 200, which the view reports as a negative x.
    expect(across.offset).toEqual({ x: -200, y: 0 });
    expect(CCTools.getSvClosestItem(across)?.name).toBe('250');
    const down = list(false);
    CCTools.scrollToOffset(down, 150, GD.Dir.Down);
    // Measured from the bottom of the content: 400 - 150 - 100 * 0.5 = 200.
    expect(down.offset).toEqual({ x: 0, y: 200 });
    const scroll = vi.spyOn(down, 'scrollToOffset');
    CCTools.scrollToOffsetBySpeed(down, 250, GD.Dir.Down, 0.5, 50);
    // The goal is 400 - 250 - 50 = 100, so 100 units from the present 200 at speed 50 take 2 s.
    expect(scroll).toHaveBeenCalledWith({ x: 0, y: 100 }, 2);
  });

  // The view shows x from 200 to 300 and y from -100 to 0, and the item reaches 40 to each side of
  // its position. At x = 300 it spans 260 to 340 and sticks out on the right, for which the code
  // is `Left`.
  it.each([
    ['inside', 250, -50, GD.Dir.Mid, true],
    ['beyond the right edge', 300, -50, GD.Dir.Left, false],
    ['beyond the left edge', 200, -50, GD.Dir.Right, false],
    ['above and to the right', 300, 0, GD.Dir.LeftUp, false],
    ['below', 250, -100, GD.Dir.Down, false],
  ])('tell on which side an item sticks out: %s', (_, x, y, dir, inside) => {
    const scrollView = list(true);
    CCTools.scrollToOffset(scrollView, 250);
    const item = scrollView.content?.children[0] as Node;
    item.setPosition(x, y);
    expect(CCTools.checkItemInSvDir(scrollView, item)).toBe(dir);
    expect(CCTools.checkInScrollView(scrollView, item)).toBe(inside);
  });
});
