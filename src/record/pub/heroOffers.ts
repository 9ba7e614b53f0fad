import { DBManager } from '../../base/data/DBManager.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import {
  canHappen,
  getRandomItemByWeight,
  randomArray,
  randomByWeight,
  randomInt,
  randomPer,
} from '../../base/utils/tools/random.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { isOffered, rarityOf } from '../heroes/offered.ts';
import { getAllOwnHero, hasHero } from '../heroes/roster.ts';
import { gameRecord } from '../live.ts';
import { saveGameRecord } from '../saving/save.ts';
import type { PubOffer } from '../shapes.ts';
import { PubUPManager } from './PubUPManager.ts';
import { BONUS_COUNT, bonusAfter, filledHeroes, OFFER_TIME, OFFERS, poolOf } from './pools.ts';

const { Purple, Orange, Red } = GD.Rare;

interface Candidate {
  hero: number;
  /** Its weight in the draw. */
  weight: number;
}

/** What a pool draws its offers from. */
interface Source {
  /** Weights by rarity. */
  rarities: readonly number[];
  /** The rarities that count towards the daily quota, after which `rarities` changes. */
  rationed: readonly number[];
  /** By rarity, the chance in percent that an owned hero is preferred. */
  ownedChances: readonly number[];
  heroesOf(rare: number): readonly Candidate[];
}

/** Generates three new offers. It always saves locally; `save` decides the upload. */
export function refreshPub(isUp: boolean, save = true): void {
  const pool = poolOf(isUp);
  const heroes = drawHeroes(isUp);
  gameRecord[pool.offers] = filledHeroes(randomArray(heroes).map(newOffer));
  gameRecord[pool.time] = ServerTool.timestamp + OFFER_TIME;
  saveGameRecord(save);
}

function drawHeroes(isUp: boolean): number[] {
  const source = isUp ? featuredSource() : commonSource();
  if (!source) return [];
  const heroes = isUp ? [] : firstOffers(gameRecord.pubTotalCount);
  const guaranteed = heroes.length > 0 ? null : takeGuarantee(isUp);
  const rolled: number[] = [];
  for (let place = heroes.length; place < OFFERS; place++) {
    const isDue = guaranteed !== null && place === OFFERS - 1 && heroes.every((hero) => rarityOf(hero) < guaranteed);
    if (!isDue) rolled.push(randomByWeight(source.rarities));
    const hero = drawHero(source, isDue ? guaranteed : rolled[rolled.length - 1], heroes);
    if (hero !== null) heroes.push(hero);
  }
  if (rolled.some((rare) => source.rationed.includes(rare))) gameRecord.pubOToday++;
  return heroes;
}

/** The scripted offers of a new player at a step; empty once the script has ended. */
export const firstOffers = (step: number): number[] =>
  DbHelper.getConstArray('PUB_LIST')
    .filter(isOffered)
    .slice(OFFERS * step, OFFERS * (step + 1));

/** The rarity that this batch guarantees, if any: a first orange or purple hero, or the bonus, which it consumes. */
function takeGuarantee(isUp: boolean): number | null {
  const pool = poolOf(isUp);
  const recruits = gameRecord[pool.total];
  const isMissing = (rare: number) => getAllOwnHero().every((hero) => hero.rare !== rare);
  if (recruits >= DbHelper.getConstNumber('PUB_HERO_3') && isMissing(Orange)) return Orange;
  if (recruits >= DbHelper.getConstNumber('PUB_HERO_2') && isMissing(Purple)) return Purple;
  if (gameRecord[pool.count] < BONUS_COUNT) return null;
  const bonus = gameRecord[pool.bonus];
  gameRecord[pool.count] = 0;
  gameRecord[pool.bonus] = bonusAfter(bonus);
  return bonus;
}

/** Draws a hero who is not offered yet. It falls back to lower rarities. */
function drawHero(source: Source, rare: number, offers: readonly number[]): number | null {
  if (rare < 0) return null;
  const candidates = source.heroesOf(rare).filter(({ hero }) => !offers.includes(hero));
  const owned = canHappen(source.ownedChances[rare] ?? 0) ? candidates.filter(({ hero }) => hasHero(hero)) : [];
  const drawn = owned.length > 0 ? owned : candidates;
  if (drawn.length === 0) return drawHero(source, rare - 1, offers);
  return getRandomItemByWeight(
    drawn,
    drawn.map(({ weight }) => weight),
  ).hero;
}

const hasGoodOffersLeft = (): boolean => gameRecord.pubOToday < DbHelper.getConstNumber('PUB_REF_UP_COUNT');

function commonSource(): Source {
  const drops = DbHelper.getConstArray('PUB_DROP');
  return {
    rarities: DbHelper.getConstArray(hasGoodOffersLeft() ? 'PUB_REF_PROP2' : 'PUB_REF_PROP'),
    rationed: [Orange],
    ownedChances: DbHelper.getConstArray('PUB_SAME_PROP'),
    heroesOf(rare) {
      const drop = DBManager.getDropData(drops[rare]);
      const isWeighted = drop?.type === GD.DropType.Weight;
      return (drop?.resId ?? [])
        .map((hero, index) => ({ hero, weight: isWeighted ? (drop?.per[index] ?? 0) : 1 }))
        .filter(({ hero }) => isOffered(hero));
    },
  };
}

/** Null while no featured pool is active. */
function featuredSource(): Source | null {
  const pool = PubUPManager.getUPPoolData();
  return (
    pool && {
      rarities: hasGoodOffersLeft() ? pool.unrestrictedRarityProbabilities : pool.restrictedRarityProbabilities,
      rationed: [Orange, Red],
      ownedChances: DbHelper.getConstArray('PUB_UP_SAME_PROP'),
      heroesOf: (rare) =>
        pool.heroesProData[rare].map((hero, index) => ({ hero, weight: pool.probabilities[rare][index] })),
    }
  );
}

function newOffer(hero: number): PubOffer {
  const rare = rarityOf(hero);
  const isDoubled = rare === Red && ServerTool.checkDateTag(String(DbHelper.getConstNumber('PUB_DOUBLE_TIME')));
  const span = DbHelper.getConstArray(`PUB_EXP_${rare}${isDoubled ? 'D' : ''}`);
  const pieces = span.length > 1 ? randomInt(span[0], span[1]) : 1;
  return [hero, pieces, randomPer(DbHelper.getConstNumber('PUB_SCORE_CRIT')) ? 1 : 0];
}
