import { beforeEach, expect, it, vi } from 'vitest';
import { at, engine, input, instantiate, type Node, startEngine } from '../../engine/index.ts';
import { middleOf, press, tap } from '../../engine/input/testInput.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { CptButton } from './CptButton.ts';

const clicked = vi.fn();

class BtnShop extends CptButton {
  override onClick(): void {
    clicked();
  }
}

let button: Node;
let face: Node;

/** Lets seconds pass and answers the size of the pressed node. */
const sizeAfter = (seconds: number): number[] => {
  for (let left = Math.round(seconds * 60); left > 0; left--) engine.step(1 / 60);
  return [face.scaleX, face.scaleY].map((scale) => Math.round(scale * 1000) / 1000);
};

beforeEach(() => {
  clicked.mockClear();
  startEngine(createTestPlatform());
  button = engine.scene.addChild(
    instantiate(
      <node x={300} y={300}>
        <BtnShop m_ndTarget={at('face')} />
        <node name="face" width={100} height={100} scaleX={-2} scaleY={2} />
      </node>,
    ),
  );
  face = button.find('face')!;
  engine.step(0);
});

it('shrinks under the finger and clicks when that is lifted over it, not elsewhere', () => {
  press(face);
  expect(sizeAfter(0.2)).toEqual([-1.9, 1.9]);
  input().up(1, 700, 1200);
  expect(clicked).not.toHaveBeenCalled();
  expect(sizeAfter(0.2)).toEqual([-2, 2]);

  tap(face);
  expect(clicked).toHaveBeenCalledOnce();
});

it('returns to its size however fast it is tapped, and two fingers are one click', () => {
  for (let time = 0; time < 5; time++) {
    press(face);
    press(face, 2);
    sizeAfter(0.03);
    const { x, y } = middleOf(face);
    input().up(1, x, y);
    input().up(2, x, y);
    expect(sizeAfter(0.03)[1]).toBeGreaterThanOrEqual(1.9);
  }
  expect(clicked).toHaveBeenCalledTimes(5);
  expect(sizeAfter(0.2)).toEqual([-2, 2]);
});

it('leaves its target alone once it is gone', () => {
  button.getComponent(CptButton)?.destroy();
  engine.step(0);
  tap(face);
  expect([clicked.mock.calls, sizeAfter(0.1)]).toEqual([[], [-2, 2]]);
});
