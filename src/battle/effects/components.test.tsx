import { beforeEach, expect, it, vi } from 'vitest';
import { GMusic } from '../../base/audio/GMusic.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import {
  Animation,
  at,
  type Child,
  engine,
  instantiate,
  type Node,
  Prefab,
  Skeleton,
  startEngine,
} from '../../engine/index.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { AddEffectGroup } from './AddEffectGroup.ts';
import { CptArrow } from './CptArrow.ts';
import { CptBreath } from './CptBreath.ts';
import { EffectSound } from './EffectSound.ts';
import { RotationAnim } from './RotationAnim.ts';
import { SpineEnd } from './SpineEnd.ts';

const add = (tree: Child): Node => engine.scene.addChild(instantiate(tree));
const play = (seconds: number): void => {
  for (let left = Math.round(seconds * 100); left > 0; left--) engine.step(0.01);
};

beforeEach(() => {
  startEngine(createTestPlatform());
});

it.each([
  [
    ['a', 'b'],
    ['a 110', 'a 120', 'b 95', 'a 110', 'a 120', 'b 95'],
  ],
  [['a'], []],
])('effect groups named %j fire %j', (names, expected) => {
  const fired: string[] = [];
  GConfig.onEvent(GD.OnMessage.AddGameEffect, (name, position) => fired.push(`${name} ${position?.x}`));
  add(
    <node x={1000}>
      <node x={100}>
        <AddEffectGroup arrName={names} arrNode={[at('first'), at('second')]} interval={1} repeatMax={2} />
        <node name="first">
          <node x={10} />
          <node x={20} />
        </node>
        <node name="second" x={-5}>
          <node />
        </node>
      </node>
    </node>,
  );
  play(8);
  expect(fired).toEqual(expected);
});

it('a skeleton effect ends with its default clip', () => {
  const figure = new Prefab('game', 'figure', () => (
    <node>
      <Animation clips={{ play: { seconds: 0.5, tracks: {} } }} />
    </node>
  ));
  const node = add(
    <node>
      <Skeleton skeletonData={figure} />
      <SpineEnd />
    </node>,
  );
  play(0.4);
  expect(node.isValid).toBe(true);
  play(0.2);
  expect(node.isValid).toBe(false);
});

it('a breath starts again from the first scale, not from one caught halfway', () => {
  const node = add(
    <node scale={2}>
      <CptBreath />
    </node>,
  );
  play(0.3);
  node.active = false;
  node.active = true;
  play(0.3);
  expect(node.scale).toBeCloseTo(1.8, 1);
});

it('an arrow bobs to the left and back while a decoration turns clockwise', () => {
  const node = add(
    <node x={100}>
      <CptArrow />
      <RotationAnim speed={2} />
    </node>,
  );
  play(0.25);
  expect([node.x, node.angle].map(Math.round)).toEqual([90, -45]);
  play(0.25);
  expect(node.x).toBeCloseTo(100, 0);
});

it('sounds a little different each time, or equal blows would tick', () => {
  const played = vi.spyOn(GMusic, 'playSeWithProtect').mockImplementation(() => {});
  for (let i = 0; i < 20; i++) {
    add(
      <node>
        <EffectSound sound="se_hit" />
      </node>,
    );
  }
  const rates = played.mock.calls.map(([, rate = 1]) => rate);
  played.mockRestore();
  expect(new Set(rates).size).toBe(20);
  expect(Math.max(...rates.map((rate) => Math.abs(rate - 1)))).toBeLessThan(0.07);
});
