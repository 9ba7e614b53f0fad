import { vi } from 'vitest';
import { openTown } from '../../../src/dev/openTown.ts';
import type { Game } from '../../../src/dev/startGame.ts';
import { stopPretending } from '../../../src/screens/samples.ts';
import { startGame } from '../../../tools/game.ts';

/** Starts the game on which samples are shown. */
export async function startSampleGame(): Promise<Game> {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  stopPretending();
  const game = startGame();
  await openTown(game);
  return game;
}
