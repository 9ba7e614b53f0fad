import { quantile } from './quantile.ts';

/**
 * The median milliseconds of what the game does, and of the part of it that nobody could leave out. They run in turn, so
 * that a slow machine or a busy moment falls on both.
 */
export function timeInTurn(rounds: number, tasks: { real: () => void; bare: () => void }) {
  const timeOf = (run: () => void): number => {
    const start = performance.now();
    run();
    return performance.now() - start;
  };
  const times = Array.from({ length: rounds }, () => ({ real: timeOf(tasks.real), bare: timeOf(tasks.bare) }));
  const median = (task: 'real' | 'bare') =>
    quantile(
      times.map((time) => time[task]),
      0.5,
    );
  return { real: median('real'), bare: median('bare') };
}
