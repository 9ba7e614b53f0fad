import { randomInt } from '../base/utils/tools/random.ts';
import { newRecord } from './fieldKinds.ts';
import { type GameRecord, schema } from './GameRecord.ts';

/** Seeds of the chest draws are whole numbers below this. */
export const SEEDS = 233_280;

const newSeed = (): number => randomInt(0, SEEDS - 1);

export const newChestSeeds = (): GameRecord['chestSeed'] => [newSeed(), newSeed()];

/** The hero every player begins with, who also leads each new team. */
export const FIRST_HERO = 10;

/** The record of a new player. It also supplies the fields that an older record lacks. */
export const defaultGameRecord = (chestSeed = newChestSeeds()): GameRecord => ({ ...newRecord(schema), chestSeed });
