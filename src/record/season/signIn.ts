import { getter } from '../fields.ts';
import { gameRecord } from '../live.ts';
import { claimToday, openNextClaim } from './dayClaims.ts';

// Nothing here saves: a sign-in is saved with its reward.

/** A new day: the player can sign in again. */
export const refreshSignIn = (): void => openNextClaim('signIn1');

// --- the calendar of the month, with months from 1 to 12

type Day = [year: number, month: number, day: number];

const NOT_SIGNED = 0;
const SIGNED = 1;
/** A missed day that was signed later. */
const MADE_UP = 2;

/** The marks of a month by day; empty before its first sign-in. */
const marksOf = (year: number, month: number): readonly number[] =>
  gameRecord.signInMon[`y${year}`]?.[`m${month}`] ?? [];

export const isYMDSignIn = (year: number, month: number, day: number): boolean => marksOf(year, month)[day - 1] > 0;

export function signInYMD(year: number, month: number, day: number, makeUp = false): void {
  const { signInMon } = gameRecord;
  signInMon[`y${year}`] ??= {};
  const months = signInMon[`y${year}`];
  months[`m${month}`] ??= Array(new Date(year, month, 0).getDate()).fill(NOT_SIGNED);
  const marks = months[`m${month}`];
  if (day - 1 in marks) marks[day - 1] = makeUp ? MADE_UP : SIGNED;
  gameRecord.t_signInM = true;
}

/** The sign-ins of a month. */
export const getSignInNumYM = (year: number, month: number): number =>
  marksOf(year, month).filter((mark) => mark > NOT_SIGNED).length;

/** The make-up sign-ins of a month. */
export const getSignInExtraNumYM = (year: number, month: number): number =>
  marksOf(year, month).filter((mark) => mark === MADE_UP).length;

/** The first day up to this one that is not signed yet; null when all are. */
export function getSignInExtraDateYMD(year: number, month: number, day: number): Day | null {
  const marks = marksOf(year, month);
  if (marks.length === 0) return [year, month, 1];
  const missed = marks.slice(0, day).findIndex((mark) => !(mark > NOT_SIGNED));
  return missed < 0 ? null : [year, month, missed + 1];
}

export const isTodaySignInMon = getter('t_signInM');

// --- an older sign-in that no screen offers any more; its days still count

/** 0.5 more once today's is taken. */
export const getSignInDay = getter('signIn1');

/** False when the player has signed in today. */
export const signIn = (): boolean => claimToday('signIn1');
