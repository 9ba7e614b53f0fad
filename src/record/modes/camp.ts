import { getter } from '../fields.ts';
import { gameRecord } from '../live.ts';

// All values are seconds. The caller saves.

/** What an ad adds. A player who is free of ads gets it whenever nothing is left. */
export const EFFICIENT_CAMP_TIME = 1800;
export const MAZE_MOVE_TIME = 900;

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
