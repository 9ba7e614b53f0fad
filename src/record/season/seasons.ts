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

/** Takes all of these items from the player, and saves: their season is over. */
export function removeItems(...ids: readonly number[]): void {
  for (const id of ids) reduceResItem(id, getResItemCount(id));
}
