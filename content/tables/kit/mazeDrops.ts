import { thirdOf } from './dropIds.ts';

// What foes of mazes drop beside the materials of their world.

/** The experience that an ordinary foe and an elite of the night watch give. */
export const WATCH_DROPS = [367, 368];

export const visitorDrop = (world: number) => 493 + thirdOf(world);

/** The first of twelve, one for each bound of `EMY_LV`. */
export const porterDrop = (kind: number) => 500 + 20 * kind;
