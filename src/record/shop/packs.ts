import { getter, setter } from '../fields.ts';
import { gameRecord } from '../live.ts';
import { _setArray } from '../saving/elements.ts';
import { addPacked, getPacked, setPacked } from '../saving/packed.ts';
import type { LimitPackWindowSlot } from '../shapes.ts';

// Packs that are sold or given a limited number of times. Nothing here saves: a purchase is saved together with its
// goods.

/** Today's purchases. `DailyChargeGift` and `DailyProChargeGift` share these ids. */
export const getDailyChargeGift = (id: number): number => getPacked('cgDaily', id);
export const addDailyChargeGift = (id: number): void => addPacked('cgDaily', id, 1);

export const getWeeklyChargeGift = (id: number): number => getPacked('cgWeekly', id);
export const addWeeklyChargeGift = (id: number): void => addPacked('cgWeekly', id, 1);

/** Whether a pack that is sold once was bought. */
export const getLimitChargeGift = (id: number): boolean => getPacked('cgLimit', id) === 1;
export const addLimitChargeGift = (id: number): void => setPacked('cgLimit', id, 1);

export const getNewChargeGift = (id: number): boolean => getPacked('cgNew', id) === 1;
export const addNewChargeGift = (id: number): void => setPacked('cgNew', id, 1);

/** The list and index of a limited pack's window; null for packs without a window. */
function placeOfWindow(unlockType: number, id: number): [windows: LimitPackWindowSlot[], place: number] | null {
  switch (unlockType) {
    case 0:
    case 5:
      return [gameRecord.lpTag0, id];
    case 1:
      return [gameRecord.lpTag1, id - 100];
    case 2:
      return [gameRecord.lpTag2, id - 110];
    default:
      return null;
  }
}

/** The minute, by the device's clock, in which a limited pack's window opened; -1 once it is over, null before. */
export function getLimitPackTime(unlockType: number, id: number): LimitPackWindowSlot {
  const [windows, place] = placeOfWindow(unlockType, id) ?? [[], 0];
  return windows[place] ?? null;
}

export function addLimitPackTime(unlockType: number, id: number, minute: number): void {
  const found = placeOfWindow(unlockType, id);
  if (found) _setArray<LimitPackWindowSlot>(...found, minute, null);
}

/** Whether the player has chosen from a pack today. */
export const isDailyOptionalOpened = (packId: number): boolean => gameRecord.dailyOp[packId] === 1;

export function setDailyOptionalOpened(packId: number): void {
  gameRecord.dailyOp[packId] = 1;
}

/** 1 once the gift for entering by the side bar was taken. */
export const getEntranceGift = getter('eg');
export const setEntranceGift = setter('eg');
