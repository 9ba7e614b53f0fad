import { DBManager } from '../../base/data/DBManager.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import type { HeroData } from '../../base/tables/heroes.ts';
import { getExWeaponInfo } from '../gear/exclusiveWeapons.ts';
import { getRemainsAllActiveEquip } from '../gear/slots.ts';
import type { EquipEntry } from '../shapes.ts';
import { type AddValue, grownValue, raisedValue } from './attributes.ts';
import { getHeroRemains, getRemainsLv } from './relics.ts';

// The sources of one hero's own attributes. A missing design row adds nothing.

const { Prop, ExWeaponInfo, EqpIdx } = GD;

/** An exclusive weapon unlocks one skill every this many levels. */
const LEVELS_PER_SKILL = 10;
const ATTRIBUTE_SKILL = 0;

/** Adds the exclusive weapon's properties and its unlocked attribute skills. */
export function addExWeaponProp(hero: number, add: AddValue): void {
  const row = DBManager.getExclusiveWeaponData(hero);
  if (!row) return;
  const weapon = getExWeaponInfo(hero);
  row.props.forEach((id, index) => {
    const property = DBManager.getExclusiveWeaponProp(id);
    const level = weapon[ExWeaponInfo.Prop0Lv + index];
    if (property && level > 0) add(property.prop, property.grow * level);
  });
  for (const id of row.skills.slice(0, Math.floor(weapon[ExWeaponInfo.Lv] / LEVELS_PER_SKILL))) {
    const skill = DBManager.getExclusiveWeaponSkill(id);
    if (skill?.type === ATTRIBUTE_SKILL) add(skill.prop, skill.value);
  }
}

/** Adds the bonuses of all hero levels up to this one. */
export function addLevelGains({ lvPropId }: HeroData, level: number, add: AddValue): void {
  const gains = lvPropId();
  if (!gains) return;
  const { lv, prop, value } = gains;
  const length = Math.min(lv.length, prop.length, value.length);
  for (let index = 0; index < length && lv[index] <= level; index++) add(prop[index], value[index]);
}

/** Adds attack and hp for a level. `extraLevels` come from the exclusive weapon. */
export function addHeroRawProp(row: HeroData, level: number, extraLevels: number, add: AddValue): void {
  add(Prop.Attack, grownValue(row.baseAtk, row.atkGrow, level + extraLevels));
  add(Prop.Hp, grownValue(row.baseHp, row.hpGrow, level + extraLevels));
  addLevelGains(row, level, add);
}

/** Adds the sub-properties of a piece, which start at index `first`. */
export function addEquipSubProp(piece: Readonly<EquipEntry>, first: number, add: AddValue): void {
  for (let place = first; place < piece.length; place++) {
    const row = DBManager.getEquipPropData(piece[place]);
    if (row) add(row.propId, row.value);
  }
}

/** Adds a piece of hero gear. Each "SS" sub-property raises its attack and hp. */
export function addHeroEquipProp(piece: Readonly<EquipEntry>, add: AddValue): void {
  const row = DBManager.getEquipData(piece[EqpIdx.Id]);
  if (!row) return;
  let best = 0;
  for (let place: number = EqpIdx.Prop; place < piece.length; place++) {
    if (DBManager.getEquipPropData(piece[place])?.grade === 'SS') best++;
  }
  const percent = best > 0 ? (DbHelper.getConstArray('SS_EQUIP_ADDITION')[best - 1] ?? 0) : 0;
  add(Prop.Attack, raisedValue(row.attack, percent));
  add(Prop.Hp, raisedValue(row.hp, percent));
  addEquipSubProp(piece, EqpIdx.Prop, add);
}

/** The relic that the hero wears, with its gear. */
export function addRemainsProp(hero: number, add: AddValue): void {
  const relic = getHeroRemains(hero);
  const row = DBManager.getRemainsData(relic);
  if (!row) return;
  const level = getRemainsLv(relic);
  add(Prop.Attack, grownValue(row.baseAtk, row.atkGrow, level));
  add(Prop.Hp, grownValue(row.baseHp, row.hpGrow, level));
  for (const piece of getRemainsAllActiveEquip(relic)) addEquipSubProp(piece, EqpIdx.RemainsSubProp, add);
}
