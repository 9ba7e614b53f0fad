import { expect, test } from 'vitest';
import { pullSpeed } from './decisions.ts';
import { swingDamage } from './Harvest.ts';
import { splitDamage } from './life.ts';

test.each([
  { amount: 30, reduction: 0, shield: 50, toShield: 30, toHp: 0 },
  { amount: 80, reduction: 0, shield: 50, toShield: 50, toHp: 30 },
  { amount: 100, reduction: 40, shield: 50, toShield: 50, toHp: 10 },
  { amount: 0.1, reduction: 50, shield: 0, toShield: 0, toHp: 0.1 },
])('a hit of $amount against $reduction % and a shield of $shield', ({ amount, reduction, shield, ...shares }) => {
  expect(splitDamage(amount, reduction, shield)).toEqual(shares);
});

test.each([
  [50, 25],
  [100, 100],
  [200, 400],
  [900, 400],
])('a hero %d away from the leader is pulled at %d', (away, speed) => {
  expect(pullSpeed(200, away, 50)).toBe(speed);
});

test.each([
  [2009, 1],
  [2010, 1.5],
  [2029, 1.5],
  [2030, 3],
  [2049, 3],
  [2050, 1],
])('a swing at a collection with drop table %d takes %d', (dropId, damage) => {
  expect(swingDamage(dropId, (talent) => (talent === 164 ? 50 : 200))).toBe(damage);
});
