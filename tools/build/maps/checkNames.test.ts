/*
 * Gives checkNames one made-up map and one script, and expects the whole list of faults in order:
 * first the layers, then the events that no trigger names.
 */
import { expect, test } from 'vitest';
import { script } from '../../../content/scripts/kit/index.ts';
import type { MapData, ObjectLayer } from '../../../src/engine/maps/TileMap.ts';
import { checkNames } from './checkNames.ts';

test('what the game would leave out is named', () => {
  const layer = (name: string, ...names: string[]): ObjectLayer => ({
    kind: 'objects',
    name,
    objects: names.map((object) => ({ name: object, x: 0, y: 0 })),
  });
  // The stub returns 7 for every table, so "7" passes and "8" does not. "decor" is exempt from
  // name checks, hence its empty name.
  const layers = [layer('interact', '7', '8'), layer('collections', '7'), layer('decor', ''), layer('script', 'lake')];
  const map: MapData = { columns: 0, rows: 0, tileWidth: 0, tileHeight: 0, tiles: [], layers };
  expect(checkNames(new Map([[3, map]]), { keys: () => [7] }, [script('Area', { lake: [], lane: [] })])).toEqual([
    'map 3, layer interact: there is no "8"',
    'map 3: the game has no layer "collections"',
    'script Area: no map has a trigger "lane"',
  ]);
});
