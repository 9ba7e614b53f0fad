import { isAvailable } from '../../base/data/availability.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { UPPoolData } from '../../base/tables/shop.ts';
import { log } from '../../base/utils/log.ts';
import { dateTag2Date } from '../../base/utils/tools/dates.ts';
import { generateArray } from '../../base/utils/tools/lists.ts';
import { engine, resetOnRestart } from '../../engine/index.ts';
import { isOffered } from '../heroes/offered.ts';
import { rowsOf } from '../rowsOf.ts';

/** The heroes of the featured pool. Lists by rarity go from white to red. */
export interface UPHeroesData {
  /** The featured ones. */
  heroes: readonly number[];
  startDay: number;
  /** The day on which the pool is over. */
  endDay: number;
  /** Weights by rarity, until the day's quota of rare offers is used up. */
  unrestrictedRarityProbabilities: readonly number[];
  /** Weights by rarity after that. */
  restrictedRarityProbabilities: readonly number[];
  /** All heroes by rarity. */
  heroesProData: readonly (readonly number[])[];
  /** The weight of each hero in `heroesProData`. */
  probabilities: readonly (readonly number[])[];
}

/** The id of the drop table of white heroes; those of the other rarities follow it. */
const HERO_DROPS = 100;

/** Finds the active pool of featured heroes. */
export class PubUPManager {
  private static data: UPHeroesData | null = null;

  /** The featured pool. Once found it is kept for the run, even past its last day; null is not cached. */
  static getUPPoolData(): UPHeroesData | null {
    log(PubUPManager.data);
    if (!PubUPManager.data) {
      const row = PubUPManager.findActiveUpPoolActivity();
      PubUPManager.data = row && PubUPManager.getActivityHeroesData(row);
    }
    return PubUPManager.data;
  }

  /** Clears the cached pool. */
  static reset(): void {
    PubUPManager.data = null;
  }

  static findActiveUpPoolActivity(): UPPoolData | null {
    const now = new Date(engine.platform.now());
    const { parseDateString, isActivityDateEnded } = PubUPManager;
    const row = rowsOf('UPPoolData').find(
      (pool) =>
        isAvailable(pool) &&
        isActivityDateEnded(parseDateString(String(pool.startDay)), parseDateString(String(pool.endDay)), now),
    );
    if (row) log(row.id);
    return row ?? null;
  }

  static getActivityHeroesData(pool: UPPoolData): UPHeroesData {
    const rarities = generateArray(GD.Rare.White, GD.Rare.Red).map((rare) => {
      const { resId = [], per = [] } = DBManager.getDropData(HERO_DROPS + rare) ?? {};
      return resId
        .map((hero, index) => [hero, pool.probabilities[pool.heroes.indexOf(hero)] ?? per[index]] as const)
        .filter(([hero]) => isOffered(hero));
    });
    return {
      heroes: pool.heroes.filter(isOffered),
      startDay: pool.startDay,
      endDay: pool.endDay,
      unrestrictedRarityProbabilities: [...pool.unrestrictedRarityProbabilities],
      restrictedRarityProbabilities: [...pool.restrictedRarityProbabilities],
      heroesProData: rarities.map((heroes) => heroes.map(([hero]) => hero)),
      probabilities: rarities.map((heroes) => heroes.map(([, weight]) => weight)),
    };
  }

  /** Despite its name, true while `now` lies between the dates. */
  static isActivityDateEnded(start: Date, end: Date, now: Date): boolean {
    return start < now && now <= end;
  }

  /** The start of a day that is written yyyymmdd. */
  static parseDateString(day: string): Date {
    return dateTag2Date(Number(day));
  }

  static {
    resetOnRestart(this);
  }
}
