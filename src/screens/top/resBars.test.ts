import { expect, test } from 'vitest';
import { rowsOf } from '../../record/rowsOf.ts';
import { setRealTables } from '../../record/testKit.ts';
import { TOP_ITEMS } from './resBars.ts';

test('the material that levels each relic has a top bar', async () => {
  await setRealTables();
  const materials = rowsOf('RemainsData').map(({ costResId }) => costResId);
  expect(materials).not.toEqual([]);
  expect(TOP_ITEMS).toEqual(expect.arrayContaining(materials));
});
