import { DbHelper } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { gameRecord } from '../live.ts';
import { ports } from '../ports.ts';
import { checkResItem, reduceResItem } from '../resources/items.ts';
import { isOpenHero, isOpenWeapon, OFFERS } from './pools.ts';
import { getPubHeroes, getPubTimes } from './state.ts';

const { Coin, Diamond, WhiteGold, ExWeaponCoin } = GD.ItemId;

interface Price {
  item: number;
  count: number;
}

/**
 * The first of three offers costs the pool's own coins or, where the player can choose, diamonds; the other two cost
 * diamonds. Without an open offer there is no price.
 */
function priceOf(open: number, coin: number, inCoins: boolean, costs: readonly number[]): Price | null {
  const [coins, first, second, third] = costs;
  if (open === 3) return inCoins ? { item: coin, count: coins } : { item: Diamond, count: first };
  if (open === 2) return { item: Diamond, count: second };
  return open === 1 ? { item: Diamond, count: third } : null;
}

const openHeroes = (isUp: boolean): number => getPubHeroes(isUp).filter(isOpenHero).length;

const openWeapons = (): number => gameRecord.pubWeapon.filter(isOpenWeapon).length;

function heroPrice(isUp: boolean, inCoins: boolean, open = openHeroes(isUp)): Price | null {
  if (isUp) return priceOf(open, WhiteGold, inCoins, DbHelper.getConstArray('RECRUIT_COST_UP'));
  const [coins, second, third] = (['RECRUIT_COST_0', 'RECRUIT_COST_1', 'RECRUIT_COST_2'] as const).map((key) =>
    DbHelper.getConstNumber(key),
  );
  return priceOf(open, Coin, true, [coins, 0, second, third]);
}

const weaponPrice = (inCoins: boolean, open = openWeapons()): Price | null =>
  priceOf(open, ExWeaponCoin, inCoins, DbHelper.getConstArray('RECRUIT_COST_W'));

const asCost = (price: Price | null, times: number): ResInfo[] =>
  price ? [{ type: GD.ResType.Item, id: price.item, count: price.count * times }] : [];

/** The price of the next recruit; without an open offer, that of the first of a new batch. */
export const getRecruitCost = (isUp: boolean, inCoins: boolean): ResInfo[] =>
  asCost(heroPrice(isUp, inCoins, openHeroes(isUp) || OFFERS), getPubTimes(isUp));

export const getRecruitWeaponCost = (inCoins: boolean): ResInfo[] =>
  asCost(weaponPrice(inCoins, openWeapons() || OFFERS), gameRecord.pubWTimes);

/** Whether the player can pay for the next recruit at a multiplier. */
export const checkRecruitCost = (isUp: boolean, times: number): boolean =>
  [true, false].some((inCoins) => {
    const price = heroPrice(isUp, inCoins);
    return price !== null && checkResItem(price.item, price.count * times);
  });

/** Does not save: the recruit that follows saves the payment too. */
function pay(price: Price | null, times: number): boolean {
  if (!price) return false;
  if (reduceResItem(price.item, price.count * times, false)) return true;
  ports.GViewTop.itemNotEnough(price.item);
  return false;
}

/** Pays for the next recruit, or shows what is missing. */
export const reduceRecruitCost = (isUp: boolean, inCoins: boolean): boolean =>
  pay(heroPrice(isUp, inCoins), getPubTimes(isUp));

export const reduceRecruitWeaponCost = (inCoins: boolean): boolean => pay(weaponPrice(inCoins), gameRecord.pubWTimes);
