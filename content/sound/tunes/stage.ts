import { beat, follow, melody, type Player, tune } from '../kit/tune.ts';
import * as voices from '../kit/voices.ts';

// A marching song for people with short legs. It is heard longest, so it often leaves the path to the drums.

const ocarina: Player = { voice: voices.ocarina, level: 0.3, pan: 0.1, room: 0.35 };
const kalimba: Player = { voice: voices.kalimba, level: 0.72, pan: -0.15, room: 0.3 };
const musicBox: Player = { voice: voices.musicBox, level: 0.22, pan: 0.35, room: 0.4 };
const marimba: Player = { voice: voices.marimba, level: 0.3, pan: -0.35 };
const ukulele: Player = { voice: voices.ukulele, level: 0.21, pan: 0.35 };
const harp: Player = { voice: voices.harp, level: 0.13, pan: -0.3, room: 0.35 };
const bass: Player = { voice: voices.bass, level: 0.46, room: 0.1 };
const pad: Player = { voice: voices.pad, level: 0.1, room: 0.5 };
const drum: Player = { voice: voices.thump, level: 0.42, room: 0.1 };
const shaker: Player = { voice: voices.shaker, level: 0.2, pan: -0.3 };
const brush: Player = { voice: voices.brush, level: 0.26, pan: 0.2 };
const woodblock: Player = { voice: voices.woodblock, level: 0.45, pan: 0.45, room: 0.35 };

const path = 'G | D/F# | Em7 | C | G/B | Am7 | C | D';
const bridge = 'G | D/F# | Em7 | C | G/B | C | D7 | G';

const walk = [
  beat(drum, 'C2', 'X . . . x . . . | X . . o x . . .'),
  beat(brush, 'C5', '. . x . . . x .'),
  beat(shaker, 'C5', 'o . x o o . x o'),
  follow(bass, 'E2', 'b - . b f - . . | b - . b f - b .'),
  follow(ukulele, 'G3', '. . 234 . . 23 234 . | . . 234 . . 23 234 12'),
];

const setOut = `
  D5 -  G5 A5 B5 -  G5 -  | A5 -  -  F#5 D5 - -  .  | E5 -  G5 A5 B5 -  D6 -  | C6 -  -  B5 G5 -  -  .  |
  B5 -  A5 G5 D5 -  G5 -  | A5 -  -  G5 E5 -  -  .  | E5 -  G5 -  A5 G5 E5 -  | F#5 - -  -  A5 -  -  .  `;
const arrive = `
  D5 -  G5 A5 B5 -  G5 -  | A5 -  -  F#5 D5 - F#5 A5 | B5 - A5 G5 B5 -  D6 -  | C6 -  -  B5 G5 -  -  .  |
  B5 -  D6 -  B5 G5 -  -  | C6 -  -  B5 C6 -  E6 -  | D6 -  C6 -  A5 -  F#5 - | G5 -  -  -  -  -  .  .  `;

export const stage = tune(
  { beatsPerMinute: 120, beats: 4, swing: 0.12, loudness: -20.5, echo: 1.1, openings: [5, 1, 2, 3, 4] },
  [
    {
      chords: 'G | C/G | G | D7sus4',
      lines: [
        follow(marimba, 'G4', '1 . 2 1 . 3 2 .'),
        follow(bass, 'E2', 'b - . b . . b -'),
        beat(drum, 'C2', 'X . . . x . . .'),
        beat(shaker, 'C5', 'o . x o o . x o'),
      ],
    },
    { chords: path, lines: [...walk, melody(kalimba, setOut)] },
    {
      chords: bridge,
      lines: [...walk, melody(ocarina, arrive), follow(marimba, 'G4', '1 . 2 1 . 3 2 .')],
    },
    // A look back from the hill.
    {
      chords: 'Em7 | Bm7 | C | G/B | Am7 | Em7 | F | D7',
      lines: [
        melody(
          ocarina,
          `B5 -  -  -  G5 -  E5 -  | F#5 - -  -  D5 -  -  -  | E5 -  -  -  G5 -  C6 -  | B5 -  -  A5 G5 -  -  -  |
         C6 -  -  -  A5 -  E5 -  | G5 -  -  -  B5 -  -  -  | A5 -  C6 -  A5 -  F5 -  | F#5 - -  -  A5 -  -  -  `,
        ),
        follow(harp, 'G3', '1 2 3 4 5 4 3 2'),
        follow(bass, 'E2', 'b - - - f - - -'),
        follow(pad, 'G3', '1234 - - - - - - -'),
        beat(shaker, 'C5', '. . o . . . o o'),
      ],
    },
    // The drums have the path; the others throw them three notes at a time.
    {
      chords: 'G | F | C/E | G | G | F | C/E | D',
      lines: [
        melody(
          kalimba,
          `D5 G5 .  D5 G5 .  B5 .  | C5 F5 .  C5 F5 .  A5 .  | E5 G5 .  E5 G5 .  C6 .  | B5 .  .  G5 .  .  .  .  |
         D5 G5 .  D5 G5 .  B5 .  | A5 F5 .  A5 F5 .  C6 .  | G5 E5 .  G5 E5 .  C5 .  | D5 .  F#5 . A5 .  .  .  `,
        ),
        beat(drum, 'C2', 'X . . x . . x . | X . . x . . x o'),
        beat(woodblock, 'D5', '. . x . . x . . | . . x . . x . o'),
        beat(shaker, 'C5', 'o . x o o . x o'),
        follow(bass, 'E2', 'b - . b - . f -'),
        follow(ukulele, 'G3', '. . . 234 . . 234 .'),
      ],
    },
    {
      chords: bridge,
      lines: [
        ...walk,
        melody(kalimba, arrive),
        melody(musicBox, arrive, 12),
        follow(harp, 'D4', '. 1 2 3 . 4 3 2'),
        follow(pad, 'G3', '1234 - - - - - - -'),
      ],
    },
    {
      chords: 'G | C/G | G | D7sus4',
      lines: [
        melody(kalimba, 'B5 - - G5 D5 - - - | E5 - - G5 C5 - - - | D5 - - - - - - - | .'),
        follow(bass, 'E2', 'b - . b . . b -'),
        beat(drum, 'C2', 'X . . . x . . .'),
        beat(shaker, 'C5', 'o . x o o . x o'),
        follow(marimba, 'G4', '1 . 2 1 . 3 2 .'),
      ],
    },
  ],
);
