// Negative durations show as 0.
const whole = (seconds: number, unit: number): number => Math.max(0, Math.floor(seconds / unit));
const twoDigits = (value: number): string => String(value).padStart(2, '0');

const UNITS = [60, 3600, 86_400] as const;

/**
 * A duration in whole minutes, hours or days, followed by that unit's word. It takes more than one unit to move up:
 * 3600 seconds are 60 minutes.
 */
export function getTimeStr(seconds: number, unitTexts: readonly string[]): string {
  const unit = seconds > UNITS[2] ? 2 : seconds > UNITS[1] ? 1 : 0;
  return whole(seconds, UNITS[unit]) + unitTexts[unit];
}

/** Hours, minutes and seconds, each as a text of at least two digits. */
export function secondToChHMC(seconds: number): string[] {
  return [whole(seconds, 3600), whole(seconds, 60) % 60, whole(seconds, 1) % 60].map(twoDigits);
}

/** "27:46:40" */
export function secondToHMC(seconds: number): string {
  return secondToChHMC(seconds).join(':');
}

/** Minutes and seconds: "1666:40" */
export function secondToMC(seconds: number): string {
  return `${twoDigits(whole(seconds, 60))}:${twoDigits(whole(seconds, 1) % 60)}`;
}

// Like the time of a clock: whole days do not count.
const hoursAndMinutes = (seconds: number): string[] =>
  [whole(seconds, 3600) % 24, whole(seconds, 60) % 60].map(twoDigits);

/** Hours of the day and minutes: "03:46" */
export function secondToHM(seconds: number): string {
  return hoursAndMinutes(seconds).join(':');
}

/** The same in Chinese: "03时46分" */
export function secondToChHM(seconds: number): string {
  const [hours, minutes] = hoursAndMinutes(seconds);
  return `${hours}时${minutes}分`;
}
