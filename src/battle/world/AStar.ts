/** A cell of the path grid; row 0 is the lowest. */
export class GridCell {
  g = 0;
  h = 0;
  f = 0;
  parent: GridCell | null = null;
  /** Which list of the running search holds it. */
  list: 'open' | 'closed' | null = null;

  constructor(
    readonly x: number,
    readonly y: number,
    /** 0 can be walked on. */
    public pass = 0,
  ) {}
}

/** Finds ways over the map that was built last. The column and row beyond its far edges belong to the grid, too. */
export class AStar {
  static mapW = 10;
  static mapH = 10;
  static gridsList: GridCell[][] = [];
  static openList: GridCell[] = [];
  static closeList: GridCell[] = [];

  static initMap(columns: number, rows: number): void {
    AStar.mapW = columns;
    AStar.mapH = rows;
    AStar.openList = [];
    AStar.closeList = [];
    AStar.gridsList = Array.from({ length: columns + 1 }, (_, x) =>
      Array.from({ length: rows + 1 }, (_, y) => new GridCell(x, y)),
    );
  }

  static addGrid(x: number, y: number, pass: number): void {
    AStar.gridsList[x][y] = new GridCell(x, y, pass);
  }

  static setPass(x: number, y: number, pass: number): void {
    AStar.gridsList[x][y].pass = pass;
  }

  static reset(): void {
    AStar.openList = [];
    AStar.closeList = [];
    for (const column of AStar.gridsList) {
      for (const cell of column) {
        cell.g = cell.h = cell.f = 0;
        cell.parent = null;
        cell.list = null;
      }
    }
  }

  static canPass(x: number, y: number): boolean {
    return AStar.gridsList[x]?.[y]?.pass === 0;
  }

  /**
   * The cells from start to goal, both included; null when there is no way. Of several good ways the one that is found
   * depends on the order of the lists, and fights on it: keep the sort stable and the neighbours in their order.
   */
  static findPath(start: GridCell, goal: GridCell): GridCell[] | null {
    AStar.reset();
    const open = AStar.openList;
    open.push(start);
    start.list = 'open';
    while (open.length > 0) {
      const current = open[0];
      if (current === goal) return wayTo(current);
      for (let dx = -1; dx <= 1; dx++) {
        for (let dy = -1; dy <= 1; dy++) {
          if (dx !== 0 || dy !== 0) AStar.visit(current, dx, dy, goal);
        }
      }
      current.list = 'closed';
      AStar.closeList.push(current);
      open.shift();
      open.sort((a, b) => a.f - b.f);
    }
    return null;
  }

  private static visit(from: GridCell, dx: number, dy: number, goal: GridCell): void {
    const x = from.x + dx;
    const y = from.y + dy;
    if (!AStar.canPass(x, y) || !AStar.canPass(from.x, y) || !AStar.canPass(x, from.y)) return;
    const cell = AStar.gridsList[x][y];
    if (cell.list === 'closed') return;
    const g = from.g + (dx !== 0 && dy !== 0 ? 14 : 10);
    if (cell.g === 0 || cell.g > g) {
      cell.g = g;
      cell.parent = from;
    }
    cell.h = Math.abs(goal.x - x) + Math.abs(goal.y - y);
    cell.f = cell.g + cell.h;
    if (cell.list === 'open') return;
    cell.list = 'open';
    AStar.openList.push(cell);
  }
}

function wayTo(goal: GridCell): GridCell[] {
  const way: GridCell[] = [];
  for (let cell: GridCell | null = goal; cell; cell = cell.parent) way.unshift(cell);
  return way;
}
