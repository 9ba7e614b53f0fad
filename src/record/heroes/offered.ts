import { isAvailable } from '../../base/data/availability.ts';
import { DBManager } from '../../base/data/DBManager.ts';

/** Whether this build has the hero. */
export function isOffered(hero: number): boolean {
  const row = DBManager.getHeroData(hero);
  return row !== null && isAvailable(row);
}

/** A hero's rarity; -1 for none. */
export const rarityOf = (hero: number): number => DBManager.getHeroData(hero)?.rare ?? -1;
