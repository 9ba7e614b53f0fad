import { engine } from '../../../engine/index.ts';

// Days, weeks and months are steps in the device's calendar: a day lasts 23 or 25 hours when the clocks change.

/** A moment, as a date or in milliseconds since 1970. */
type Moment = Date | number;

const now = (): number => engine.platform.now();

/** The start of the day that lies so many days after the moment's own. */
function midnight(moment: Moment, daysLater = 0): Date {
  const date = new Date(moment);
  return new Date(date.getFullYear(), date.getMonth(), date.getDate() + daysLater);
}

/** Whole seconds since 1970. */
export function getTimeStamp(moment: Moment = now()): number {
  return Math.floor(Number(moment) / 1000);
}

/** Whole minutes since 1970. */
export function getTimeMin(moment: Moment = now()): number {
  return Math.floor(Number(moment) / 60_000);
}

/** A time in seconds that stands for no end. */
export const infinitySecTime = getTimeStamp(new Date(2099, 11, 1));

/** The start of the day. */
export function getTodayDate(moment: Moment = now()): Date {
  return midnight(moment);
}

/** The start of the next day. */
export function getTomorrowDate(moment: Moment = now()): Date {
  return midnight(moment, 1);
}

/** The start of the next week: on a Monday, the Monday after it. */
export function getNextMonday(moment: Moment = now()): Date {
  return midnight(moment, 8 - (new Date(moment).getDay() || 7));
}

/** The start of the next month. */
export function getNextMouth(moment: Moment = now()): Date {
  const date = new Date(moment);
  return new Date(date.getFullYear(), date.getMonth() + 1);
}

/** The start, in seconds, of the latest day that fell on the weekday, counted from 0 for Sunday; it may be today. */
export function getCurWeek(weekday = 0): number {
  const today = new Date(now());
  return getTimeStamp(midnight(today, -((today.getDay() - weekday + 7) % 7)));
}

/** The day as a number that reads like a date: 20240315. */
export function getTimeDateIntTag(moment: Moment = now()): number {
  const date = new Date(moment);
  return date.getFullYear() * 10_000 + (date.getMonth() + 1) * 100 + date.getDate();
}

/** The start of the day that a tag names. */
export function dateTag2Date(tag: number): Date {
  return new Date(Math.floor(tag / 10_000), (Math.floor(tag / 100) % 100) - 1, tag % 100);
}

export const getDateByDateNum = dateTag2Date;

export function getNextMondayIntTag(moment: Moment = now()): number {
  return getTimeDateIntTag(getNextMonday(moment));
}

export const getNextMondayIntTagByDate = getNextMondayIntTag;

/**
 * Replaces the first run of each letter in the pattern: y year, M month, d day, h hour, m minute, s second,
 * S millisecond. A longer run pads the number with zeros: "yyyy-MM-dd hh:mm:ss" gives "2024-03-05 09:07:03".
 */
export function formatDate(date: Date, pattern: string): string {
  const padded = (value: number) => (run: string) => String(value).padStart(run.length, '0');
  return pattern
    .replace(/y+/, (run) => String(date.getFullYear()).padStart(4, '0').slice(-run.length))
    .replace(/M+/, padded(date.getMonth() + 1))
    .replace(/d+/, padded(date.getDate()))
    .replace(/h+/, padded(date.getHours()))
    .replace(/m+/, padded(date.getMinutes()))
    .replace(/s+/, padded(date.getSeconds()))
    .replace(/S+/, String(date.getMilliseconds()));
}
