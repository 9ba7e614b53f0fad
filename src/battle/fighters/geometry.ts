// Geometry of the battle: angles are degrees, counter-clockwise from the positive x axis.
import { degrees, type Point, radians } from '../../engine/index.ts';

export const distanceSquared = (a: Point, b: Point): number => (b.x - a.x) ** 2 + (b.y - a.y) ** 2;

export const distance = (a: Point, b: Point): number => Math.sqrt(distanceSquared(a, b));

export const angleTo = (from: Point, to: Point): number => degrees(Math.atan2(to.y - from.y, to.x - from.x));

/** The point that lies `length` away from `from` in the direction `angle`. */
export const polar = (from: Point, angle: number, length: number): Point => ({
  x: from.x + Math.cos(radians(angle)) * length,
  y: from.y + Math.sin(radians(angle)) * length,
});

export const raised = ({ x, y }: Point, height: number): Point => ({ x, y: y + height });

export const cosDegrees = (angle: number): number => Math.cos(radians(angle));

export const sinDegrees = (angle: number): number => Math.sin(radians(angle));

/** The same direction as an angle from -180 up to 180. */
export const wrapAngle = (angle: number): number => angle - 360 * Math.floor((angle + 180) / 360);

/** Which way a fighter looks at this angle: 1 right, -1 left, 0 (keep its facing) within 10 degrees of vertical. */
export function facingAt(angle: number): -1 | 0 | 1 {
  const fromRight = Math.abs(wrapAngle(angle));
  if (fromRight < 80) return 1;
  return fromRight > 100 ? -1 : 0;
}
