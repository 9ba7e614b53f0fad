import { isAvailable } from '../../base/data/availability.ts';
import type { GiftDateData } from '../../base/tables/season.ts';
import { log } from '../../base/utils/log.ts';
import { gameRecord } from '../live.ts';
import { getResItemCount, reduceResItem } from '../resources/items.ts';
import { rowsOf } from '../rowsOf.ts';
import { _saveGameRecord, savingOnce } from '../saving/save.ts';

interface Season {
  readonly channel: readonly number[];
  readonly startDay: number;
  readonly endDay: number;
}

/** Whether the record's day belongs to a season that this build has. */
export const isRunning = (season: Season): boolean =>
  season.startDay <= gameRecord.dateTag && gameRecord.dateTag <= season.endDay && isAvailable(season);

/** The running season of the gift pass. */
export const getCurGiftDate = (): GiftDateData | null => rowsOf('GiftDateData').findLast(isRunning) ?? null;

/** Takes up a season: `clear` removes what belonged to the last one. The season's version is stored in `field`. */
export function takeUpSeason(
  season: { version: number } | null,
  field: 'giftV' | 'fundRecV',
  clear: () => void,
  save: boolean,
): void {
  if (!season || season.version === gameRecord[field]) return;
  log('take up season', field, gameRecord[field], season.version);
  savingOnce(() => {
    // A later season was taken up while the clock was ahead, and has cleared everything then.
    if (gameRecord[field] < season.version) clear();
    gameRecord[field] = season.version;
    _saveGameRecord(save);
  });
}

/** Removes all of these items at the end of their season, in one save. */
export function removeItems(...ids: readonly number[]): void {
  savingOnce(() => {
    for (const id of ids) reduceResItem(id, getResItemCount(id));
  });
}
