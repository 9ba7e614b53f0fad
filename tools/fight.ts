import { Fight, type FightSetup } from '../src/dev/Fight.ts';
import { seeded } from '../src/engine/platform/testPlatform.ts';
import { startGame } from './game.ts';

export type { Fight };

/** Starts the real game scene in Node. The same seed gives the same fight. */
export const startFight = ({ seed = 7, ...setup }: FightSetup & { seed?: number } = {}): Promise<Fight> =>
  Fight.start(startGame({ random: seeded(seed) }), setup);
