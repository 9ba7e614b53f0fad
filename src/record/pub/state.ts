import { DbHelper } from '../../base/data/DbHelper.ts';
import { gameRecord } from '../live.ts';
import { saveGameRecord } from '../saving/save.ts';
import type { PubOffer, PubWeaponOffer } from '../shapes.ts';
import { NO_HERO, NO_WEAPON, poolOf } from './pools.ts';

/** The live offers. */
export const getPubHeroes = (isUp: boolean): PubOffer[] => gameRecord[poolOf(isUp).offers];

export const getPubWeapons = (): PubWeaponOffer[] => gameRecord.pubWeapon;

/** A copy of one offer. */
export const getPubHero = (isUp: boolean, position: number): PubOffer => [...(getPubHeroes(isUp)[position] ?? NO_HERO)];

export const getPubWeapon = (position: number): PubWeaponOffer => [...(getPubWeapons()[position] ?? NO_WEAPON)];

/** When the offers expire, in server milliseconds; -1 before the first batch. */
export const getPubTime = (isUp: boolean): number => gameRecord[poolOf(isUp).time];

export const getPubWTime = (): number => gameRecord.pubWTime;

/** The multiplier on price and reward that the player has chosen. */
export const getPubTimes = (isUp: boolean): number => gameRecord[poolOf(isUp).times];

export const getPubWTimes = (): number => gameRecord.pubWTimes;

export function setPubTimes(isUp: boolean, times: number): void {
  gameRecord[poolOf(isUp).times] = times;
  saveGameRecord(false);
}

export function setPubWTimes(times: number): void {
  gameRecord.pubWTimes = times;
  saveGameRecord(false);
}

/** The recruits since the last bonus offer, up to 10. */
export const getPubCount = (isUp: boolean): number => gameRecord[poolOf(isUp).count];

export const getPubWCount = (): number => gameRecord.pubWCount;

/** The rarity of the next bonus offer. */
export const getPubBonus = (isUp: boolean): number => gameRecord[poolOf(isUp).bonus];

export const getPubWBonus = (): number => gameRecord.pubWBonus;

/** The recruits of a pool. In the normal pool it is the step of the scripted offers while those last. */
export const getPubTotalCount = (isUp: boolean): number => gameRecord[poolOf(isUp).total];

export function addPubTotalCount(isUp: boolean): void {
  gameRecord[poolOf(isUp).total]++;
}

// --- ads refresh the offers a few times a day

export const getPubAdCount = (isUp: boolean): number => gameRecord[poolOf(isUp).adCount];

export const getPubWAdCount = (): number => gameRecord.pubWAdCount;

function reduce(field: 'pubAdCount' | 'pubUpAdCount' | 'pubWAdCount'): boolean {
  if (gameRecord[field] <= 0) return false;
  gameRecord[field]--;
  return true;
}

/** Uses up one of today's refreshes; false when none is left. */
export const reducePubAdCount = (isUp: boolean): boolean => reduce(poolOf(isUp).adCount);

export const reducePubWAdCount = (): boolean => reduce('pubWAdCount');

/** Daily reset: refills the ad refreshes. */
export function refreshPubDaily(): void {
  const count = DbHelper.getConstNumber('PUB_AD_COUNT');
  gameRecord.pubAdCount = count;
  gameRecord.pubUpAdCount = count;
  gameRecord.pubWAdCount = count;
}
