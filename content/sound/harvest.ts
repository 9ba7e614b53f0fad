import type { Clip } from './kit/clip.ts';
import { effect, play } from './kit/effect.ts';
import { falling, glass, shaker, thump, woodblock } from './kit/voices.ts';

/** The end of a tree or an ore, timed to its clip "death". */
export const harvest = {
  // A crack, a creak on the way down, and the crown hitting the ground.
  se_fell: effect(
    -23.5,
    play(woodblock, 'D5 A4', { step: 0.06, level: 0.8 }),
    play(falling, 'D5', { at: 0.1, hold: 0.35, level: 0.25 }),
    play(thump, 'E2', { at: 0.5, level: 0.6 }),
    play(falling, 'A4', { at: 0.5, hold: 0.3, level: 3 }),
    play(shaker, 'C5 C5 C5', { at: 0.5, step: 0.07, level: 0.35 }),
  ),
  // Stones tumble apart and the crystals ring free.
  se_crumble: effect(
    -23.5,
    play(thump, 'G2', { level: 0.6 }),
    play(woodblock, 'G4 E4 C4', { at: 0.04, step: 0.06, level: 0.55 }),
    play(glass, 'E6 G6 C7', { at: 0.12, step: 0.06, level: 0.35 }),
  ),
} satisfies Record<string, Clip>;
