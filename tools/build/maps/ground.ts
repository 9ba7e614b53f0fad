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
import { chance, type Grid, HEADROOM_ROWS } from './Grid.ts';

/** Two in so many cells have something on them. */
const STREWN = 5;
const ALL_CORNERS = 15;
/** Cells of grass beyond each edge. */
const RIM = HEADROOM_ROWS + 1;

/** What lies below a terrain, so that lanes join squares and water flows under bridges. */
const BELOW: Partial<Record<Terrain, readonly Terrain[]>> = { paving: ['path'], bridge: ['path', 'water'] };

/**
 * Paints what the map's cells are made of. Tiles of a terrain lie half a tile aside, so that their corners are the
 * middles of the cells and its rim runs along the cells that it fills. Cells beyond the edge go on like the last ones.
 */
export function paintGround(grid: Grid, theme: GroundTheme, numberOf: (tile: Tile) => number): TileLayer[] {
  const { columns, rows } = grid;
  const tile = (id: number) => numberOf({ frame: tileFrame(theme, id) });
  const has = (terrain: Terrain, column: number, row: number) => {
    const top = grid.at(column, row).terrain;
    return top === terrain || (top !== undefined && BELOW[top]?.includes(terrain));
  };

  const grass: TileLayer = { kind: 'tiles', name: 'grass', outside: RIM, data: [] };
  const data = grass.data as number[];
  for (let row = -RIM; row < rows + RIM; row++) {
    for (let column = -RIM; column < columns + RIM; column++) {
      const seed = chance(column, row);
      const look = !grid.at(column, row).terrain && seed % STREWN < 2 ? 1 + ((seed >>> 8) % (GRASS_LOOKS - 1)) : 0;
      data.push(tile(grassTile(column + 2 * RIM, row + 2 * RIM, look)));
    }
  }

  const layers = [grass];
  for (const terrain of TERRAINS) {
    const shown: number[] = [];
    for (let row = 1 - RIM; row < rows + RIM; row++) {
      for (let column = 1 - RIM; column < columns + RIM; column++) {
        const corners =
          (has(terrain, column - 1, row - 1) ? CORNER.topLeft : 0) +
          (has(terrain, column, row - 1) ? CORNER.topRight : 0) +
          (has(terrain, column, row) ? CORNER.bottomRight : 0) +
          (has(terrain, column - 1, row) ? CORNER.bottomLeft : 0);
        const plain = corners !== ALL_CORNERS || chance(column, row) % STREWN > 1;
        shown.push(corners === 0 ? 0 : tile(plain ? terrainTile(terrain, corners) : terrainDetail(terrain)));
      }
    }
    if (shown.some((number) => number > 0))
      layers.push({ kind: 'tiles', name: terrain, outside: RIM - 0.5, data: shown });
  }
  return layers;
}
