import { beat, follow, melody, type Player, tune } from '../kit/tune.ts';
import * as voices from '../kit/voices.ts';

// Tiptoe through the dark with one match: plucked steps, a clock somewhere, and in the middle a lit window.

const marimba: Player = { voice: voices.marimba, level: 0.75, pan: -0.15, room: 0.4 };
const kalimba: Player = { voice: voices.kalimba, level: 0.45, pan: 0.2, room: 0.45 };
const musicBox: Player = { voice: voices.musicBox, level: 0.26, pan: 0.35, room: 0.6 };
const ocarina: Player = { voice: voices.ocarina, level: 0.26, pan: 0.1, room: 0.5 };
const harp: Player = { voice: voices.harp, level: 0.2, pan: -0.35, room: 0.4 };
const bass: Player = { voice: voices.bass, level: 0.48, room: 0.15 };
const glass: Player = { voice: voices.glass, level: 0.1, pan: 0.1, room: 0.6 };
const pad: Player = { voice: voices.pad, level: 0.1, room: 0.5 };
const clock: Player = { voice: voices.woodblock, level: 0.4, pan: 0.45, room: 0.5 };
const shaker: Player = { voice: voices.shaker, level: 0.2, pan: -0.4 };

const dark = 'Dm | G7 | Dm | G7 | Bbmaj7 | A7 | Dm | A7';

const steps = [
  follow(bass, 'E2', 'b . . f . . b . | b . . f . f . .'),
  follow(harp, 'A3', '. . 23 . . . 34 . | . . 23 . . . . 34'),
  beat(clock, 'A5', 'x . . . o . . .'),
  beat(clock, 'E5', '. . x . . . o .'),
];

const creep = `
  A4 D5 .  E5 F5 .  D5 .  | B4 .  .  D5 .  .  .  .  | A4 D5 .  E5 F5 .  A5 .  | G5 .  .  F5 .  .  D5 .  |
  A5 .  F5 .  D5 .  F5 .  | E5 .  .  C#5 . .  E5 .  | F5 .  E5 D5 .  A4 .  .  | C#5 - .  .  .  .  .  .  `;

export const maze = tune({ beatsPerMinute: 96, beats: 4, swing: 0.24, loudness: -21, echo: 1.9, openings: [2, 3, 1] }, [
  {
    chords: 'Dm | G7 | Dm | A7',
    lines: [...steps, follow(glass, 'A4', '13 - - - - - - -')],
  },
  { chords: dark, lines: [...steps, melody(marimba, creep)] },
  // A lit window.
  {
    chords: 'F | C/E | Dm7 | Bbmaj7 | F/A | Gm7 | Em7b5 | A7',
    lines: [
      melody(
        ocarina,
        `A5 -  -  -  G5 -  F5 -  | G5 -  -  -  E5 -  -  -  | F5 -  -  -  E5 -  D5 -  | D5 -  F5 -  A5 -  -  -  |
         C6 -  -  -  A5 -  F5 -  | Bb5 - -  A5 G5 -  F5 -  | G5 -  -  -  Bb5 - G5 -  | A5 -  -  G5 E5 -  C#5 - `,
      ),
      follow(harp, 'A3', '1 2 3 4 5 4 3 2'),
      follow(bass, 'E2', 'b - - - f - - - | b - - - b - f -'),
      follow(pad, 'F3', '1234 - - - - - - -'),
      beat(shaker, 'C5', '. . o . . . o o'),
    ],
  },
  {
    chords: dark,
    lines: [
      ...steps,
      melody(marimba, creep),
      melody(kalimba, '. | . . . . . F5 D5 B4 | . | . . . . B4 . . . | . | . | . . . . . . D5 F5 | E5 . G5 . A5 . . .'),
      beat(shaker, 'C5', 'o . x . o . x o'),
      follow(pad, 'F3', '1234 - - - - - - -'),
    ],
  },
  {
    chords: 'Gm6 | Dm/F | Em7b5 | A7',
    lines: [
      melody(musicBox, `D6 - - - Bb5 - G5 - | A5 - - - F5 - - - | G5 - - - E5 - D5 - | C#5 - - - - - - -`),
      follow(harp, 'G3', '1 - 2 - 3 - 4 -'),
      follow(bass, 'E2', 'b - - - - - - -'),
      follow(glass, 'A4', '13 - - - - - - -'),
      beat(clock, 'A5', 'x . . . o . . .'),
    ],
  },
]);
