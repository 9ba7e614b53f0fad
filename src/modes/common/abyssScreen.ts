import { resetOnRestart } from '../../engine/index.ts';

/** The floor that the abyss screen shows. It is remembered between openings, and a first clear moves it up. */
export const abyssScreen = resetOnRestart({ curLv: 99_999 });
