/*
 * Checks the triangles and draw calls that a filled DrawList holds, and whether DrawnList notices
 * a change between two of them. Each test builds nodes from JSX, hangs them into the engine's
 * scene with `add`, and walks that scene with `listOfScene`. The raw corner words, indices and
 * calls are then compared with values worked out by hand.
 */
import { beforeEach, expect, it } from 'vitest';
import { cutFrame } from '../assets/SpriteFrame.ts';
import { engine, startEngine } from '../core/Engine.ts';
import { identity } from '../core/geometry.ts';
import type { Node } from '../core/Node.ts';
import { createTestPlatform } from '../platform/testPlatform.ts';
import type { Child } from '../prefab/jsx-runtime.ts';
import { instantiate } from '../prefab/Prefab.ts';
import { CORNER_WORDS, DrawList, DrawnList } from './DrawList.ts';
import { Mask } from './Mask.ts';
import { Sprite } from './Sprite.ts';
import { Texture } from './Texture.ts';

/** A square of 20 units on a page of its own. */
const newFrame = () =>
  cutFrame('square', { type: 'frame', page: '', rect: [0, 0, 20, 20], size: [20, 20] }, new Texture(20, 20));
/**
 * Slots are found by texture identity, so sprites sharing this frame share a slot, while another
 * `newFrame()` takes a new one.
 */
const square = newFrame();
const add = (part: Child): Node => engine.scene.addChild(instantiate(part));

function listOfScene(maxTextures = 8): DrawList {
  const list = new DrawList(maxTextures);
  list.fill(engine.scene, identity());
  return list;
}

beforeEach(() => {
  startEngine(createTestPlatform());
});

it('draws a node with the place, opacity and tint of those above it, and leaves out what cannot be seen', () => {
  const world = add(
    <node x={100} angle={90} scale={2} opacity={128} tint={0xff8000}>
      <node active={false} children={<Sprite frame={square} />} />
      <node opacity={0} children={<Sprite frame={square} />} />
      <node x={30} tint={0x80ffff} children={<Sprite frame={square} />} />
    </node>,
  );
  world.lens = { ...identity(), ty: 1000 };
  const { cornerCount, floats, words } = listOfScene();
  expect(cornerCount).toBe(4);
  // The first corner is left and bottom, (-10, -10): doubled and turned by 90 degrees it is (20,
  // -20). The node stands at (100, 60), and the lens adds 1000 to y.
  expect([floats[0], floats[1]]).toEqual([120, 1040]);
  // The words are signed, and an alpha of 0x80 makes this one negative, hence `>>> 0`. From the
  // high byte down it holds alpha, blue, green, red.
  expect((words[4] >>> 0).toString(16)).toBe('80008080');
});

it('begins another call when the textures of one are too many, and keeps what it has when it grows', () => {
  const frames = [square, newFrame(), square, newFrame()];
  for (const frame of frames) add(<node x={50} children={<Sprite frame={frame} />} />);
  // With these there are 2004 sprites, 8016 corners and 12024 indices, more than the 4096 and 8192
  // that a list starts with.
  for (let i = 0; i < 2000; i++) add(<node children={<Sprite frame={frames[3]} />} />);
  const { calls, floats, indices, indexCount, cornerCount } = listOfScene(2);
  // The third sprite reuses the first slot, so three sprites of 6 indices come before the second
  // call.
  expect(calls.map(({ start, textures }) => [start, textures.length])).toEqual([
    [0, 2],
    [18, 1],
  ]);
  expect([floats[0], floats[(cornerCount - 1) * CORNER_WORDS]]).toEqual([40, 10]);
  expect([indices[1], indices[indexCount - 2]]).toEqual([1, cornerCount - 1]);
});

it('counts the masks around a picture, takes each away again, and leaves out one around nothing', () => {
  const picture = <node children={<Sprite frame={square} />} />;
  add(
    <node width={100} height={100}>
      <Mask />
      <node width={50} height={50} children={[<Mask />, <node children={<Sprite />} />]} />
      <node width={50} height={50} children={[<Mask inverted />, picture]} />
    </node>,
  );
  const { calls, indexCount } = listOfScene();
  expect(calls.map(({ masks, maskStep }) => [masks, maskStep])).toEqual([
    [0, 0],
    [0, 1],
    [1, 0],
    [1, 1],
    [1, 0],
    [2, -1],
    [1, 0],
    [1, -1],
    [0, 0],
  ]);
  // The outer and the inverted form are each drawn twice, to raise and to lower the count, and the
  // picture once.
  expect(indexCount).toBe(5 * 6);
});

it.each<[string, (node: Node, sprite: Sprite) => unknown]>([
  ['moves', (node) => node.setPosition(1, 0)],
  ['turns grey', (_, sprite) => Object.assign(sprite, { grey: true })],
  ['takes the same place of another page', (_, sprite) => Object.assign(sprite, { frame: newFrame() })],
  ['goes', (node) => node.removeFromParent()],
])('needs one more frame when a picture %s', (_, change) => {
  const node = add(<node children={<Sprite frame={square} />} />);
  const drawn = new DrawnList();
  drawn.update(listOfScene());
  change(node, node.getComponent(Sprite)!);
  // Only the textures of the calls tell another page apart, since the corner words stay equal.
  expect([drawn.update(listOfScene()), drawn.update(listOfScene())]).toEqual([true, false]);
});
