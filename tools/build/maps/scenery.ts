// Plants what a map's cells ask for, so that map files only hold the decoration that was placed on purpose.
import type { Decor } from '../../../content/art/ground/decor.ts';
import { TILE_SIZE } from '../../../content/art/ground/tiles.ts';
import type { Point } from '../../../src/engine/core/geometry.ts';
import type { MapObject } from '../../../src/engine/maps/TileMap.ts';
import { chance, type Grid, HEADROOM_ROWS } from './Grid.ts';

type Name = keyof Decor;

/** A picture in a cell: across and down from the cell's upper left corner, in tiles. */
type Plant = readonly [name: Name, across: number, down: number, scale?: number];

const TREES: readonly Name[] = ['tree', 'tree', 'tall_tree', 'broad_tree'];
const SMALL_THINGS: readonly Name[] = ['flowers', 'flowers', 'sprig', 'pebbles', 'mushroom'];

/** Small things keep this far from objects, trees to fell and landmarks. */
const CLEARANCE = 1.1 * TILE_SIZE;

function plantsOf(grid: Grid, column: number, row: number): Plant[] {
  let salt = 0;
  const between = (low: number, high: number) => low + ((chance(column, row, ++salt) % 1000) / 1000) * (high - low);
  const oneIn = (count: number) => between(0, count) < 1;
  const oneOf = (names: readonly Name[]) => names[Math.floor(between(0, names.length))];
  const { plant, terrain, pass } = grid.at(column, row);
  const [above, below] = [grid.at(column, row - 1), grid.at(column, row + 1)];

  switch (plant) {
    case 'trees': {
      // Trees of a kind stand together, and low ones where they would hide who walks behind them.
      const kind = oneIn(3) ? oneOf(TREES) : TREES[chance(column >> 1, row >> 1) % TREES.length];
      const across = 0.5 + (row % 2 ? 0.1 : -0.1) + between(-0.1, 0.1);
      if (above.pass === 0 && below.pass !== 0 && oneIn(3)) return [['bush', across, 0.7, between(1.2, 1.4)]];
      if (above.pass === 0) return [[kind, across, between(0.75, 0.88), between(0.9, 1)]];
      const tree: Plant = [kind, across, between(0.6, 0.8), between(1, 1.25)];
      if (below.pass !== 0 || oneIn(2)) return [tree];
      return [tree, [oneIn(3) ? 'mushroom' : 'bush', across > 0.5 ? 0.15 : 0.85, 0.94, between(0.7, 0.85)]];
    }
    case 'bushes':
      return [
        ['bush', between(0.3, 0.4), 0.46, between(0.95, 1.1)],
        ['bush', between(0.55, 0.65), 0.88, between(1.05, 1.2)],
      ];
    case 'rocks':
      return [
        ['rock', between(0.45, 0.55), 0.66, between(0.95, 1.2)],
        ['rock', between(0.25, 0.75), 0.9, between(0.45, 0.6)],
      ];
    case 'flowers':
      return [
        ['flowers', between(0.15, 0.45), between(0.25, 0.9), between(0.85, 1.1)],
        [oneIn(3) ? 'sprig' : 'flowers', between(0.6, 0.9), between(0.25, 0.9), between(0.85, 1.1)],
      ];
    case 'garden': {
      const crop = row % 2 ? 'crop' : 'flowers';
      const bed: Plant[] = [0.27, 0.73].map((across) => [crop, across, 0.56, 1.15]);
      if (above.plant !== plant) bed.push(['fence', 0.5, 0.1, 1]);
      if (below.plant !== plant) bed.push(['fence', 0.5, 0.98, 1]);
      return bed;
    }
  }
  if (terrain === 'water') return oneIn(5) ? [['afloat', between(0.4, 0.6), between(0.6, 0.7), between(0.8, 1.1)]] : [];
  if (terrain === 'wall') {
    const isTop = below.terrain === 'wall';
    return isTop && oneIn(3) ? [[oneOf(['bush', 'rock', 'pebbles', 'sprig']), 0.5, 0.6, between(0.7, 1)]] : [];
  }
  if (terrain === 'path' || terrain === 'paving') {
    // Lanes stay clean; weeds only grow on wide places.
    const isWide = [-1, 1].every((step) => grid.at(column + step, row).terrain && grid.at(column, row + step).terrain);
    if (!isWide || pass !== 0 || !oneIn(4)) return [];
    return [[oneOf(['sprig', 'pebbles']), between(0.2, 0.8), between(0.3, 0.8), between(0.55, 0.75)]];
  }
  if (terrain || pass !== 0 || !oneIn(5)) return [];
  return [[oneOf(SMALL_THINGS), between(0.25, 0.75), between(0.4, 0.8), between(0.75, 0.95)]];
}

/** The decoration of all cells; `taken` are the places of what the map's author put there. */
export function plantScenery(grid: Grid, taken: readonly Point[]): MapObject[] {
  const scenery: MapObject[] = [];
  for (const { cell, column, row } of grid.from(-HEADROOM_ROWS)) {
    for (const [type, across, down, scale = 1] of plantsOf(grid, column, row)) {
      const x = Math.round((column + across) * TILE_SIZE);
      const y = Math.round((grid.rows - row - down) * TILE_SIZE);
      const yields = cell.pass === 0 || !cell.plant;
      if (yields && taken.some((place) => Math.hypot(place.x - x, place.y - y) < CLEARANCE)) continue;
      scenery.push({ name: '', type, x, y, properties: { scale: Math.round(scale * 100) / 100 } });
    }
  }
  return scenery;
}
