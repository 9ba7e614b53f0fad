import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { NewServerBountyData } from '../../base/tables/season.ts';
import { getter } from '../fields.ts';
import { gameRecord } from '../live.ts';
import { getUserLv } from '../progress/level.ts';
import { rowsOf } from '../rowsOf.ts';
import { _setArray } from '../saving/elements.ts';
import { claimPacked, getPacked } from '../saving/packed.ts';
import { passTime } from '../saving/play.ts';
import { saveGameRecord } from '../saving/save.ts';
import { TaskManager } from '../tasks/TaskManager.ts';
import { claimToday, openNextClaim } from './dayClaims.ts';

// The new-server event lasts thirty days on which the player plays. A claim is marked here and saved together with the
// reward, which its caller grants: neither is ever stored without the other.

const { OnMessage, TaskComplete, TaskId } = GD;

export const LAST_DAY = 29;
const LAST_SIGN_IN = 7;
const LAST_PAYBACK = 14;

/** The day of the event, from 0; -1 before the player has opened it. */
export const getNewServerDay = getter('nsDay');

/** Begins the event when the player opens it for the first time. */
export function checkNewServerDay(): void {
  if (gameRecord.nsDay >= 0) return;
  gameRecord.nsDay = 0;
  refreshNewServerGiftWave();
  saveGameRecord();
}

/** Daily reset: advances the event by one day. */
export function refreshNewServerDay(): void {
  if (gameRecord.nsDay >= 0 && gameRecord.nsDay <= LAST_DAY) gameRecord.nsDay++;
}

export const checkNewServerActivityFinished = (): boolean => gameRecord.nsDay > LAST_DAY;

// --- sign-in and payback. Each claim saves, so the caller wraps it and its reward in one `savingOnce`.

export const getNewServerSignInDay = getter('nsSignIn');

/** Takes the sign-in of today; false when it was taken. */
export function newServerSignIn(): boolean {
  if (!claimToday('nsSignIn')) return false;
  saveGameRecord();
  GConfig.emitEvent(OnMessage.RefreshNewServerSignInBtn);
  return true;
}

/** A new day: the player can sign in again. */
export const refreshNewServerSignIn = (): void => openNextClaim('nsSignIn');

export const checkNewServerSignInFinished = (): boolean => gameRecord.nsSignIn > LAST_SIGN_IN;

export const getNewServerPaybackDay = getter('nsPaybackDay');

/** Takes the payback of today; false when it was taken. */
export function addNewServerPaybackDay(): boolean {
  if (!claimToday('nsPaybackDay')) return false;
  saveGameRecord();
  return true;
}

/** A new day: the payback is open again. */
export const refreshNewServerPaybackDay = (): void => openNextClaim('nsPaybackDay');

export const checkNewServerPaybackFinished = (): boolean => gameRecord.nsPaybackDay > LAST_PAYBACK;

// --- bounties

type Bounty = Pick<NewServerBountyData, 'id' | 'count'>;
type Chest = { readonly id: number };

/** A bounty's progress; -1 once it is claimed. */
export function getNewServerBountyCount(id: number): number {
  const stored = gameRecord.nsBountyCount[id] ?? 0;
  if (stored === TaskComplete) return stored;
  switch (DBManager.getNewServerBountyData(id)?.taskId) {
    case TaskId.AdvLv:
      return getUserLv();
    case TaskId.DailyTaskProgress:
      return TaskManager.getDailyTaskProgress();
    default:
      return stored;
  }
}

/** Clears the progress of bounties whose day has not come yet. */
export const refreshNewServerBountyCount = (): void =>
  passTime(() => {
    const { nsBountyCount, nsDay } = gameRecord;
    for (const { id: day, bountyId } of TaskManager.getAllNewServerBountyDay()) {
      if (day <= nsDay) continue;
      for (const id of bountyId) if (nsBountyCount[id] > 0) nsBountyCount[id] = 0;
    }
  });

/** Claims a bounty and saves; false while it is open and after it was claimed. */
export function completeNewServerBounty(bounty: Bounty): boolean {
  if (getNewServerBountyCount(bounty.id) < bounty.count) return false;
  completeNewServerBountyCount(bounty);
  saveGameRecord();
  return true;
}

export function completeNewServerBountyCount({ id }: Pick<Bounty, 'id'>): void {
  _setArray(gameRecord.nsBountyCount, id, TaskComplete);
  GConfig.emitEvent(OnMessage.RefreshNewServerBounty);
}

/** Whether a chest on the bar of points is still closed. */
export const checkNewServerBountyReward = ({ id }: Chest): boolean => getPacked('nsBountyReward', id) === 0;

/** Marks a chest as opened; false when it already was. */
export const getNewServerBountyReward = ({ id }: Chest): boolean => claimPacked('nsBountyReward', id);

/** Whether all bounties are claimed and all chests open. */
export const checkNewServerBountyFinished = (): boolean =>
  TaskManager.getAllNewServerBounty().every(({ id }) => getNewServerBountyCount(id) === TaskComplete) &&
  !rowsOf('NewServerBountyReward').some(checkNewServerBountyReward);

// --- gifts

const GIFTS = 10;
const DAYS_OF_GIFTS = 3;

/** Restocks the gifts every third day. */
export function refreshNewServerGiftWave(): void {
  if (gameRecord.nsDay >= 0 && gameRecord.nsDay % DAYS_OF_GIFTS === 0) refreshNewServerGiftCount();
}

/** Wave 0 has the gifts of the first three days, wave 1 those of all later ones. */
export const getNewServerGiftWave = (): number => (gameRecord.nsDay < DAYS_OF_GIFTS ? 0 : 1);

/** Restocks the gifts of the current wave. */
export function refreshNewServerGiftCount(): void {
  const wave = getNewServerGiftWave();
  gameRecord.nsGiftCount = Array(GIFTS).fill(0);
  for (const gift of rowsOf('NewServerGift')) {
    if (gift.wave === wave) _setArray(gameRecord.nsGiftCount, gift.id, gift.limit);
  }
}

/** How many of each gift are left. */
export const getNewServerGiftCount = (): readonly number[] => gameRecord.nsGiftCount;

/** Takes one from the stock, never below 0: a paid gift may be delivered after it has sold out. */
export function buyNewServerGift(id: number): void {
  _setArray(gameRecord.nsGiftCount, id, Math.max((gameRecord.nsGiftCount[id] ?? 0) - 1, 0));
}
