const DAY = 86_400_000;

const timeOf = (day: number) => Date.UTC(Math.floor(day / 10_000), (Math.floor(day / 100) % 100) - 1, day % 100);

/** The day some days after another, both written as 20260105. */
export function addDays(day: number, days: number): number {
  const text = new Date(timeOf(day) + days * DAY).toISOString();
  return Number(text.slice(0, 10).replaceAll('-', ''));
}

/** The Monday of a day's week. */
export const mondayOf = (day: number): number => addDays(day, -((new Date(timeOf(day)).getUTCDay() + 6) % 7));

/** The Monday from which the calendar of the game runs. */
export const FIRST_DAY = 20260105;
/** The last row of a calendar ends here, so that there always is one that fits. */
export const LAST_DAY = 20991231;

/** Seasons change and festivals come round in these years. */
export const FIRST_YEAR = 2026;
export const LAST_YEAR = 2040;

/** How many periods of so many days begin within those years. */
export const periodsOf = (days: number): number =>
  Math.ceil((Date.UTC(LAST_YEAR + 1, 0) - timeOf(FIRST_DAY)) / DAY / days);

/** Months of the calendar, counted from its first January as 1. */
export const MONTHS = 12 * (LAST_YEAR - FIRST_YEAR + 1);
export const firstOfMonth = (month: number) =>
  10_000 * (FIRST_YEAR + Math.floor((month - 1) / 12)) + 100 * (((month - 1) % 12) + 1) + 1;
