import { dateTag2Date } from '../../base/utils/tools/dates.ts';

const DAY = 86_400_000;

/** How many days of the calendar lie between two date tags. */
export const countDays = (from: number, to: number): number =>
  // A day may be an hour longer or shorter.
  Math.round((dateTag2Date(to).getTime() - dateTag2Date(from).getTime()) / DAY);
