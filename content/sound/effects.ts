import type { SoundName } from '../../src/base/define/game/sounds.ts';
import type { Clip } from './kit/clip.ts';
import { effect, play } from './kit/effect.ts';
import {
  bass,
  brush,
  bubble,
  concertina,
  falling,
  glass,
  harp,
  kalimba,
  marimba,
  musicBox,
  ocarina,
  rising,
  shaker,
  spoon,
  thump,
  ukulele,
  woodblock,
} from './kit/voices.ts';

/** Everything that sounds once. Rewards speak C major, so that they agree when several come together. */
export const effects: Record<SoundName, Clip> = {
  // Touches: a fingertip on a wooden table.
  se_click: effect(-25.5, play(woodblock, 'G5'), play(marimba, 'C5', { level: 0.6 })),
  se_click2: effect(-25.5, play(woodblock, 'C6'), play(marimba, 'E5 G5', { step: 0.045, level: 0.6 })),
  se_close: effect(
    -25.5,
    play(marimba, 'G5 C5', { step: 0.06, level: 0.7 }),
    play(brush, 'C5', { at: 0.03, level: 0.15 }),
  ),
  se_talk: effect(-25.5, play(ocarina, 'E5 G5 D5', { step: 0.075, hold: 0.06 })),

  // Things change hands.
  se_get_res: effect(-24.5, play(bubble, 'C6', { level: 0.5 }), play(kalimba, 'G5 C6', { step: 0.05 })),
  se_put_res: effect(-24.5, play(woodblock, 'E5', { level: 0.5 }), play(kalimba, 'C5 G5', { step: 0.05 })),
  se_buy: effect(
    -20.5,
    play(spoon, 'E7 A6 . G7', { step: 0.05, level: 0.3 }),
    play(kalimba, 'G5 C6+E6', { at: 0.08, step: 0.11 }),
  ),
  // One knock of a light that hops over a shelf, or of a card that passes on a reel.
  se_slots: effect(-27.5, play(marimba, 'C5')),

  // Work: an axe in soft wood with some leaves, a pick on a singing stone, a spanner on tin.
  se_tree: effect(
    -25.5,
    play(woodblock, 'B4+E5'),
    play(thump, 'D3', { level: 0.25 }),
    play(shaker, 'C5 C5', { at: 0.04, step: 0.06, level: 0.25 }),
  ),
  se_mine: effect(-25.5, play(spoon, 'B5', { level: 0.6 }), play(woodblock, 'B4', { level: 0.7 })),
  sk_xiuli: effect(
    -21.5,
    play(woodblock, 'A4 . A4 A4', { step: 0.09 }),
    play(spoon, 'A5 . A5 E6', { step: 0.09, level: 0.5 }),
    play(kalimba, 'C5 G5', { at: 0.42, step: 0.08, level: 0.8 }),
  ),

  // Foes go as soap bubbles and are glad of it.
  se_emy_death: effect(-24.5, play(bubble, 'A5'), play(bubble, 'E6', { at: 0.055, level: 0.4 })),
  se_elite_death: effect(
    -21.5,
    play(thump, 'G2', { level: 0.8 }),
    play(bubble, 'E5 A5 C6 . E6', { step: 0.065, level: 0.8 }),
    play(kalimba, 'E5 A5', { at: 0.25, step: 0.1, level: 0.6 }),
  ),
  se_boss_death: effect(
    -17.5,
    play(thump, 'E2 . G2', { step: 0.12, level: 2 }),
    play(falling, 'A4', { hold: 0.7, level: 0.5 }),
    play(bubble, 'C5 E5 A5 G5 C6 . E6 A5 . G6', { at: 0.2, step: 0.085, level: 0.6 }),
    play(harp, 'C4 G4 C5 E5 G5', { at: 0.75, step: 0.07, level: 0.6 }),
    play(musicBox, 'C6 G6', { at: 1.15, step: 0.14, level: 0.5 }),
  ),

  // Good news, small to large.
  se_lvup: effect(
    -19.5,
    play(kalimba, 'C5 E5 G5 C6', { step: 0.085 }),
    play(musicBox, 'E6+G6', { at: 0.34, level: 0.45 }),
  ),
  se_build_up: effect(
    -19.5,
    play(woodblock, 'C4 E4 . G4', { step: 0.11, level: 1.4 }),
    play(thump, 'C3 C3 . C3', { step: 0.11 }),
    play(harp, 'C4 G4 E5', { at: 0.5, step: 0.05, level: 0.7 }),
    play(kalimba, 'G5 C6', { at: 0.55, step: 0.12 }),
  ),
  se_res_g: effect(
    -19.5,
    play(kalimba, 'E5 G5 C6 E6', { step: 0.075 }),
    play(musicBox, 'G6 . E6 G6', { at: 0.28, step: 0.09, level: 0.4 }),
  ),
  se_hero: effect(
    -18.5,
    play(ukulele, 'C4+G4+C5+E5', { level: 0.4 }),
    play(ocarina, 'G5 C6 E6', { at: 0.05, step: 0.13, hold: 0.13, level: 0.7 }),
    play(ukulele, 'C4+G4+E5+G5', { at: 0.31, level: 0.5 }),
  ),
  se_hero_g: effect(
    -16.5,
    play(rising, 'C7', { hold: 0.5, level: 0.8 }),
    play(harp, 'C4 E4 G4 C5 E5 G5 C6', { step: 0.06 }),
    play(concertina, 'C4+G4+E5', { at: 0.42, hold: 0.9, level: 0.45 }),
    play(musicBox, 'C6 G6 E6 C7', { at: 0.45, step: 0.13, level: 0.6 }),
    play(bass, 'C3', { at: 0.42 }),
  ),
  se_win: effect(
    -16.5,
    play(ukulele, 'C4+E4+G4 . C4+E4+G4 F4+A4+C5 . G4+B4+D5 . C4+G4+E5', { step: 0.14, level: 0.45 }),
    play(kalimba, 'G5 . G5 A5 . B5 . C6', { step: 0.14 }),
    play(bass, 'C3 . . F2 . G2 . C3', { step: 0.14, level: 0.8 }),
    play(concertina, 'E4+G4+C5', { at: 0.98, hold: 0.9, level: 0.35 }),
    play(musicBox, 'E6 G6 C7', { at: 1.12, step: 0.12, level: 0.45 }),
  ),
  // Sad for three notes, then somebody puts the kettle on.
  se_lose: effect(
    -17.5,
    play(ocarina, 'A5 G5 E5', { step: 0.3, hold: 0.3, level: 0.7 }),
    play(harp, 'A3+E4+C5 . F3+C4+A4 . C4+G4+E5', { step: 0.3, level: 0.5 }),
    play(kalimba, 'C5 E5', { at: 1.35, step: 0.2, level: 0.6 }),
  ),

  // Doors.
  se_portal: effect(
    -21.5,
    play(rising, 'A6', { hold: 0.65, level: 1.5 }),
    play(glass, 'A4+E5+B5', { hold: 0.5, level: 0.4 }),
    play(musicBox, 'E5 A5 B5 E6', { at: 0.2, step: 0.085, level: 0.5 }),
  ),
  se_select_maze: effect(
    -21.5,
    play(harp, 'D4 A4 F5', { step: 0.09 }),
    play(glass, 'D5+A5', { hold: 0.35, level: 0.3 }),
    play(musicBox, 'E6', { at: 0.32, level: 0.4 }),
  ),
};
