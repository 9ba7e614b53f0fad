import { getter } from '../fields.ts';
import { gameRecord } from '../live.ts';

// All in seconds. Whoever runs the timers saves.

/** How long the team has camped today. */
export const getCampToday = getter('campToday');

export function addCampToday(seconds: number): void {
  gameRecord.campToday += seconds;
}

/** How long camping will still bring more. */
export const getCampEfficient = getter('campEfficient');

/** Adds or takes time, and gives what is left. */
export function campEfficientChange(seconds: number): number {
  gameRecord.campEfficient += seconds;
  return gameRecord.campEfficient;
}

/** How long the team will still find its own way through mazes. */
export const getCampMaze = getter('campMaze');

export function campMazeChange(seconds: number): number {
  gameRecord.campMaze += seconds;
  return gameRecord.campMaze;
}
