import { ServerTool } from '../../online/server/ServerTool.ts';
import { gameRecord } from '../live.ts';
import { _setArray } from '../saving/elements.ts';
import { _saveGameRecord } from '../saving/save.ts';

// Producers and ashram places gather something by themselves, each from a moment on that the record keeps.

type Starts = 'afkTime' | 'ashramTime';

const NEVER = -1;

const startOf = (starts: Starts, index: number): number => gameRecord[starts][index] ?? NEVER;

/** Whole seconds since then; 0 also while a clock that was set back has not caught up. */
export function gatheredSeconds(starts: Starts, index: number): number {
  const start = startOf(starts, index);
  return start > 0 ? Math.max(Math.floor((ServerTool.timestamp - start) / 1000), 0) : 0;
}

function setStart(starts: Starts, index: number, start: number, save?: boolean): void {
  _setArray(gameRecord[starts], index, start, NEVER);
  _saveGameRecord(save);
}

/** Gathering begins anew. */
export const gatherFromNow = (starts: Starts, index: number, save?: boolean): void =>
  setStart(starts, index, ServerTool.timestamp, save);

/** Moves the start, to a later moment by a time above 0. */
export const moveStart = (starts: Starts, index: number, milliseconds: number, save?: boolean): void =>
  setStart(starts, index, startOf(starts, index) + milliseconds, save);
