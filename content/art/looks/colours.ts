import { EMBER, JELLY, MATTER, WORLD } from '../palette.ts';

const tint = (colour: string): number => Number.parseInt(colour.slice(1), 16);

// The palette as tints.
export const WHITE = 0xffffff;
export const HONEY = tint(JELLY.honey[0]);
export const BUTTER = tint(JELLY.honey[2]);
export const SKY = tint(JELLY.sky[0]);
export const FROST = tint(JELLY.sky[2]);
export const CORAL = tint(JELLY.coral[0]);
export const TEAL = tint(JELLY.teal[0]);
export const MINT = tint(JELLY.teal[2]);
export const VIOLET = tint(JELLY.violet[0]);
export const LILAC = tint(JELLY.violet[2]);
export const LEAF = tint(JELLY.leaf[0]);
export const LIME = tint(JELLY.leaf[2]);
export const PINK = tint(JELLY.pink[0]);
export const CREAM = tint(MATTER.cloth[0]);
export const SAND = tint(MATTER.cloth[1]);
export const CRUST = tint(MATTER.wood[2]);
export const FIRE = tint(EMBER.glow);
export const GLOOM = tint(EMBER.hollow);

/** The colour of what the foes of a world throw. The first world's own green would vanish on its grass. */
export const worldColour = (world: number): number => (world === 0 ? CORAL : tint(WORLD[world][0]));
