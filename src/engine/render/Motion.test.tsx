import { beforeEach, expect, it } from 'vitest';
import { Component } from '../core/Component.ts';
import { type Engine, startEngine } from '../core/Engine.ts';
import type { Node } from '../core/Node.ts';
import { createTestPlatform } from '../platform/testPlatform.ts';
import { instantiate } from '../prefab/Prefab.ts';
import { Motion } from './Motion.ts';

let game: Engine;
let motion: Motion;

beforeEach(() => {
  game = startEngine(createTestPlatform());
  motion = game.motion = new Motion();
});

/** Goes by this much in each step. */
class Walk extends Component {
  way = 12;
  protected override update() {
    this.node.x += this.way;
  }
}

const walker = (way: number): Node => game.scene.addChild(instantiate(<node children={<Walk way={way} />} />));

/** Where the node is seen in each of some frames. */
function seen(node: Node, rate: number, frames = 6): number[] {
  return Array.from({ length: frames }, () => {
    game.step(1 / rate);
    let x = Number.NaN;
    const { x: place } = node;
    motion.at(game.share, () => {
      x = node.x;
    });
    expect(node.x).toBe(place);
    return Math.round(x * 10) / 10;
  });
}

it.each([
  [30, [24, 48, 72, 96, 120, 144]],
  [60, [12, 24, 36, 48, 60, 72]],
  [120, [6, 12, 18, 24, 30, 36]],
  [144, [5, 10, 15, 20, 25, 30]],
])('shows an even movement at %i pictures a second', (rate, places) => {
  expect(seen(walker(12), rate)).toEqual(places);
});

it('stays even where a fast display leaves out every third picture', () => {
  const node = walker(12);
  expect([120, 60, 120, 60, 120, 60].flatMap((rate) => seen(node, rate, 1))).toEqual([6, 18, 24, 36, 42, 54]);
});

it('shows a jump as a jump, and at once what a touch has moved', () => {
  expect(seen(walker(500), 120, 4)).toEqual([500, 500, 1000, 1000]);
  const list = walker(0);
  game.step(1 / 120);
  list.x = 80;
  expect(seen(list, 120, 1)).toEqual([80]);
});
