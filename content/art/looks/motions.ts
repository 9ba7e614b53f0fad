import type { Key, Movement } from '../../../src/engine/animation/Clip.ts';

/**
 * Keys over the time of a figure, from 0 to 1. Place and angle are added to the figure's own; scales and opacity
 * multiply them. Where two motions move the same thing, the later one holds.
 */
export type Motion = Partial<Record<Movement, readonly Key[]>>;

const scaled = (...keys: Key[]): Motion => ({ scaleX: keys, scaleY: keys });

/** Jumps out of a point and overshoots a little. */
export const pop = scaled([0, 0.2], [0.3, 1, 'backOut']);

/** Spreads fast, then slowly. */
export const spread = scaled([0, 0.25], [0.8, 1, 'cubicOut']);

/** Closes in on its centre. */
export const gather = scaled([0, 1], [1, 0.3, 'quadIn']);

/** Grows evenly from nothing to its size. */
export const fill = scaled([0, 0], [1, 1, 'linear']);

/** Is there at once and collapses. */
export const flash = scaled([0, 0.6], [0.25, 1, 'quadOut'], [1, 0.25, 'quadIn']);

export const pulse = (share = 0.08): Motion => scaled([0, 1], [0.5, 1 + share], [1, 1]);

/** Shoots out of the ground, stands, and sinks back. */
export const sprout: Motion = {
  scaleY: [
    [0, 0],
    [0.25, 1, 'backOut'],
    [0.75, 1],
    [1, 0.1, 'quadIn'],
  ],
};

/** A column of light: opens, then narrows to a line. */
export const narrow: Motion = {
  scaleX: [
    [0, 0.3],
    [0.2, 1, 'quadOut'],
    [1, 0.1, 'quadIn'],
  ],
};

/** Lands flat and springs back. */
export const squash: Motion = {
  scaleX: [
    [0, 1],
    [0.15, 1.25, 'quadOut'],
    [0.45, 1],
  ],
  scaleY: [
    [0, 1],
    [0.15, 0.7, 'quadOut'],
    [0.45, 1],
  ],
};

/** Jumps from side to side, like lightning. */
export const flicker: Motion = {
  scaleX: [
    [0.3, 1],
    [0.31, -0.9],
    [0.6, -0.9],
    [0.61, 0.7],
  ],
};

/** Turns evenly; clockwise unless the degrees are negative. */
export const spin = (degrees = 360): Motion => ({
  angle: [
    [0, 0],
    [1, -degrees, 'linear'],
  ],
});

/** Turns clockwise through its own angle, fast at first. */
export const sweep = (degrees: number): Motion => ({
  angle: [
    [0, degrees / 2],
    [0.8, -degrees / 2, 'cubicOut'],
  ],
});

export const wobble = (degrees = 12): Motion => ({
  angle: [
    [0, 0],
    [0.25, degrees],
    [0.75, -degrees],
    [1, 0],
  ],
});

/** Tips over to pour. */
export const pour: Motion = {
  angle: [
    [0.15, 0],
    [0.5, 35],
  ],
};

export const bob = (height = 6): Motion => ({
  y: [
    [0, 0],
    [0.5, height],
    [1, 0],
  ],
});

export const rise = (height: number): Motion => ({
  y: [
    [0, 0],
    [1, height, 'quadOut'],
  ],
});

/** Comes down from above and bounces once. */
export const drop = (height: number): Motion => ({
  y: [
    [0, height],
    [0.25, 0, 'quadIn'],
    [0.38, height * 0.08, 'quadOut'],
    [0.5, 0, 'quadIn'],
  ],
});

/** Arrives from the left. */
export const thrust = (distance: number): Motion => ({
  x: [
    [0, -distance],
    [0.35, 0, 'cubicOut'],
  ],
});

/** Passes from left to right. */
export const pass = (distance: number): Motion => ({
  x: [
    [0, -distance / 2],
    [1, distance / 2, 'linear'],
  ],
});

/** Fades in and out again; in a lasting look it hides the jump back to the start. */
export const glimpse: Motion = {
  opacity: [
    [0, 0],
    [0.2, 1],
    [0.85, 1],
    [1, 0],
  ],
};
