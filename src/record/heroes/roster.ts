import { isAvailable } from '../../base/data/availability.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { HeroData } from '../../base/tables/heroes.ts';
import { addResInfoByParam, type ResInfo } from '../../base/utils/rewardLists.ts';
import { isNatural } from '../../base/utils/tools/numbers.ts';
import { TDUtils } from '../../online/analytics/TDUtils.ts';
import { gameRecord } from '../live.ts';
import { ports } from '../ports.ts';
import type { GainOptions } from '../resources/gainOptions.ts';
import { rowsOf } from '../rowsOf.ts';
import { _setImportantKeyArray } from '../saving/elements.ts';
import { _saveGameRecord, savingOnce } from '../saving/save.ts';
import { unlockFunc } from '../tasks/functions.ts';
import { MainHeroManager } from './MainHeroManager.ts';
import { getPresetIndex, selectHero } from './presets.ts';

/** Team selection unlocks with more heroes than this. */
const SMALL_ROSTER = 4;

// --- levels

/** A hero's level; 0 for none. */
export const getHeroLv = (hero: number): number => gameRecord.heroLv[hero] ?? 0;

export const hasHero = (hero: number): boolean => getHeroLv(hero) > 0;

const ownHeroes = (): HeroData[] => rowsOf('HeroData').filter(({ id }) => hasHero(id));

/** The owned heroes of this build. */
export const getAllOwnHero = (): HeroData[] => ownHeroes().filter(isAvailable);

/** All owned heroes, also those that this build hides. */
export const getAllOwnHeroId = (): number[] => ownHeroes().map(({ id }) => id);

export const setHeroLv = (hero: number, level: number): boolean => _setImportantKeyArray('heroLv', hero, level);

export function addHeroLv(hero: number, levels = 1, save = true): void {
  const level = getHeroLv(hero) + levels;
  if (!setHeroLv(hero, level)) return;
  _saveGameRecord(save);
  TDUtils.heroUpgrade(hero, level);
}

// --- pieces

/** How many pieces of a hero the player has. */
export const getHeroExp = (hero: number): number => gameRecord.heroExp[hero] ?? 0;

export const setHeroExp = (hero: number, pieces: number): boolean => _setImportantKeyArray('heroExp', hero, pieces);

/** Credits pieces of a hero. The first piece unlocks the hero. */
export function addHeroExp(hero: number, count: number, { save, toast = true, out = [] }: GainOptions = {}): ResInfo[] {
  const pieces = getHeroExp(hero) + count;
  if (count <= 0 || !Number.isSafeInteger(pieces) || !setHeroExp(hero, pieces)) return out;
  unlockHero(hero, false, toast);
  _saveGameRecord(save);
  return addResInfoByParam(GD.ResType.Hero, hero, count, out);
}

/** Spends pieces of a hero; false when there are too few. */
export function reduceHeroExp(hero: number, count: number, save = true): boolean {
  const left = getHeroExp(hero) - count;
  if (!isNatural(count, false) || left < 0 || !setHeroExp(hero, left)) return false;
  _saveGameRecord(save);
  return true;
}

// --- new heroes

/** Unlocks a hero, who joins the main team unless that is full. */
export function unlockHero(hero: number, save = true, reveal = true): void {
  const row = DBManager.getHeroData(hero);
  if (!row || getHeroLv(hero) !== 0) return;
  savingOnce(() => {
    addHeroLv(hero, 1, false);
    MainHeroManager.calcHeroAllProp(hero);
    const isInTeam = selectHero(GD.TeamId.All, hero, getPresetIndex(), false);
    if (isInTeam && GConfig.curScene !== GD.View.SceneLoading) GConfig.emitEvent(GD.OnMessage.ChangeHero);
    if (reveal && GConfig.curScene === GD.View.SceneStage) showNewHero(row);
    if (gameRecord.heroLv.filter((level) => level > 0).length > SMALL_ROSTER) {
      unlockFunc(GD.FuncId.SelectHero, false, false);
    }
    _saveGameRecord(save);
  });
}

/** Opens the new-hero screen. */
export function showNewHero(row: HeroData): void {
  ports.GViewTop.loadView(AD.CptName.ViewGetNewHero, null, (view) => view.initViewGetNewHero(row));
}
