import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { ExclusiveWeaponData, ExclusiveWeaponSkill } from '../../base/tables/heroes.ts';
import { GRecord } from '../../record/GRecord.ts';
import { attributeText } from '../entries/details.ts';

/** A property or a skill of an exclusive weapon, as the player reads it. */
export interface Trait {
  /** The path of its picture. */
  icon: string;
  title: string;
  effect: string;
}

const ATTRIBUTE_SKILL = 0;

export const levelText = (level: number): string => DictManager.getFormatString('hero_level', level);

const bonusText = (attribute: number, value: number): string =>
  `${DictManager.getString(DBManager.getProperty(attribute)?.name ?? '')} +${attributeText(attribute, value)}`;

/** The weapon's five properties at their present levels. */
export function propertyTraits(weapon: ExclusiveWeaponData): (Trait & { level: number })[] {
  const entry = GRecord.getExWeaponInfo(weapon.id);
  return weapon.props.flatMap((id, index) => {
    const property = DBManager.getExclusiveWeaponProp(id);
    if (!property) return [];
    const level = entry[GD.ExWeaponInfo.Prop0Lv + index];
    return {
      icon: AD.Path.ExWeaponIcon + property.icon,
      title: `${DictManager.getString(property.name)} ${levelText(level)}`,
      effect: bonusText(property.prop, property.grow * level),
      level,
    };
  });
}

export const skillTrait = ({ icon, name, type, prop, value, desc }: ExclusiveWeaponSkill): Trait => ({
  icon: AD.Path.SkillIcon + icon,
  title: DictManager.getString(name),
  effect: type === ATTRIBUTE_SKILL ? bonusText(prop, value) : DictManager.getString(desc),
});

/** The weapon's five skills, whether they are active or not. */
export const skillTraits = (weapon: ExclusiveWeaponData): Trait[] =>
  weapon.skills.flatMap((id) => DBManager.getExclusiveWeaponSkill(id) ?? []).map(skillTrait);
