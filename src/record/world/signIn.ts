import { gameRecord } from '../live.ts';

// An older sign-in that no screen offers any more; its days still count.

/** Half a day more once today's is taken. */
export const getSignInDay = (): number => gameRecord.signIn1;

/** False when the player has signed in today. */
export function signIn(): boolean {
  if (!Number.isInteger(gameRecord.signIn1)) return false;
  gameRecord.signIn1 += 0.5;
  return true;
}

/** A new day: the player can sign in again, also in the calendar of the month. */
export function refreshSignIn(): void {
  gameRecord.signIn1 = Math.ceil(gameRecord.signIn1);
  gameRecord.t_signInM = false;
}
