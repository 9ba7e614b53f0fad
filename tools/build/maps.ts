import { readFileSync, writeFileSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';
import { GROUND_THEMES, type GroundTheme, TERRAINS, type Terrain } from '../../content/art/ground/tiles.ts';
import type { MapData, MapObject, ObjectLayer, Tile, TileLayer } from '../../src/engine/maps/TileMap.ts';
import { filesBelow } from '../files.ts';
import type { Builder, BuildResult } from './builder.ts';
import { paintGround } from './maps/ground.ts';
import { propertiesOf, type TiledFile, type TiledObject, type TiledSet } from './maps/tiled.ts';

const FOLDER = 'content/maps';

/** The layer that tells what each cell is made of. */
const GROUND = 'ground';

/** In the number of a tile, the editor also notes whether it was mirrored or turned. */
const TILE_NUMBER = 0x0fffffff;

function read<T>(file: string): T {
  try {
    return JSON.parse(readFileSync(file, 'utf8'));
  } catch (error) {
    throw new Error(`${file}: ${(error as Error).message}`, { cause: error });
  }
}

/** Turns a map of the Tiled editor into what the game loads. */
export function buildMap(file: string): MapData {
  const map = read<TiledFile>(file);
  const fail = (text: string): never => {
    throw new Error(`${file}: ${text}`);
  };
  if (map.orientation !== 'orthogonal' || map.infinite) fail('has to be an orthogonal map with fixed edges');
  const { width: columns, height: rows, tilewidth: tileWidth, tileheight: tileHeight } = map;
  const { theme = GROUND_THEMES[0], ...properties } = propertiesOf(map.properties);
  if (!(GROUND_THEMES as readonly unknown[]).includes(theme)) fail(`there is no theme "${theme}"`);

  const sets = map.tilesets.map(({ firstgid, source = '' }) => ({
    firstgid,
    tiles: new Map(
      read<TiledSet>(join(dirname(file), source)).tiles?.map(({ id, properties: own }) => [id, propertiesOf(own)]),
    ),
  }));
  const saidBy = (gid: number) => {
    const set = sets.findLast(({ firstgid }) => firstgid <= gid);
    return set?.tiles.get(gid - set.firstgid) ?? {};
  };

  const tiles: Tile[] = [];
  const numbers = new Map<string, number>();
  const numberOf = (tile: Tile): number => {
    const key = JSON.stringify(tile);
    const known = numbers.get(key);
    if (known) return known;
    numbers.set(key, tiles.push(tile));
    return tiles.length;
  };

  const layers: (TileLayer | ObjectLayer)[] = [];
  for (const layer of map.layers) {
    if (layer.type === 'objectgroup') {
      const objects = layer.objects.map((object) => placed(object, rows * tileHeight));
      layers.push({ kind: 'objects', name: layer.name, objects });
      continue;
    }
    if (layer.name !== GROUND) fail(`tiles belong into the layer "${GROUND}", not into "${layer.name}"`);
    if (typeof layer.data === 'string') return fail('layers have to be stored as CSV');
    const data = layer.data.map((gid) => gid & TILE_NUMBER);
    // The path grid goes on for one column and row beyond these edges, and there everything can be walked on.
    const gap = data.findIndex((gid, i) => (i < columns || i % columns === columns - 1) && saidBy(gid).pass !== 1);
    if (gap >= 0) {
      const place = `column ${gap % columns}, row ${Math.floor(gap / columns)}`;
      fail(`the top row and the right column have to be solid, but the tile in ${place} is not`);
    }
    const terrainAt = (column: number, row: number): Terrain | null => {
      const { terrain } = saidBy(data[row * columns + column]);
      return TERRAINS.find((name) => name === terrain) ?? null;
    };
    layers.push(
      {
        kind: 'tiles',
        name: layer.name,
        outside: 0,
        data: data.map((gid) => (gid ? numberOf({ properties: { pass: saidBy(gid).pass } }) : 0)),
      },
      ...paintGround(columns, rows, terrainAt, theme as GroundTheme, numberOf),
    );
  }
  return { columns, rows, tileWidth, tileHeight, tiles, layers, properties };
}

/** Tiled counts downwards from the top and places a thing by its upper left corner; the game places areas by their middle. */
function placed(object: TiledObject, mapHeight: number): MapObject {
  const { name, type, width, height, rotation } = object;
  const x = Math.round(object.x + width / 2);
  const y = Math.round(mapHeight - object.y - height / 2);
  const result: MapObject = { name, x, y };
  if (type) result.type = type;
  if (width || height) Object.assign(result, { width, height });
  if (rotation) result.angle = -rotation;
  if (object.properties) result.properties = propertiesOf(object.properties);
  return result;
}

/** Builds the maps of content/maps. */
const maps: Builder = {
  name: 'maps',
  inputs: [FOLDER, 'content/art/ground/tiles.ts'],
  async build(out) {
    const result: BuildResult = { bundles: { game: {} } };
    for (const file of filesBelow(FOLDER)) {
      if (!file.endsWith('.tmj')) continue;
      const name = basename(file, '.tmj');
      writeFileSync(join(out, `${name}.json`), JSON.stringify(buildMap(file)));
      result.bundles.game[`map/${name}`] = { type: 'map', file: `${name}.json` };
    }
    return result;
  },
};
export default maps;
