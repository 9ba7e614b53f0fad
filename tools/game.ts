import { prefabs } from 'virtual:prefabs';
import { type Game, startGame as start } from '../src/dev/startGame.ts';
import type { Platform } from '../src/engine/index.ts';
import { nodeAssets } from '../src/engine/platform/nodeAssets.ts';

/** Starts the whole game on its built content, without a screen; it plays as fast as the machine goes. */
export const startGame = (changes?: Partial<Platform>): Game => start(nodeAssets(prefabs), changes);
