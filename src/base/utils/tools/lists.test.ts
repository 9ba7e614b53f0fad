/*
 * Checks the list helpers that change their argument in place, those that build new lists, and the
 * searches in sorted lists. The searches are compared with plain filter, indexOf and includes, for
 * values below, inside and above the list.
 */
import { expect, test, vi } from 'vitest';
import { JSTools } from '../JSTools.ts';

test('lists change in place', () => {
  const list = ['a', 'b', 'a'];
  JSTools.addElement(list, 'a');
  JSTools.addElement(list, 'c');
  JSTools.removeElement(list, 'a');
  JSTools.removeElement(list, 'x');
  expect(list).toEqual(['b', 'a', 'c']);
  // The list already holds three elements, so nothing is added or cut.
  JSTools.pushElement(list, 2, '-');
  JSTools.pushElement(list, 4, '-');
  JSTools.pushObjElement(list, 6, String);
  expect(list).toEqual(['b', 'a', 'c', '-', '4', '5']);
});

// Position 9 lies beyond the end and is never reached, so [3, 9] removes only "d". A negative
// first position is refused and logged, which is why the console is silenced.
test.each([
  [[1, 3], 'ace'],
  [[0, 4], 'bcd'],
  [[3, 9], 'abce'],
  [[], 'abcde'],
  [[-1], 'abcde'],
])('the positions %j are taken out of abcde', (indexes, left) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const list = [...'abcde'];
  JSTools.spliceArray(list, indexes);
  expect(list.join('')).toBe(left);
});

test('ranges, windows and map keys', () => {
  expect(JSTools.generateArray(-1, 2)).toEqual([-1, 0, 1, 2]);
  expect(JSTools.generateArray(2, 1)).toEqual([]);
  // The windows begin at 1 and 4; the next would begin at 7, which is the length.
  expect(JSTools.sliceArray([...'abcdefg'], 1, 3, 3).join('')).toBe('bcef');
  const map = new Map([
    [3, 'c'],
    [7, 'g'],
    [1, 'a'],
  ]);
  expect([JSTools.getMapMaxKey(map), JSTools.getMapMaxValue(map)]).toEqual([7, 'g']);
  expect([JSTools.getMapMaxKey(new Map()), JSTools.getMapMaxValue(new Map())]).toEqual([-1, null]);
});

test.each([9, 10, 11, 12, 40])('a sorted list of %i elements is searched alike', (length) => {
  // 0 0 0 2 2 2 4 4 4 …
  const sorted = Array.from({ length }, (_, i) => Math.floor(i / 3) * 2);
  for (let value = -1; value <= length; value++) {
    const place = sorted.filter((element) => element < value).length;
    expect(JSTools.searchInsert(sorted, value)).toBe(place);
    expect(JSTools.searchElement(sorted, value)).toBe(sorted.indexOf(value));

    const [index, found] = JSTools.indexOfSortedArray(sorted, value, (key, element) => key - element);
    expect(found).toBe(sorted.includes(value));
    // Among equal elements any index is accepted; a missing value must give its place of
    // insertion, such as 6 for the value 3.
    expect(found ? sorted[index] : index).toBe(found ? value : place);
  }
});
