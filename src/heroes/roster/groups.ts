import { isAvailable } from '../../base/data/availability.ts';
import type { HeroData } from '../../base/tables/heroes.ts';
import { GRecord } from '../../record/GRecord.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { rowsOf } from '../../record/rowsOf.ts';

/** The heroes in the current team, the other owned ones, and those not yet owned. */
export type HeroGroups = readonly [team: HeroData[], standby: HeroData[], locked: HeroData[]];

/** Higher level first, then higher rarity, then lower id. Rainbow counts as much as one level. */
export const compareHeroes = (a: HeroData, b: HeroData): number =>
  10_000 * (GRecord.getHeroLv(b.id) - GRecord.getHeroLv(a.id)) + 1000 * (b.rare - a.rare) + (a.id - b.id);

/** Sorts every hero that this build offers into the roster's groups. */
export function groupHeroes(): HeroGroups {
  const groups: HeroGroups = [[], [], []];
  const [team, standby, locked] = groups;
  for (const hero of rowsOf('HeroData')) {
    if (hero.heroType !== 0 || !isAvailable(hero)) continue;
    if (!GRecord.hasHero(hero.id)) locked.push(hero);
    else if (MainHeroManager.heroIsSelected(hero.id)) team.push(hero);
    else standby.push(hero);
  }
  for (const group of groups) group.sort(compareHeroes);
  return groups;
}
