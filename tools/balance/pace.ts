import { GRecord } from '../../src/record/GRecord.ts';
import { savingOnce } from '../../src/record/saving/save.ts';
import { MOMENTS } from './figures.ts';
import { playHearthwold } from './journey.ts';
import type { Clock, Player } from './Player.ts';

/** Games over which a figure is averaged. */
export const GAMES = 8;
/** How much longer than a quick player somebody needs who reads, strays and waits. */
export const PACES = { quick: 1, usual: 1.35 } as const;

export const average = (values: readonly number[]) => values.reduce((sum, value) => sum + value, 0) / values.length;

/** Plays new games up to world 1. `inspect` adds figures to the minutes of the moments. Gives their averages by name. */
export function playMany(
  clock: Clock,
  pace: number,
  inspect?: (player: Player) => Record<string, number>,
): (figure: string) => number {
  const play = (): Record<string, number> => {
    GRecord.loadStartRecord();
    const player = playHearthwold(clock, pace);
    const minutes = Object.keys(MOMENTS).map((moment) => [moment, (player.moments.get(moment) ?? Number.NaN) / 60]);
    return { ...Object.fromEntries(minutes), ...inspect?.(player) };
  };
  const games = savingOnce(() => Array.from({ length: GAMES }, play));
  return (figure) => average(games.map((game) => game[figure]));
}

/** Minutes as "12:30", or as hours from 100 on. */
export const formatMinutes = (minutes: number): string =>
  minutes < 100
    ? `${Math.floor(minutes)}:${String(Math.floor((60 * minutes) % 60)).padStart(2, '0')}`
    : `${(minutes / 60).toFixed(1)} h`;
