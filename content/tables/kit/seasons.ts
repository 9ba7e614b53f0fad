import { addDays, FIRST_DAY, LAST_DAY } from './days.ts';

/** Seasons of some days, one after the other. The last one stays. */
export const seasons = (count: number, days: number) =>
  Array.from({ length: count }, (_, season) => ({
    startDay: addDays(FIRST_DAY, days * season),
    endDay: season === count - 1 ? LAST_DAY : addDays(FIRST_DAY, days * (season + 1) - 1),
  }));
