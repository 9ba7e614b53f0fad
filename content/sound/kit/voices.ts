import { glide, type Overtone, ring, rustle, sustain, together, wave } from './tones.ts';

/** One note as an instrument gets it. */
interface Note {
  hertz: number;
  /** How long it is held, in seconds; struck and plucked things ring on as they like. */
  hold: number;
  /** How hard it is played, 0 to 1: harder is brighter. How loud it is in the end is the mixer's business. */
  force: number;
  random: () => number;
}

/** An instrument: the samples of one note from its first moment until it is gone. */
export type Voice = (note: Note) => Float32Array;

/** Low notes ring longer than high ones. */
const ringing = (hertz: number, seconds: number) => seconds * Math.sqrt(440 / hertz);

function string(hertz: number, seconds: number, brightness: number, plucked: number): Overtone[] {
  return Array.from({ length: 16 }, (_, i) => {
    const k = i + 1;
    const level = Math.abs(Math.sin(k * Math.PI * plucked)) * k ** (-2.2 + 1.2 * brightness);
    return [k * Math.sqrt(1 + 0.0002 * k * k), level, ringing(hertz, seconds) / (1 + 0.09 * k * k)];
  });
}

/** Thumb piano: a round note, a short tick of the tine and a little of its wooden box. */
export const kalimba: Voice = ({ hertz, force, random }) => {
  const seconds = ringing(hertz, 1.7);
  return together(
    [
      0.75,
      ring(hertz, [
        [1, 0.8, seconds],
        [1.004, 0.2, seconds * 0.8],
        [2, 0.07, seconds * 0.5],
        [3.01, 0.05 * force, seconds * 0.3],
        [5.4, 0.2 * force, 0.14],
      ]),
    ],
    [0.1, ring(210, [[1, 1, 0.09]], 0.003)],
    [0.2 * force, rustle(random, { from: 2800, width: 0.8, attack: 0.002, seconds: 0.025 })],
  );
};

/** Clear and small, with two teeth of the comb that are not quite one. */
export const musicBox: Voice = ({ hertz, force }) => {
  const seconds = ringing(hertz, 2.6);
  // The highest teeth would sting.
  const gentle = Math.min(1, 1100 / hertz);
  return ring(hertz, [
    [1, 0.55 * gentle, seconds],
    [1.0025, 0.25 * gentle, seconds * 0.9],
    [2.003, 0.14 * force, seconds * 0.5],
    [3.01, 0.08 * force, seconds * 0.25],
    [5.4, 0.12 * force, 0.14],
  ]);
};

export const harp: Voice = ({ hertz, force }) => ring(hertz, string(hertz, 2.4, force, 0.35), 0.003);

/** Short and woody: the small guitar of the kitchen. */
export const ukulele: Voice = ({ hertz, force }) => ring(hertz, string(hertz, 0.9, force + 0.1, 0.22), 0.002);

/** A double bass played with the finger; its overtones carry it through small loudspeakers. */
export const bass: Voice = ({ hertz, force }) =>
  together([1, ring(hertz, string(hertz, 0.75, force + 0.15, 0.3), 0.008)], [0.12, ring(95, [[1, 1, 0.12]], 0.006)]);

export const marimba: Voice = ({ hertz, force }) =>
  ring(hertz, [
    [1, 0.85, ringing(hertz, 0.75)],
    [3.98, 0.2 * force, 0.16],
    [9.3, 0.08 * force, 0.05],
  ]);

const CLAY = wave(1, 0.14, 0.1, 0.03, 0.015);
/** A clay whistle with the breath of its player. */
export const ocarina: Voice = ({ hertz, hold, random }) =>
  together(
    [0.6, sustain(hertz, hold * 0.94, CLAY, { attack: 0.05, release: 0.09, vibrato: 14 })],
    [0.1, rustle(random, { from: hertz * 2, width: 0.5, attack: 0.02, seconds: 0.14 })],
    [0.03, rustle(random, { from: hertz * 1.5, width: 0.9, attack: 0.1, seconds: hold * 1.2 })],
  );

const REED = wave(0.6, 0.42, 0.28, 0.2, 0.14, 0.09, 0.06, 0.04, 0.03, 0.02);
/** A squeezebox with two reeds that lean against each other. */
export const concertina: Voice = ({ hertz, hold }) => {
  const breath = { attack: 0.07, release: 0.12, vibrato: 4 };
  return together(
    [0.3, sustain(hertz * 1.0016, hold * 0.95, REED, breath)],
    [0.3, sustain(hertz * 0.9984, hold * 0.95, REED, breath)],
  );
};

const RIM = wave(1, 0.06, 0.03);
/** A wet finger on the rim of a wine glass. */
export const glass: Voice = ({ hertz, hold }) =>
  together(
    [0.45, sustain(hertz, hold, RIM, { attack: 0.22, release: 0.5, vibrato: 6 })],
    [0.2, sustain(hertz * 1.0022, hold, RIM, { attack: 0.3, release: 0.5 })],
  );

const WOOL = wave(0.8, 0.28, 0.12, 0.05, 0.02);
/** What lies under everything and is only missed when it stops. */
export const pad: Voice = ({ hertz, hold, random }) => {
  const breath = { attack: 0.5, release: 0.8 };
  const lean = 1 + (random() - 0.5) * 0.003;
  return together(
    [0.35, sustain(hertz * lean, hold, WOOL, breath)],
    [0.25, sustain(hertz * (2 - lean) * 1.001, hold, WOOL, breath)],
  );
};

/** Dried beans in an egg cup. */
export const shaker: Voice = ({ force, random }) =>
  rustle(random, { from: 3500, width: 0.6, attack: 0.012, seconds: 0.05 + 0.04 * force });

export const brush: Voice = ({ force, random }) =>
  rustle(random, { from: 2300, to: 1500, width: 1.1, attack: 0.008, seconds: 0.1 + 0.08 * force });

/** The pitch is that of the wood. */
export const woodblock: Voice = ({ hertz }) =>
  ring(
    hertz,
    [
      [1, 0.7, 0.11],
      [1.52, 0.25, 0.07],
      [2.7, 0.08, 0.03],
    ],
    0.0015,
  );

/** A spoon against a cup. */
export const spoon: Voice = ({ hertz, force }) =>
  ring(hertz, [
    [1, 0.5, 0.5],
    [1.008, 0.2, 0.4],
    [2.32, 0.22 * force, 0.22],
    [4.1, 0.06 * force, 0.08],
  ]);

/** A cushion hit with a wooden spoon: the soft drum. */
export const thump: Voice = ({ hertz }) =>
  together([0.9, glide(hertz * 1.9, hertz, 0.24, 0.005)], [0.15, ring(hertz * 3.1, [[1, 1, 0.05]], 0.003)]);

/** A soap bubble that goes; the pitch is where it ends. */
export const bubble: Voice = ({ hertz, random }) =>
  together(
    [0.8, glide(hertz * 0.45, hertz, 0.085, 0.006)],
    [0.1, rustle(random, { from: 2600, width: 0.9, attack: 0.003, seconds: 0.03 })],
  );

/** Air that rises or falls to the pitch while the note is held. */
export const rising: Voice = ({ hertz, hold, random }) =>
  rustle(random, { from: hertz / 4, to: hertz, width: 0.35, attack: hold * 0.45, seconds: hold });
export const falling: Voice = ({ hertz, hold, random }) =>
  rustle(random, { from: hertz * 3, to: hertz, width: 0.45, attack: hold * 0.2, seconds: hold });
