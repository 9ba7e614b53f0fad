// How interactive objects move. Scripts play "open"; a finished building plays "appear".
import type { ObjectKind } from '../../../src/battle/objects/looks.ts';
import type { Clip, Key } from '../../../src/engine/index.ts';

/**
 * Tracks by the path of a part, so that sets such as `glowing` can be shared by several clips.
 */
type Tracks = Clip['tracks'];

/** Values at even steps between two moments. */
const through = (from: number, to: number, ...values: number[]): Key[] =>
  values.map((value, index) => [from + ((to - from) * index) / (values.length - 1), value]);

/** Heights at even steps; the width follows so that the volume stays. */
const squash = (from: number, to: number, ...heights: number[]) => ({
  scaleX: through(from, to, ...heights.map((height) => 2 - height)),
  scaleY: through(from, to, ...heights),
});

/**
 * Length of the longer idle clips. Shared tracks must fit into it: the later glint in `glowing`
 * ends at 1.7 + 1.4 = 3.1.
 */
const IDLE = 3.2;

/**
 * A glint climbs to `height` in 1.4 seconds with half a turn. Four opacities make steps of about
 * 0.47 seconds, and it is invisible at both ends, so its jump back to the ground does not show.
 */
const rising = (from: number, height: number) => ({
  y: through(from, from + 1.4, 0, height),
  angle: through(from, from + 1.4, 0, 180),
  opacity: through(from, from + 1.4, 0, 255, 220, 0),
});

/**
 * The glints take turns, from 0.1 to 1.5 and from 1.7 to 3.1. The glow begins and ends at 150,
 * which is also where the "open" clip of a dark object leaves it.
 */
const glowing: Tracks = {
  'body/glow': { opacity: through(0, IDLE, 150, 215, 165, 225, 150) },
  'body/glint-1': rising(0.1, 80),
  'body/glint1': rising(1.7, 96),
};

/** The picture of the dark windows shows through a little, like the flicker of a candle. */
const flicker: Tracks = { 'body/dark': { opacity: through(0, IDLE, 0, 46, 8, 0, 30, 0, 0, 58, 14, 0) } };

/**
 * One full turn at constant speed. The end looks like the start, so repeats run on smoothly; an
 * easing that slows down would show as a hitch in each round.
 */
export const SWIRL_CLIP: Clip = {
  seconds: 2.4,
  tracks: {
    '': {
      angle: [
        [0, 0],
        [2.4, -360, 'linear'],
      ],
    },
  },
};

/**
 * The type demands an entry for each kind, but not which clips are in it: "lit" and "chest" have
 * only an idle. Within a clip the times of the parts depend on each other. When the jar opens, its
 * glass has faded by 0.8, just as the picture starts to rise, and the captive jumps at 0.9. The
 * house takes 1.9 seconds to appear because its later glint starts at 0.5 and needs 1.4.
 */
export const OBJECT_CLIPS: Readonly<Record<ObjectKind, Readonly<Record<string, Clip>>>> = {
  house: {
    idle: { seconds: IDLE, tracks: { ...flicker, body: squash(0, IDLE, 1, 1.012, 1) } },
    // It springs up with dark windows; then somebody lights the lamps.
    appear: {
      seconds: 1.9,
      tracks: {
        body: { scaleX: through(0, 0.7, 0.5, 0.86, 1.12, 0.96, 1), scaleY: through(0, 0.7, 0.3, 1.26, 0.88, 1.05, 1) },
        'body/dark': { opacity: through(0.7, 1.2, 255, 40, 200, 0) },
        'body/glint-1': rising(0.5, 190),
        'body/glint1': rising(0.4, 230),
      },
    },
  },
  site: {
    idle: { seconds: 5, tracks: { body: squash(4.2, 5, 1, 0.98, 1.025, 1) } },
    // Something stirs under the cover, and throws it off.
    open: {
      seconds: 1.3,
      tracks: {
        body: {
          ...squash(0, 1.1, 1, 0.9, 1.08, 0.86, 1.12, 0.74, 0.7, 1.3),
          angle: through(0, 0.9, 0, -4, 5, -6, 6, 0),
          y: through(1, 1.3, 0, 190),
          opacity: through(1.1, 1.3, 255, 0),
        },
      },
    },
  },
  lit: { idle: { seconds: IDLE, tracks: glowing } },
  dark: {
    idle: { seconds: 1, tracks: {} },
    open: {
      seconds: 1,
      tracks: {
        body: squash(0.3, 1, 1, 0.92, 1.1, 0.97, 1),
        'body/dark': { opacity: through(0.2, 0.7, 255, 90, 210, 0) },
        'body/glow': { opacity: through(0.4, 1, 0, 255, 150) },
      },
    },
  },
  jar: {
    idle: {
      seconds: 1.8,
      tracks: {
        body: { angle: through(0.2, 0.9, 0, 4, -4, 2, 0) },
        'body/captive': { ...squash(0, 0.7, 1, 0.86, 1.12, 0.9, 1), y: through(0.2, 0.55, 0, 12, 0) },
      },
    },
    open: {
      seconds: 1.3,
      tracks: {
        body: { angle: through(0, 0.8, 0, -8, 9, -11, 12, 0) },
        'body/picture': { y: through(0.8, 1.2, 0, 170), opacity: through(0.9, 1.2, 255, 0) },
        'body/glass': { opacity: through(0.7, 0.8, 60, 0) },
        'body/captive': { ...squash(0.7, 1.3, 1, 0.8, 1.2, 1), y: through(0.9, 1.3, 0, 50, 0) },
      },
    },
  },
  chest: {
    idle: {
      seconds: IDLE,
      tracks: {
        ...glowing,
        'body/picture': { ...squash(2.3, IDLE, 1, 0.88, 1.1, 0.92, 1), y: through(2.55, 3, 0, 16, 0) },
      },
    },
  },
};
