import { DictManager } from '../../base/data/DictManager.ts';
import { dateTag2Date } from '../../base/utils/tools/dates.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';

const DAY = 86_400_000;
/** Players are reminded of a season's end when at most this many days are left. */
const REMINDER_DAYS = 5;

export function splitDay(tag: number): [year: number, month: number, day: number] {
  const date = dateTag2Date(tag);
  return [date.getFullYear(), date.getMonth() + 1, date.getDate()];
}

/** "Until 12/31". */
export const endDayText = (endDay: number): string =>
  DictManager.getFormatString('lb_gift_time', ...splitDay(endDay).slice(1));

/** Days until a season's last day begins, rounded up; null while it is too early for a reminder. */
export function daysToRemindOf(endDay: number): number | null {
  const days = Math.max(0, Math.ceil((dateTag2Date(endDay).getTime() - ServerTool.timestamp) / DAY));
  return days <= REMINDER_DAYS ? days : null;
}
