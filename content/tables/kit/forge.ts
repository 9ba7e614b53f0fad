import { GEAR_TIERS } from './gearIds.ts';

/** The tier of the gear that the forge makes at its levels, from 1 on; also the player's level that each needs. */
export const FORGE_TIERS = GEAR_TIERS.slice(1);
export const recipeId = (level: number, recipe: number) => 10 * level + recipe;
