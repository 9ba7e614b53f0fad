// The geometry of bullets. `progress` runs from 0 to 1 over a flight. Results go into `out`, so a frame allocates nothing.
import type { Point } from '../../engine/index.ts';
import { cosDegrees, sinDegrees, wrapAngle } from '../fighters/geometry.ts';

/** The angle of bullet `index` in a fan around `aim`. One bullet always flies along the aim. */
export const fanAngle = (aim: number, index: number, count: number, step: number): number =>
  aim + (index - Math.ceil((count - 1) / 2)) * step;

/** `distance` away from `origin` in the direction `angle`: a step of a straight flight, or a place in orbit. */
export function alongAngle(out: Point, origin: Point, angle: number, distance: number): Point {
  out.x = origin.x + distance * cosDegrees(angle);
  out.y = origin.y + distance * sinDegrees(angle);
  return out;
}

export function alongLine(out: Point, start: Point, end: Point, progress: number): Point {
  out.x = start.x + (end.x - start.x) * progress;
  out.y = start.y + (end.y - start.y) * progress;
  return out;
}

/** A throw whose apex lies `height` above the middle of the way. */
export function alongArc(out: Point, start: Point, end: Point, height: number, progress: number): Point {
  const apex = (start.y + end.y) / 2 + height;
  const ground = progress < 0.5 ? start.y : end.y;
  out.x = start.x + (end.x - start.x) * progress;
  out.y = apex + (ground - apex) * (2 * progress - 1) ** 2;
  return out;
}

/** Slows down on the way out to `end`, then speeds up on the way to `home`. */
export const alongBoomerang = (out: Point, start: Point, end: Point, home: Point, progress: number): Point =>
  alongLine(out, end, progress < 0.5 ? start : home, (2 * progress - 1) ** 2);

/** Turns `angle` towards `wanted` the shorter way round, by at most `maxTurn`. */
export function turnTowards(angle: number, wanted: number, maxTurn: number): number {
  const missing = wrapAngle(wanted - angle);
  return Math.abs(missing) <= maxTurn ? wanted : angle + Math.sign(missing) * maxTurn;
}
