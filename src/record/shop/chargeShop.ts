import { isAvailable } from '../../base/data/availability.ts';
import { GD } from '../../base/define/GD.ts';
import type { DailyChargeGift } from '../../base/tables/shop.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { getUserLv } from '../progress/level.ts';
import { grant } from '../resources/gains.ts';
import { rowsOf } from '../rowsOf.ts';
import { saveGameRecord, savingOnce } from '../saving/save.ts';
import { getCurCharge, getTotalChargeLv, setTotalChargeLv } from './charges.ts';
import { getDailyChargeGift, getWeeklyChargeGift } from './packs.ts';
import { findProduct } from './products.ts';

// The rules of the charge shop: gifts that renew each day or week, and the ladder of the season's payments.

export type GiftTable = 'DailyChargeGift' | 'WeeklyChargeGift';
/** Both tables have the same columns. */
export type ChargeGift = DailyChargeGift;

/** How often a gift was taken in the current day or week. */
export const timesBought = (table: GiftTable, { id }: ChargeGift): number =>
  table === 'DailyChargeGift' ? getDailyChargeGift(id) : getWeeklyChargeGift(id);

/** The gifts that the player is offered, in the order of their cells. */
export const giftsOnSale = (table: GiftTable): ChargeGift[] =>
  rowsOf(table)
    .filter((gift) => isAvailable(gift) && gift.userLv <= getUserLv())
    .sort((one, other) => one.sort - other.sort);

export const isFreeByAd = (table: GiftTable, gift: ChargeGift): boolean => gift.canAd && timesBought(table, gift) === 0;

/**
 * Grants a gift that an ad has paid for, as a purchase would, but books no payment. Returns the gains. The gift had to be
 * free when the ad began.
 */
export function takeGiftForAd(gift: ChargeGift): ResInfo[] {
  const gains: ResInfo[] = [];
  savingOnce(() => {
    findProduct(gift.prodId)?.grant(gains);
    saveGameRecord();
  });
  return gains;
}

const hasFreeGift = (table: GiftTable): boolean => giftsOnSale(table).some((gift) => isFreeByAd(table, gift));

export const checkDailyRed = (): boolean => hasFreeGift('DailyChargeGift');
export const checkWeeklyRed = (): boolean => hasFreeGift('WeeklyChargeGift');

// --- the ladder

/**
 * What a sum of payments counts on the ladder. It is rounded, because prices are a cent short of a dollar. Tiers are
 * reached by these points, too: whoever sees "945/945" can claim.
 */
export const toPoints = (money: number): number => Math.round(10 * money);

export interface ChargeTier {
  id: number;
  /** The season's payments that reach it, in the channel's currency. */
  threshold: number;
  res: readonly ResInfo[];
  state: 'ahead' | 'reached' | 'claimed';
}

export function chargeTiers(): ChargeTier[] {
  const points = toPoints(getCurCharge());
  return rowsOf('TotalChargeAward').map((row) => {
    const threshold = ChannelConfig.inCurrency(row) ?? Number.POSITIVE_INFINITY;
    const unclaimed = points >= toPoints(threshold) ? 'reached' : 'ahead';
    return { id: row.id, threshold, res: row.res, state: row.id <= getTotalChargeLv() ? 'claimed' : unclaimed };
  });
}

const reachedTiers = (): ChargeTier[] => chargeTiers().filter(({ state }) => state === 'reached');

export const checkTotalRed = (): boolean => reachedTiers().length > 0;

/** Claims every tier that is reached, and returns the gains. */
export function claimChargeTiers(): ResInfo[] {
  const gains: ResInfo[] = [];
  savingOnce(() => {
    for (const { id, res } of reachedTiers()) {
      setTotalChargeLv(id);
      grant(res, { toast: false, out: gains, gainPath: GD.GainPath.Recharge });
    }
  });
  return gains;
}
