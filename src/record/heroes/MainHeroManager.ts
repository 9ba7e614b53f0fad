import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { calcAddition } from '../../base/utils/tools/numbers.ts';
import { searchElement } from '../../base/utils/tools/sortedLists.ts';
import { resetOnRestart } from '../../engine/index.ts';
import { getHeroEquip0, getHeroEquip1 } from '../gear/slots.ts';
import { ports } from '../ports.ts';
import { updatePowerMax } from '../progress/totals.ts';
import { rowsOf } from '../rowsOf.ts';
import {
  type AddValue,
  type Attributes,
  getPowerByMainProp,
  grownValue,
  lasting,
  passing,
  sharedValue,
  shownValue,
} from './attributes.ts';
import { createHeroMod } from './heroModel.ts';
import { checkLevelUp, getLvUpCost, levelUp } from './levelUp.ts';
import { addExWeaponProp, addHeroEquipProp, addHeroRawProp, addLevelGains, addRemainsProp } from './ownSources.ts';
import * as teams from './presets.ts';
import { getAllOwnHero, getHeroLv } from './roster.ts';
import {
  addInitialProp,
  addSharedLevelGains,
  addTalentProp,
  addTreeEquipProp,
  treeSkillLevels,
} from './sharedSources.ts';

const { Prop, OnMessage } = GD;

function mapOf(maps: Map<number, Attributes>, hero: number): Attributes {
  const known = maps.get(hero);
  if (known) return known;
  const map: Attributes = new Map();
  maps.set(hero, map);
  return map;
}

/**
 * What heroes can do, worked out from the record whenever somebody asks for it, and the team in use.
 *
 * Battle and screens read the final map of a hero: the base map of the hero's own sources, the temporary map of buffs,
 * and what the whole roster has, for good or for one run of a challenge. Skill levels replace each other instead of
 * adding up; they are read from the base map.
 */
export class MainHeroManager {
  static s_arrSetProp: readonly number[] = [];
  static s_arrAllProp: readonly number[] = [];
  static readonly s_mapAllProp: Attributes = new Map();
  static readonly s_mapTempAllProp: Attributes = new Map();
  static readonly s_mapMapHeroBaseProp = new Map<number, Attributes>();
  static readonly s_mapMapHeroTempProp = new Map<number, Attributes>();
  static readonly s_mapMapHeroProp = new Map<number, Attributes>();
  static readonly s_mapTempHeroProp: Attributes = new Map();
  /** By camp, what the whole roster has for its heroes; empty after each change. */
  private static shared: Attributes[] = [];
  static s_iPrevPower = 0;
  static s_iCurTeam: number = GD.TeamId.All;

  static readonly getPowerByMainProp = getPowerByMainProp;
  static readonly createHeroMod = createHeroMod;
  // That file needs this one, too: it must declare them as functions, which are there before either has run.
  static readonly getLvUpCost = getLvUpCost;
  static readonly checkLevelUp = checkLevelUp;
  static readonly levelUp = levelUp;

  /** Learns from the design which attributes replace their value, and which a hero's level gives to everybody. */
  static initHeroProp(): void {
    this.shared = [];
    const rows = rowsOf('Property');
    this.s_arrSetProp = rows.filter(({ isSet }) => isSet).map(({ id }) => id);
    this.s_arrAllProp = rows.filter(({ isAll }) => isAll).map(({ id }) => id);
  }

  /** Another record has other heroes. */
  static reset(): void {
    this.s_mapMapHeroBaseProp.clear();
    this.s_mapMapHeroTempProp.clear();
    this.s_mapMapHeroProp.clear();
    this.resetTempAllProp();
    this.s_iPrevPower = 0;
    this.s_iCurTeam = GD.TeamId.All;
  }

  static isSet(id: number): boolean {
    return searchElement(this.s_arrSetProp, id) >= 0;
  }

  static isAll(id: number): boolean {
    return searchElement(this.s_arrAllProp, id) >= 0;
  }

  // --- maps

  static getMapValue(map: Attributes | undefined, id: number): number {
    return map?.get(id) ?? 0;
  }

  static addMapValue(map: Attributes, id: number, value: number): void {
    if (this.isSet(id)) map.set(id, value);
    else if (value !== 0) map.set(id, (map.get(id) ?? 0) + value);
  }

  static changeAllProp(id: number, value: number): void {
    this.shared = [];
    this.addMapValue(this.s_mapAllProp, id, value);
  }

  static changeTempAllProp(id: number, value: number): void {
    this.shared = [];
    this.addMapValue(this.s_mapTempAllProp, id, value);
  }

  static resetAllProp(): void {
    this.shared = [];
    this.s_mapAllProp.clear();
  }

  static resetTempAllProp(): void {
    this.shared = [];
    this.s_mapTempAllProp.clear();
  }

