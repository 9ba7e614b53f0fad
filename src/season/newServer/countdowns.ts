import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GRecord } from '../../record/GRecord.ts';
import { LAST_DAY } from '../../record/season/newServer.ts';
import type { CptCountdown } from '../../screens/offers/CptCountdown.ts';

const MINUTE = 60_000;

export const getDoubleDigit = (value: number): string => String(value).padStart(2, '0');

/** Shows whole days and the time until midnight. Event days are days of play, so there is no end date to count to. */
function countDown(countdown: CptCountdown, key: string, days: number): void {
  const format = (left: number) => {
    const minutes = Math.floor(left / MINUTE);
    const values = [days, Math.floor(minutes / 60), minutes % 60].map(getDoubleDigit);
    return DictManager.getFormatString(key, DictManager.getFormatString('lb_time', ...values));
  };
  countdown.run(GRecord.getNextDayLastTime, { format });
}

/** Counts down to the end of the event. Call it again on each new day. */
export function calculateTime(countdown: CptCountdown): void {
  countDown(countdown, 'lb_last_time', LAST_DAY - GRecord.getNewServerDay());
}

/** Counts down to the next refill of the gifts. */
export function calculateWaveTime(countdown: CptCountdown): void {
  const period = DBManager.getNewServerActivityData(0)?.refreshTime ?? 1;
  countDown(countdown, 'ns_gift_hint_0', period - 1 - (GRecord.getNewServerDay() % period));
}
