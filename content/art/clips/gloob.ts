import type { Clip, FrameKey, Key } from '../../../src/engine/animation/Clip.ts';
import { faceFrame, type GloobName } from '../rigs.ts';
import { gloobActivities, MOVES } from './gloobMoves.ts';
import { HERO_MOVES } from './heroMoves.ts';

/**
 * How gloobs move. "figure" is everything but the shadow and turns and squashes from the feet; whoever gets wider gets
 * lower. All face right, so leaning forward is a negative angle.
 */
const squash = (...keys: [second: number, wide: number, high: number][]) => ({
  scaleX: keys.map(([second, wide]): Key => [second, wide]),
  scaleY: keys.map(([second, , high]): Key => [second, high]),
});

const BREATH = 1.2;
const breaths = [0, 1, 2];

const blink: FrameKey[] = [
  [2.1, faceFrame('blink')],
  [2.22, faceFrame('open')],
];

/** Three breaths with one blink. */
const idle: Clip = {
  seconds: BREATH * 3,
  tracks: {
    body: squash(
      [0, 1, 1],
      ...breaths.flatMap((n): [number, number, number][] => [
        [n * BREATH + BREATH / 2, 1.04, 0.96],
        [n * BREATH + BREATH, 1, 1],
      ]),
    ),
    eyes: { y: sway(-1.5, 0), frame: blink },
    hat: { y: sway(-2.5, 0.05) },
    hand_l: { y: sway(3, -0.15) },
    weapon: { y: sway(3, 0.15), angle: sway(2, 0.15) },
  },
};

/** Goes to a value and back with each breath, some seconds later than the body. */
function sway(value: number, late: number): Key[] {
  return [
    [0, 0],
    ...breaths.flatMap((n): Key[] => [
      [n * BREATH + BREATH / 2 + late, value],
      [(n + 1) * BREATH + (n < 2 ? late : 0), 0],
    ]),
  ];
}

/** Crouch, hop, land flat. */
const move: Clip = {
  seconds: 0.36,
  tracks: {
    figure: {
      ...squash([0, 1.08, 0.92], [0.12, 0.94, 1.08], [0.24, 0.96, 1.05], [0.31, 1.1, 0.88], [0.36, 1.08, 0.92]),
      y: [
        [0, 0],
        [0.06, 0],
        [0.18, 10, 'quadOut'],
        [0.3, 0, 'quadIn'],
      ],
      angle: [
        [0, -2],
        [0.15, -6],
        [0.36, -2],
      ],
    },
    shadow: squash([0, 1, 1], [0.06, 1, 1], [0.18, 0.8, 0.8], [0.3, 1, 1]),
    hat: {
      y: [
        [0, 0],
        [0.1, -2],
        [0.24, 4],
        [0.36, 0],
      ],
    },
    hand_l: {
      x: [
        [0, -3],
        [0.18, 4],
        [0.36, -3],
      ],
    },
    weapon: {
      angle: [
        [0, 4],
        [0.18, -5],
        [0.36, 4],
      ],
    },
  },
};

/** Knocked back, thin and tall; the hat jumps and lands. */
const hurt: Clip = {
  seconds: 0.25,
  tracks: {
    figure: {
      ...squash([0, 0.9, 1.1], [0.08, 0.9, 1.1], [0.25, 1, 1]),
      angle: [
        [0, 12],
        [0.08, 12],
        [0.25, 0],
      ],
    },
    eyes: { frame: [[0, faceFrame('hurt')]] },
    hat: {
      y: [
        [0, 0],
        [0.1, 10, 'quadOut'],
        [0.22, 0, 'quadIn'],
      ],
    },
  },
};

/** Melts to a puddle that the hat lands on; then it pales, and waits for its revive. */
const dead: Clip = {
  seconds: 0.9,
  tracks: {
    body: squash([0, 1, 1], [0.1, 0.94, 1.08], [0.45, 1.4, 0.3], [0.6, 1.4, 0.3]),
    eyes: {
      y: [
        [0.1, 2],
        [0.45, -22],
      ],
      ...squash([0, 1, 1], [0.45, 1.1, 0.55]),
      frame: [[0, faceFrame('hurt')]],
    },
    hat: {
      y: [
        [0.1, 8, 'quadOut'],
        [0.45, -40, 'quadIn'],
        [0.52, -30, 'quadOut'],
        [0.6, -40, 'quadIn'],
      ],
    },
    hand_l: {
      x: [
        [0.1, 0],
        [0.45, -16],
      ],
      y: [
        [0.1, 0],
        [0.45, -14, 'quadIn'],
      ],
    },
    weapon: {
      x: [
        [0.1, 0],
        [0.5, 12],
      ],
      y: [
        [0.1, 0],
        [0.5, -16, 'quadIn'],
      ],
      angle: [
        [0.1, 0],
        [0.5, -82, 'bounceOut'],
      ],
    },
    '': {
      opacity: [
        [0.6, 255],
        [0.9, 170],
      ],
    },
  },
};

/** All clips of a hero's model. */
export function gloobClips(name: GloobName): Record<string, Clip> {
  const [attack, skill1, skill2] = HERO_MOVES[name].map((one) => MOVES[one].clip);
  return { idle, move, attack, skill1, skill2, hurt, dead, ...gloobActivities };
}
