import { gameRecord } from '../live.ts';
import { ports } from '../ports.ts';
import { getResTime } from '../resources/timeItems.ts';

const DAY = 86_400_000;
/** Nobody buys so many days; only the perk for life lasts longer. */
const LONG = 1000 * DAY;

/** Milliseconds in which the player sees no ads. */
const adFreeTime = (): number => getResTime(0) - ports.ServerTool.timestamp;

/** Whether the player sees no ads now. */
export const checkAdFree = (): boolean => adFreeTime() > 0;

/** Whether the player never sees ads again. */
export const checkAdLifelong = (): boolean => adFreeTime() > LONG;

/** Whether ads come back within a day, as after the trial. */
export const checkAdTry = (): boolean => checkAdFree() && adFreeTime() < DAY;

/** Whether the player has had the trial without ads. */
export const isAdTry = (): boolean => gameRecord.adTry === 1;

export function adTryed(): void {
  gameRecord.adTry = 1;
}

/** How many ads the player has watched for a reward. */
export const getAdCount = (): number => gameRecord.adCount;

export function addAdCount(): void {
  gameRecord.adCount++;
  ports.TDUtils.userSet({ total_ad_num: gameRecord.adCount });
}
