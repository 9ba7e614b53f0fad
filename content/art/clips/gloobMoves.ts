/*
 * Turns short lists of poses into clips for attacks, work and pastimes. `posed` adds rest at both
 * ends and splits the poses into one key list per part and movement; shared poses are spread and
 * adjusted where a clip needs a variation. Attacks are stored with the second at which they take
 * effect, and heroes pick them by name through HERO_MOVES. The activities are plain clips that
 * `gloobClips` adds to the table of each hero.
 */
import type { Clip, Key } from '../../../src/engine/animation/Clip.ts';
import type { EasingName } from '../../../src/engine/tween/easings.ts';
import { faceFrame, type Mood } from '../rigs.ts';

/** A gloob at one moment. What is left out is at rest. */
interface Pose {
  /** Above 1 wide and low, below 1 thin and tall. */
  squash?: number;
  /** -1 shows the figure from its other side, as in a spin. */
  side?: number;
  /** Degrees forward. */
  lean?: number;
  /**
   * Moves the whole figure forward, or back when negative; `hop` moves it up.
   */
  step?: number;
  hop?: number;
  /** The weapon: how far forward and up it is held, and its degrees forward. */
  reach?: number;
  lift?: number;
  /**
   * Positive tips the weapon forward. `posed` flips the sign, as it does for `lean`, because
   * forward is a negative angle.
   */
  turn?: number;
  /** How far the empty hand and the hat are raised. */
  hand?: number;
  hat?: number;
}

/**
 * Seconds count from the start of the clip and have to be given in rising order, since `posed`
 * does not sort them. The easing goes to the keys of all parts alike.
 */
type Keyframe = readonly [second: number, pose: Pose, easing?: EasingName];

/** A clip that starts and ends at rest, and passes through poses. */
function posed(seconds: number, mood: Mood, ...poses: Keyframe[]): Clip {
  // Callers leave out the rest poses: "swing" gives 0.13, 0.2 and 0.3, and gets keys at 0, 0.13,
  // 0.2, 0.3 and 0.5. Their last pose must come before `seconds`.
  const all: Keyframe[] = [[0, {}], ...poses, [seconds, {}]];
  // Reads one number from each pose, and the defaults in the readers below stand for rest. A value
  // that a pose leaves out therefore goes back to rest instead of staying as it was: in "cheer"
  // the hop of 30 at 0.32 is 0 again at 0.52.
  const keys = (read: (pose: Pose) => number) => all.map(([second, pose, easing]): Key => [second, read(pose), easing]);
  // Height is 1 / squash, so a squash of 1.25 gives 0.8 and the area stays the same. A negative
  // side only mirrors the width. The eyes get a single key, so the mood lasts for the whole clip.
  return {
    seconds,
    tracks: {
      figure: {
        scaleX: keys(({ squash = 1, side = 1 }) => squash * side),
        scaleY: keys(({ squash = 1 }) => 1 / squash),
        angle: keys(({ lean = 0 }) => -lean),
        x: keys(({ step = 0 }) => step),
        y: keys(({ hop = 0 }) => hop),
      },
      weapon: {
        x: keys(({ reach = 0 }) => reach),
        y: keys(({ lift = 0 }) => lift),
        angle: keys(({ turn = 0 }) => -turn),
      },
      hand_l: { y: keys(({ hand = 0 }) => hand) },
      hat: { y: keys(({ hat = 0 }) => hat) },
      eyes: { frame: [[0, faceFrame(mood)]] },
    },
  };
}

/** An attack clip, and the second at which its blow lands or its shot leaves. */
interface Move {
  readonly clip: Clip;
  /**
   * Counted from the start of the clip and set by hand, so it has to change along with the poses.
   * In "swing" it is the 0.2 of the struck pose; in "shoot" it is 0.15, just after the aim at
   * 0.14.
   */
  readonly fire: number;
}

/**
 * The wind-up before a blow; "build" also returns to it between its two blows.
 */
