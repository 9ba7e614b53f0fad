import { DD } from '../../base/data/DD.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { removeElement } from '../../base/utils/tools/lists.ts';
import { FIRST_HERO } from '../defaultGameRecord.ts';
import { gameRecord } from '../live.ts';
import { ports } from '../ports.ts';
import { _setArray } from '../saving/elements.ts';
import { _saveGameRecord } from '../saving/save.ts';
import type { HeroTeams } from '../shapes.ts';
import { MainHeroManager } from './MainHeroManager.ts';
import { getAllOwnHero, hasHero } from './roster.ts';
import { TalentEffect } from './talentEffects.ts';
import { getTalentAdvValue } from './talents.ts';

// A preset holds four teams, by `TeamId`: one of any heroes and one for each camp. The first hero of a team leads it.

/** The team preset in use. */
export const getPresetIndex = (): number => gameRecord.preTeam;

/** Does not save; the screen does when it closes. */
export function setPresetIndex(index: number): void {
  gameRecord.preTeam = index;
}

/** How many presets the player has beyond the free ones. */
export const getPresetTeamNum = (): number =>
  getTalentAdvValue(TalentEffect.MorePresets) + getTalentAdvValue(TalentEffect.Presets);

const newTeams = (): HeroTeams => [[FIRST_HERO], [], [], []];

/** Creates the teams that a preset lacks. */
export function checkHeroActEx(preset: number): void {
  gameRecord.heroActEx ??= [];
  if (!gameRecord.heroActEx[preset]) _setArray(gameRecord.heroActEx, preset, [], null);
  const teams = gameRecord.heroActEx[preset];
  if (teams) for (const [team, heroes] of newTeams().entries()) teams[team] ??= heroes;
}

/** The live list. */
function teamOf(team: number, preset: number): number[] {
  checkHeroActEx(preset);
  return gameRecord.heroActEx?.[preset]?.[team] ?? [];
}

/** How many heroes a team may hold. */
export const getTeamSize = (): number => MainHeroManager.getAllProp(GD.Prop.SelectHeroMax);

export const getSelectedHero = (team: number, preset: number): number[] => [...teamOf(team, preset)];
export const getSelectedHeroCount = (team: number, preset: number): number => teamOf(team, preset).length;
export const heroIsSelected = (team: number, hero: number, preset: number): boolean =>
  teamOf(team, preset).includes(hero);

/** Adds an owned hero to a team. Returns false if the team is full or already has the hero. */
export function selectHero(team: number, hero: number, preset: number, save = true, toast = false): boolean {
  const heroes = teamOf(team, preset);
  if (heroes.includes(hero) || !hasHero(hero)) return false;
  if (heroes.length >= getTeamSize()) {
    if (toast) ports.GViewTop.showDictToast(DD.Key.ToastHeroSelectMax);
    return false;
  }
  heroes.push(hero);
  _saveGameRecord(save);
  return true;
}

/** Removes a hero from a team. The main team never becomes empty. */
export function unselectHero(team: number, hero: number, preset: number, save = true): boolean {
  const heroes = teamOf(team, preset);
  if (team === GD.TeamId.All && heroes.length <= 1) {
    GConfig.emitEvent(GD.OnMessage.ShowToast, DictManager.getString(DD.Key.ToastHeroSelectZero));
    return false;
  }
  if (!heroes.includes(hero)) return false;
  removeElement(heroes, hero);
  _saveGameRecord(save);
  return true;
}

/** Copies the main team of the preset in use to another one whose own was never picked. Does not save. */
export function keepMainTeam(preset: number): void {
  const team = teamOf(GD.TeamId.All, preset);
  const isNew = team.length === 1 && team[0] === FIRST_HERO;
  if (isNew) team.splice(0, 1, ...teamOf(GD.TeamId.All, getPresetIndex()));
}

/** Does not save. */
export function unselectAllHero(team: number, preset: number): void {
  teamOf(team, preset).length = 0;
}

/** Fills a team with the strongest heroes that it may take. Their attributes must be up to date; it does not save. */
export function autoSelectHero(team: number, preset: number): void {
  const strongest = getAllOwnHero()
    .filter(({ camp }) => team === GD.TeamId.All || camp === team - 1)
    .map(({ id }) => ({ id, power: MainHeroManager.getPower(id) }))
    .sort((hero, other) => other.power - hero.power)
    .slice(0, getTeamSize());
  const heroes = teamOf(team, preset);
  heroes.splice(0, heroes.length, ...strongest.map(({ id }) => id));
}
