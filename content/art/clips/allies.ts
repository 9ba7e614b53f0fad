/*
 * Hand-written clips for things that stand still, as tables from clip name to clip. The two
 * helpers turn plain numbers into key lists: one spreads values evenly over a time, the other
 * jolts a part at 0.05 seconds and returns it to rest. Tracks go by the path of a part, and all of
 * them start at second 0 of their clip.
 */
import type { Clip, Key } from '../../../src/engine/animation/Clip.ts';

/** Keys at even steps over so many seconds. */
const evenly = (seconds: number, ...values: number[]): Key[] =>
  values.map((value, index) => [(seconds * index) / (values.length - 1), value]);

/** Jumps to a value and eases back to `rest`. */
const kick = (seconds: number, rest: number, value: number): Key[] => [
  [0, rest],
  [0.05, value, 'quadOut'],
  [seconds, rest],
];

/** Each "attack" is played once for a volley. */
export const turretClips: Record<string, Clip> = {
  attack: {
    seconds: 0.3,
    tracks: {
      'barrel/head': { x: kick(0.3, 0, -12) },
      foot: { scaleX: kick(0.3, 1, 1.08), scaleY: kick(0.3, 1, 0.94) },
    },
  },
};

/**
 * Seven angles make six steps of about 0.18 seconds, so the head swings less and less while the
 * foot has settled by 0.3.
 */
export const bellClips: Record<string, Clip> = {
  attack: {
    seconds: 1.1,
    tracks: {
      head: { angle: evenly(1.1, 0, 34, -26, 17, -10, 5, 0) },
      foot: { scaleY: kick(0.3, 1, 0.95) },
    },
  },
};

/**
 * Starts and ends at opacity 50, so a repeat joins without a jump.
 */
export const wickClips: Record<string, Clip> = {
  idle: { seconds: 2.4, tracks: { halo: { opacity: evenly(2.4, 50, 90, 60, 110, 50) } } },
};

/**
 * The attack starts from the idle's first values: angle -6, opacity 150. It ends at -366, a full
 * turn on and so the same picture as -6, which lets the idle follow without a jerk.
 */
export const relicClips: Record<string, Clip> = {
  idle: {
    seconds: 2.4,
    tracks: {
      figure: { y: evenly(2.4, 0, 12, 0) },
      'figure/picture': { angle: evenly(2.4, -6, 6, -6) },
      'figure/halo': { opacity: evenly(2.4, 150, 220, 150) },
    },
  },
  attack: {
    seconds: 0.5,
    tracks: {
      figure: { y: evenly(0.5, 0, 34, 0), scaleX: evenly(0.5, 1, 1.35, 1), scaleY: evenly(0.5, 1, 1.35, 1) },
      'figure/picture': { angle: evenly(0.5, -6, -366) },
      'figure/halo': { scaleX: kick(0.5, 1, 1.7), scaleY: kick(0.5, 1, 1.7), opacity: kick(0.5, 150, 255) },
    },
  },
};
