import { expect, it } from 'vitest';
import { barFill } from './bountyRules.ts';

it.each([
  [0, 0],
  [50, 0.1],
  [100, 0.2],
  [400, 0.5],
  [700, 0.8],
  [720, 0.9],
  [740, 1],
  [770, 1],
])('fills the bar at %i points to %f', (points, fill) => {
  expect(barFill(points, [100, 300, 500, 700, 740])).toBeCloseTo(fill);
});
