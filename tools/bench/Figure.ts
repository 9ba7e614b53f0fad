/** A measured number that tells how fast the game is. */
export interface Figure {
  name: string;
  value: number;
  unit: string;
  /** The limit that it has to keep. It must hold on any machine, so times have none, but can be compared with others. */
  atMost?: number;
}

export const isKept = ({ value, atMost = Number.POSITIVE_INFINITY }: Figure): boolean => value <= atMost;

export function lineOf(figure: Figure): string {
  const { name, value, unit, atMost } = figure;
  const digits = value < 10 && !Number.isInteger(value) ? 2 : 0;
  const line = `  ${name.padEnd(52)}${value.toFixed(digits).padStart(8)} ${unit.padEnd(3)}`;
  return atMost === undefined ? line.trimEnd() : `${line} ${isKept(figure) ? '✓' : '✗'} at most ${atMost}`;
}
