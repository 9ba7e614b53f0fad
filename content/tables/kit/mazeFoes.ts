import { range } from './range.ts';

// Foes that only live in mazes. They look and fight like those of the worlds, but count as others: else a burrow would
// win the difficulty of a world, and hold what only its boss keeps.

/** The boss of a world on a visit. */
export const visitor = (world: number) => 100 * world + 24;

/** Each carries what a kind of burrow is rich in. */
export const porter = (kind: number) => 70 + kind;

/** Whoever comes to the night watch gives experience for it: ordinary foes 1 to 3 and the elite 4 of a world. */
export const watchFoe = (world: number, place: number) => 100 * world + 40 + place;
export const WATCH_ELITE = 4;
/** The worlds whose foes come, one for each building that is guarded. */
export const WATCH_WORLDS = range(1, 5).map((building) => 2 * building);
