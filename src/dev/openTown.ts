import { MAIN_MAP_ID } from '../battle/running.ts';
import { createBrowserHost } from '../online/platform/createBrowserHost.ts';
import { Fight } from './Fight.ts';
import { samplePlayer } from './samplePlayer.ts';
import type { Game } from './startGame.ts';

/** Opens the town for a player of some weeks, with no tutorial in the way: the ground on which samples are shown. */
export async function openTown(game: Game): Promise<void> {
  game.platform.host ??= createBrowserHost(game.platform);
  await Fight.start(game, { map: MAIN_MAP_ID });
  samplePlayer();
}
