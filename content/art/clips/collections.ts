import type { Clip, Key } from '../../../src/engine/animation/Clip.ts';

/**
 * How trees and ores move. "body" turns and squashes from the ground. "remains" and "glint" are invisible at rest. The
 * clip "death" holds its last picture until the thing grows back.
 */
const BODY = 'growth/body';
const GLINT = 'growth/glint';
const SHADOW = 'growth/shadow';

type Pair = readonly [second: number, value: number];

/** Whatever gets wider gets lower. */
const squash = (...keys: Pair[]) => ({
  scaleX: keys,
  scaleY: keys.map(([second, wide]): Key => [second, 2 - wide]),
});

const fade = (from: number, to: number): Key[] => [
  [from, 255],
  [to, 0],
];

const IDLE_SECONDS = 4;

/** A glint now and then tells that there is something to get. */
function idle(sway: number): Clip {
  const size: Key[] = [
    [3.2, 0],
    [3.5, 1],
    [3.8, 0],
  ];
  const turn: Key[] = [
    [3.2, -45],
    [3.8, 45, 'linear'],
  ];
  return {
    seconds: IDLE_SECONDS,
    tracks: {
      [BODY]: { angle: [-1, 1, -1].map((side, step): Key => [(step * IDLE_SECONDS) / 2, side * sway]) },
      [GLINT]: { opacity: [[0, 255]], scaleX: size, scaleY: size, angle: turn },
    },
  };
}

const shake = (reach: number): Key[] => [0, -1, 0.7, -0.35, 0].map((share, step) => [step * 0.08, share * reach]);

export const treeClips: Record<string, Clip> = {
  idle: idle(1.2),
  hurt: { seconds: 0.32, tracks: { [BODY]: { angle: shake(8), ...squash([0, 1], [0.06, 1.06], [0.2, 1]) } } },
  death: {
    seconds: 0.95,
    tracks: {
      [BODY]: {
        angle: [
          [0, 0],
          [0.12, 7],
          [0.5, -86, 'quadIn'],
          [0.6, -76, 'quadOut'],
          [0.7, -86, 'quadIn'],
        ],
        x: [
          [0.12, 0],
          [0.5, 20],
        ],
        y: [
          [0, 0],
          [0.16, 18],
          [0.5, 24],
        ],
        opacity: fade(0.68, 0.95),
      },
      [SHADOW]: { opacity: fade(0.2, 0.6) },
      remains: { opacity: [[0, 255]] },
    },
  },
};

export const oreClips: Record<string, Clip> = {
  idle: idle(0),
  hurt: { seconds: 0.32, tracks: { [BODY]: { x: shake(5), ...squash([0, 1], [0.05, 1.09], [0.2, 1]) } } },
  death: {
    seconds: 0.4,
    tracks: {
      [BODY]: { ...squash([0, 1], [0.08, 0.88], [0.3, 1.45]), opacity: fade(0.16, 0.34) },
      [SHADOW]: { opacity: fade(0.16, 0.4) },
      remains: { opacity: [[0, 255]] },
    },
  },
};
