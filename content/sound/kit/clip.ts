import type { Voice } from './voices.ts';

/** One note on its way into a clip. */
export interface Stroke {
  voice: Voice;
  hertz: number;
  /** Seconds from the start of the clip. */
  at: number;
  hold: number;
  force: number;
  level: number;
  /** From -1, left, to 1, right. */
  pan: number;
  /** Share that also goes into the room. */
  room: number;
}

export interface Clip {
  /** Loudness of its loudest moment, for a tune of the whole, in LUFS. Clips are played as they are, so this is their mix. */
  loudness: number;
  /** Seconds until the room is silent again. */
  echo: number;
  strokes: Stroke[];
  /** Seconds of one round of a tune; what still sounds at its end goes on at its start. */
  round?: number;
  /** The seconds at which a tune may begin; successive visits take successive ones. */
  openings?: number[];
}
