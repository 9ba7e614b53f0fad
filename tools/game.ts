import { prefabs } from 'virtual:prefabs';
import { type BootOptions, boot } from '../src/dev/boot.ts';
import { type Game, startGame as start } from '../src/dev/startGame.ts';
import type { Platform } from '../src/engine/index.ts';
import { nodeAssets } from '../src/engine/platform/nodeAssets.ts';

/** Starts the whole game on its built content, without a screen; it plays as fast as the machine goes. */
export const startGame = (changes?: Partial<Platform>): Game => start(nodeAssets(prefabs), changes);

/** Starts the game as a player does (launch scene, login, loading) and resolves when the first map is playable. */
export async function bootGame(options?: BootOptions, changes?: Partial<Platform>): Promise<Game> {
  const game = startGame(changes);
  await boot(game, options);
  return game;
}
