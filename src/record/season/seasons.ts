import { isAvailable } from '../../base/data/availability.ts';
import { gameRecord } from '../live.ts';
import { getResItemCount, reduceResItem } from '../resources/items.ts';

interface Season {
  readonly channel: readonly number[];
  readonly startDay: number;
  readonly endDay: number;
}

/** Whether the record's day belongs to a season that this build has. */
export const isRunning = (season: Season): boolean =>
  season.startDay <= gameRecord.dateTag && gameRecord.dateTag <= season.endDay && isAvailable(season);

/** Removes all of these items at the end of their season, and saves. */
export function removeItems(...ids: readonly number[]): void {
  for (const id of ids) reduceResItem(id, getResItemCount(id));
}
