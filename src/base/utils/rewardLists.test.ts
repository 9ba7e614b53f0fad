/*
 * Checks how rewards are collected into lists and merged, how pooled rows display data, and how
 * numbers add up in a map. The functions under test change the list, pool or map they are given,
 * except `mergeRes`, which must leave its input alone.
 */
import { expect, test, vi } from 'vitest';
import { Component, Node } from '../../engine/index.ts';
import { GD } from '../define/GD.ts';
import {
  addMapValue,
  addResInfoByParam,
  initItemArray,
  initItemIterator,
  mergeRes,
  type ResInfo,
} from './rewardLists.ts';

const { Item, Hero, Equip, Card, TimeItem, Null } = GD.ResType;

test('counted kinds are summed, pieces stand for themselves', () => {
  const list: ResInfo[] = [];
  for (const [type, id, count] of [
    [Item, 1, 5],
    [Equip, 203, 1],
    [Hero, 1, 0],
    [Item, 1, 3],
    [Equip, 203, 1],
    [TimeItem, 0, 7],
    [Hero, 1, 2],
    [Card, 2, 1],
    [Card, 2, 1],
  ] as const) {
    expect(addResInfoByParam(type, id, count, list)).toBe(list);
  }
  // The hero stands before the second equip because its count of 0 already made an entry, to which
  // the later 2 was added.
  expect(list.map(({ type, id, count }) => [type, id, count])).toEqual([
    [Item, 1, 8],
    [Equip, 203, 1],
    [Hero, 1, 2],
    [Equip, 203, 1],
    [TimeItem, 0, 7],
    [Card, 2, 1],
    [Card, 2, 1],
  ]);
});

test('what is no gain changes nothing and is written to the log', () => {
  const written = vi.spyOn(console, 'error').mockImplementation(() => {});
  // A null kind, a fraction and a negative count are each refused; without a list argument the
  // result is a new empty one.
  expect([addResInfoByParam(Null, 1, 1), addResInfoByParam(Item, 1, 1.5), addResInfoByParam(Item, 1, -1)]).toEqual([
    [],
    [],
    [],
  ]);
  expect(written).toHaveBeenCalledTimes(3);
});

test('merging sums every kind and leaves the list as it was', () => {
  const list: ResInfo[] = [
    { type: Equip, id: 203, count: 1, extra: [4, 203] },
    { type: Item, id: 203, count: 2 },
    { type: Equip, id: 203, count: 1, extra: [5, 203] },
  ];
  // A deep copy, so that a change inside an entry would show as well.
  const before = structuredClone(list);
  // Kind and id together decide what is merged, so the item 203 stays apart. The strict comparison
  // also demands that `extra` is absent, not merely undefined.
  expect(mergeRes(list)).toStrictEqual([
    { type: Equip, id: 203, count: 2 },
    { type: Item, id: 203, count: 2 },
  ]);
  expect(list).toEqual(before);
});

class Row extends Component {
  text = '';
}

test.each([
  ['an array', (pool: Row[], data: string[], make: () => Row) => initItemArray(pool, data, write, make)],
  ['a sequence', (pool: Row[], data: string[], make: () => Row) => initItemIterator(pool, new Set(data), write, make)],
])('rows show %s, are reused and replaced when destroyed', (_, fill) => {
  const make = vi.fn(() => new Node('row').addComponent(Row));
  const shown = () => pool.filter((row) => row.node.active).map((row) => row.text);
  const pool: Row[] = [];
  fill(pool, ['a', 'b', 'c'], make);
  const [first] = pool;
  fill(pool, ['d'], make);
  // The two spare rows stay in the pool, inactive, for later use.
  expect([shown(), pool.length, pool[0] === first]).toEqual([['d'], 3, true]);

  pool[1].destroy();
  fill(pool, ['e', 'f', 'g', 'h'], make);
  // Three rows were made at first, then one for the destroyed row and one for the fourth text.
  expect([shown(), make.mock.calls.length]).toEqual([['e', 'f', 'g', 'h'], 5]);
});

function write(row: Row, text: string): void {
  row.text = text;
}

test('numbers add up in a map unless they replace', () => {
  const map = new Map([['a', 2]]);
  addMapValue(map, 'a', 3);
  addMapValue(map, 'b', 4);
  addMapValue(map, 'c', 0);
  // Adding 0 under a new key makes no entry.
  expect([...map]).toEqual([
    ['a', 5],
    ['b', 4],
  ]);
  addMapValue(map, 'a', 1, true);
  addMapValue(map, 'b', 0, true);
  // Replacing by 0 has no effect either, so "b" keeps its 4.
  expect([...map.values()]).toEqual([1, 4]);
});
