import type { Clip } from './kit/clip.ts';
import { effect, play } from './kit/effect.ts';
import { brush, bubble, falling, musicBox, ocarina, rising, shaker, thump, woodblock } from './kit/voices.ts';

/** What effects of the fight play. Blows come several times a second, so they are the quietest. */
export const battle = {
  // Jelly against something hollow.
  se_hit: effect(
    -32,
    play(thump, 'E4', { level: 0.6 }),
    play(woodblock, 'C5', { level: 0.6 }),
    play(bubble, 'C5', { level: 0.4 }),
  ),
  // A swish, and a cork that pops.
  se_swing: effect(-35.5, play(brush, 'G4'), play(falling, 'E5', { hold: 0.08, level: 0.5 })),
  se_shoot: effect(-35.5, play(bubble, 'D5'), play(brush, 'C6', { at: 0.01, level: 0.3 })),
  // A breath, and a spark at its end.
  se_cast: effect(
    -28.5,
    play(brush, 'C5', { level: 0.4 }),
    play(rising, 'G6', { hold: 0.18 }),
    play(musicBox, 'G6', { at: 0.14, level: 0.2 }),
  ),
  // Something heavy comes down, and gravel after it.
  se_quake: effect(
    -23.5,
    play(thump, 'E2+B2', { level: 0.5 }),
    play(falling, 'A4', { hold: 0.35, level: 3 }),
    play(woodblock, 'E5 B4 G4', { at: 0.06, step: 0.07, level: 0.5 }),
    play(shaker, 'C5 C5', { at: 0.08, step: 0.08, level: 0.25 }),
  ),
  // A hero melts with a small sigh.
  se_faint: effect(
    -23.5,
    play(ocarina, 'E5 C5 A4', { step: 0.1, hold: 0.1, level: 0.7 }),
    play(bubble, 'C4', { at: 0.3 }),
  ),
  // A crack that rolls away.
  se_thunder: effect(
    -19.5,
    play(brush, 'C5 C5', { step: 0.05 }),
    play(falling, 'A4', { hold: 0.6, level: 3 }),
    play(thump, 'G2 E2 . F2 D2', { at: 0.04, step: 0.08, level: 0.9 }),
  ),
} satisfies Record<string, Clip>;
