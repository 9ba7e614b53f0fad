import { range } from './range.ts';

/** Levels of the magic workshop. */
export const MAGIC_LEVELS = range(1, 15);
/** The player's level that each of them needs. */
export const magicPlayerLevel = (level: number) => 15 + 5 * (level - 1);
/** The rows of `TeamMagic` for the three slots. */
export const magicIds = (level: number) => range(3 * level, 3 * level + 2);
