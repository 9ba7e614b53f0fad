/*
 * Builds heaps from pairs given to the constructor and pairs pushed afterwards, then empties them
 * to compare the order of the keys.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import AscendingHeap, { Heap } from './Heap.ts';

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
});

test('pairs come out by their keys', () => {
  const keys = [5, 1, 3, 9, 1, 7, 0, 8];
  const pairs = keys.map((key) => ({ key, value: `v${key}` }));
  const ascending = new AscendingHeap<string>(pairs.slice(0, 4));
  for (const { key, value } of pairs.slice(4)) ascending.push(key, value);
  expect([ascending.count, ascending.peek()]).toEqual([8, { key: 0, value: 'v0' }]);
  // Nine calls for eight pairs: the last meets an empty heap and gives null.
  const taken = Array.from({ length: 9 }, () => ascending.shift());
  // Both pairs with key 1 are equal, so their mutual order cannot matter.
  expect(taken).toEqual([...pairs.sort((a, b) => a.key - b.key), null]);

  const longest = new Heap<string, number>((a, b) => b.length - a.length);
  for (const word of ['a', 'abc', 'ab']) longest.push(word, 0);
  expect([longest.shift()?.key, longest.shift()?.key]).toEqual(['abc', 'ab']);
});
