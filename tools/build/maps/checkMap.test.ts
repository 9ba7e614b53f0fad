import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { TOWN } from '../../../content/tables/kit/fieldMaps.ts';
import { drawnPictures } from '../art.ts';
import { buildMap, readMaps } from '../maps.ts';
import { checkMap } from './checkMap.ts';
import type { TiledFile, TiledObject } from './tiled.ts';

const [GRASS, WATER] = [1, 3];
const PUDDLE_LANE = 1;

interface Draft {
  width: number;
  tiles: number[];
  objects: Record<string, TiledObject[]>;
}

function faultsAfter(edit: (draft: Draft) => unknown, id: number): string {
  const file = `content/maps/${id}.tmj`;
  const map: TiledFile = JSON.parse(readFileSync(file, 'utf8'));
  const draft: Draft = { width: map.width, tiles: [], objects: {} };
  for (const layer of map.layers) {
    if (layer.type === 'objectgroup') draft.objects[layer.name] = layer.objects;
    else if (typeof layer.data !== 'string') draft.tiles = layer.data;
  }
  edit(draft);
  return checkMap(id, buildMap(file, map)).join('\n');
}

const move = (object: TiledObject, { x, y }: TiledObject, across: number) =>
  Object.assign(object, { x: x + across, y });

test.each<[string, (draft: Draft) => unknown, RegExp, map?: number]>([
  [
    'a river without a bridge',
    ({ tiles, width }) => tiles.fill(WATER, 7 * width, 8 * width),
    /interact "1" .* reached/,
  ],
  ['foes by a portal', ({ objects }) => move(objects.enemy[0], objects.interact[0], 500), /5 tiles of interact "0"/],
  ['foes by a start point', ({ objects }) => move(objects.enemy[0], objects.start_pos[1], 500), /4 tiles of start_pos/],
  ['foes by a chest', ({ objects }) => move(objects.enemy[0], objects.chest[0], 250), /2.5 tiles of chest/],
  ['two groups side by side', ({ objects }) => move(objects.enemy[0], objects.enemy[1], 350), /3 tiles of another/],
  ['two groups in one place', ({ objects }) => move(objects.enemy[0], objects.enemy[1], 10), /3 tiles of another/],
  ['guards of an early elite', ({ objects }) => move(objects.enemy[7], objects.enemy[6], 90), /4 tiles of an elite/],
  ['start points out of order', ({ objects }) => objects.start_pos.reverse(), /start point 1 is not beside portal 0/],
  ['a portal under the display', ({ objects }) => Object.assign(objects.interact[1], { y: 400 }), /near to the edge/],
  ['a missing portal', ({ objects }) => objects.interact.pop(), /object 14 is missing/],
  ['a portal of other maps', ({ objects }) => Object.assign(objects.interact[0], { name: '7' }), /7 belongs to other/],
  ['a foe of another world', ({ objects }) => Object.assign(objects.enemy[0], { name: '101' }), /another world/],
  ['a foe that nobody made', ({ objects }) => Object.assign(objects.enemy[0], { name: '9' }), /there is no foe 9;/],
  ['no spot for the chest', ({ objects }) => objects.chest.splice(0), /chest has no spot/],
  [
    'an empty lawn',
    ({ tiles, width, objects }) => {
      for (let row = 1; row < 19; row++) tiles.fill(GRASS, row * width + 1, (row + 1) * width - 1);
      objects.decor.length = 0;
    },
    /is bare ground/,
  ],
  ['a house without a spot', ({ objects }) => objects.interact.splice(1, 1), /house 2401 has no spot/, TOWN],
  ['a house on a lane', ({ objects }) => move(objects.interact[1], objects.start_pos[1], 0), /behind .*2401/, TOWN],
])('reports %s', (_, edit, fault, map = PUDDLE_LANE) => {
  expect(faultsAfter(edit, map)).toMatch(fault);
});

test('every map is sound, and all that stands on it is drawn', () => {
  const drawn = drawnPictures();
  for (const [id, map] of readMaps()) {
    expect(checkMap(id, map)).toEqual([]);
    const objects = map.layers.flatMap((layer) => (layer.kind === 'objects' ? layer.objects : []));
    expect(objects.filter(({ type }) => type && !drawn.has(`texture/${type}`))).toEqual([]);
  }
});
