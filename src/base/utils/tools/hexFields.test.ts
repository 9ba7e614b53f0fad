/*
 * Checks the packing of small numbers into hexadecimal text: writing one element, reading all of
 * them, and using a text as a set. Literal cases fix the exact stored form, and a sweep over the
 * widths 1 to 24 compares it with a text built from binary strings.
 */
import { expect, test } from 'vitest';
import { JSTools } from '../JSTools.ts';

// In the last case element 1 covers bits 10 to 19, that is digits 2 to 4, "7ff". Clearing its ten
// bits leaves "400", whose top bit belongs to element 0.
test.each([
  // width, text, element, value, text afterwards
  [1, '', 5, 1, '04'],
  [1, '', 0, 1, '8'],
  [1, 'AFf', 0, 0, '2Ff'],
  [4, 'A5', 1, 15, 'Af'],
  [4, 'A5', 0, 0, '05'],
  [4, '', 9, 5, '0000000005'],
  [8, '', 2, 200, '0000c8'],
  [8, '0', 0, 300, '2c'],
  [8, '', 0, -1, 'ff'],
  [10, '017ff008', 1, 0, '01400008'],
])('%i bits of "%s": element %i becomes %i', (width, text, element, value, written) => {
  expect(JSTools.setValueToHexStr(text, element, value, width)).toBe(written);
});

test.each([
  [1, '04', [0, 0, 0, 0, 0, 1, 0, 0]],
  [1, 'a', [1, 0, 1, 0]],
  [4, '03AF', [0, 3, 10, 15]],
  [10, '017ff008', [5, 1023, 2]],
  [10, '01407', [5, 7]],
  [10, '', []],
])('%i bits of "%s" read %j', (width, text, values) => {
  expect(JSTools.hexStrToArray(text, width)).toEqual(values);
});

test('what the text does not hold reads as its digits or as 0', () => {
  expect(JSTools.getValueFromHexStr('a', 0, 8)).toBe(10);
  expect(JSTools.getValueFromHexStr('f', 3, 8)).toBe(0);
  expect(JSTools.getValueFromHexStr('', 7)).toBe(0);
});

test('every width packs, reads and rewrites without touching its neighbours', () => {
  expect(JSTools.arrayToHexStr([1, 0, 1, 1, 1])).toBe('b8');
  for (let width = 1; width <= 24; width++) {
    const values = Array.from({ length: 9 }, (_, i) => (0x9e3779b1 * (i + 1)) % 2 ** width);
    const text = JSTools.arrayToHexStr(values, width);
    // The expected text is built without the packing code; the last group of four is filled with
    // zeros on the right.
    const bits = values.map((value) => value.toString(2).padStart(width, '0')).join('');
    expect(text).toBe(
      (bits.match(/.{1,4}/g) ?? []).map((b) => Number.parseInt(b.padEnd(4, '0'), 2).toString(16)).join(''),
    );
    // At widths 1 and 2 the filling bits of the last digit read as extra elements, so the result
    // is cut to nine.
    expect(JSTools.hexStrToArray(text, width).slice(0, 9)).toEqual(values);

    const last = 2 ** width - 1;
    const changed = JSTools.setValueToHexStr(text, 4, last, width);
    expect(JSTools.hexStrToArray(changed, width).slice(0, 9)).toEqual(values.with(4, last));
  }
});

test('a text as a set keeps the order in which values came', () => {
  const add = (text: string, value: number) => JSTools.addElementFormHexStr(text, value, 10);
  const remove = (text: string, value: number) => JSTools.removeElementFormHexStr(text, value, 10);
  // Only the lowest ten bits of 1029 are stored, which leaves 5.
  expect([add('', 5), add('014', 7), add('01407', 7), add('', 1029)]).toEqual(['014', '01407', '01407', '014']);
  // A value that is absent returns the text untouched, capitals included, while a real removal
  // writes it anew in lower case.
  expect([remove('01407', 5), remove('014', 7), remove('01C', 9)]).toEqual(['01c', '014', '01C']);
  expect(JSTools.hexStrToArray(remove([9, 3, 7].reduce(add, ''), 3), 10)).toEqual([9, 7]);
});
