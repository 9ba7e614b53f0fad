import { readFileSync, writeFileSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';
import { GROUND_THEMES, type GroundTheme } from '../../content/art/ground/tiles.ts';
import { FIELD_MAPS } from '../../content/tables/kit/fieldMaps.ts';
import { FIGHTERS } from '../../content/tables/kit/foes.ts';
import type { MapData, MapObject, ObjectLayer, Tile, TileLayer } from '../../src/engine/maps/TileMap.ts';
import { filesBelow } from '../files.ts';
import { type Builder, type BuildResult, contentError } from './builder.ts';
import { checkMap } from './maps/checkMap.ts';
import { DERIVED_MAPS } from './maps/derivedMaps.ts';
import { slotsOf } from './maps/foeGroups.ts';
import { type Cell, Grid, HEADROOM_ROWS } from './maps/Grid.ts';
import { paintGround } from './maps/ground.ts';
import { plantScenery } from './maps/scenery.ts';
import { propertiesOf, type TiledFile, type TiledObject, type TiledSet } from './maps/tiled.ts';

const FOLDER = 'content/maps';

/** The layer that tells what each cell is made of. */
const GROUND = 'ground';
const DECOR = 'decor';

/** In the number of a tile, the editor also notes whether it was mirrored or turned. */
const TILE_NUMBER = 0x0fffffff;

function read<T>(file: string): T {
  try {
    return JSON.parse(readFileSync(file, 'utf8'));
  } catch (error) {
    throw new Error(`${file}: ${(error as Error).message}`, { cause: error });
  }
}

function readGrid(file: string, map: TiledFile): Grid {
  const [layer, other] = map.layers.filter((layer) => layer.type === 'tilelayer');
  if (layer?.name !== GROUND || other) throw new Error(`${file}: all tiles belong into one layer, "${GROUND}"`);
  if (typeof layer.data === 'string') throw new Error(`${file}: layers have to be stored as CSV`);
  const cells = new Map<number, Cell>();
  for (const { firstgid, source = '' } of map.tilesets) {
    const { tiles = [] } = read<TiledSet>(join(dirname(file), source));
    for (const { id, properties } of tiles) cells.set(firstgid + id, propertiesOf(properties));
  }
  const grid = new Grid(
    map.width,
    layer.data.map((gid) => cells.get(gid & TILE_NUMBER) ?? {}),
  );
  // The path grid goes on for one column and row beyond these edges, and there everything can be walked on.
  for (const { cell, column, row } of grid) {
    if (cell.pass === 1 || (row > 0 && column < grid.columns - 1)) continue;
    const place = `column ${column}, row ${row}`;
    throw new Error(`${file}: the top row and the right column have to be solid, but the tile in ${place} is not`);
  }
  return grid;
}

/** Tiled counts downwards from the top and places a thing by its upper left corner; the game places areas by their middle. */
function placed(object: TiledObject, mapHeight: number): MapObject {
  const { name, type, width = 0, height = 0 } = object;
  const x = Math.round(object.x + width / 2);
  const y = Math.round(mapHeight - object.y - height / 2);
  const result: MapObject = { name, x, y };
  if (type) result.type = type;
  if (width || height) Object.assign(result, { width, height });
  if (object.properties) result.properties = propertiesOf(object.properties);
  return result;
}

function objectLayers(map: TiledFile, grid: Grid, theme: GroundTheme): ObjectLayer[] {
  const layers = new Map<string, MapObject[]>([[DECOR, []]]);
  for (const layer of map.layers) {
    if (layer.type !== 'objectgroup') continue;
    layers.set(
      layer.name,
      layer.objects.flatMap((object) => slotsOf(placed(object, map.height * map.tileheight))),
    );
  }
  const taken = [DECOR, 'floor', 'interact', 'collection', 'chest', 'hero_building'].flatMap(
    (name) => layers.get(name) ?? [],
  );
  layers.get(DECOR)?.push(...plantScenery(grid, taken));
  // A class without a folder names a picture of the map's theme.
  const themed = (object: MapObject) =>
    !object.type || object.type.includes('/') ? object : { ...object, type: `map/${theme}/${object.type}` };
  return [...layers].map(([name, objects]) => ({ kind: 'objects', name, objects: objects.map(themed) }));
}

/** Turns a map of the Tiled editor into what the game loads. */
export function buildMap(file: string, map = read<TiledFile>(file)): MapData {
  if (map.orientation !== 'orthogonal' || map.infinite) {
    throw new Error(`${file}: has to be an orthogonal map with fixed edges`);
  }
  const properties = propertiesOf(map.properties);
  const theme = GROUND_THEMES.find((name) => name === properties.theme);
  if (!theme) throw new Error(`${file}: there is no theme "${properties.theme}"`);
  properties.cameraHeadroom = HEADROOM_ROWS * map.tileheight;
  const grid = readGrid(file, map);

  const tiles: Tile[] = [];
  const numbers = new Map<string, number>();
  const numberOf = (tile: Tile): number => {
    const key = JSON.stringify(tile);
    const known = numbers.get(key);
    if (known) return known;
    numbers.set(key, tiles.push(tile));
    return tiles.length;
  };
  const ground: TileLayer = {
    kind: 'tiles',
    name: GROUND,
    outside: 0,
    data: grid.cells.map(({ pass, terrain }) =>
      pass === undefined ? 0 : numberOf({ properties: terrain ? { pass, terrain } : { pass } }),
    ),
  };
  const layers = [ground, ...paintGround(grid, theme, numberOf), ...objectLayers(map, grid, theme)];
  const { columns, rows } = grid;
  return { columns, rows, tileWidth: map.tilewidth, tileHeight: map.tileheight, tiles, layers, properties };
}

/** All maps by their ids: the drawn ones, and those derived from them. */
export function readMaps(): Map<number, MapData> {
  const files = filesBelow(FOLDER).filter((file) => file.endsWith('.tmj'));
  const maps = new Map(files.map((file) => [Number(basename(file, '.tmj')), buildMap(file)]));
  for (const derived of DERIVED_MAPS) {
    const file = `${FOLDER}/${derived.source}.tmj`;
    maps.set(derived.id, buildMap(file, derived.derive(read(file))));
  }
  return maps;
}

const foesOn = (map?: MapData): number[] =>
  (map?.layers ?? []).flatMap((layer) =>
    layer.kind === 'objects' && layer.name === 'enemy' ? layer.objects.map(({ name }) => Number(name)) : [],
  );

/** Checks and builds the maps of content/maps. */
const maps: Builder = {
  async build(out) {
    const result: BuildResult = { bundles: { game: {} } };
    const all = readMaps();
    const faults = [...all].flatMap(([id, map]) => checkMap(id, map));
    const placed = new Set(FIELD_MAPS.flatMap(({ id }) => foesOn(all.get(id))));
    for (const { id } of FIGHTERS) {
      if (!placed.has(id)) faults.push(`content/tables/kit/foes.ts: the foe ${id} stands on no map`);
    }
    if (faults.length > 0) throw contentError(faults);
    for (const [id, map] of all) {
      writeFileSync(join(out, `${id}.json`), JSON.stringify(map));
      result.bundles.game[`map/${id}`] = { type: 'map', file: `${id}.json` };
    }
    return result;
  },
};
export default maps;
