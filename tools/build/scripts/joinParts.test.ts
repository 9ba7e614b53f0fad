import { expect, it } from 'vitest';
import { lessons, ui } from '../../../content/scripts/kit/index.ts';
import { isWrittenInParts, joinParts } from './joinParts.ts';
import { readScripts } from './readScripts.ts';

it('joins the lessons of several files, those of one event in their order', () => {
  const parts = [lessons({ a: ui.finger('one'), b: ui.finger('two') }), lessons({ a: ui.finger('three') })];
  const joined = joinParts(parts).map(({ events }) =>
    events.map(({ name, orders }) => [name, ...orders.map(({ values }) => values[0])].join(' ')),
  );
  expect(joined).toEqual([['a one three', 'b two']]);
});

it('no two files of the tutorial set the same event tag', async () => {
  const owners = new Map<unknown, Set<string>>();
  for (const { file, events } of (await readScripts()).filter(isWrittenInParts)) {
    for (const { name, values } of events.flatMap(({ orders }) => orders)) {
      const isTag = name === 'order_setInt' && String(values[0]).startsWith('event[');
      if (isTag) owners.set(values[0], (owners.get(values[0]) ?? new Set<string>()).add(file));
    }
  }
  expect(owners.size).toBeGreaterThan(20);
  expect([...owners].filter(([, files]) => files.size > 1)).toEqual([]);
});
