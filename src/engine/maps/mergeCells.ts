/** A block of cells by its lowest column and row. */
export interface CellBlock {
  column: number;
  row: number;
  columns: number;
  rows: number;
}

/** Covers all solid cells of a grid with few rectangles, each cell once: fewer walls, and no seams to catch on. */
export function mergeCells(
  columns: number,
  rows: number,
  isSolid: (column: number, row: number) => boolean,
): CellBlock[] {
  const covered = new Set<number>();
  const free = (column: number, row: number) =>
    column < columns && row < rows && !covered.has(row * columns + column) && isSolid(column, row);
  const blocks: CellBlock[] = [];
  for (let row = 0; row < rows; row++) {
    for (let column = 0; column < columns; column++) {
      if (!free(column, row)) continue;
      let width = 1;
      while (free(column + width, row)) width++;
      let height = 1;
      const rowIsFree = (at: number) => {
        for (let i = 0; i < width; i++) if (!free(column + i, at)) return false;
        return true;
      };
      while (rowIsFree(row + height)) height++;
      for (let y = 0; y < height; y++) for (let x = 0; x < width; x++) covered.add((row + y) * columns + column + x);
      blocks.push({ column, row, columns: width, rows: height });
    }
  }
  return blocks;
}