const drawnBack: Pose = { squash: 0.96, lean: -8, reach: -10, turn: -48 };
/**
 * "swing" uses it at 0.2 and again at 0.3, which holds the blow for a moment before the way back
 * to rest.
 */
const struck: Pose = { squash: 1.08, lean: 8, step: 8, reach: 14, turn: 84, hat: 4 };
/**
 * "barrage" switches between this and `aiming`, so each of its four shots throws the figure back.
 */
const recoil: Pose = { squash: 0.94, lean: -9, step: -9, reach: -8, turn: -10, hat: 6 };
const aiming: Pose = { squash: 1.05, lean: 4, reach: 10, lift: 6 };
/**
 * The squash of 1.18 lowers the figure to about 0.85 of its height, which gives the hops after it
 * something to spring from.
 */
const crouch: Pose = { squash: 1.18, lift: -4, hat: -2 };
const raised: Pose = { squash: 0.89, lift: 30, turn: -10, hand: 24, hat: 5 };
/**
 * Has no side of its own; "spin" sets it. Its last flip, at 0.521, goes from -0.75 to 0.75, so the
 * return to side 1 does not pass through zero width.
 */
const whirling: Pose = { hop: 8, reach: 14, turn: 76, hand: 10, hat: 8 };
/**
 * "flurry" lands it at 0.14, 0.29 and 0.44, and the first of these is its `fire`.
 */
const jab: Pose = { squash: 1.06, lean: 7, step: 10, reach: 24, lift: 8, turn: 55 };
/**
 * "build" strikes with it at 0.2 and 0.42, and fires on the second blow.
 */
const hammered: Pose = { squash: 1.12, lean: 12, reach: 10, lift: -6, turn: 90 };

/** Goes back and forth between two poses. */
const repeated = (first: number, every: number, times: number, out: Pose, back: Pose): Keyframe[] =>
  Array.from({ length: times }, (_, n): Keyframe[] => [
    [first + n * every, out, 'quadIn'],
    [first + (n + 0.6) * every, back, 'quadOut'],
  ]).flat();

const move = (fire: number, clip: Clip): Move => ({ fire, clip });

