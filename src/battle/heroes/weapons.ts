import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { ExclusiveWeaponSkill } from '../../base/tables/heroes.ts';
import { GRecord } from '../../record/GRecord.ts';

/** An exclusive weapon unlocks a skill every so many levels. */
export const LEVELS_PER_WEAPON_SKILL = 10;

/** The skills that a hero's exclusive weapon has unlocked, in order. */
export function exclusiveWeaponSkills(heroId: number): ExclusiveWeaponSkill[] {
  const level = GRecord.getExWeaponInfo(heroId)[GD.ExWeaponInfo.Lv];
  const skills = DBManager.getExclusiveWeaponData(heroId)?.skills ?? [];
  return skills
    .slice(0, Math.max(0, Math.floor(level / LEVELS_PER_WEAPON_SKILL)))
    .flatMap((id) => DBManager.getExclusiveWeaponSkill(id) ?? []);
}

/** The `EquipData` id of the weapon that a hero wears. */
export const wornWeapon = (heroId: number): number => GRecord.getHeroEquip0(heroId)[1];
