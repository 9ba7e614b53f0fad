import { expect, test } from 'vitest';
import { facingAt } from '../fighters/geometry.ts';
import { damageToEnemy, extraPercent, reducedBy, shownAmount } from './damage.ts';
import { alongArc, alongBoomerang, fanAngle, turnTowards } from './flight.ts';
import { farthest, livingInReach, nearestFirst, weakest } from './targets.ts';

const ORIGIN = { x: 0, y: 0 };

test.each([
  [1, [90]],
  [2, [80, 90]],
  [3, [80, 90, 100]],
  [4, [70, 80, 90, 100]],
])('a fan of %i keeps one bullet on the aim', (count, angles) => {
  expect(angles.map((_, index) => fanAngle(90, index, count, 10))).toEqual(angles);
});

test.each([
  [0, 0, 0],
  [0.25, 50, 112.5],
  [0.5, 100, 150],
  [0.75, 150, 137.5],
  [1, 200, 100],
])('an arc uphill at %d of its flight', (progress, x, y) => {
  expect(alongArc({ ...ORIGIN }, ORIGIN, { x: 200, y: 100 }, 100, progress)).toEqual({ x, y });
});

test.each([
  [0.25, 150, 0],
  [0.5, 200, 0],
  [0.75, 150, 20],
  [1, 0, 80],
])('a boomerang whose owner has moved, at %d of its flight', (progress, x, y) => {
  expect(alongBoomerang({ ...ORIGIN }, ORIGIN, { x: 200, y: 0 }, { x: 0, y: 80 }, progress)).toEqual({ x, y });
});

test.each([
  [0, 90, 10],
  [0, -90, -10],
  [170, -150, 180],
  [175, -179, -179],
  [720, 5, 5],
])('a homing bullet at %i that wants %i turns the short way, to %i', (angle, wanted, turned) => {
  expect(turnTowards(angle, wanted, 10)).toBe(turned);
});

test('fighters keep their facing near the vertical', () => {
  expect([79, 80, 100, 101, 259, 260, 280, 281, -120].map(facingAt)).toEqual([1, 0, 0, -1, -1, 0, 0, 1, -1]);
});

test.each([
  [90, 30, '63'],
  [110, 45, '60'],
  [1, 60, '1'],
])('%i damage less %i percent shows as %s', (amount, percent, shown) => {
  expect(shownAmount(reducedBy(amount, percent))).toBe(shown);
});

test('the bonuses of a hit multiply', () => {
  expect(damageToEnemy(100, { rate: 2, extra: 50, critical: 200, boss: 10 })).toBeCloseTo(660);
});

test('only the first buff type that the target carries gives extra damage', () => {
  const target = { hasBuffType: (type: number) => type === 2 || type === 10 };
  expect(extraPercent([1, 30, 10, 40, 2, 50], target)).toBe(40);
  expect(extraPercent([1, 2], target)).toBe(0);
});

test('targets count with their hit radius, and ties keep the order of the list', () => {
  const fighter = (x: number, hp: number, hpMax: number, hitR = 0) => ({ node: { x, y: 0 }, hp, hpMax, hitR });
  const all = [
    fighter(130, 50, 500, 30),
    fighter(-60, 9, 10),
    fighter(60, 5, 10),
    fighter(10, 0, 10),
    fighter(131, 1, 99),
  ];
  const [big, left, right, , outside] = all;
  const inReach = livingInReach(all, ORIGIN, 100);
  expect(inReach).toEqual([big, left, right]);
  expect([farthest(inReach, ORIGIN), weakest(inReach)]).toEqual([big, big]);
  expect(nearestFirst(inReach, ORIGIN, 2)).toEqual([left, right]);
  expect(livingInReach(all, ORIGIN, -1)).toContain(outside);
});
