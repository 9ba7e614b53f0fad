import { DD } from '../../base/data/DD.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { dateTag2Date, getNextMonday, getNextMouth, getTomorrowDate } from '../../base/utils/tools/dates.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { getter, setter } from '../fields.ts';
import { gameRecord } from '../live.ts';
import { countDays } from './countDays.ts';
import { notFarAhead } from './wrongClock.ts';

// "Today" is the day of the last reset (`dateTag`) until the next reset, whatever the clock says.

export const getDateTag = getter('dateTag');

/** The developer panel sets it back to force a reset. */
export const setDateTag = setter('dateTag');

/** Days since the first login. */
export const getPassDay = (): number => countDays(gameRecord.firstLogin, gameRecord.dateTag);

export const getLoginDay = getter('lDay');
export const getContinuousLoginDay = getter('lcDay');

const today = (): Date => dateTag2Date(gameRecord.dateTag);
const timeUntil = (end: Date): number => end.getTime() - ServerTool.timestamp;

/** Milliseconds until the next reset is due. If `dateTag` lies in the future, that is the next midnight. */
export const getNextDayLastTime = (): number =>
  Math.min(timeUntil(getTomorrowDate(today())), timeUntil(getTomorrowDate(ServerTool.timestamp)));
export const getNextWeekLastTime = (): number => timeUntil(getNextMonday(today()));
export const getNextMonthLastTime = (): number => timeUntil(getNextMouth(today()));

/** Whether `refreshRecordDaily` has something to do: a new day, or a record from a wrong clock's future. */
export const checkDayChange = (): boolean =>
  getNextDayLastTime() <= 0 || notFarAhead(gameRecord.dateTag, 'dateTag') !== gameRecord.dateTag;
export const checkWeekChange = (): boolean => getNextWeekLastTime() <= 0;
export const checkMonthChange = (): boolean => getNextMonthLastTime() <= 0;

/** Formats the time between two moments with a dictionary text: "5h left". */
export const getLastTimeString = (start: number, end: number, key: string = DD.Key.LastTime): string =>
  DictManager.getFormatString(key, DictManager.getTimeStr((end - start) / 1000));

export const getNextDayLastTimeString = (key?: string): string => getLastTimeString(0, getNextDayLastTime(), key);
export const getNextWeekLastTimeString = (key?: string): string => getLastTimeString(0, getNextWeekLastTime(), key);
export const getNextMonthLastTimeString = (key?: string): string => getLastTimeString(0, getNextMonthLastTime(), key);
