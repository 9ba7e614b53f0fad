import { gameRecord } from '../live.ts';

// Day counters with one claim a day: a whole number while today's claim is open, plus 0.5 once it is taken.

type DayClaims = 'signIn1' | 'nsSignIn' | 'nsPaybackDay';

/** Takes today's claim; false when it was taken. */
export function claimToday(field: DayClaims): boolean {
  if (!Number.isInteger(gameRecord[field])) return false;
  gameRecord[field] += 0.5;
  return true;
}

/** Daily reset: opens the next claim. */
export function openNextClaim(field: DayClaims): void {
  gameRecord[field] = Math.ceil(gameRecord[field]);
}
