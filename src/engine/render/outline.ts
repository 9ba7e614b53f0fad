import type { Point, Rect } from '../core/geometry.ts';
import type { Mesh } from './Mesh.ts';

/** Corners nearer to each other than this are one. */
const CLOSE = 1e-4;

/** The corners of a rectangle whose own corners are rounded, counter-clockwise. */
export function roundedRectangle({ x, y, width, height }: Rect, radius: number): Point[] {
  const round = Math.max(0, Math.min(radius, width / 2, height / 2));
  return withArcs(x + round, y + round, x + width - round, y + height - round, round, round);
}

/** The corners of the ellipse that fills a rectangle, counter-clockwise. */
export function ellipse({ x, y, width, height }: Rect): Point[] {
  const middleX = x + width / 2;
  const middleY = y + height / 2;
  return withArcs(middleX, middleY, middleX, middleY, width / 2, height / 2);
}

/** Sets a quarter of an ellipse around each corner of a rectangle. */
function withArcs(left: number, bottom: number, right: number, top: number, wide: number, high: number): Point[] {
  const steps = Math.min(32, Math.ceil(Math.sqrt(Math.max(wide, high)) * 1.5));
  const points: Point[] = [];
  for (const [turns, x, y] of [
    [0, right, top],
    [0.25, left, top],
    [0.5, left, bottom],
    [0.75, right, bottom],
  ]) {
    for (let step = 0; step <= steps; step++) {
      const angle = (turns + (steps && step / steps / 4)) * Math.PI * 2;
      const point = { x: x + Math.cos(angle) * wide, y: y + Math.sin(angle) * high };
      const last = points.at(-1);
      if (!last || Math.hypot(point.x - last.x, point.y - last.y) > CLOSE) points.push(point);
    }
  }
  const [first] = points;
  const last = points[points.length - 1];
  if (points.length > 1 && Math.hypot(first.x - last.x, first.y - last.y) <= CLOSE) points.pop();
  return points;
}

/** For each corner the way outward that keeps the same distance from both sides. */
function waysOut(points: readonly Point[]): Point[] {
  const sides = points.map((point, i) => {
    const next = points[(i + 1) % points.length];
    const length = Math.hypot(next.x - point.x, next.y - point.y) || 1;
    return { x: (next.y - point.y) / length, y: (point.x - next.x) / length };
  });
  return sides.map((after, i) => {
    const before = sides.at(i - 1) as Point;
    const together = Math.max(0.1, 1 + before.x * after.x + before.y * after.y);
    return { x: (before.x + after.x) / together, y: (before.y + after.y) / together };
  });
}

/** A way around an outline, at a distance outward from it, in one colour (as a `Mesh` has them). */
export interface Ring {
  distance: number;
  color: number;
}

/** Fills the space inside an outline without dents, from the first ring, which is the innermost one, to the last. */
export function fillRings(mesh: Mesh, points: readonly Point[], rings: readonly Ring[], hollow = false): void {
  const count = points.length;
  const ways = waysOut(points);
  const triangles = new Uint16Array(3 * ((hollow ? 0 : count - 2) + count * (rings.length - 1) * 2));
  mesh.begin(count * rings.length, triangles);
  for (const { distance, color } of rings) {
    for (const [i, { x, y }] of points.entries()) {
      mesh.add(x + ways[i].x * distance, y + ways[i].y * distance, 0.5, 0.5, color);
    }
  }
  let at = 0;
  const add = (one: number, two: number, three: number) => {
    triangles[at++] = one;
    triangles[at++] = two;
    triangles[at++] = three;
  };
  if (!hollow) for (let i = 2; i < count; i++) add(0, i - 1, i);
  for (let ring = 1; ring < rings.length; ring++) {
    for (let i = 0; i < count; i++) {
      const next = (i + 1) % count;
      const inner = (ring - 1) * count;
      const outer = ring * count;
      add(inner + i, outer + i, inner + next);
      add(inner + next, outer + i, outer + next);
    }
  }
}
