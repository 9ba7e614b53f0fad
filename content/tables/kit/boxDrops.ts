import { GD } from '../../../src/base/define/GD.ts';

const { ItemId } = GD;

// Drops of items that open when they are gained, and of the items of festivals. `DropData` holds them.

/** Coin Sack, Berry Basket and Tinker's Box: items 200 to 202. */
export const boxDrop = (item: number) => 5000 + item;

/**
 * Burrow maps, by kind: coins 0, gear 1, glitter 2, friends 3. The first of ten, one for each tier of the player; deep
 * ones lead one tier further down.
 */
export const mapDrop = (kind: number) => 5210 + 10 * kind;
export const deepMapDrop = (kind: number) => 5250 + 10 * kind;

/** What foes drop during a festival: items 150 to 153. */
export const festivalDrop = (item: number) => 5290 + item - ItemId.ActItemBaoZhu;
