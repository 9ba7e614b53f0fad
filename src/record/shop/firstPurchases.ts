import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { AFUtils } from '../../online/AFUtils.ts';
import { getter, setter } from '../fields.ts';
import { gameRecord } from '../live.ts';
import { addPacked, getPacked, setPacked } from '../saving/packed.ts';

// Offers for a first purchase give something on three days. The first day is unlocked by the purchase, the others by
// the days that follow; an unlocked day waits until it is claimed. Nothing here saves: a claim is saved together with
// its reward.

type Offers = 'fg' | 'fdg' | 'fpay';

const DAYS = 3;
const DISCOUNT_OFFERS = [0, 1, 2];

// Each offer is a pair: days claimed, days unlocked.
const daysClaimed = (field: Offers, offer = 0): number => getPacked(field, 2 * offer);
const daysUnlocked = (field: Offers, offer = 0): number => getPacked(field, 2 * offer + 1);

const claimDay = (field: Offers, offer = 0): void => addPacked(field, 2 * offer, 1);
const unlockDay = (field: Offers, offer = 0): void =>
  setPacked(field, 2 * offer + 1, Math.min(daysUnlocked(field, offer) + 1, DAYS));

// --- first charge

export const getCurFirstChargeGift = (): number => daysClaimed('fg');
export const addCurFirstChargeGift = (): void => claimDay('fg');
export const getFirstChargeGiftMax = (): number => daysUnlocked('fg');
export const addFirstChargeGiftMax = (): void => unlockDay('fg');

/** Daily reset: unlocks the next day of the first-charge offer. */
export function refreshFirstChargeGiftMax(): void {
  if (getFirstChargeGiftMax() > 0) addFirstChargeGiftMax();
}

// --- first discount

export const getCurFirstDiscountGift = (offer: number): number => daysClaimed('fdg', offer);

export function addCurFirstDiscountGift(offer: number): void {
  if (getCurFirstDiscountGift(offer) === 0) AFUtils.firstCharge();
  claimDay('fdg', offer);
}

/** How many days of an offer are open; 0 until it is bought. */
export const getFirstDiscountGiftMax = (offer: number): number => daysUnlocked('fdg', offer);
export const addFirstDiscountGiftMax = (offer: number): void => unlockDay('fdg', offer);

/** The purchase opens the first day. */
export function buyCurFirstDiscountGift(offer: number): void {
  if (getFirstDiscountGiftMax(offer) === 0) addFirstDiscountGiftMax(offer);
}

/** Whether one of the offers can still be bought. */
export const getFirstDisExtraGiftMax = (): boolean =>
  DISCOUNT_OFFERS.some((offer) => getFirstDiscountGiftMax(offer) === 0);

/** Daily reset: unlocks the next day of each bought first-discount offer. */
export function refreshFirstDiscountGiftMax(): void {
  for (const offer of DISCOUNT_OFFERS) if (getFirstDiscountGiftMax(offer) > 0) addFirstDiscountGiftMax(offer);
}

/** Whether the first-discount offer opens by itself. */
export const getFdgAutoOpen = getter('fdgAutoOpen');
export const setFdgAutoOpen = setter('fdgAutoOpen');

// --- first pay: not bought itself, but earned by whatever is paid

export const getCurFirstPayGift = (): number => daysClaimed('fpay');
export const addCurFirstPayGift = (): void => claimDay('fpay');

/** How many days of the first-pay offer are open; 0 until enough is paid. */
export const getFirstPayGiftMax = (): number => daysUnlocked('fpay');

export function addFirstPayGiftMax(): void {
  unlockDay('fpay');
  GConfig.emitEvent(GD.OnMessage.RefreshFirstPay);
}

/** Daily reset: unlocks the next day of the first-pay offer. */
export function refreshFirstPayGiftMax(): void {
  if (getFirstPayGiftMax() > 0) addFirstPayGiftMax();
}

/** Whether one of the two larger gifts, for more money, was taken. */
export const getFirstPayBetterGift = (gift: number): boolean => gameRecord.fpayAdvanced[gift] ?? false;

export function addFirstPayBetterGift(gift: number): void {
  gameRecord.fpayAdvanced[gift] = true;
}

/** Whether the first-pay offer opens by itself. */
export const getFpayAutoOpen = getter('fpayAutoOpen');
export const setFpayAutoOpen = setter('fpayAutoOpen');
