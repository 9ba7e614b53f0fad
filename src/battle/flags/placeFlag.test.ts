import { expect, it } from 'vitest';
import { FlagShape, placeFlag } from './placeFlag.ts';

const { ELLIPSE, RECT } = FlagShape;
const place = (x: number, y: number, shape: FlagShape, zoom = 1) => {
  const flag = placeFlag({ x, y }, { width: 560, height: 940 }, zoom, shape);
  return flag && [flag.x, flag.y, flag.direction].map((value) => Math.round(value) + 0);
};

it.each([
  [900, 0, ELLIPSE, [240, 0, 0]],
  [0, 900, ELLIPSE, [0, 430, 90]],
  [-600, -600, ELLIPSE, [-170, -304, -135]],
  [200, 0, ELLIPSE, null],
  [0, 0, ELLIPSE, null],
  [-600, -600, RECT, [-240, -240, -135]],
  [100, -1000, RECT, [43, -430, -84]],
  [270, 460, RECT, null],
])('a target at %i, %i with shape %i gets the arrow %j', (x, y, shape, expected) => {
  expect(place(x, y, shape)).toEqual(expected);
});

it('counts more targets as out of view when zoomed in', () => {
  expect(place(200, 0, ELLIPSE, 1.5)).toEqual([240, 0, 0]);
});
