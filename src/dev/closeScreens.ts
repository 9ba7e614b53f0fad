import { GViewTop } from '../screens/GViewTop.ts';
import type { Game } from './startGame.ts';

/** Destroys whatever is open, and cancels what a sample has scheduled. */
export function destroyScreens(): void {
  const top = GViewTop.instance;
  top?.unscheduleAll();
  for (const layer of [top?.gameUI, top?.topGameUI, top?.scriptUI, top?.gonggaoUI]) layer?.destroyChildren();
}

/** The same, and plays until they are gone. */
export async function closeScreens(game: Game): Promise<void> {
  destroyScreens();
  await game.play(0.1);
}

/** Plays until input is free, which the samples of a spinner or an ad delay; returns whether it still is blocked. */
export async function staysBlocked(game: Game): Promise<boolean> {
  const isBlocked = () => ['block', 'wait_block'].some((layer) => GViewTop.instance?.node.child(layer)?.active);
  for (let seconds = 0; seconds < 6 && isBlocked(); seconds += 0.5) await game.play(0.5);
  return isBlocked();
}
