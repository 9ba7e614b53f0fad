import { dateTag2Date } from '../../base/utils/tools/dates.ts';

const DAY = 86_400_000;

/** The number of calendar days between two date tags. */
export const countDays = (from: number, to: number): number =>
  // Rounded, because daylight saving makes some days an hour longer or shorter.
  Math.round((dateTag2Date(to).getTime() - dateTag2Date(from).getTime()) / DAY);
