import { getter } from '../fields.ts';
import { gameRecord } from '../live.ts';

// All values are seconds. The caller saves.

/** How long the team has camped today. */
export const getCampToday = getter('campToday');

export function addCampToday(seconds: number): void {
  gameRecord.campToday += seconds;
}

/** The efficient camping time that is left. */
export const getCampEfficient = getter('campEfficient');

/** Adds or subtracts time, and returns what is left. */
export function campEfficientChange(seconds: number): number {
  gameRecord.campEfficient += seconds;
  return gameRecord.campEfficient;
}

/** The time of automatic maze movement that is left. */
export const getCampMaze = getter('campMaze');

export function campMazeChange(seconds: number): number {
  gameRecord.campMaze += seconds;
  return gameRecord.campMaze;
}
