import type { Clip, Stroke } from './clip.ts';
import { hertz, pitch } from './notation.ts';
import type { Voice } from './voices.ts';

interface Playing {
  /** Seconds until the first note. */
  at?: number;
  /** Seconds from one note to the next. */
  step?: number;
  hold?: number;
  level?: number;
  force?: number;
  pan?: number;
}

/** Notes one after another, such as "C5 E5 G5+C6"; "+" joins notes struck together and "." is a rest. */
export function play(voice: Voice, notes: string, playing: Playing = {}): Stroke[] {
  const { at = 0, step = 0.1, hold = step, level = 1, force = 0.7, pan = 0 } = playing;
  return notes.split(' ').flatMap((names, i) =>
    names === '.'
      ? []
      : names.split('+').map((name, finger) => ({
          voice,
          hertz: hertz(pitch(name)),
          at: at + i * step + finger * 0.012,
          hold,
          force,
          level,
          pan,
          room: 0.25,
        })),
  );
}

/** A short clip; its loudness is the whole mix, so what is heard often gets little. */
export function effect(loudness: number, ...strokes: Stroke[][]): Clip {
  return { loudness, echo: 0.5, strokes: strokes.flat() };
}
