/** A measured number that tells how fast the game is, with the limit that it has to keep. */
export interface Figure {
  name: string;
  value: number;
  unit: string;
  atMost?: number;
  atLeast?: number;
}

export const isKept = ({ value, atMost = Number.POSITIVE_INFINITY, atLeast = Number.NEGATIVE_INFINITY }: Figure) =>
  value <= atMost && value >= atLeast;

export function lineOf(figure: Figure): string {
  const { name, value, unit, atMost, atLeast } = figure;
  const digits = value < 10 && !Number.isInteger(value) ? 2 : 0;
  const line = `  ${name.padEnd(52)}${value.toFixed(digits).padStart(8)} ${unit.padEnd(3)}`;
  if (atMost === undefined && atLeast === undefined) return line.trimEnd();
  return `${line} ${isKept(figure) ? '✓' : '✗'} ${atMost === undefined ? `at least ${atLeast}` : `at most ${atMost}`}`;
}
