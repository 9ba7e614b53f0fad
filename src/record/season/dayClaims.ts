import { gameRecord } from '../live.ts';

// Counters of days with one claim each: whole while today's claim is open, half a day further once it is taken.

type DayClaims = 'signIn1' | 'nsSignIn' | 'nsPaybackDay';

/** Takes today's claim; false when it was taken. */
export function claimToday(field: DayClaims): boolean {
  if (!Number.isInteger(gameRecord[field])) return false;
  gameRecord[field] += 0.5;
  return true;
}

/** A new day: there is something to claim again. */
export function openNextClaim(field: DayClaims): void {
  gameRecord[field] = Math.ceil(gameRecord[field]);
}
