/** Samples per second of everything that is made here. */
export const RATE = 32000;

const BRIGHTEST = 11000;

/** Numbers from 0 to 1 that are the same in every build. */
export function dice(seed: number): () => number {
  let state = seed >>> 0;
  return () => {
    state = (state + 0x6d2b79f5) >>> 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  };
}

const samples = (seconds: number) => Math.max(1, Math.round(seconds * RATE));
/** From 0 to 1 without a corner at either end. */
const ease = (part: number) => (part <= 0 ? 0 : part >= 1 ? 1 : 0.5 - 0.5 * Math.cos(Math.PI * part));

/** A sine inside a struck thing: its pitch as a multiple of the note, its level, and the seconds until it is gone. */
export type Overtone = readonly [ratio: number, level: number, seconds: number];

/** Anything struck or plucked: sines that start together and fade at their own pace. */
export function ring(hertz: number, overtones: readonly Overtone[], attack = 0.002): Float32Array {
  const heard = overtones.filter(([ratio]) => ratio * hertz < BRIGHTEST);
  const sound = new Float32Array(samples(Math.max(...heard.map(([, , seconds]) => seconds), 0)));
  for (const [ratio, level, seconds] of heard) {
    const end = samples(seconds);
    const fade = 10 ** (-3 / end);
    const angle = (2 * Math.PI * ratio * hertz) / RATE;
    const turn = 2 * fade * Math.cos(angle);
    let before = -Math.sin(angle) / fade;
    let now = 0;
    for (let i = 0; i < end; i++) {
      sound[i] += level * now;
      const next = turn * now - fade * fade * before;
      before = now;
      now = next;
    }
  }
  return shape(sound, attack, 0.01);
}

/** One round of a wave with the given levels of its overtones 1, 2, 3 and so on. */
export function wave(...levels: number[]): Float32Array {
  const round = new Float32Array(1024);
  for (let i = 0; i < round.length; i++) {
    levels.forEach((level, k) => {
      round[i] += level * Math.sin((2 * Math.PI * (k + 1) * i) / round.length);
    });
  }
  return round;
}

interface Breath {
  attack: number;
  release: number;
  /**
   * Depth of the slow trembling that sets in after a moment, in hundredths of a semitone. Who trembles also begins a
   * little too low.
   */
  vibrato?: number;
}

/** Anything blown, rubbed or squeezed: a wave that lasts as long as the note is held. */
export function sustain(hertz: number, hold: number, round: Float32Array, breath: Breath): Float32Array {
  const sound = new Float32Array(samples(hold + breath.release));
  const step = (hertz * round.length) / RATE;
  const depth = (breath.vibrato ?? 0) * (Math.LN2 / 1200);
  const soon = 1 - 1 / (0.04 * RATE);
  let low = 1.5 * depth;
  let at = 0;
  for (let i = 0; i < sound.length; i++) {
    const index = Math.floor(at);
    const here = round[index];
    sound[i] = here + (round[(index + 1) % round.length] - here) * (at - index);
    at += step;
    if (depth > 0) {
      const time = i / RATE;
      low *= soon;
      at += step * (depth * ease((time - 0.15) / 0.4) * Math.sin(2 * Math.PI * 5.1 * time) - low);
    }
    if (at >= round.length) at -= round.length;
  }
  return shape(sound, breath.attack, breath.release);
}

interface Rustle {
  /** Middle of the noise in hertz, at the start and at the end. */
  from: number;
  to?: number;
  /** Width of the noise as a share of its middle. */
  width: number;
  attack: number;
  seconds: number;
}

/** Leaves, breath, brushes and seeds: noise around one pitch that comes and goes. */
export function rustle(random: () => number, { from, to = from, width, attack, seconds }: Rustle): Float32Array {
  const sound = new Float32Array(samples(seconds));
  // Two sieves in a row: one would let too much hiss through.
  const low = [0, 0];
  const band = [0, 0];
  for (let i = 0; i < sound.length; i++) {
    const part = i / sound.length;
    const pull = 2 * Math.sin((Math.PI * from * (to / from) ** part) / RATE);
    let grain = random() * 4 - 2;
    for (let k = 0; k < 2; k++) {
      low[k] += pull * band[k];
      band[k] += pull * (grain - low[k] - width * band[k]);
      grain = band[k] * width;
    }
    sound[i] = grain * (1 - part) ** 2;
  }
  return shape(sound, attack, 0.005);
}

/** Drops, bubbles and soft drums: a sine that glides from one pitch to another while it fades. */
export function glide(from: number, to: number, seconds: number, attack = 0.004): Float32Array {
  const sound = new Float32Array(samples(seconds));
  let angle = 0;
  for (let i = 0; i < sound.length; i++) {
    const part = i / sound.length;
    sound[i] = Math.sin(angle) * (1 - part) ** 2;
    angle += (2 * Math.PI * from * (to / from) ** Math.sqrt(part)) / RATE;
  }
  return shape(sound, attack, 0.005);
}

/** Several sounds that start together, each at its own level. */
export function together(...sounds: [level: number, sound: Float32Array][]): Float32Array {
  const all = new Float32Array(Math.max(...sounds.map(([, sound]) => sound.length)));
  for (const [level, sound] of sounds) {
    for (let i = 0; i < sound.length; i++) all[i] += level * sound[i];
  }
  return all;
}

function shape(sound: Float32Array, attack: number, release: number): Float32Array {
  const rise = Math.min(samples(attack), sound.length);
  for (let i = 0; i < rise; i++) sound[i] *= ease(i / rise);
  const fall = Math.min(samples(release), sound.length);
  for (let i = 0; i < fall; i++) sound[sound.length - 1 - i] *= ease(i / fall);
  return sound;
}
