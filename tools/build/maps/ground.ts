import {
  CORNER,
  GRASS_LOOKS,
  type GroundTheme,
  grassTile,
  TERRAINS,
  type Terrain,
  terrainDetail,
  terrainTile,
  tileFrame,
} from '../../../content/art/ground/tiles.ts';
import type { Tile, TileLayer } from '../../../src/engine/maps/TileMap.ts';

/** One in so many cells has something on it. */
const STREWN = 5;
const ALL_CORNERS = 15;

/** The same number for the same cell in every build. */
function chance(column: number, row: number): number {
  let hash = Math.imul(column + 31, 0x9e3779b1) ^ Math.imul(row + 17, 0x85ebca6b);
  hash = Math.imul(hash ^ (hash >>> 15), 0x2c1b3c6d);
  return (hash ^ (hash >>> 13)) >>> 0;
}

/**
 * Paints what the map's cells are made of. Tiles of a terrain lie half a tile aside, so that their corners are the
 * middles of the cells and its rim runs along the cells that it fills. Cells beyond the edge go on like the last ones.
 */
export function paintGround(
  columns: number,
  rows: number,
  terrainAt: (column: number, row: number) => Terrain | null,
  theme: GroundTheme,
  numberOf: (tile: Tile) => number,
): TileLayer[] {
  const tile = (id: number) => numberOf({ frame: tileFrame(theme, id) });
  const clamp = (value: number, count: number) => Math.min(Math.max(value, 0), count - 1);
  const cell = (column: number, row: number) => terrainAt(clamp(column, columns), clamp(row, rows));

  const grass: TileLayer = { kind: 'tiles', name: 'grass', outside: 1, data: [] };
  const data = grass.data as number[];
  for (let row = -1; row <= rows; row++) {
    for (let column = -1; column <= columns; column++) {
      const seed = chance(column, row);
      const look = cell(column, row) === null && seed % STREWN === 0 ? 1 + ((seed >>> 8) % (GRASS_LOOKS - 1)) : 0;
      data.push(tile(grassTile(column + 2, row + 2, look)));
    }
  }

  const layers = [grass];
  for (const terrain of TERRAINS) {
    const shown: number[] = [];
    for (let row = 0; row <= rows; row++) {
      for (let column = 0; column <= columns; column++) {
        const corners =
          (cell(column - 1, row - 1) === terrain ? CORNER.topLeft : 0) +
          (cell(column, row - 1) === terrain ? CORNER.topRight : 0) +
          (cell(column, row) === terrain ? CORNER.bottomRight : 0) +
          (cell(column - 1, row) === terrain ? CORNER.bottomLeft : 0);
        const plain = corners !== ALL_CORNERS || chance(column, row) % STREWN > 1;
        shown.push(corners === 0 ? 0 : tile(plain ? terrainTile(terrain, corners) : terrainDetail(terrain)));
      }
    }
    if (shown.some((number) => number > 0)) layers.push({ kind: 'tiles', name: terrain, outside: 0.5, data: shown });
  }
  return layers;
}
