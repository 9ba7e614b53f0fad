import { isAvailable } from '../../base/data/availability.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import type { FirstDiscountGift } from '../../base/tables/shop.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { rowsOf } from '../../record/rowsOf.ts';

// How far the player is with the offers that depend on purchases. Their buttons and their screens both ask here.

/** A gift that is claimed in steps: on three days, or at once. */
export interface GiftProgress {
  claimed: number;
  unlocked: number;
  steps: number;
}

const DAYS = 3;

export const isWaiting = ({ claimed, unlocked }: GiftProgress): boolean => claimed < unlocked;
export const isFinished = ({ claimed, steps }: GiftProgress): boolean => claimed >= steps;

/** The discount gifts of this build. It has a single one or three pages, never both: they share a field of the record. */
export const discountGifts = (): FirstDiscountGift[] => rowsOf('FirstDiscountGift').filter(isAvailable);

export const discountProgress = (page: number): GiftProgress => ({
  claimed: GRecord.getCurFirstDiscountGift(page),
  unlocked: GRecord.getFirstDiscountGiftMax(page),
  steps: DAYS,
});

/** For each page of the first-pay offer, the rows of `FirstPayGift` that it gives. The first has the threshold. */
export const FIRST_PAY_PAGES = [[0, 1, 2], [3], [4]] as const;

/** Whether enough was paid for a page. Passing also unlocks the first day of page 0. */
export function checkFirstPay(page: number): boolean {
  const gift = DBManager.getFirstPayGift(FIRST_PAY_PAGES[page][0]);
  return !!gift && GRecord.checkTotalCharge(gift.charge);
}

export function firstPayProgress(page: number): GiftProgress {
  if (page === 0) return { claimed: GRecord.getCurFirstPayGift(), unlocked: GRecord.getFirstPayGiftMax(), steps: DAYS };
  const isTaken = GRecord.getFirstPayBetterGift(page - 1);
  return { claimed: Number(isTaken), unlocked: Number(isTaken || checkFirstPay(page)), steps: 1 };
}

/** Whether all that was paid reaches a step of `TotalChargeAward`; null if there is no such step. */
export function hasReachedTier(tier: number): boolean | null {
  const threshold = DBManager.getTotalChargeAward(tier)?.[`price_${ChannelConfig.config.priceId}`];
  return threshold === undefined ? null : GRecord.getTotalCharge() >= threshold;
}
