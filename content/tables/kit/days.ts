const DAY = 86_400_000;

/** The day some days after another, both written as 20260105. */
export function addDays(day: number, days: number): number {
  const [year, month, date] = [Math.floor(day / 10_000), Math.floor(day / 100) % 100, day % 100];
  const text = new Date(Date.UTC(year, month - 1, date) + days * DAY).toISOString();
  return Number(text.slice(0, 10).replaceAll('-', ''));
}

/** The Monday from which the calendar of the game runs. */
export const FIRST_DAY = 20260105;
/** The last row of a calendar ends here, so that there always is one that fits. */
export const LAST_DAY = 20991231;

/** Months of the calendar, counted from January 2026 as 1. */
export const MONTHS = 24;
export const firstOfMonth = (month: number) =>
  10_000 * (2026 + Math.floor((month - 1) / 12)) + 100 * (((month - 1) % 12) + 1) + 1;
