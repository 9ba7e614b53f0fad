import { beforeEach, expect, test } from 'vitest';
import { type Engine, startEngine } from '../core/Engine.ts';
import { Node } from '../core/Node.ts';
import { createTestPlatform } from '../platform/testPlatform.ts';
import { instantiate, Prefab } from '../prefab/Prefab.ts';
import { Animation, CLIP_FINISHED } from './Animation.ts';
import type { Clip } from './Clip.ts';
import { Skeleton } from './Skeleton.ts';

const clips: Record<string, Clip> = {
  wave: {
    seconds: 1,
    tracks: {
      arm: {
        angle: [
          [0, 0],
          [0.5, 90, 'linear'],
          [1, 0, 'linear'],
        ],
      },
      'hat/feather': { y: [[0, 5]] },
      tail: { y: [[0, 5]] },
    },
  },
  grow: {
    seconds: 0.5,
    tracks: {
      '': {
        scaleX: [
          [0, 1],
          [0.5, 2, 'linear'],
        ],
        opacity: [[0, 100]],
      },
    },
  },
};

const figure = new Prefab('game', 'spine/figure', () => (
  <node scaleX={-1}>
    <Animation clips={clips} auto="wave" />
    <node name="arm" angle={10} />
    <node name="hat">
      <node name="feather" y={20} />
    </node>
  </node>
));

let game: Engine;
let node: Node;
let player: Animation;
const ended: string[] = [];

const play = (seconds: number) => {
  for (let i = 0; i < Math.round(seconds * 20); i++) game.step(1 / 20);
};

beforeEach(() => {
  game = startEngine(createTestPlatform());
  node = game.scene.addChild(instantiate(figure));
  player = node.getComponent(Animation) as Animation;
  ended.length = 0;
  node.on(CLIP_FINISHED, (name: string) => ended.push(name));
  play(0.05);
});

const angle = () => Math.round(node.child('arm')?.angle ?? Number.NaN);
const feather = () => node.find('feather')?.y;

test('plays the clip of its node around the places at rest, again and again', () => {
  player.play('wave', true);
  play(0.5);
  expect([angle(), feather()]).toEqual([100, 25]);
  play(0.75);
  expect([angle(), ended]).toEqual([55, []]);
});

test('tells the end of a clip that does not repeat, and another one begins from rest', () => {
  expect(player.play('nothing')).toBe(false);
  player.play('grow');
  expect([angle(), feather(), node.opacity]).toEqual([10, 20, 100]);
  play(0.25);
  expect(node.scaleX).toBeCloseTo(-1.5);
  play(0.5);
  expect([node.scaleX, ended, player.isPlaying]).toEqual([-2, ['grow'], false]);
  player.play('wave', false, 0.5);
  expect([node.scaleX, node.opacity, angle()]).toEqual([-1, 255, 100]);
});

test('plays at first what its creator has asked for', () => {
  const made = instantiate(figure);
  made.getComponent(Animation)?.play('grow');
  game.scene.addChild(made);
  play(0.5);
  expect(made.scaleX).toBe(-2);
});

test('follows the speed of the game, and goes on after a pause where it stood', () => {
  game.timeScale = 2;
  const world = game.scene.addChild(new Node());
  world.addChild(node);
  player.play('grow', true);
  play(0.1);
  expect(node.scaleX).toBeCloseTo(-1.4);
  world.active = false;
  play(1);
  world.active = true;
  expect(node.scaleX).toBeCloseTo(-1.4);
  play(0.1);
  expect(node.scaleX).toBeCloseTo(-1.8);
});

test('can be held at any moment of a clip', () => {
  player.play('wave', false, 0.25);
  player.pause();
  play(1);
  expect([angle(), ended]).toEqual([55, []]);
  player.resume();
  play(0.25);
  expect(angle()).toBe(100);
  player.stop();
  play(1);
  expect([angle(), ended]).toEqual([10, []]);
});

test('a skeleton shows one figure at a time and plays its clips', () => {
  const stand = game.scene.addChild(
    instantiate(
      <node>
        <Skeleton skeletonData={figure} />
      </node>,
    ),
  );
  const skeleton = stand.getComponent(Skeleton) as Skeleton;
  stand.on(CLIP_FINISHED, (name: string) => ended.push(name));
  expect([skeleton.setAnimation('grow'), skeleton.setAnimation('swim')]).toEqual([true, false]);
  play(0.6);
  expect(ended).toEqual(['grow']);
  const twin = game.scene.addChild(instantiate(stand));
  twin.on(CLIP_FINISHED, (name: string) => ended.push(`twin ${name}`));
  expect([twin.children.length, twin.getComponent(Skeleton)?.setAnimation('grow')]).toEqual([1, true]);
  play(0.6);
  expect(ended).toEqual(['grow', 'twin grow']);
  skeleton.skeletonData = null;
  play(0.1);
  expect([stand.children.length, skeleton.setAnimation('grow')]).toEqual([0, false]);
});
