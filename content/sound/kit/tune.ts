import type { Clip, Stroke } from './clip.ts';
import { bars, type Chord, chord, hertz, pitch, voicing } from './notation.ts';
import { dice } from './tones.ts';
import type { Voice } from './voices.ts';

/** An instrument with its place in the band. */
export interface Player {
  voice: Voice;
  level: number;
  pan?: number;
  room?: number;
}

interface Placed {
  /** First step and length in steps, from the start of the section. */
  step: number;
  length: number;
  /** Semitones above C0. */
  note: number;
  /** When the player does not choose it alone. */
  force?: number;
}

/** What one player does in a section whose steps have these chords. */
interface Line {
  player: Player;
  notes(chords: Chord[], stepsInBar: number): Placed[];
}

interface Section {
  /** One bar between strokes, with one or more chords of equal length. */
  chords: string;
  lines: Line[];
}

interface Time {
  beatsPerMinute: number;
  /** Beats in a bar, two steps each. */
  beats: number;
  /** How late the second step of a beat comes, as a share of a step. */
  swing?: number;
  loudness: number;
  echo: number;
  /** The sections that a visit may begin with, by their place: first the strongest, then those that follow it. */
  openings: number[];
}

/** A melody, written out; `higher` moves it by semitones. */
export function melody(player: Player, text: string, higher = 0): Line {
  return {
    player,
    notes: (_, steps) => read(text, steps).map(({ name, ...when }) => ({ ...when, note: pitch(name) + higher })),
  };
}

/**
 * Follows the chords with a pattern that repeats: "b" is their bass, "f" their fifth, and digits are the notes of the
 * hand from below, several together when written together. Nothing is lower than `lowest`.
 */
export function follow(player: Player, lowest: string, pattern: string): Line {
  const floor = pitch(lowest);
  const find = (chord: Chord, finger: string): number => {
    if (finger === 'b') return voicing([chord.bass], floor)[0];
    if (finger === 'f') return voicing([chord.fifth], floor)[0];
    const hand = voicing(chord.notes, floor);
    const index = Number(finger) - 1;
    return hand[index % hand.length] + 12 * Math.floor(index / hand.length);
  };
  return {
    player,
    notes: (chords, steps) =>
      repeat(read(pattern, steps), bars(pattern).length * steps, chords.length).flatMap(({ name, step, length }) =>
        [...name].map((finger, i) => ({ step: step + i * 0.04, length, note: find(chords[step], finger) })),
      ),
  };
}

/** Percussion in a pattern that repeats: "X" strong, "x" usual, "o" soft. */
export function beat(player: Player, note: string, pattern: string): Line {
  const forces: Record<string, number> = { X: 1, x: 0.7, o: 0.4 };
  return {
    player,
    notes: (chords, steps) =>
      repeat(read(pattern, steps), bars(pattern).length * steps, chords.length).map(({ name, ...when }) => ({
        ...when,
        note: pitch(note),
        force: forces[name],
      })),
  };
}

interface Read {
  name: string;
  step: number;
  length: number;
}

/** The notes of a text: "." is a rest, and "-" makes the note before longer. */
function read(text: string, stepsInBar: number): Read[] {
  const all = bars(text, stepsInBar).flat();
  return all.flatMap((name, step) => {
    if (name === '.' || name === '-') return [];
    let length = 1;
    while (all[step + length] === '-') length++;
    return [{ name, step, length }];
  });
}

function repeat(pattern: Read[], every: number, end: number): Read[] {
  return Array.from({ length: Math.ceil(end / every) }, (_, round) =>
    pattern.map((note) => ({ ...note, step: note.step + round * every })),
  )
    .flat()
    .filter(({ step }) => step < end);
}

/** Plays sections one after another as people would: not quite in time, firm on the beat and light in between. */
export function tune({ beatsPerMinute, beats, swing = 0, loudness, echo, openings }: Time, sections: Section[]): Clip {
  const stepsInBar = beats * 2;
  const stepSeconds = 30 / beatsPerMinute;
  const random = dice(beatsPerMinute);
  const strokes: Stroke[] = [];
  const starts: number[] = [];
  let start = 0;
  for (const { chords: text, lines } of sections) {
    starts.push(start);
    const chords = bars(text).flatMap((bar) =>
      Array.from({ length: stepsInBar }, (_, step) => chord(bar[Math.floor((step * bar.length) / stepsInBar)])),
    );
    for (const { player, notes } of lines) {
      for (const { step, length, note, force: given } of notes(chords, stepsInBar)) {
        const inBar = Math.floor(step) % stepsInBar;
        const accent = (inBar === 0 ? 0.16 : inBar % 2 === 0 ? 0.08 : 0) + (length > 1 ? 0.06 : 0);
        const force = given ?? 0.58 + accent + 0.12 * random();
        strokes.push({
          voice: player.voice,
          hertz: hertz(note),
          at: (start + step + (inBar % 2 ? swing : 0)) * stepSeconds + 0.008 * random(),
          hold: length * stepSeconds,
          force,
          level: player.level * force,
          pan: player.pan ?? 0,
          room: player.room ?? 0.25,
        });
      }
    }
    start += chords.length;
  }
  return {
    loudness,
    echo,
    strokes,
    round: start * stepSeconds,
    openings: openings.map((section) => starts[section] * stepSeconds),
  };
}
