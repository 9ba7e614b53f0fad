import type { Clip, Key } from '../../engine/index.ts';

const thereAndBack = (seconds: number, from: number, to: number): Key[] => [
  [0, from],
  [seconds / 2, to],
  [seconds, from],
];

/** Floats up and down by so many units. */
export const bobbing = (height: number, seconds: number): Clip => ({
  seconds,
  tracks: { '': { y: thereAndBack(seconds, 0, height) } },
});

export const shimmer: Clip = { seconds: 2, tracks: { '': { opacity: thereAndBack(2, 30, 150) } } };
