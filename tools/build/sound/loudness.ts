import { RATE } from '../../../content/sound/kit/tones.ts';
import type { Stereo } from './mix.ts';

type Filter = [b0: number, b1: number, b2: number, a1: number, a2: number];

/** How the ear weighs pitches after ITU-R BS.1770, worked out for our rate. */
function weights(): Filter[] {
  const shelf = Math.tan((Math.PI * 1681.974) / RATE);
  const high = 10 ** (3.99984 / 20);
  const middle = high ** 0.4996667;
  const q = 0.7071752;
  const a = 1 + shelf / q + shelf * shelf;
  const cut = Math.tan((Math.PI * 38.13547) / RATE);
  const r = 0.500327;
  const c = 1 + cut / r + cut * cut;
  return [
    [
      (high + (middle * shelf) / q + shelf * shelf) / a,
      (2 * (shelf * shelf - high)) / a,
      (high - (middle * shelf) / q + shelf * shelf) / a,
      (2 * (shelf * shelf - 1)) / a,
      (1 - shelf / q + shelf * shelf) / a,
    ],
    [1, -2, 1, (2 * (cut * cut - 1)) / c, (1 - cut / r + cut * cut) / c],
  ];
}

function pass(filters: Filter[], channel: Float32Array): Float32Array {
  const heard = Float64Array.from(channel);
  for (const [b0, b1, b2, a1, a2] of filters) {
    let x1 = 0;
    let x2 = 0;
    let y1 = 0;
    let y2 = 0;
    for (let i = 0; i < heard.length; i++) {
      const x = heard[i];
      const y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
      x2 = x1;
      x1 = x;
      y2 = y1;
      y1 = y;
      heard[i] = y;
    }
  }
  return Float32Array.from(heard);
}

/** What is left of a sound on a phone: its speaker plays less and less below 450 Hz, 12 dB for each octave. */
export function onPhone(sound: Stereo): Stereo {
  const cut = Math.tan((Math.PI * 450) / RATE);
  const c = 1 + cut * Math.SQRT2 + cut * cut;
  const speaker: Filter = [1 / c, -2 / c, 1 / c, (2 * (cut * cut - 1)) / c, (1 - cut * Math.SQRT2 + cut * cut) / c];
  return [pass([speaker], sound[0]), pass([speaker], sound[1])];
}

const BLOCK = 0.4 * RATE;
const toUnits = (power: number) => -0.691 + 10 * Math.log10(power);
const average = (values: number[]) => values.reduce((sum, value) => sum + value, 0) / values.length;

/** Loudness in LUFS: of the loudest 0.4 seconds, and of the whole without its pauses. */
export function loudness(sound: Stereo): { loudest: number; whole: number } {
  const [left, right] = sound.map((channel) => pass(weights(), channel));
  const blocks: number[] = [];
  for (let start = 0; start === 0 || start + BLOCK <= left.length; start += BLOCK / 4) {
    let power = 0;
    for (let i = start; i < Math.min(start + BLOCK, left.length); i++) power += left[i] ** 2 + right[i] ** 2;
    blocks.push(power / BLOCK);
  }
  const audible = blocks.filter((power) => toUnits(power) > -70);
  const gate = average(audible) / 10;
  return {
    loudest: toUnits(Math.max(...blocks)),
    whole: toUnits(average(audible.filter((power) => power > gate))),
  };
}
