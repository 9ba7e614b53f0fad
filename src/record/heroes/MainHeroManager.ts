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
import type { EquipEntry } from '../shapes.ts';
import {
  type AddValue,
  type Attributes,
  getPowerByMainProp,
  grownValue,
  PERMANENT_SHARES,
  RUN_SHARES,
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
 * Computes hero attributes and power from the record, and holds the current team. The battle and the screens read a
 * hero's final map. It sums the base map (the hero's own sources), the temporary map and the roster-wide bonuses, both
 * permanent and for one challenge run. Skill levels replace each other instead of adding up, so they are read from the
 * base map. Buffs are not in it: they belong to one fighter, and a hero can stand in a fight several times.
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
  /** The roster-wide bonuses by camp. This cache is cleared by every change to them. */
  private static shared: Attributes[] = [];
  static s_iPrevPower = 0;
  static s_iCurTeam: number = GD.TeamId.All;

  static readonly getPowerByMainProp = getPowerByMainProp;
  static readonly createHeroMod = createHeroMod;
  // levelUp.ts imports this file too, so it must declare these as hoisted functions.
  static readonly getLvUpCost = getLvUpCost;
  static readonly checkLevelUp = checkLevelUp;
  static readonly levelUp = levelUp;

  /** Reads from the design which attributes replace instead of add, and which apply to the whole roster. */
  static initHeroProp(): void {
    this.shared = [];
    const rows = rowsOf('Property');
    this.s_arrSetProp = rows.filter(({ isSet }) => isSet).map(({ id }) => id);
    this.s_arrAllProp = rows.filter(({ isAll }) => isAll).map(({ id }) => id);
  }

  /** Clears all state that belongs to the previous record. */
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

  /**
   * Changes an attribute of a hero until he is revived or the team changes; a negative value takes the change back. This is
   * an established interface: the game itself does not call it.
   */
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

  // --- roster-wide bonuses

  /** The roster-wide bonus to an attribute, including that of a camp if one is given. */
  static getAllProp(id: number, camp?: number): number {
    return sharedValue(this.s_mapAllProp, PERMANENT_SHARES, id, camp);
  }

  /** The same for the current run of a challenge. */
  static getTempAllProp(id: number, camp?: number): number {
    return sharedValue(this.s_mapTempAllProp, RUN_SHARES, id, camp);
  }

  /** The permanent and the run's bonuses together, for the heroes of one camp. */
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

  /** Recomputes everything. With `emit`, a change of the team's power is shown to the player. */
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

  /** Recomputes all owned heroes. */
  static calcAllHeroProp(emit = false): void {
    const owned = new Set(getAllOwnHero().map(({ id }) => id));
    for (const hero of owned) this.calcHeroAllProp(hero);
    // Tree gear also writes its skill levels for heroes who are not owned yet.
    for (const hero of [...this.s_mapMapHeroProp.keys(), ...treeSkillLevels().keys()]) {
      if (!owned.has(hero)) this.calcHeroProp(hero, Prop.Skill2ExLv);
    }
    this.calcTeamPower(emit);
  }

  /** Builds a hero's base map from weapon, level, gear and relic. */
  static calcHeroAllBaseProp(
    hero: number,
    map: Attributes = this.getHeroBasePropMap(hero),
    gear: readonly Readonly<EquipEntry>[] = [getHeroEquip0(hero), getHeroEquip1(hero)],
  ): void {
    map.clear();
    const row = DBManager.getHeroData(hero);
    if (!row) return;
    const add: AddValue = (id, value) => this.addMapValue(map, id, value);
    addExWeaponProp(hero, add);
    addHeroRawProp(row, getHeroLv(hero), this.getMapValue(map, Prop.ExLv), add);
    for (const piece of gear) addHeroEquipProp(piece, add);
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

  /** Recomputes one attribute of the final map. Temporary attack rates are left out, because the battle applies them. */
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

  /** The displayed attack, without buffs. */
  static getAtk(hero: number): number {
    return this.getShown(hero, Prop.Attack, Prop.AtkRate);
  }

  /** The displayed hp, without buffs. */
  static getHp(hero: number): number {
    return this.getShown(hero, Prop.Hp, Prop.HpRate);
  }

  /** The displayed power, without buffs. */
  static getPower(hero: number): number {
    return this.getPowerByMainProp(this.getAtk(hero), this.getHp(hero));
  }

  /** The same if the hero wore these pieces. */
  static getPowerWith(hero: number, gear: readonly Readonly<EquipEntry>[]): number {
    this.calcHeroAllBaseProp(hero, undefined, gear);
    const power = this.getPower(hero);
    this.calcHeroAllBaseProp(hero);
    return power;
  }

  static getMainProp(hero: number): [attack: number, hp: number, power: number] {
    return [this.getAtk(hero), this.getHp(hero), this.getPower(hero)];
  }

  /** The power of the current team. A new best is submitted to the ranking. */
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

  /** Changing the team clears the temporary maps. */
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

  // --- the support hero

  /** Computes a support hero's attributes at a level, without the player's gear and bonuses. */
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
