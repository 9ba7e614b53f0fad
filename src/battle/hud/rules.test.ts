import { describe, expect, it } from 'vitest';
import { intersects } from '../../engine/index.ts';
import { bossProgress } from './bossProgress.ts';
import { reachOf } from './clearView.ts';
import { offerPlaces } from './offerPlaces.ts';

it.each([
  ['no damage', 0, [100, 300], 0, 0],
  ['between two stars', 200, [100, 300], 1, 0.75],
  ['beyond the last star', 999, [100, 300], 2, 1],
  ['equal thresholds', 100, [100, 100], 1, 1],
])('the reward bar of a boss run with %s', (_, damage, thresholds, reached, share) => {
  expect(bossProgress(damage, thresholds, reached)).toBe(share);
});

describe.each([
  ['the design size', { width: 688, height: 1208 }],
  ['a tall phone', { width: 688, height: 1400 }],
  ['a tablet', { width: 928, height: 1208 }],
])('on %s', (_, area) => {
  it('up to 13 offers stay on the screen, apart from each other and out of the middle', () => {
    const middle = { x: area.width / 2 - 200, y: -area.height / 2 - 242, width: 400, height: 500 };
    for (let count = 1; count <= 13; count++) {
      const { scale, places } = offerPlaces(count, area);
      const size = 100 * scale;
      const rects = places.map(({ x, y }) => ({ x: x - size / 2, y: y - size / 2, width: size, height: size }));
      for (const [index, rect] of rects.entries()) {
        expect([middle, ...rects.slice(0, index)].filter((other) => intersects(rect, other))).toEqual([]);
        expect(rect.x >= 0 && rect.x + size <= area.width && rect.y >= -area.height).toBe(true);
      }
    }
  });

  it('ten offers keep to the edges, where they hide no price of a house', () => {
    const distances = offerPlaces(10, area).places.map(({ x }) => Math.min(x, area.width - x));
    expect(Math.max(...distances)).toBeLessThan(60);
  });
});

const TASK = { x: 16, y: 852, width: 296, height: 120 };
const OFFER = { x: 22, y: 736, width: 100, height: 100 };
const GATE = { x: 600, y: 38, width: 100, height: 100 };
const MAGICS = [380, 268, 156].map((y) => ({ x: 600, y, width: 100, height: 100 }));

it.each([
  ['a phone', 720, 1280, [TASK, OFFER, GATE], { left: 122, right: 0, bottom: 138, top: 428 }],
  ['a wide window', 1600, 1280, [TASK, OFFER, GATE], { left: 312, right: 0, bottom: 138, top: 0 }],
  ['a tall phone, one below the other', 720, 1560, [GATE, ...MAGICS], { left: 0, right: 120, bottom: 138, top: 0 }],
])('the buttons leave as much of the picture free as they can, on %s', (_, width, height, buttons, edges) => {
  expect(reachOf(buttons, { width, height })).toEqual(edges);
});
