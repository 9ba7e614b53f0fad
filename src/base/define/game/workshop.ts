import type { Point } from '../../../engine/index.ts';

const at = (x: number, y: number): Readonly<Point> => ({ x, y });

const places = [
  at(0, 400),
  at(-150, 650),
  at(150, 650),
  at(-240, 900),
  at(0, 900),
  at(245, 900),
  at(-150, 1150),
  at(150, 1150),
  at(-240, 1400),
  at(0, 1400),
  at(245, 1400),
  at(0, 1650),
];

/** Where the work places stand: 12 x workshop + place. All three workshops have the same floor. */
export const WorkPlacePos: readonly Readonly<Point>[] = [...places, ...places, ...places];

/** The way of a courier from each of the 12 places to the box. */
export const postPath: readonly (readonly Readonly<Point>[])[] = [
  [at(50, 200)],
  [at(-180, 400), at(-150, 200)],
  [at(150, 200)],
  [at(-320, 650), at(-250, 200)],
  [at(-50, 650), at(-180, 400), at(-50, 200)],
  [at(250, 200)],
  [at(-180, 850), at(-320, 680), at(-150, 200)],
  [at(80, 950), at(80, 850), at(250, 750), at(150, 200)],
  [at(-320, 1150), at(-165, 1000), at(-165, 850), at(-320, 680), at(-250, 200)],
  [at(-50, 1150), at(80, 1000), at(80, 850), at(-50, 650), at(80, 500), at(50, 200)],
  [at(245, 1100), at(80, 1000), at(80, 850), at(250, 750), at(250, 200)],
  [at(80, 1500), at(80, 1350), at(-165, 1000), at(-165, 850), at(-50, 700), at(-50, 650), at(-180, 400), at(-50, 200)],
];

const letters = [...'abcdefghijklmnopqrstuvwxyz'];

/** What follows an amount of workshop coins, by its power of 1000: nothing, K, M, B, T, then aa to zz. */
export const GlooCoinUnit: readonly string[] = [
  '',
  'K',
  'M',
  'B',
  'T',
  ...letters.flatMap((first) => letters.map((second) => first + second)),
];