  static resetAllHeroTempProp(): void {
    for (const map of this.s_mapMapHeroTempProp.values()) map.clear();
  }

  /** The final map keeps its values until it is calculated again. */
  static resetHeroTempPropById(hero: number): void {
    this.s_mapMapHeroTempProp.get(hero)?.clear();
  }

  /** Adds what a buff brings, or takes it back with a value below 0. */
  static changeHeroTempPropById(hero: number, id: number, value: number, recalc: boolean): void {
    this.addMapValue(mapOf(this.s_mapMapHeroTempProp, hero), id, value);
    if (recalc) this.calcHeroProp(hero, id);
  }

  static getHeroTempPropById(hero: number, id: number): number {
    return this.getMapValue(this.s_mapMapHeroTempProp.get(hero), id);
  }

  static getHeroPropById(hero: number, id: number): number {
    return this.getMapValue(this.s_mapMapHeroProp.get(hero), id);
  }

  static getHeroBaseProp(hero: number, id: number): number {
    return this.getMapValue(this.s_mapMapHeroBaseProp.get(hero), id);
  }

  static getHeroBasePropMap(hero: number): Attributes {
    return mapOf(this.s_mapMapHeroBaseProp, hero);
  }

  static getHeroMap(hero: number): Attributes {
    return mapOf(this.s_mapMapHeroProp, hero);
  }

  // --- what the whole roster has

  /** What the whole roster has of an attribute; with a camp, also what only its heroes have. */
  static getAllProp(id: number, camp?: number): number {
    return sharedValue(this.s_mapAllProp, lasting, id, camp);
  }

  /** The same for the current run of a challenge. */
  static getTempAllProp(id: number, camp?: number): number {
    return sharedValue(this.s_mapTempAllProp, passing, id, camp);
  }

  /** Both for the heroes of a camp, by attribute. */
  private static sharedProps(camp: number): Attributes {
    const known = this.shared[camp];
    if (known) return known;
    const map: Attributes = new Map();
    for (const { id } of rowsOf('Property')) {
      const forRun = this.getTempAllProp(id, camp);
      const value = this.isSet(id) ? forRun : this.getAllProp(id, camp) + forRun;
      if (value !== 0) map.set(id, value);
    }
    this.shared[camp] = map;
    return map;
  }

  // --- calculation

  /** Works out everything anew. With `emit`, a change of the team's power is shown to the player. */
  static calcAllProp(emit = false): void {
    this.initHeroProp();
    this.resetAllProp();
    const add: AddValue = (id, value) => this.changeAllProp(id, value);
    addInitialProp(add);
    addTalentProp(add);
    addTreeEquipProp(add);
    addSharedLevelGains((id) => this.isAll(id), add);
    this.calcAllHeroProp(emit);
  }

  /** Works out all owned heroes anew. */
  static calcAllHeroProp(emit = false): void {
    const owned = new Set(getAllOwnHero().map(({ id }) => id));
    for (const hero of owned) this.calcHeroAllProp(hero);
    // The tree's gear waits for heroes who are still to come.
    for (const hero of [...this.s_mapMapHeroProp.keys(), ...treeSkillLevels().keys()]) {
      if (!owned.has(hero)) this.calcHeroProp(hero, Prop.Skill2ExLv);
    }
    this.calcTeamPower(emit);
  }

  /** Builds the map of what a hero has without the others. */
  static calcHeroAllBaseProp(hero: number, map: Attributes = this.getHeroBasePropMap(hero)): void {
    map.clear();
    const row = DBManager.getHeroData(hero);
    if (!row) return;
    const add: AddValue = (id, value) => this.addMapValue(map, id, value);
    addExWeaponProp(hero, add);
    addHeroRawProp(row, getHeroLv(hero), this.getMapValue(map, Prop.ExLv), add);
    addHeroEquipProp(getHeroEquip0(hero), add);
    addHeroEquipProp(getHeroEquip1(hero), add);
    addRemainsProp(hero, add);
  }

  /** Builds the base map and the final map of a hero. */
  static calcHeroAllProp(hero: number): void {
    const row = DBManager.getHeroData(hero);
    if (!row) return;
    this.calcHeroAllBaseProp(hero);
    const final = this.getHeroMap(hero);
    final.clear();
    const sources = [this.getHeroBasePropMap(hero), this.s_mapMapHeroTempProp.get(hero), this.sharedProps(row.camp)];
    for (const source of sources) {
      for (const id of source?.keys() ?? []) if (!final.has(id)) this.calcHeroProp(hero, id);
    }
    this.calcHeroProp(hero, Prop.Skill2ExLv);
  }

