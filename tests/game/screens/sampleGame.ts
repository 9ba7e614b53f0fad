import { vi } from 'vitest';
import { openTown } from '../../../src/dev/openTown.ts';
import type { Game } from '../../../src/dev/startGame.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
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

/** Closes whatever is open, and cancels what a sample has scheduled. */
export async function closeScreens(game: Game): Promise<void> {
  const top = GViewTop.instance;
  top?.unscheduleAll();
  for (const layer of [top?.gameUI, top?.topGameUI, top?.scriptUI, top?.gonggaoUI]) layer?.destroyChildren();
  await game.play(0.1);
}

/** Plays until input is free, which the samples of a spinner or an ad delay; returns whether it still is blocked. */
export async function staysBlocked(game: Game): Promise<boolean> {
  const isBlocked = () => ['block', 'wait_block'].some((layer) => GViewTop.instance?.node.child(layer)?.active);
  for (let seconds = 0; seconds < 6 && isBlocked(); seconds += 0.5) await game.play(0.5);
  return isBlocked();
}
