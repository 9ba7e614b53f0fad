import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { GRecord } from '../../record/GRecord.ts';
import { isOpenHero, isOpenWeapon } from '../../record/pub/pools.ts';
import type { RecruitResult } from '../../record/pub/recruiting.ts';

/** The normal pool offers its multiplier after more recruits than this. */
const NOVICE_RECRUITS = 10;

interface PoolState {
  /** How many of the three offers can still be drawn. */
  standing: number;
  /** When the offers expire, by the server's clock. */
  expiry: number;
  multiplier: number;
  canMultiply: boolean;
  /** Recruits since the last guaranteed offer, and the rarity of the next one. */
  pity: number;
  pityRarity: number;
  adRefreshes: number;
}

/** One of the pub's three pools, as its screens use it. */
export interface Pool {
  /** Whether the first of three offers can also be paid in diamonds. */
  readonly takesDiamonds: boolean;
  state(): PoolState;
  cost(inCoins: boolean): ResInfo[];
  setMultiplier(multiplier: number): void;
  /** Pays and draws in one save. Returns null if the player cannot pay, and tells what is missing. */
  recruit(inCoins: boolean): RecruitResult | null;
  roll(): void;
  /** Returns false if none is left today. */
  useAdRefresh(): boolean;
}

export const heroPool = (isUp: boolean): Pool => ({
  takesDiamonds: isUp,
  state: () => ({
    standing: GRecord.getPubHeroes(isUp).filter(isOpenHero).length,
    expiry: GRecord.getPubTime(isUp),
    multiplier: GRecord.getPubTimes(isUp),
    canMultiply: isUp || GRecord.getPubTotalCount(isUp) > NOVICE_RECRUITS,
    pity: GRecord.getPubCount(isUp),
    pityRarity: GRecord.getPubBonus(isUp),
    adRefreshes: GRecord.getPubAdCount(isUp),
  }),
  cost: (inCoins) => GRecord.getRecruitCost(isUp, inCoins),
  setMultiplier: (multiplier) => GRecord.setPubTimes(isUp, multiplier),
  recruit: (inCoins) =>
    GRecord.savingOnce(() => (GRecord.reduceRecruitCost(isUp, inCoins) ? GRecord.recruit(isUp) : null)),
  roll: () => GRecord.refreshPub(isUp),
  useAdRefresh: () => GRecord.reducePubAdCount(isUp),
});

export const weaponPool: Pool = {
  takesDiamonds: true,
  state: () => ({
    standing: GRecord.getPubWeapons().filter(isOpenWeapon).length,
    expiry: GRecord.getPubWTime(),
    multiplier: GRecord.getPubWTimes(),
    canMultiply: true,
    pity: GRecord.getPubWCount(),
    pityRarity: GRecord.getPubWBonus(),
    adRefreshes: GRecord.getPubWAdCount(),
  }),
  cost: (inCoins) => GRecord.getRecruitWeaponCost(inCoins),
  setMultiplier: (multiplier) => GRecord.setPubWTimes(multiplier),
  recruit: (inCoins) =>
    GRecord.savingOnce(() => (GRecord.reduceRecruitWeaponCost(inCoins) ? GRecord.recruitWeapon() : null)),
  roll: () => GRecord.refreshPubWeapon(),
  useAdRefresh: () => GRecord.reducePubWAdCount(),
};
