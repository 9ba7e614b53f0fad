import { isAvailable } from '../../base/data/availability.ts';
import { GD } from '../../base/define/GD.ts';
import type { GiftDateData } from '../../base/tables/season.ts';
import { log } from '../../base/utils/log.ts';
import { clearFields } from '../calendar/clearFields.ts';
import { newRecord, type Season, type Shapes } from '../fieldKinds.ts';
import { fieldNames, schema } from '../GameRecord.ts';
import { gameRecord } from '../live.ts';
import { getResItemCount, reduceResItem, setResItem } from '../resources/items.ts';
import { rowsOf } from '../rowsOf.ts';
import { _saveGameRecord, savingOnce } from '../saving/save.ts';
import { takeKnown } from '../saving/storedRecord.ts';

const { FundRecruitAdv, FundRecruitLux, PassPoint, PrincessGift, giftReward1, giftReward2 } = GD.ItemId;

interface Dated {
  readonly channel: readonly number[];
  readonly startDay: number;
  readonly endDay: number;
}

/** Whether the record's day belongs to a season that this build has. */
export const isRunning = (season: Dated): boolean =>
  season.startDay <= gameRecord.dateTag && gameRecord.dateTag <= season.endDay && isAvailable(season);

/** The running season of the gift pass. */
export const getCurGiftDate = (): GiftDateData | null => rowsOf('GiftDateData').findLast(isRunning) ?? null;

/** Where the record says which season it belongs to, and the items that are taken back at the end of each. */
const SEASONS = {
  giftPass: { current: 'giftV', items: [PrincessGift, giftReward1, giftReward2] },
  battlePass: { current: 'battlePass', items: [PassPoint] },
  recruitFund: { current: 'fundRecV', items: [FundRecruitAdv, FundRecruitLux] },
  festival: { current: 'actId', items: [] },
} as const satisfies Record<Season, object>;

/** More than a wrong clock passes through. */
const REMEMBERED_SEASONS = 20;

/**
 * Takes up a season; `begin` clears the record for a new one. What the last season has brought is put away: if it ended
 * only because the clock was wrong, it will run again, and then goes on with what was bought, earned and claimed in it.
 */
export function takeUpSeason(kind: Season, id: number, { begin = () => clearFields(kind), save = true } = {}): void {
  const { current, items } = SEASONS[kind];
  const last = gameRecord[current];
  if (id === last) return;
  log('take up season', kind, last, id);
  savingOnce(() => {
    putAway(kind);
    const { [`${kind} ${id}`]: earlier, ...others } = gameRecord.pastSeasons;
    // The tasks of a later season begin anew. Those of an earlier one may have been claimed today.
    if (!earlier || id > last) begin();
    if (earlier) {
      takeKnown<Shapes>(gameRecord, fieldsOf(kind), earlier);
      for (const [place, item] of items.entries()) setResItem(item, earlier.items?.[place] ?? 0, false);
      gameRecord.pastSeasons = others;
    }
    gameRecord[current] = id;
    _saveGameRecord(save);
  });
}

/** The fields that nothing but a new season clears. */
const fieldsOf = (kind: Season): Shapes =>
  Object.fromEntries(
    fieldNames.filter((name) => String(schema[name].clearedBy) === kind).map((name) => [name, schema[name]]),
  );

/** Whether a season that is put away, such as "giftPass 12", comes after the one that the record is in. */
function isToCome(season: string): boolean {
  const [kind, id] = season.split(' ');
  return Number(id) > gameRecord[SEASONS[kind as Season].current];
}

/** Takes what the season of the record has brought out of it, and remembers it. */
function putAway(kind: Season): void {
  const { current, items } = SEASONS[kind];
  const fields = fieldsOf(kind);
  const brought = {
    ...Object.fromEntries(Object.entries(gameRecord).filter(([name]) => name in fields)),
    items: items.map(getResItemCount),
  };
  if (Object.values(brought).flat().some(Boolean)) {
    const seasons = Object.entries({ ...gameRecord.pastSeasons, [`${kind} ${gameRecord[current]}`]: brought });
    // What was bought while the clock was ahead counts when its season comes. So seasons to come are forgotten last.
    seasons.sort(([one], [other]) => Number(isToCome(one)) - Number(isToCome(other)));
    gameRecord.pastSeasons = Object.fromEntries(seasons.slice(-REMEMBERED_SEASONS));
  }
  Object.assign(gameRecord, newRecord(fields));
  removeItems(...items);
}

/** Removes all of these items at the end of their season, in one save. */
export function removeItems(...ids: readonly number[]): void {
  savingOnce(() => {
    for (const id of ids) reduceResItem(id, getResItemCount(id));
  });
}
