import { resetOnRestart } from '../../engine/index.ts';

/** What the abyss screen keeps while it is closed. The battle and the settlement use it without loading the screen. */
export const abyssScreen = resetOnRestart({
  /** The floor on screen. A first clear moves it up. */
  curLv: 99_999,
  /** The bosses drawn for the run, as enemy ids; -1 for none. */
  boss1: -1,
  boss2: -1,
});
