import { degrees, type Point, type Rect, type Size } from '../../engine/index.ts';

/** The outline along which a layer places its arrows. */
export const FlagShape = { RECT: 0, ELLIPSE: 1 } as const;
export type FlagShape = (typeof FlagShape)[keyof typeof FlagShape];

/** Arrows keep this far inside their layer. */
const INSET = 40;
/** Half the width of an arrow, and how far its pointer stands out from its icon. */
const HALF_WIDTH = 32;
const POINTER_REACH = 50;

function isVisible({ x, y }: Point, reach: Size, shape: FlagShape): boolean {
  if (shape === FlagShape.RECT) return Math.abs(x) < reach.width && Math.abs(y) < reach.height;
  const distance = Math.hypot(x, y);
  return (x === 0 || distance < reach.width) && (y === 0 || distance < reach.height);
}

/** Where the arrow to a target at `offset` from the middle of the view stands, and where it points. Null if the target is in view. */
export function placeFlag(
  offset: Point,
  layer: Size,
  zoom: number,
  shape: FlagShape,
): (Point & { direction: number }) | null {
  if (isVisible(offset, { width: layer.width / 2 / zoom, height: layer.height / 2 / zoom }, shape)) return null;
  const angle = Math.atan2(offset.y, offset.x);
  const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
  const [halfWidth, halfHeight] = [layer.width / 2 - INSET, layer.height / 2 - INSET];
  const direction = degrees(angle);
  if (shape === FlagShape.ELLIPSE) return { x: halfWidth * cos, y: halfHeight * sin, direction };
  const toEdge = Math.min(halfWidth / Math.abs(cos), halfHeight / Math.abs(sin));
  return { x: toEdge * cos, y: toEdge * sin, direction };
}

/** How far a ray from the origin runs before it comes within `HALF_WIDTH` of a box; infinite if it passes by. */
function distanceTo({ x, y, width, height }: Rect, cos: number, sin: number): number {
  const [left, right] = [(x - HALF_WIDTH) / cos, (x + width + HALF_WIDTH) / cos];
  const [bottom, top] = [(y - HALF_WIDTH) / sin, (y + height + HALF_WIDTH) / sin];
  const enters = Math.max(Math.min(left, right), Math.min(bottom, top));
  const leaves = Math.min(Math.max(left, right), Math.max(bottom, top));
  return enters > 0 && enters <= leaves ? enters : Number.POSITIVE_INFINITY;
}

/** What an arrow at this place covers. */
export const arrowBox = ({ x, y }: Point): Rect => ({
  x: x - HALF_WIDTH,
  y: y - HALF_WIDTH,
  width: 2 * HALF_WIDTH,
  height: 2 * HALF_WIDTH,
});

export const overlap = (one: Point, other: Point): boolean =>
  Math.hypot(one.x - other.x, one.y - other.y) < HALF_WIDTH + POINTER_REACH;

/** Whether an arrow at this place would cover its target, or stand behind it and point away from it. */
export const overshoots = (place: Point, offset: Point, zoom: number): boolean =>
  Math.hypot(place.x, place.y) + POINTER_REACH > Math.hypot(offset.x, offset.y) * zoom;

/** Moves an arrow's place toward the middle of its layer until no box covers it. Its direction stays. */
export function keepClear({ x, y }: Point, boxes: readonly Rect[]): Point {
  const length = Math.hypot(x, y);
  const [cos, sin] = [x / length, y / length];
  let free = length;
  for (const box of boxes) free = Math.min(free, distanceTo(box, cos, sin) - POINTER_REACH);
  return { x: free * cos, y: free * sin };
}
