import { DbHelper } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { randomByWeight } from '../../base/utils/tools/random.ts';
import { TDUtils } from '../../online/analytics/TDUtils.ts';
import { rarityOf } from '../heroes/offered.ts';
import { getAllOwnHeroId, hasHero } from '../heroes/roster.ts';
import { gameRecord } from '../live.ts';
import { addResByParam, grant } from '../resources/gains.ts';
import { saveGameRecord, savingOnce } from '../saving/save.ts';
import { addFundRecruitCount } from '../season/funds.ts';
import { countTask } from '../tasks/counting.ts';
import { unlockFunc } from '../tasks/functions.ts';
import { addPCount, getPerByPCount, resetPCount } from './growingChances.ts';
import { firstOffers, refreshPub } from './heroOffers.ts';
import { BONUS_COUNT, isOpenHero, isOpenWeapon, OFFERS, poolOf } from './pools.ts';
import { getPubHero, getPubHeroes, getPubTimes } from './state.ts';
import { refreshPubWeapon } from './weaponOffers.ts';

const { ProbId, Rare, ResType } = GD;

/** The result of a recruit. */
export interface RecruitResult {
  reward: ResInfo;
  /** The positions of the offers that were open before the draw. */
  pool: number[];
  /** Which of them was taken, as an index of `pool`. */
  idx: number;
  /** Whether there are new offers now. */
  refresh: boolean;
  /** Whether the hero is new. */
  isNew: boolean;
}

/** The pity counter of each rarity. It grows whenever such an offer takes part in a draw. */
type Chances = Readonly<Record<number, GD.ProbId | undefined>>;
const HERO_CHANCES: Chances = { [Rare.Orange]: ProbId.HeroGacha, [Rare.Red]: ProbId.HeroGacha2 };
const WEAPON_CHANCES: Chances = { [Rare.Orange]: ProbId.WeaponGacha };

/** Draws one offer by the weight of its rarity, and returns its index. */
function draw(rarities: readonly number[], weights: readonly number[], chances: Chances): number {
  const index = randomByWeight(
    rarities.map((rare) => {
      const weight = rare < 0 ? 0 : (weights[rare] ?? 1);
      const chance = chances[rare];
      if (chance === undefined) return weight;
      const grown = weight * getPerByPCount(chance);
      addPCount(chance);
      return grown;
    }),
  );
  const chance = chances[rarities[index]];
  if (chance !== undefined) resetPCount(chance);
  return index;
}

const placesOf = <Offer>(offers: readonly Offer[], isOpen: (offer: Offer) => boolean): number[] =>
  offers.flatMap((offer, place) => (isOpen(offer) ? [place] : []));

const isPoor = (rarities: readonly number[]): boolean => rarities.every((rare) => rare < Rare.Purple);

/** Takes one open hero offer; null if there is none. The caller has paid, and both are saved together. */
export function recruit(isUp: boolean): RecruitResult | null {
  return savingOnce(() => recruitHero(isUp));
}

function recruitHero(isUp: boolean): RecruitResult | null {
  const pool = poolOf(isUp);
  const offers = gameRecord[pool.offers];
  const places = placesOf(offers, isOpenHero);
  if (places.length === 0) return null;
  gameRecord[pool.count] = Math.min(gameRecord[pool.count] + 1, BONUS_COUNT);
  const heroes = places.map((place) => offers[place][0]);
  const idx = chooseHero(isUp, heroes);
  const hero = heroes[idx];
  const isNew = !hasHero(hero);
  const times = getPubTimes(isUp);

  const [, pieces] = offers[places[idx]];
  const score = getPubScore(isUp, places[idx]);
  offers[places[idx]][1] = 0;
  const reward = { type: ResType.Hero, id: hero, count: pieces * times };
  grant([reward], { save: false, toast: false });
  addResByParam(ResType.Item, GD.ItemId.PubScore, score, { save: false, toast: false });

  const others = heroes.toSpliced(idx, 1);
  const refresh = isPoor(others.map(rarityOf));
  if (refresh) refreshPub(isUp, false);
  unlockFunc(GD.FuncId.HeroList, false, false);
  countTask(GD.TaskId.Recruit);
  addFundRecruitCount();
  saveGameRecord(false);
  TDUtils.gacha(isUp ? 1 : 0, times, [hero, ...others], hero);
  return { reward, pool: places, idx, refresh, isNew };
}

/** Chooses the scripted hero, or else a guaranteed rarity, or else draws by weight. */
function chooseHero(isUp: boolean, heroes: readonly number[]): number {
  const pool = poolOf(isUp);
  const recruits = gameRecord[pool.total];
  const [first] = isUp ? [] : firstOffers(recruits);
  const meant = heroes.lastIndexOf(first);
  if (first === undefined || meant >= 0) gameRecord[pool.total]++;
  if (meant >= 0) return meant;
  const rarities = heroes.map(rarityOf);
  const due = rarities.lastIndexOf(dueRarity(recruits));
  return due >= 0 ? due : draw(rarities, DbHelper.getConstArray('PUB_PROP'), HERO_CHANCES);
}

/** The rarity of which a first hero is guaranteed after this many recruits; `Rare.Max` for none. */
function dueRarity(recruits: number): number {
  const owned = getAllOwnHeroId().map(rarityOf);
  if (recruits >= DbHelper.getConstNumber('PUB_HERO_3') && !owned.includes(Rare.Orange)) return Rare.Orange;
  if (recruits >= DbHelper.getConstNumber('PUB_HERO_2') && !owned.includes(Rare.Purple)) return Rare.Purple;
  return Rare.Max;
}

/** The pub score for taking an offer now. It is higher for a critical offer, and for each offer already taken. */
export function getPubScore(isUp: boolean, position: number): number {
  const [, , isLucky] = getPubHero(isUp, position);
  const taken = OFFERS - getPubHeroes(isUp).filter(isOpenHero).length;
  const base = DbHelper.getConstNumber(isLucky === 1 ? 'PUB_BASE_SCORE2' : 'PUB_BASE_SCORE1');
  return base * DbHelper.getConstArray('PUB_SCORE_N')[taken] * getPubTimes(isUp);
}

/** Takes one open weapon offer; null if there is none. The caller has paid, and both are saved together. */
export function recruitWeapon(): RecruitResult | null {
  return savingOnce(() => {
    const offers = gameRecord.pubWeapon;
    const places = placesOf(offers, isOpenWeapon);
    if (places.length === 0) return null;
    gameRecord.pubWCount = Math.min(gameRecord.pubWCount + 1, BONUS_COUNT);
    const rarities = places.map((place) => offers[place][3]);
    const idx = draw(rarities, DbHelper.getConstArray('PUB_PROP_W'), WEAPON_CHANCES);

    const [type, id, count] = offers[places[idx]];
    offers[places[idx]][2] = 0;
    const reward = { type, id, count: count * gameRecord.pubWTimes };
    grant([reward], { save: false, toast: false });

    const refresh = isPoor(rarities.toSpliced(idx, 1));
    if (refresh) refreshPubWeapon(false);
    saveGameRecord(false);
    return { reward, pool: places, idx, refresh, isNew: false };
  });
}
