import { Role } from './roles.ts';

// Drops that tables name by a rule. `DropData` holds them.

/** Worlds 0 to 3, 4 to 7 and 8 to 10 share most of what their foes drop. */
export const thirdOf = (world: number) => Math.min(2, Math.floor(world / 4));

/** What a foe drops at every difficulty: 300 to 365. */
export const foeDrop = (role: Role, world: number) => 300 + 6 * world + role - 1;
/** What the Puffcaps of the tutorial drop. */
export const TUTORIAL_DROP = 366;

/** Forge materials: the first of ten, one for each difficulty. */
export const materialDrop = (world: number) => 370 + 10 * thirdOf(world);

/** Gear: the first of twelve, one for each bound of `EMY_LV`. */
export const gearDrop = (role: Role) => (role === Role.Boss ? 440 : role === Role.Elite ? 420 : 400);

/** What the forge makes at its levels 1 to 11: a weapon 0, a charm 1, one of both that is blue or better 2. */
export const forgeDrop = (level: number, recipe: number) => 5300 + 3 * (level - 1) + recipe;