  /**
   * Writes one attribute of the final map. Of the rates that count in attack, buffs are left out: the battle multiplies
   * by them itself.
   */
  static calcHeroProp(hero: number, id: number): void {
    const value = this.getHeroProp(hero, id);
    const final = this.getHeroMap(hero);
    if (id === Prop.Attack) {
      const rate = this.getHeroProp(hero, Prop.AtkRate) - this.getHeroTempPropById(hero, Prop.AtkRate);
      final.set(id, calcAddition(value, rate));
    } else if (id === Prop.Hp) {
      final.set(id, calcAddition(value, this.getHeroProp(hero, Prop.HpRate)));
    } else {
      final.set(id, value);
      if (id === Prop.HpRate) this.calcHeroProp(hero, Prop.Hp);
    }
  }

  /** An attribute from all its sources, before any rate. */
  static getHeroProp(hero: number, id: number): number {
    const row = DBManager.getHeroData(hero);
    if (!row) return 0;
    const shared = this.getMapValue(this.sharedProps(row.camp), id);
    if (this.isSet(id)) return shared;
    const fromTree = id === Prop.Skill2ExLv ? (treeSkillLevels().get(hero) ?? 0) : 0;
    return this.getHeroBaseProp(hero, id) + this.getHeroTempPropById(hero, id) + shared + fromTree;
  }

  // --- power

  private static getShown(hero: number, id: number, rate: number): number {
    const row = DBManager.getHeroData(hero);
    if (!row) return 0;
    const sum = (prop: number) => this.getHeroBaseProp(hero, prop) + this.getAllProp(prop, row.camp);
    return shownValue(sum(id), sum(rate));
  }

  /** Attack as players see it, without buffs. */
  static getAtk(hero: number): number {
    return this.getShown(hero, Prop.Attack, Prop.AtkRate);
  }

  /** Hp as players see them, without buffs. */
  static getHp(hero: number): number {
    return this.getShown(hero, Prop.Hp, Prop.HpRate);
  }

  /** How strong a hero is. */
  static getPower(hero: number): number {
    return this.getPowerByMainProp(this.getAtk(hero), this.getHp(hero));
  }

  static getMainProp(hero: number): [attack: number, hp: number, power: number] {
    return [this.getAtk(hero), this.getHp(hero), this.getPower(hero)];
  }

  /** The power of the current team; the highest one ever is ranked. */
  static getTeamPower(): number {
    const power = this.getSelectedHero().reduce((sum, hero) => sum + this.getPower(hero), 0);
    updatePowerMax(power);
    return power;
  }

  static calcTeamPower(emit = false): void {
    const before = this.s_iPrevPower;
    const power = this.getTeamPower();
    if (power === before) return;
    this.s_iPrevPower = power;
    if (emit) GConfig.emitEvent(OnMessage.PowerChange, before, power);
    GConfig.emitEvent(OnMessage.RefreshTeamPower);
  }

  // --- the team in use

  static get curTeam(): number {
    return this.s_iCurTeam;
  }

  /** Whoever changes the team leaves all buffs behind. */
  static set curTeam(team: number) {
    this.s_iCurTeam = team;
    this.resetAllHeroTempProp();
    this.calcAllProp();
  }

  static get curPresetIndex(): number {
    return teams.getPresetIndex();
  }

  static set curPresetIndex(preset: number) {
    teams.setPresetIndex(preset);
    this.resetAllHeroTempProp();
  }

  static getSelectedHero(): number[] {
    return teams.getSelectedHero(this.curTeam, this.curPresetIndex);
  }

  static getSelectedHeroCount(): number {
    return teams.getSelectedHeroCount(this.curTeam, this.curPresetIndex);
  }

  static heroIsSelected(hero: number): boolean {
    return teams.heroIsSelected(this.curTeam, hero, this.curPresetIndex);
  }

  static selectHero(hero: number, save = true, toast = false): boolean {
    return teams.selectHero(this.curTeam, hero, this.curPresetIndex, save, toast);
  }

  static unselectHero(hero: number, save = true): boolean {
    return teams.unselectHero(this.curTeam, hero, this.curPresetIndex, save);
  }

  /** Lets every hero of the battle use a skill at once, for developers. */
  static playSkill(skill: number): void {
    for (const hero of ports.HeroManager.heroMgr?.heros ?? []) hero.callScriptAttackGM(skill);
  }

  // --- a hero who only comes to help

  /** Prepares what a hero can do at a level, without anything that the player has. */
  static initTempHeroProp(hero: number, level: number): void {
    const row = DBManager.getHeroData(hero);
    if (!row) return;
    const map = this.s_mapTempHeroProp;
    map.clear();
    map.set(Prop.Attack, grownValue(row.baseAtk, row.atkGrow, level));
    map.set(Prop.Hp, grownValue(row.baseHp, row.hpGrow, level));
    addLevelGains(row, level, (id, value) => {
      if (id === Prop.Skill1Lv || id === Prop.Skill2Lv) map.set(id, value);
    });
  }

  static getTempHeroProp(id: number): number {
    return this.getMapValue(this.s_mapTempHeroProp, id);
  }

  static {
    resetOnRestart(this);
  }
}
