export * as GD from './game/index.ts';

/**
 * These stand beside GD, so import them by name.
 */
export const ENERGY_MAX = 100;
export const ROLE_BASE_SPEED = 360;
export const SUPPLY_COUNT_MAX = 5;
export const PIGGYBANK_LV_MAX = 4;
