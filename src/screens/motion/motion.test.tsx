/*
 * Runs the four motion components on a test engine by hand-driven frames and compares positions,
 * fills and scales at chosen moments. Each test builds a small node tree with `add`, then moves
 * time on with `play`.
 */
import { beforeEach, expect, it } from 'vitest';
import { GD } from '../../base/define/GD.ts';
import { type Child, engine, instantiate, type Node, Sprite, startEngine } from '../../engine/index.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { CptEnter } from './CptEnter.ts';
import { CptLoad } from './CptLoad.ts';
import { CptPopUp } from './CptPopUp.ts';
import { UIPopupAnim } from './UIPopupAnim.ts';

const { Dir } = GD;

const add = (tree: Child): Node => engine.scene.addChild(instantiate(tree));
/**
 * Time passes in whole frames of 1/60 second, so 0.25 seconds are 15 steps.
 */
const play = (seconds: number): void => {
  for (let left = Math.round(seconds * 60); left > 0; left--) engine.step(1 / 60);
};

beforeEach(() => {
  startEngine(createTestPlatform());
});

// The starts follow from a screen of 720 by 1280: above is 200 + 1280 = 1480, the left is 100 -
// 720 = -620.
it.each([
  ['above', Dir.Up, 100, 1480],
  ['the right', Dir.Right, 820, 200],
  ['below', Dir.Down, 100, -1080],
  ['the left', Dir.Left, -620, 200],
  ['the left without a clear direction', Dir.RightUp, -620, 200],
])('slides in from %s', (_, direction, x, y) => {
  const node = add(
    <node x={100} y={200}>
      <CptEnter m_iDir={direction} m_iDelay={0.5} m_iTime={1} />
    </node>,
  );
  play(0.4);
  expect(node.position).toEqual({ x, y });
  play(0.6);
  // One second in, the delay of 0.5 is over and half of the move is done. The sum of x and y
  // covers both axes with one formula.
  expect(node.x + node.y).toBeCloseTo((x + y + 300) / 2);
  play(0.6);
  expect(node.position).toEqual({ x: 100, y: 200 });
});

it('goes round in three seconds while it is shown, from the start each time', () => {
  const node = add(
    <node>
      <Sprite type="filled" fillType="radial" />
      <CptLoad />
    </node>,
  );
  const sprite = node.getComponent(Sprite)!;
  const shown = () => [sprite.fillStart, sprite.fillRange].map((share) => Math.round(share * 1000) / 1000);
  // The pauses add up, so the last look is at 3.5 seconds, half a second into the second cycle.
  // Its range is 0.4 and not 0.875, because that cycle grows from 0.05 instead of the sprite's
  // initial 1.
  const seen = [0.5, 0.6, 0.25, 0.65, 0.6, 0.25, 0.65].map((seconds) => {
    play(seconds);
    return shown();
  });
  expect(seen).toEqual([
    [0.25, 0.875],
    [0.7, 0.61],
    [0.2, 0.26],
    [0.75, 0.4],
    [0.2, 0.61],
    [0.7, 0.26],
    [0.25, 0.4],
  ]);
  node.active = false;
  play(1);
  expect(shown()).toEqual([0.25, 0.4]);
  node.active = true;
  play(0.5);
  expect(shown()).toEqual([0.25, 0.575]);
});

it('jumps out of a point each time it appears, and quivers when asked', () => {
  const node = add(
    <node scale={3}>
      <CptPopUp />
    </node>,
  );
  // Each pass interrupts the pop at 1.2, and the next must begin at 0.3 again. The last enabling
  // starts the pop that ends at 1 below.
  for (let time = 0; time < 2; time++) {
    expect(node.scale).toBe(0.3);
    play(0.1);
    expect(node.scale).toBeCloseTo(1.2);
    node.active = false;
    node.active = true;
  }
  play(0.2);
  expect(node.scale).toBe(1);

  const quiver = node.addComponent(UIPopupAnim);
  play(0.1);
  expect(node.scale).toBeCloseTo(1.02);
  quiver.play();
  expect(node.scale).toBe(0.98);
  play(0.3);
  expect(node.scale).toBe(1);
});
