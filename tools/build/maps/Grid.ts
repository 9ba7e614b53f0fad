import type { Terrain } from '../../../content/art/ground/tiles.ts';

/** What the tile set says about a cell. */
export interface Cell {
  /** 0 can be walked on, 1 is solid. */
  pass?: number;
  /** Grass has none. */
  terrain?: Terrain;
  /** What the build plants here. */
  plant?: 'trees' | 'bushes' | 'rocks' | 'flowers' | 'garden';
}

/** The landscape goes on for so many rows above a map, so that the team stays clear of the heads-up display there. */
export const HEADROOM_ROWS = 3;

/** The cells of a map. Rows count from the top. */
export class Grid {
  readonly rows: number;

  constructor(
    readonly columns: number,
    readonly cells: readonly Cell[],
  ) {
    this.rows = cells.length / columns;
  }

  /** Cells beyond the edge go on like the last ones. */
  at(column: number, row: number): Cell {
    const clamp = (value: number, count: number) => Math.min(Math.max(value, 0), count - 1);
    return this.cells[clamp(row, this.rows) * this.columns + clamp(column, this.columns)];
  }

  /** All cells, row by row. */
  [Symbol.iterator]() {
    return this.from(0);
  }

  /** The cells from this row down; it may lie above the map. */
  *from(firstRow: number): Generator<{ cell: Cell; column: number; row: number }> {
    for (let row = firstRow; row < this.rows; row++) {
      for (let column = 0; column < this.columns; column++) yield { cell: this.at(column, row), column, row };
    }
  }
}

/** A whole number that looks random and is the same for the same cell and `salt` in every build. */
export function chance(column: number, row: number, salt = 0): number {
  let hash = Math.imul(column + 31, 0x9e3779b1) ^ Math.imul(row + 17, 0x85ebca6b) ^ Math.imul(salt, 0xc2b2ae35);
  hash = Math.imul(hash ^ (hash >>> 15), 0x2c1b3c6d);
  return (hash ^ (hash >>> 13)) >>> 0;
}
