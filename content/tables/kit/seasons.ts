import { addDays, FIRST_DAY, LAST_DAY, periodsOf } from './days.ts';

/** Seasons of some days, one after the other through the whole calendar. The last one stays. */
export function seasons(days: number) {
  const count = periodsOf(days);
  return Array.from({ length: count }, (_, season) => ({
    startDay: addDays(FIRST_DAY, days * season),
    endDay: season === count - 1 ? LAST_DAY : addDays(FIRST_DAY, days * (season + 1) - 1),
  }));
}
