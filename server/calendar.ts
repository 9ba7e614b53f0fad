// Days and weeks of the server's time zone, counted from 1 January 1970. A week begins on Monday.

export const DAY = 86_400_000;

/** 1 January 1970 was a Thursday. */
const DAYS_SINCE_MONDAY = 3;

/** Consecutive spans of time, numbered. */
interface Periods {
  at(time: number): number;
  startOf(period: number): number;
}

export const days: Periods = {
  at: (time) => Math.floor((time - new Date(time).getTimezoneOffset() * 60_000) / DAY),
  startOf: (day) => new Date(1970, 0, 1 + day).getTime(),
};

export const weeks: Periods = {
  at: (time) => Math.floor((days.at(time) + DAYS_SINCE_MONDAY) / 7),
  startOf: (week) => days.startOf(week * 7 - DAYS_SINCE_MONDAY),
};

/** The Monday with which a week begins, written as the game writes days: 20260105. */
export function mondayOf(week: number): number {
  const monday = new Date(weeks.startOf(week));
  return monday.getFullYear() * 10_000 + (monday.getMonth() + 1) * 100 + monday.getDate();
}
