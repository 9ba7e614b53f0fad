import type { Clip, Key, Movement } from '../../../src/engine/animation/Clip.ts';
import type { EasingName } from '../../../src/engine/tween/easings.ts';

/** How a foe stands at one moment. It faces right; what is left out is at rest. */
export interface Pose {
  /** Forward and up. */
  x?: number;
  y?: number;
  /** Degrees that it leans forward. */
  lean?: number;
  /** Above 1 it is wide and low, below 1 thin and tall. */
  wide?: number;
  /** The size of all of it. */
  size?: number;
  /** 1 faces forward, -1 backward, as in a spin. */
  turn?: number;
  /** Degrees that both arms or wings are raised. */
  arms?: number;
  /** Degrees that the front arm is raised while the other one goes down. */
  swing?: number;
  /** How high the back foot is lifted; below 0 the front foot. */
  step?: number;
  /** How high the hat jumps. */
  hat?: number;
  /** The size of the eyes. */
  glare?: number;
  /** Degrees that loose parts are swung, such as a tail. */
  sway?: number;
}

export type PoseKey = readonly [second: number, pose: Pose, easing?: EasingName];

const REST: Required<Pose> = {
  x: 0,
  y: 0,
  lean: 0,
  wide: 1,
  size: 1,
  turn: 1,
  arms: 0,
  swing: 0,
  step: 0,
  hat: 0,
  glare: 1,
  sway: 0,
};

type Joint = Partial<Record<Movement, (pose: Required<Pose>) => number>>;

const loose: Joint = { angle: ({ sway }) => sway };

/** What a pose does to each part. A foe has only some of them. */
const JOINTS: Readonly<Record<string, Joint>> = {
  figure: {
    x: ({ x }) => x,
    y: ({ y }) => y,
    angle: ({ lean }) => -lean,
    scaleX: ({ wide, size, turn }) => wide * size * turn,
    scaleY: ({ wide, size }) => size / wide,
  },
  arm_l: { angle: ({ arms, swing }) => swing - arms },
  arm_r: { angle: ({ arms, swing }) => swing + arms },
  leg_l: { y: ({ step }) => Math.max(0, step), x: ({ step }) => step * 0.6 },
  leg_r: { y: ({ step }) => Math.max(0, -step), x: ({ step }) => -step * 0.6 },
  head: { angle: ({ lean }) => -lean * 0.7 },
  hat: { y: ({ hat }) => hat, angle: ({ sway }) => sway * 0.3 },
  eyes: { scaleX: ({ glare }) => Math.max(1, glare), scaleY: ({ glare }) => glare },
  weapon: { angle: ({ sway, swing }) => sway * 0.5 + swing * 0.4 },
  tail: loose,
  ear: loose,
  key: loose,
  straw: loose,
  spark: loose,
  smoke: loose,
  petals: { angle: ({ sway }) => sway * 0.5 },
  shell: { angle: ({ sway }) => sway * 0.5 },
};

/** A clip that goes through the poses; it ends with the last one. */
export function posed(...keys: PoseKey[]): Clip {
  const tracks: Record<string, Partial<Record<Movement, Key[]>>> = {};
  for (const [part, joint] of Object.entries(JOINTS)) {
    for (const [movement, read] of Object.entries(joint)) {
      const values = keys.map(([second, pose, easing]): Key => [second, read({ ...REST, ...pose }), easing]);
      if (values.some(([, value]) => value !== read(REST))) tracks[part] = { ...tracks[part], [movement]: values };
    }
  }
  return { seconds: keys[keys.length - 1][0], tracks };
}

/** Changes between two poses every `beat` seconds, from `start` until just before `end`. */
export function alternate(start: number, end: number, beat: number, first: Pose, second: Pose): PoseKey[] {
  const count = Math.ceil((end - start) / beat - 0.01);
  return Array.from({ length: count }, (_, index) => [start + index * beat, index % 2 === 0 ? first : second]);
}

/** Holds a pose and shakes with the strain. */
export const tremble = (start: number, end: number, pose: Pose, by = 2.5): PoseKey[] =>
  alternate(start, end, 0.05, { ...pose, x: (pose.x ?? 0) - by }, { ...pose, x: (pose.x ?? 0) + by });
