import { GD } from '../../base/define/GD.ts';
import type { PubOffer, PubWeaponOffer } from '../shapes.ts';

// The pub has three pools of offers: heroes, featured heroes ("up") and weapons. Each holds three offers at a time.

const { Orange, Purple } = GD.Rare;

export const OFFERS = 3;

/** Milliseconds until a pool's offers expire. */
export const OFFER_TIME = 1_800_000;

/** How many recruits bring a bonus offer. */
export const BONUS_COUNT = 10;

const POOL = {
  offers: 'pubHero',
  time: 'pubTime',
  times: 'pubTimes',
  count: 'pubCount',
  bonus: 'pubBonus',
  total: 'pubTotalCount',
  adCount: 'pubAdCount',
} as const;

const UP_POOL = {
  offers: 'pubUpHero',
  time: 'pubUpTime',
  times: 'pubUpTimes',
  count: 'pubUpCount',
  bonus: 'pubUpBonus',
  total: 'pubUpTotalCount',
  adCount: 'pubUpAdCount',
} as const;

/** The record fields of a hero pool. */
export const poolOf = (isUp: boolean): typeof POOL | typeof UP_POOL => (isUp ? UP_POOL : POOL);

export const NO_HERO: Readonly<PubOffer> = [-1, 0, 1];
export const NO_WEAPON: Readonly<PubWeaponOffer> = [-1, 0, 1, 0];

/** An offer is open until it is taken. */
export const isOpenHero = ([hero, pieces]: Readonly<PubOffer>): boolean => hero >= 0 && pieces > 0;

export const isOpenWeapon = ([kind, id, count]: Readonly<PubWeaponOffer>): boolean => kind >= 0 && id >= 0 && count > 0;

/** Pads a short batch with closed offers, because the screens always show three. */
export const filledHeroes = (offers: readonly PubOffer[]): PubOffer[] =>
  Array.from({ length: OFFERS }, (_, position) => offers[position] ?? [...NO_HERO]);

export const filledWeapons = (offers: readonly PubWeaponOffer[]): PubWeaponOffer[] =>
  Array.from({ length: OFFERS }, (_, position) => offers[position] ?? [...NO_WEAPON]);

/** Bonus offers alternate between purple and orange. */
export const bonusAfter = (bonus: number): number => (bonus === Orange ? Purple : Orange);
