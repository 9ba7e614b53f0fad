import { expect, test } from 'vitest';
import { GD } from '../../base/define/GD.ts';
import { EnemyFormula } from './EnemyFormula.ts';
import { aggroRadius, depthBeside, getAvailableSkill, levelBand, NO_SKILL, resistFactors } from './rules.ts';

const { BuffType } = GD;

test('values grow in a line, or by steps with a line between', () => {
  expect(EnemyFormula.calLinear(100, 2, 25, 1.5)).toBe(225);
  expect([20, 25, 30].map((level) => EnemyFormula.calExp(100, 2, 10, level))).toEqual([400, 600, 800]);
});

test.each([
  [{}, 420],
  [{ isCamp: true }, 870],
  [{ isMaze: true }, 720],
  [{ isMaze: true, isSiege: true }, 60_120],
  [{ isSiege: true }, 420],
])('the aggro radius in %o is %d', (setting, radius) => {
  expect(aggroRadius(300, 120, { isCamp: false, isMaze: false, isSiege: false, ...setting })).toBe(radius);
});

test.each([
  { why: 'too few attacks counted', gap: 50, cooldowns: [0, 0, 0], counts: [0, 2, 0], chosen: 0 },
  { why: 'the first that is ready wins', gap: 50, cooldowns: [0, 0, 0], counts: [0, 3, 5], chosen: 1 },
  { why: 'one is cooling down', gap: 50, cooldowns: [0, 0.1, 0], counts: [0, 3, 5], chosen: 2 },
  { why: 'only the longest reaches', gap: 250, cooldowns: [0, 0, 0], counts: [0, 3, 5], chosen: 2 },
  { why: 'nothing ready reaches', gap: 80, cooldowns: [0, 0, 0], counts: [0, 0, 0], chosen: NO_SKILL },
])('skill choice: $why', ({ gap, cooldowns, counts, chosen }) => {
  const skills = [
    { range: 80, countCD: 0 },
    { range: 200, countCD: 3 },
    { range: 400, countCD: 5 },
  ];
  expect(getAvailableSkill(skills, cooldowns, counts, gap)).toBe(chosen);
});

test.each([
  [[BuffType.Poison, 50, -1, 100], BuffType.Poison, { rate: 0.5, duration: 1 }],
  [[BuffType.Poison, 50, -1, 100], BuffType.Stun, null],
  [[-1, 75, BuffType.Burn, 0], BuffType.Burn, { rate: 1, duration: 1 }],
  [[-1, 75], BuffType.Freeze, { rate: 1, duration: 0.25 }],
  [[-1, 75], BuffType.AttDown, { rate: 1, duration: 1 }],
  [[], BuffType.Stun, { rate: 1, duration: 1 }],
])('the resist list %j against buff type %d leaves %o', (resist, type, factors) => {
  expect(resistFactors(resist, type)).toEqual(factors);
});

test('a level belongs to the first bound that holds it, and to band 0 above all', () => {
  expect([20, 35, 60, 70].map((level) => levelBand([20, 40, 60], level))).toEqual([0, 1, 2, 0]);
});

test('draws enemies that would cover their target behind it, in their own order', () => {
  const hero = { x: 0, y: 500 };
  const [near, farther, clear] = [470, 430, 380].map((y) => depthBeside({ x: 20, y }, hero));
  expect(near).toBeLessThan(farther);
  expect(farther).toBeLessThan(-hero.y);
  expect(clear).toBe(-380);
});
