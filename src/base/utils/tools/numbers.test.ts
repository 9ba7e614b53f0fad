/*
 * Checks the shortening of numbers, bounds, the checks that log what they refuse, and bit flags.
 * The two shortening functions differ on purpose in the expected texts: numToKMB rounds its
 * decimals, getNumStr cuts them.
 */
import { expect, test, vi } from 'vitest';
import { JSTools } from '../JSTools.ts';

// 999,999 is divided once to 999.999, which is below 1000 and keeps the k, and only then rounded
// to 1000.00. Beyond billions there is no further suffix.
test.each([
  [999.9, '999'],
  [1234, '1.23k'],
  [999_999, '1000.00k'],
  [1_500_000, '1.50m'],
  [5e12, '5000.00b'],
])('%d is short for players: %s', (value, text) => {
  expect(JSTools.numToKMB(value)).toBe(text);
});

test.each([
  [999.99, '999'],
  [1099, '1.0k'],
  [12_345, '12.3k'],
  [1_099_999, '1.0m'],
])('%d in given units is %s', (value, text) => {
  expect(JSTools.getNumStr(value, [1000, 1_000_000], ['k', 'm'])).toBe(text);
});

// Dividing first could leave a whole tenth slightly too small, and cutting would then lose it.
test('whole tenths of a unit are never cut to the tenth below', () => {
  for (let tenths = 10; tenths < 10_000; tenths++) {
    const text = JSTools.getNumStr(tenths * 100, [1000], ['k']);
    expect(text).toBe(`${Math.floor(tenths / 10)}.${tenths % 10}k`);
  }
});

test('bounds', () => {
  expect([JSTools.setMinMax(5, 7, 9), JSTools.setMinMax(5, null, 3), JSTools.setMinMax(-5)]).toEqual([7, 3, -5]);
  // The upper bound is applied last, so 6 beats the lower bound 7; left out, it is 0.
  expect([JSTools.clampInt(5.9, 0, 9), JSTools.clampInt(5, 7, 6), JSTools.clampInt(5, 0)]).toEqual([5, 6, 0]);
  expect(JSTools.calcAddition(200, 50)).toBe(300);
  expect(JSTools.numWithComma(1_234_567.9)).toBe('1,234,567');
});

test('a refused number is written to the log unless the caller wants silence', () => {
  const written = vi.spyOn(console, 'error').mockImplementation(() => {});
  expect([JSTools.isNatural(0), JSTools.isPosInt(1), JSTools.isInteger(-1)]).toEqual([true, true, true]);
  expect([JSTools.isNatural(-1, false), JSTools.isPosInt(0, false)]).toEqual([false, false]);
  expect(written).not.toHaveBeenCalled();
  expect([JSTools.isNatural(-1), JSTools.isPosInt(0), JSTools.isInteger('1'), JSTools.isNatural(Number.NaN)]).toEqual([
    false,
    false,
    false,
    false,
  ]);
  // The first argument of each console call is skipped; the text comes second.
  expect(written.mock.calls.map(([, text]) => text)).toEqual([
    '(-1) is not natural number!!!',
    '(0) is not positive number!!!',
    '(1) is not integer!!!',
    '(NaN) is not natural number!!!',
  ]);
});

test('flags in words of 53 bits stay exact', () => {
  expect([JSTools.containEnum(0b110, 0b010), JSTools.containEnum(0b110, 0b011)]).toEqual([true, false]);
  const words: number[] = [];
  JSTools.setBoolArrArr53Value(words, 60, true);
  JSTools.setBoolArrArr53Value(words, 52, true);
  JSTools.setBoolArrArr53Value(words, 0, true);
  JSTools.setBoolArrArr53Value(words, 0, true);
  // Flag 60 falls into the second word as bit 60 - 53 = 7. Setting flag 0 twice must not add its
  // bit twice.
  expect(words).toEqual([2 ** 52 + 1, 2 ** 7]);
  JSTools.setBoolArrArr53Value(words, 52, false);
  // Flag 1000 would need word 18, and reading beyond the list gives false.
  expect([0, 52, 60, 1000].map((flag) => JSTools.getBoolArrArr53Value(words, flag))).toEqual([
    true,
    false,
    true,
    false,
  ]);
  // Within a single word a flag number above 52 is held at 52.
  expect(JSTools.getBoolArray53Value(2 ** 52, 99)).toBe(true);
});
