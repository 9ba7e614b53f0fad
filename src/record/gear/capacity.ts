import { DbHelper } from '../../base/data/DbHelper.ts';
import type { ConstNumbers } from '../../base/tables/constants.ts';
import { gameRecord } from '../live.ts';
import { _setArray } from '../saving/elements.ts';

// Gains are never refused. A bag may exceed its capacity, and the player is then asked to decompose gear.

export const getEqpCount = (): number => gameRecord.resEqp.length;
export const getTreeEqpCount = (): number => gameRecord.resTreeEqp.length;
export const getRemainsEqpCount = (): number => gameRecord.resRemainsEqp.length;

const bought = (bag: number): number => gameRecord.exCap[bag] ?? 0;
const capacity = (bag: number, limit: keyof ConstNumbers): number => bought(bag) + DbHelper.getConstNumber(limit);

export const getEqpCap = (): number => capacity(0, 'EQUIP_LIMIT');
export const getTreeEqpCap = (): number => capacity(1, 'TREE_EQUIP_LIMIT');
export const getRemainsEqpCap = (): number => capacity(2, 'REMAINS_EQUIP_LIMIT');

/** Adds bought capacity. Does not save. */
const extend = (bag: number, places: number): void => void _setArray(gameRecord.exCap, bag, bought(bag) + places);

export const addEqpCap = (places: number): void => extend(0, places);
export const addTreeEqpCap = (places: number): void => extend(1, places);
export const addRemainsEqpCap = (places: number): void => extend(2, places);

export const checkEqpMax = (): boolean => getEqpCount() > getEqpCap();
export const checkTreeEqpMax = (): boolean => getTreeEqpCount() > getTreeEqpCap();
export const checkRemainsEqpMax = (): boolean => getRemainsEqpCount() > getRemainsEqpCap();
