import { resetOnRestart } from '../../engine/index.ts';

/** What the abyss screen keeps while it is closed. The settlement uses it without loading the screen. */
export const abyssScreen = resetOnRestart({
  /** The floor on screen. A first clear moves it up. */
  curLv: 99_999,
});
