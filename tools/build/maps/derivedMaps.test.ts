/*
 * Reads the built maps once and compares derived ones with the maps whose layout they share. The
 * first test looks at theme, interactive objects and start point, the second at how many foes a
 * group expands to.
 */
import { expect, test } from 'vitest';
import { TileMap } from '../../../src/engine/maps/TileMap.ts';
import { readMaps } from '../maps.ts';

const maps = readMaps();
const mapOf = (id: number) => new TileMap(maps.get(id)!);
const objectsOf = (id: number, layer: string) => mapOf(id).objectLayers.find(({ name }) => name === layer)!.objects;
const namesOf = (id: number, layer: string) => objectsOf(id, layer).map(({ name }) => Number(name));

test.each([
  { id: 240, source: 210, isMirrored: true, theme: 'tumblesand', objects: [32, 34, 304, 994] },
  { id: 261, source: 231, isMirrored: true, theme: 'cogwick', objects: [48, 49, 406] },
  { id: 283, source: 223, isMirrored: false, theme: 'nightpetal', objects: [65, 67] },
  { id: 300, source: 210, isMirrored: true, theme: 'hollow_star', objects: [80, 82, 310] },
])('map $id has the layout of map $source, and the look and objects of its world', (row) => {
  const { width, data } = mapOf(row.id);
  expect(data.properties?.theme).toBe(row.theme);
  // Sorted as numbers, since the default sort compares text and would put 304 before 32.
  expect(namesOf(row.id, 'interact').sort((a, b) => a - b)).toEqual(row.objects);
  const [start] = objectsOf(row.source, 'start_pos');
  const mirrored = { name: String(1 - Number(start.name)), x: width - start.x, y: start.y };
  expect(objectsOf(row.id, 'start_pos')[0]).toEqual(row.isMirrored ? mirrored : start);
});

test('a group has six foes where its kind swarms in that world, else four', () => {
  const count = (id: number, foe: number) => namesOf(id, 'enemy').filter((name) => name === foe).length;
  // Both maps have the same groups of the third kind: Gullets swarm, the foes of Fizzbog do not.
  const groups = count(210, 103) / 6;
  // Without a group on map 210 the next check would compare 0 with 0 and prove nothing.
  expect(groups).toBeGreaterThan(0);
  // Foe ids rise by 100 per world, so 103 becomes 703 six worlds on.
  expect(count(270, 703)).toBe(4 * groups);
});
