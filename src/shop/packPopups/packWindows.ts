import { isAvailable } from '../../base/data/availability.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import type { LimitChargeGift } from '../../base/tables/shop.ts';
import { getTimeMin } from '../../base/utils/tools/dates.ts';
import { GRecord } from '../../record/GRecord.ts';
import { rowsOf } from '../../record/rowsOf.ts';

// A limited pack is on sale for one window of time. Its slot in the record is empty before, holds the opening minute
// during, and holds OVER after it.

/** What brings a pack up. */
export const LimitPackUnlockType = { Hero: 0, Level: 1, Object: 2, Charge: 4, Popup: 5 } as const;

const OVER = -1;

const slotOf = ({ unlockType, id }: LimitChargeGift) => GRecord.getLimitPackTime(unlockType, id);

/** Whether this build sells the pack and the player may still buy it. */
export const isInStock = (pack: LimitChargeGift): boolean =>
  isAvailable(pack) && !(pack.limit > 0 && GRecord.getLimitChargeGift(pack.id));

/** Whether the player has the hero or the level that the pack asks for, if it asks for any. */
function isEarned({ unlockType, unlockValue }: LimitChargeGift): boolean {
  if (unlockType === LimitPackUnlockType.Hero) return GRecord.hasHero(unlockValue);
  return unlockType !== LimitPackUnlockType.Level || GRecord.getUserLv() >= unlockValue;
}

const opensByItself = ({ unlockType }: LimitChargeGift): boolean =>
  unlockType === LimitPackUnlockType.Hero || unlockType === LimitPackUnlockType.Level;

/** Whether the pack's window has never opened and could open now. */
export const canOpenWindow = (pack: LimitChargeGift): boolean =>
  isInStock(pack) && slotOf(pack) === null && isEarned(pack);

/** It does not save. */
export const openWindow = ({ unlockType, id }: LimitChargeGift): void =>
  GRecord.addLimitPackTime(unlockType, id, getTimeMin());

/** Null unless the pack's window is open; 0 for one that has run out and is not closed yet. */
export function minutesLeft(pack: LimitChargeGift): number | null {
  const opened = slotOf(pack);
  if (opened === null || opened === OVER) return null;
  return Math.max(0, DbHelper.getConstNumber('LIMIT_PACK_TIME') - (getTimeMin() - opened));
}

export function hasTimeLeft(id: number): boolean {
  const pack = DBManager.getLimitChargeGift(id);
  return pack !== null && (minutesLeft(pack) ?? 0) > 0;
}

/** Opens the windows that are due, closes those that have run out, and returns the ids of the open ones. */
export function updateWindows(): number[] {
  const packs = rowsOf('LimitChargeGift').filter((pack) => isInStock(pack) && isEarned(pack));
  const due = packs.filter((pack) => opensByItself(pack) && slotOf(pack) === null);
  const expired = packs.filter((pack) => minutesLeft(pack) === 0);
  for (const pack of due) openWindow(pack);
  for (const { unlockType, id } of expired) GRecord.addLimitPackTime(unlockType, id, OVER);
  if (due.length + expired.length > 0) GRecord.saveGameRecord();
  return packs.filter((pack) => minutesLeft(pack) !== null).map(({ id }) => id);
}
