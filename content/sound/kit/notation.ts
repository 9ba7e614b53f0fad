const STEPS: Record<string, number> = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 };
const BENDS: Record<string, number> = { '': 0, '#': 1, b: -1 };

/** The notes of a chord above its root, in semitones. A major seventh leaves the root to the bass: they rub. */
const CHORDS: Record<string, readonly number[]> = {
  '': [0, 4, 7],
  m: [0, 3, 7],
  6: [0, 4, 7, 9],
  m6: [0, 3, 7, 9],
  7: [0, 4, 7, 10],
  m7: [0, 3, 7, 10],
  maj7: [4, 7, 11],
  m7b5: [0, 3, 6, 10],
  dim7: [0, 3, 6, 9],
  '7sus4': [0, 5, 7, 10],
};

export interface Chord {
  bass: number;
  fifth: number;
  /** Distance of its notes from C, 0 to 11. */
  notes: number[];
}

const octave = (note: number) => ((note % 12) + 12) % 12;

/** Semitones above the C of octave 0, from a name such as "A4", "F#5" or "Bb3". */
export function pitch(name: string): number {
  const parts = /^([A-G])([#b]?)(\d)$/.exec(name);
  if (!parts) throw new Error(`"${name}" is no note`);
  return STEPS[parts[1]] + BENDS[parts[2]] + 12 * Number(parts[3]);
}

/** The pitch in hertz; A4 is 440. */
export const hertz = (note: number) => 440 * 2 ** ((note - 57) / 12);

/** Reads names such as "Dm7", "Bb" or "C/E", where the bass stands behind the stroke. */
export function chord(name: string): Chord {
  const parts = /^([A-G])([#b]?)([^/]*)(?:\/([A-G][#b]?))?$/.exec(name);
  const intervals = parts && CHORDS[parts[3]];
  if (!intervals) throw new Error(`"${name}" is no chord`);
  const root = STEPS[parts[1]] + BENDS[parts[2]];
  return {
    bass: octave(parts[4] ? pitch(`${parts[4]}1`) : root),
    fifth: octave(root + (intervals.includes(6) ? 6 : 7)),
    notes: intervals.map((interval) => octave(root + interval)),
  };
}

/** Notes as one hand finds them: each once, from `lowest` upwards, so that it hardly moves from chord to chord. */
export function voicing(notes: number[], lowest: number): number[] {
  return notes.map((note) => lowest + octave(note - lowest)).sort((a, b) => a - b);
}

/** Bars between strokes, steps between blanks: "C5 - E5 . | G5 - - -". A bar of one "." is silent throughout. */
export function bars(text: string, steps?: number): string[][] {
  return text.split('|').map((bar, i) => {
    const found = bar.trim().split(/\s+/);
    if (!steps || found.length === steps) return found;
    if (found.length === 1 && found[0] === '.') return Array<string>(steps).fill('.');
    throw new Error(`Bar ${i + 1} of "${text}" has ${found.length} steps, not ${steps}`);
  });
}
