import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import { afterAll, expect, it } from 'vitest';
import { buildMap } from './maps.ts';

// On Windows, the system's temporary folder can be on another drive, where no relative path leads.
const folder = mkdtempSync('node_modules/.cache/maps-');
const file = join(folder, '1.tmj');
afterAll(() => rmSync(folder, { recursive: true }));

const [GRASS, SOLID] = [1, 5];
const MIRRORED = 0x80000000;

/** A map of three columns with these tiles, as the editor saves it. */
function save(...data: number[]): void {
  const source = relative(folder, 'content/maps/terrain.tsj');
  const map = JSON.parse(readFileSync('content/maps/1000.tmj', 'utf8'));
  const ground = { ...map.layers.find(({ name }: { name: string }) => name === 'ground'), data };
  const tilesets = [{ firstgid: 1, source }];
  writeFileSync(file, JSON.stringify({ ...map, width: 3, height: data.length / 3, tilesets, layers: [ground] }));
}

it.each([
  ['at the top', [SOLID, GRASS, SOLID, GRASS, GRASS, SOLID], 'column 1, row 0'],
  ['on the right', [SOLID, SOLID, SOLID, GRASS, GRASS, GRASS], 'column 2, row 1'],
  ['without a tile', [SOLID, SOLID, SOLID, GRASS, GRASS, 0], 'column 2, row 1'],
])('refuses a map that is open %s', (_, tiles, place) => {
  save(...tiles);
  expect(() => buildMap(file)).toThrow(
    `${file}: the top row and the right column have to be solid, but the tile in ${place}`,
  );
});

it('takes a mirrored tile for what it is, and names a file that is damaged', () => {
  save(SOLID, SOLID, SOLID + MIRRORED, GRASS + MIRRORED, GRASS, SOLID);
  const { tiles, layers } = buildMap(file);
  const [ground] = layers;
  const passes = ground.kind === 'tiles' ? ground.data.map((tile) => tiles[tile - 1]?.properties?.pass) : [];
  expect(passes).toEqual([1, 1, 1, 0, 0, 1]);
  writeFileSync(file, '{broken');
  expect(() => buildMap(file)).toThrow(file);
});
