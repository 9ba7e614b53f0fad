import { expect, it } from 'vitest';
import talents from '../../../content/tables/TalentAdvData.ts';
import { dreamTree } from './dreamTree.ts';
import { slotOf } from './trackLayout.ts';

it('winds the top track through its rows', () => {
  expect(Array.from({ length: 13 }, (_, id) => slotOf(id))).toEqual([0, 1, 2, 5, 4, 3, 6, 7, 8, 11, 10, 9, 12]);
});

it('has one node in the advanced tree for each row, and each branch grows from its own world', () => {
  const tree = dreamTree();
  const worldOf = (id: number) => talents.rows.find((row) => row.id === id)?.fun;
  expect(tree.map(({ id }) => id).sort((a, b) => a - b)).toEqual(talents.rows.map(({ id }) => id));
  expect(tree.filter(({ before }) => !before).map(({ id }) => id)).toEqual([0]);
  const branches = tree.filter(({ id }) => id >= 10 && id < 50);
  expect(branches.filter(({ id, before }) => worldOf(id) !== worldOf(before?.id ?? -1))).toEqual([]);
});
