import { expect, test } from 'vitest';
import { startEngine } from '../../../engine/index.ts';
import { createTestPlatform } from '../../../engine/platform/testPlatform.ts';
import { JSTools } from '../JSTools.ts';

test.each([
  ['1.0.10', '1.0.9', 1],
  ['1.0.9', '1.0.10', -1],
  ['v1.2', '1.2', 1],
  ['1.2', 'V1.2.0', -1],
  ['1.2.0', '1.2', 1],
  ['abc', '1.0', -1],
  ['1.0', 'x', 1],
  ['1.', '1', -1],
  ['', '', 1],
])('version "%s" against "%s" is %i', (a, b, result) => {
  expect(JSTools.compareVersion(a, b)).toBe(result);
});

test.each([
  ['abcdefgh', undefined, 'abcdefgh'],
  ['abcdefghij', undefined, 'abcdefgh...'],
  ['一二三四五', 0, '一二三四...'],
  ['a一b', 3, 'a一...'],
  ['ab😀😀', 5, 'ab😀...'],
  [null, 3, null],
])('the name %s in %s columns is %s', (text, max, short) => {
  expect(JSTools.getShortStr(text, max)).toBe(short);
});

test('empty texts and lists in texts', () => {
  expect([undefined, null, '', 'NULL', ' ', 'nulls'].map(JSTools.isNullStr)).toEqual([
    true,
    true,
    true,
    true,
    false,
    false,
  ]);
  const numbers = [0];
  JSTools.splitToNumber('1,2.5', ',', numbers);
  JSTools.splitToNumber('', ',', numbers);
  expect(numbers).toEqual([0, 1, 2.5]);
  const texts: string[] = [];
  JSTools.splitToString('a|b', '|', texts);
  JSTools.splitToString(null, '|', texts);
  expect(texts).toEqual(['a', 'b']);
});

test('identifiers have the given form and differ', () => {
  startEngine(createTestPlatform());
  const made = Array.from({ length: 200 }, JSTools.generateUUID);
  for (const id of made) expect(id).toMatch(/^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/);
  expect(new Set(made).size).toBe(200);
});

test.each([
  [59, '0min', '00:00:59', '00:59', '00:00', '00时00分'],
  [3600, '60min', '01:00:00', '60:00', '01:00', '01时00分'],
  [3601.9, '1h', '01:00:01', '60:01', '01:00', '01时00分'],
  [86_400, '24h', '24:00:00', '1440:00', '00:00', '00时00分'],
  [450_305, '5d', '125:05:05', '7505:05', '05:05', '05时05分'],
  [-5, '0min', '00:00:00', '00:00', '00:00', '00时00分'],
])('%d seconds as texts', (seconds, unit, hourly, minutely, daily, chinese) => {
  expect(JSTools.getTimeStr(seconds, ['min', 'h', 'd'])).toBe(unit);
  expect(JSTools.secondToHMC(seconds)).toBe(hourly);
  expect(JSTools.secondToMC(seconds)).toBe(minutely);
  expect(JSTools.secondToHM(seconds)).toBe(daily);
  expect(JSTools.secondToChHM(seconds)).toBe(chinese);
  expect(JSTools.secondToChHMC(seconds).join(':')).toBe(hourly);
});
