import { ServerTool } from '../../online/server/ServerTool.ts';
import { gameRecord } from '../live.ts';
import { _setArray } from '../saving/elements.ts';
import { _saveGameRecord } from '../saving/save.ts';

// Timers of the producers and the ashram's slots. The record keeps the moment from which each accumulates.

type Starts = 'afkTime' | 'ashramTime';

const NEVER = -1;

const startOf = (starts: Starts, index: number): number => gameRecord[starts][index] ?? NEVER;

/** Whole seconds since the start; 0 if it is unset or lies in the future. */
export function gatheredSeconds(starts: Starts, index: number): number {
  const start = startOf(starts, index);
  return start > 0 ? Math.max(Math.floor((ServerTool.timestamp - start) / 1000), 0) : 0;
}

function setStart(starts: Starts, index: number, start: number, save?: boolean): void {
  _setArray(gameRecord[starts], index, start, NEVER);
  _saveGameRecord(save);
}

/** Restarts a timer. */
export const gatherFromNow = (starts: Starts, index: number, save?: boolean): void =>
  setStart(starts, index, ServerTool.timestamp, save);

/** Moves a timer's start; a positive time moves it later. */
export const moveStart = (starts: Starts, index: number, milliseconds: number, save?: boolean): void =>
  setStart(starts, index, startOf(starts, index) + milliseconds, save);
