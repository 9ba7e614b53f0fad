import { beat, follow, melody, type Player, tune } from '../kit/tune.ts';
import * as voices from '../kit/voices.ts';

// A waltz for the lamps of the town. The verse smiles, and just before its end remembers something.

const kalimba: Player = { voice: voices.kalimba, level: 0.8, pan: -0.1, room: 0.3 };
const musicBox: Player = { voice: voices.musicBox, level: 0.3, pan: 0.3, room: 0.45 };
const concertina: Player = { voice: voices.concertina, level: 0.6, pan: 0.15, room: 0.35 };
const ukulele: Player = { voice: voices.ukulele, level: 0.24, pan: 0.35 };
const harp: Player = { voice: voices.harp, level: 0.17, pan: -0.35, room: 0.35 };
const bass: Player = { voice: voices.bass, level: 0.45, room: 0.1 };
const pad: Player = { voice: voices.pad, level: 0.1, room: 0.5 };
const brush: Player = { voice: voices.brush, level: 0.28, pan: -0.25 };
const woodblock: Player = { voice: voices.woodblock, level: 0.4, pan: 0.4, room: 0.35 };

const lamplight = 'F | C/E | Dm7 | F/C | Bbmaj7 | F/A | Gm7 | C7';
const homeward = 'F | C/E | Dm7 | F/C | Bb | Bbm6 | C7 | F';

const waltz = [
  follow(bass, 'E2', 'b - - - . . | b - - - f -'),
  follow(ukulele, 'F3', '. . 234 . 234 . | . . 234 . 234 123'),
  beat(brush, 'C5', '. . x . o . | . . x . o o'),
];

const firstVerse = `
  C5 -  F5 -  A5 - | G5 -  -  F5 E5 - | F5 -  D5 -  A4 - | C5 -  -  -  .  . |
  D5 -  F5 -  A5 - | C6 -  -  A5 F5 - | G5 -  Bb5 - A5 G5 | E5 -  -  -  .  . `;
const secondVerse = `
  C5 -  F5 G5 A5 - | G5 -  -  A5 Bb5 - | A5 -  F5 -  A5 - | C6 -  -  -  A5 - |
  Bb5 - A5 -  F5 - | G5 -  -  F5 Db5 - | C5 -  E5 -  G5 - | F5 -  -  -  .  . `;

export const town = tune({ beatsPerMinute: 108, beats: 3, loudness: -20.5, echo: 1.3, openings: [5, 1, 2, 3, 4] }, [
  {
    chords: 'F | Bb/F | F | C7',
    lines: [
      follow(harp, 'F3', '1 2 3 4 5 4'),
      follow(bass, 'E2', 'b - - - - -'),
      melody(musicBox, '. . . . C6 - | D6 - - - F6 - | C6 - - - - - | .'),
    ],
  },
  {
    chords: lamplight,
    lines: [
      ...waltz,
      melody(kalimba, firstVerse),
      melody(musicBox, '. | . | . | . . . . A5 C6 | . | . | . | . . . . Bb5 G5'),
    ],
  },
  {
    chords: homeward,
    lines: [...waltz, melody(kalimba, secondVerse), follow(pad, 'A3', '1234 - - - - -')],
  },
  // The lamps are lit; somebody looks back.
  {
    chords: 'Dm | A7/C# | F/C | G7/B | Bbmaj7 | F/A | Gm7 | C7',
    lines: [
      melody(
        concertina,
        `A5 -  -  -  F5 - | G5 -  -  F5 E5 - | F5 -  -  -  C5 - | D5 -  -  -  -  - |
         D5 -  F5 -  A5 - | C6 -  -  -  A5 - | Bb5 - -  A5 G5 - | E5 -  -  F5 G5 - `,
        -12,
      ),
      follow(harp, 'A3', '1 2 3 4 3 2 | 1 2 3 5 4 3'),
      follow(bass, 'E2', 'b - - - - - | b - - - b -'),
      follow(pad, 'F3', '1234 - - - - -'),
      melody(musicBox, '. | . | . | . . F6 - D6 B5 | . | . | . | .'),
    ],
  },
  // Past bedtime, on tiptoe down the stairs.
  {
    chords: 'Bb | Bdim7 | F/C | D7 | G7 | C7 | F | C7',
    lines: [
      melody(
        kalimba,
        `D5 .  F5 .  Bb5 . | B5 .  Ab5 . F5 .  | A5 .  C6 .  A5 . | F#5 - -  A5 C6 . |
         B5 .  G5 .  F5 .  | E5 .  G5 .  Bb5 . | A5 -  G5 F5 C5 - | E5 -  -  -  .  . `,
      ),
      follow(bass, 'E2', 'b . . . f .'),
      follow(ukulele, 'F3', '. . 234 . 23 .'),
      beat(woodblock, 'G5', '. . . . . . | . . x . o . | . . . . . . | . . x . o o'),
      beat(brush, 'C5', '. . o . o .'),
    ],
  },
  {
    chords: homeward,
    lines: [
      ...waltz,
      melody(kalimba, secondVerse),
      melody(musicBox, secondVerse, 12),
      follow(harp, 'C4', '. 1 2 3 4 3'),
      follow(pad, 'A3', '1234 - - - - -'),
    ],
  },
  {
    chords: 'F | Bbm6/F | F | C7',
    lines: [
      melody(kalimba, 'A5 - - - C6 - | Db6 - - - Bb5 - | A5 - - - - - | .'),
      follow(harp, 'F3', '1 2 3 4 3 2'),
      follow(bass, 'E2', 'b - - - - -'),
      follow(pad, 'F3', '1234 - - - - -'),
    ],
  },
]);
