// Choosing among fighters. All distances are measured between feet, and ties keep the order of the list.
import type { Point } from '../../engine/index.ts';
import { distanceSquared } from '../fighters/geometry.ts';

/** What target choice needs to know of a fighter. */
interface Candidate {
  readonly node: Point;
  readonly hitR: number;
  readonly hp: number;
  readonly hpMax: number;
}

/** Whether the fighter's hit circle reaches into `range` around `origin`. A range below 0 is unlimited. */
export const isInReach = (fighter: Candidate, origin: Point, range: number): boolean =>
  range < 0 || distanceSquared(fighter.node, origin) <= (range + fighter.hitR) ** 2;

/** The living fighters within `range` of `origin`, as a new list. */
export const livingInReach = <T extends Candidate>(fighters: readonly T[], origin: Point, range: number): T[] =>
  fighters.filter((fighter) => fighter.hp > 0 && isInReach(fighter, origin, range));

/** The first `count` fighters by rising distance from `origin`. May reorder the list that it is given. */
export function nearestFirst<T extends Candidate>(fighters: T[], origin: Point, count: number): T[] {
  fighters.sort((a, b) => distanceSquared(a.node, origin) - distanceSquared(b.node, origin));
  return fighters.length > count ? fighters.slice(0, count) : fighters;
}

/** The nearest of the things that qualify. Every fighter asks in every frame, so only a new best is put to the test. */
export function nearest<T extends Pick<Candidate, 'node'>>(
  things: readonly T[],
  { x, y }: Point,
  qualifies?: (thing: T) => boolean,
): T | null {
  let best: T | null = null;
  let least = Number.POSITIVE_INFINITY;
  for (const thing of things) {
    const squared = (thing.node.x - x) ** 2 + (thing.node.y - y) ** 2;
    if (squared >= least || qualifies?.(thing) === false) continue;
    best = thing;
    least = squared;
  }
  return best;
}

export const farthest = <T extends Candidate>(fighters: readonly T[], origin: Point): T | null =>
  lowestBy(fighters, (fighter) => -distanceSquared(fighter.node, origin));

/** The fighter with the lowest share of its hit points. */
export const weakest = <T extends Candidate>(fighters: readonly T[]): T | null =>
  lowestBy(fighters, (fighter) => fighter.hp / fighter.hpMax);

function lowestBy<T>(list: readonly T[], measure: (item: T) => number): T | null {
  let best: T | null = null;
  for (const item of list) if (best === null || measure(item) < measure(best)) best = item;
  return best;
}
