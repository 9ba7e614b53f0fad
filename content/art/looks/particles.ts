// The ways in which particles move. Sizes and distances are in px, times in seconds.
import type { CurveData, EffectEmitterData } from '../../../src/battle/particles/EffectEmitterData.ts';
import type { EffectPicture } from '../effects/pictures.ts';
import { WHITE } from './colours.ts';
import type { Particles } from './look.ts';

interface Manner {
  /** The width of the smallest particles. */
  size?: number;
  tint?: number;
  /** The life of a particle. */
  seconds?: number;
  delay?: number;
  /** The height that they start at. */
  y?: number;
}

const fixed = (value: number): CurveData => ({ lowMin: value, lowMax: value, highMin: value, highMax: value });
const between = (highMin: number, highMax: number): CurveData => ({ highMin, highMax });
const shaped = (curve: CurveData, timeline: number[], scaling: number[]): CurveData => ({
  ...curve,
  timeline,
  scaling,
});
const channels = (tint: number) => [tint >> 16, (tint >> 8) & 255, tint & 255].map((channel) => channel / 255);

const TUMBLING: CurveData = {
  lowMax: 360,
  highMin: -300,
  highMax: 300,
  relative: true,
  timeline: [0, 1],
  scaling: [0, 1],
};

/** `count` particles at once, which swell, then shrink and fade; `more` says how they move. */
function particles(picture: EffectPicture, count: number, manner: Manner, more: Partial<EffectEmitterData>): Particles {
  const { size = 22, tint = WHITE, seconds = 0.45, delay = 0, y = 0 } = manner;
  const data: EffectEmitterData = {
    count: { min: count, max: count },
    delay: fixed(delay * 1000),
    duration: fixed(1),
    life: { ...between(seconds * 750, seconds * 1000), independent: true },
    yOffset: fixed(y),
    xScale: shaped(between(size, size * 1.45), [0, 0.15, 0.7, 1], [0.5, 1, 0.9, 0.3]),
    transparency: shaped(between(1, 1), [0, 0.8, 1], [1, 1, 0]),
    tint: { colors: channels(tint) },
    options: { attached: true },
    ...more,
  };
  return { kind: 'particles', picture, data, seconds: delay + seconds + (data.duration?.lowMax ?? 0) / 1000 };
}

/** Emits evenly during `seconds` instead of at once. */
const during = (seconds: number, count: number): Partial<EffectEmitterData> => ({
  count: { min: 0, max: count },
  duration: fixed(seconds * 1000),
  emission: fixed(count / seconds),
});

const inside = (width: number, height: number, edges = false): Partial<EffectEmitterData> => ({
  spawnShape: { shape: 'ellipse', edges },
  spawnWidth: fixed(width),
  spawnHeight: fixed(height),
});

/** Fly apart and slow down, about `reach` far, pointing outward. */
export function spray(picture: EffectPicture, count: number, reach: number, manner: Manner = {}): Particles {
  const speed = reach / (manner.seconds ?? 0.45);
  return particles(picture, count, manner, {
    ...inside(reach * 0.4, reach * 0.4, true),
    velocity: shaped(between(speed * 1.8, speed * 2.8), [0, 0.4, 1], [1, 0.3, 0]),
    options: { attached: true, aligned: true },
  });
}

/** Are thrown up, tumble and fall, about `reach` to each side. */
export function debris(picture: EffectPicture, count: number, reach: number, manner: Manner = {}): Particles {
  const { seconds = 0.55 } = manner;
  const speed = reach / seconds;
  return particles(
    picture,
    count,
    { ...manner, seconds },
    {
      ...inside(reach * 0.6, reach * 0.3),
      velocity: between(speed, speed * 1.7),
      angle: between(0, 180),
      gravity: { ...fixed(speed * 2.2), highMin: speed * -4, highMax: speed * -4, timeline: [0, 1], scaling: [0, 1] },
      rotation: TUMBLING,
    },
  );
}

/** Appear one after the other within `radius` and float up. */
export function drift(picture: EffectPicture, count: number, radius: number, manner: Manner = {}): Particles {
  return particles(
    picture,
    count,
    { seconds: 0.55, ...manner },
    {
      ...during(0.25, count),
      ...inside(radius * 2, radius * 1.2),
      velocity: between(70, 130),
      angle: between(80, 100),
    },
  );
}

/** Fall from `height` onto the ground within `radius`. */
export function rain(
  picture: EffectPicture,
  count: number,
  radius: number,
  height: number,
  manner: Manner = {},
): Particles {
  const { seconds = 0.25, size = 22 } = manner;
  return particles(
    picture,
    count,
    { ...manner, seconds, y: height },
    {
      ...during(0.15, count),
      ...inside(radius * 2, radius),
      xScale: between(size, size * 1.3),
      velocity: between(height / seconds, height / seconds),
      angle: between(-90, -90),
    },
  );
}

/** Puffs that rise from within `radius`, grow and thin out. */
export function billow(count: number, radius: number, manner: Manner = {}): Particles {
  const { size = 56 } = manner;
  return particles(
    'puff',
    count,
    { seconds: 0.55, ...manner },
    {
      ...inside(radius * 1.4, radius * 0.8, true),
      xScale: shaped(between(size * 0.7, size * 1.1), [0, 0.3, 1], [0.4, 0.9, 1]),
      transparency: shaped(between(0.9, 0.9), [0, 0.5, 1], [1, 0.9, 0]),
      velocity: shaped(between(radius, radius * 1.8), [0, 1], [1, 0]),
      gravity: fixed(40),
      rotation: { lowMin: -40, lowMax: 40, relative: true },
    },
  );
}

/** For lasting looks: `rate` particles a second that leave in one direction (90 is up), from within `radius`. */
export function stream(
  picture: EffectPicture,
  rate: number,
  direction: number,
  speed: number,
  radius: number,
  manner: Manner = {},
): Particles {
  const { seconds = 0.45 } = manner;
  return particles(picture, 0, manner, {
    ...inside(radius * 2, radius),
    count: { min: 0, max: Math.ceil(rate * seconds) + 1 },
    duration: fixed(1000),
    emission: fixed(rate),
    velocity: between(speed * 0.8, speed * 1.2),
    angle: between(direction - 12, direction + 12),
    options: { attached: true, continuous: true },
  });
}
