import { randomInt } from '../../base/utils/tools/random.ts';
import type { Point } from '../../engine/index.ts';
import { AStar, type GridCell } from '../world/AStar.ts';
import type { MapTerrain } from '../world/MapTerrain.ts';
import { angleTo, distance, polar } from './geometry.ts';

/** Something that walks around walls. */
export interface Mover {
  path: GridCell[] | null;
  moveAngle: number;
}

/** How far ahead a body looks for walls. In a corner, where two of them stop it, the next cell is farthest away. */
export const probeOf = (radius: number): number => Math.SQRT2 * radius + 2;

/** The distance between two samples of a line of sight. */
const SIGHT_STEP = 24;
const PLACEMENT_TRIES = 200;

/** The route that each mover last failed to find. A failed search visits the whole map, so it is not repeated. */
const failedRoutes = new WeakMap<Mover, string>();

const isSameCell = (a: Point, b: Point): boolean => a.x === b.x && a.y === b.y;

/** Whether a short step leads neither into a wall nor between two that meet at a corner. */
const isStepFree = (map: MapTerrain, from: Point, to: Point): boolean =>
  map.canTrough(to) && (map.canTrough({ x: from.x, y: to.y }) || map.canTrough({ x: to.x, y: from.y }));

/** Whether no wall lies on the straight line between two points. */
export function isLineClear(map: MapTerrain, from: Point, to: Point): boolean {
  const steps = Math.ceil(distance(from, to) / SIGHT_STEP);
  let last = from;
  for (let step = 1; step < steps; step++) {
    const share = step / steps;
    const next = { x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share };
    if (!isStepFree(map, last, next)) return false;
    last = next;
  }
  return true;
}

function middleOf(map: MapTerrain, { x, y }: Point): Point {
  const { tileWidth, tileHeight } = map.tiled.map.data;
  return { x: (x + 0.5) * tileWidth, y: (y + 0.5) * tileHeight };
}

/** The cell to walk to next; none when the mover has left the path or the goal has moved to another cell. */
function nextCell(path: GridCell[] | null, cell: Point, goalCell: Point): GridCell | undefined {
  if (!path || !isSameCell(path[path.length - 1], goalCell)) return undefined;
  const index = path.findIndex((step) => isSameCell(step, cell));
  return index < 0 ? undefined : path[index + 1];
}

/**
 * Turns the mover toward the goal: straight at it until a wall lies within `probe`, then along a path until the goal is
 * in sight again. Returns false when there is no way.
 */
export function steer(mover: Mover, map: MapTerrain, from: Point, goal: Point, probe: number): boolean {
  const straight = angleTo(from, goal);
  const isFree = mover.path
    ? isLineClear(map, from, goal)
    : isStepFree(map, from, polar(from, straight, Math.min(probe, distance(from, goal))));
  if (isFree || !map.canTrough(from)) {
    mover.path = null;
    mover.moveAngle = straight;
    return true;
  }

  const cell = map.convertPosToGrid(from);
  const goalCell = map.convertPosToGrid(goal);
  if (!nextCell(mover.path, cell, goalCell)) {
    const route = `${map.id}:${cell.x},${cell.y}:${goalCell.x},${goalCell.y}`;
    mover.path = failedRoutes.get(mover) === route ? null : map.searchPathByPos(from, goal);
    if (!mover.path) failedRoutes.set(mover, route);
  }
  const next = nextCell(mover.path, cell, goalCell);
  if (!next) return false;
  // Aiming at the middle of the cell keeps a round body clear of corners.
  mover.moveAngle = angleTo(from, middleOf(map, next));
  return true;
}

/** The middles of the cells that can be reached from `centre` without going farther than `radius` from it. */
export function groundAround(map: MapTerrain, centre: Point, radius: number): Point[] {
  const { gridsList } = AStar;
  const start = map.convertPosToGrid(centre);
  const ground = new Map<Point, Point>([[start, middleOf(map, start)]]);
  // The loop also comes to the cells that it adds.
  for (const { x, y } of ground.keys()) {
    for (const cell of [gridsList[x - 1]?.[y], gridsList[x + 1]?.[y], gridsList[x]?.[y - 1], gridsList[x]?.[y + 1]]) {
      if (cell?.pass !== 0 || ground.has(cell)) continue;
      const middle = middleOf(map, cell);
      if (distance(middle, centre) <= radius) ground.set(cell, middle);
    }
  }
  return [...ground.values()];
}

/** A random point around `centre` that can be reached from it in a straight line; `centre` when there is none. */
export function walkablePointNear(map: MapTerrain, centre: Point, minRadius: number, maxRadius: number): Point {
  for (let tries = 0; tries < PLACEMENT_TRIES; tries++) {
    const point = polar(centre, randomInt(0, 359), randomInt(minRadius, Math.floor(maxRadius)));
    if (map.canTrough(point) && isLineClear(map, centre, point)) return point;
  }
  return { x: centre.x, y: centre.y };
}