/** The ways in which gloobs attack. */
export const MOVES = {
  swing: move(0.2, posed(0.5, 'fight', [0.13, drawnBack, 'quadOut'], [0.2, struck, 'quadIn'], [0.3, struck])),
  shoot: move(0.15, posed(0.4, 'fight', [0.14, aiming, 'quadOut'], [0.2, recoil, 'quadOut'])),
  cast: move(
    0.25,
    posed(0.55, 'fight', [0.1, { squash: 1.08 }], [0.24, raised], [0.32, { ...aiming, lift: 18, turn: 28 }]),
  ),
  spin: move(
    0.15,
    posed(
      0.7,
      'fight',
      [0.12, { ...drawnBack, squash: 1.1 }],
      // The figure is flat, so it changes sides at once instead of turning through its edge.
      ...[1, -1, 1, -1].flatMap((side, n): Keyframe[] => [
        [0.17 + n * 0.1, { ...whirling, side }],
        [0.22 + n * 0.1, { ...whirling, side: side * 0.75 }],
        [0.221 + n * 0.1, { ...whirling, side: side * -0.75 }],
      ]),
    ),
  ),
  slam: move(
    0.42,
    posed(
      0.8,
      'fight',
      [0.1, crouch],
      [0.3, { ...drawnBack, squash: 0.88, hop: 54, lift: 24, hand: 20 }, 'quadOut'],
      [0.42, { ...hammered, squash: 1.25, hat: 14 }, 'quadIn'],
      [0.58, hammered],
    ),
  ),
  toss: move(
    0.3,
    posed(
      0.65,
      'fight',
      [0.2, { squash: 1.1, lean: -16, step: -8, reach: -22, lift: 12, turn: -55 }, 'quadOut'],
      [0.3, { squash: 0.9, lean: 12, hop: 14, reach: 14, lift: 26, turn: 35, hat: 6 }, 'quadIn'],
      [0.46, { squash: 1.08, lean: 6, reach: 10, turn: 25 }],
    ),
  ),
  flurry: move(0.14, posed(0.68, 'fight', [0.08, drawnBack], ...repeated(0.14, 0.15, 3, jab, { reach: -8, turn: 30 }))),
  dash: move(
    0.34,
    posed(
      0.7,
      'fight',
      [0.14, { ...crouch, lean: -10, step: -14, reach: -12, turn: 70 }],
      [0.22, { squash: 1.12, lean: 20, hop: 12, reach: 16, lift: 8, turn: 62, hat: 6 }, 'quadOut'],
      [0.34, { ...jab, lean: 14, reach: 28, turn: 66 }],
      [0.46, { ...recoil, hop: 10 }],
    ),
  ),
  snipe: move(
    0.36,
    posed(
      0.75,
      'fight',
      [0.14, aiming],
      [0.35, { ...aiming, squash: 1.14, reach: 16 }],
      [0.43, { ...recoil, step: -20, hop: 10, hat: 16 }, 'quadOut'],
      [0.58, { squash: 1.08, step: -12 }],
    ),
  ),
  barrage: move(0.16, posed(0.78, 'fight', [0.13, aiming], ...repeated(0.2, 0.12, 4, recoil, aiming))),
  cheer: move(
    0.3,
    posed(
      0.75,
      'happy',
      [0.12, crouch],
      [0.32, { ...raised, hop: 30, hat: 12 }, 'quadOut'],
      [0.52, { squash: 1.14, lift: 16, hand: 14 }, 'quadIn'],
    ),
  ),
  conjure: move(
    0.38,
    posed(
      0.85,
      'fight',
      [0.1, crouch],
      [0.26, { ...raised, hop: 18, turn: -34 }],
      [0.38, { ...raised, hop: 24, reach: 10, turn: 30, hat: 12 }],
      [0.54, { ...raised, hop: 20, turn: -8 }],
      [0.72, { squash: 1.08 }, 'quadIn'],
    ),
  ),
  build: move(0.42, posed(0.72, 'happy', [0.1, drawnBack], ...repeated(0.2, 0.22, 2, hammered, drawnBack))),
} as const satisfies Record<string, Move>;

/** Work and pastimes. Both harvest clips hit after half a second. */
export const gloobActivities = {
  collect1: posed(
    0.95,
    'fight',
    [0.38, { squash: 0.95, lean: -12, step: -6, reach: -18, lift: 8, turn: -70 }],
    [0.5, { ...struck, turn: 66 }, 'quadIn'],
    [0.62, { ...struck, reach: 8, turn: 58 }],
  ),
  collect2: posed(
    0.95,
    'fight',
    [0.14, crouch],
    [0.38, { ...drawnBack, squash: 0.9, hop: 18, lift: 26, hand: 16 }, 'quadOut'],
    [0.5, { ...hammered, hat: 8 }, 'quadIn'],
    [0.64, { squash: 0.98, lift: 6, turn: 48 }, 'quadOut'],
  ),
  place1: posed(1.6, 'happy', ...repeated(0.25, 0.36, 3, { lean: -4, hand: 34 }, { lean: 3, hand: 16 })),
  place2: posed(2.4, 'blink', [1.2, { squash: 1.1, lean: 6, lift: -6, turn: 18, hand: -4, hat: -3 }]),
  place3: posed(
    1.2,
    'happy',
    [0.3, { ...raised, lean: 10, step: 8, hop: 14, hand: 0 }, 'quadOut'],
    [0.6, { squash: 1.12 }, 'quadIn'],
    [0.9, { squash: 0.9, lean: -10, step: -8, hop: 14, hand: 26 }, 'quadOut'],
  ),
};
