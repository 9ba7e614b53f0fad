// A hero stores no attributes: they are read from the attribute service, so level-ups, gear and buffs show at once.
import { DBManager } from '../../base/data/DBManager.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import type { ExclusiveWeaponSkill } from '../../base/tables/heroes.ts';
import { calcAddition } from '../../base/utils/tools/numbers.ts';
import { GRecord } from '../../record/GRecord.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import type { Hero } from './Hero.ts';

const { Prop } = GD;

/** An exclusive weapon unlocks a skill every so many levels. */
const LEVELS_PER_WEAPON_SKILL = 10;

/** Whose attributes count: a summoned hero has its summoner's. */
const holderOf = (hero: Hero): number => (hero.isSummon && hero.originId >= 0 ? hero.originId : hero.id);

const fromBuffs = (hero: Hero, prop: GD.Prop): number =>
  hero.isSupport ? 0 : MainHeroManager.getHeroTempPropById(holderOf(hero), prop);

const baseValue = (hero: Hero, prop: GD.Prop): number =>
  hero.isSupport ? MainHeroManager.getTempHeroProp(prop) : MainHeroManager.getHeroBaseProp(holderOf(hero), prop);

/** An attribute from all its sources. */
export const finalValue = (hero: Hero, prop: GD.Prop, holder = holderOf(hero)): number =>
  hero.isSupport ? MainHeroManager.getTempHeroProp(prop) : MainHeroManager.getHeroPropById(holder, prop);

/** A rate such as the critical chance. Buffs count twice in it; the buff table is written for that. */
export const rateValue = (hero: Hero, prop: GD.Prop): number => finalValue(hero, prop) + fromBuffs(hero, prop);

export const attackOf = (hero: Hero): number =>
  calcAddition(finalValue(hero, Prop.Attack), fromBuffs(hero, Prop.AtkRate));

function secondSkillLevel(hero: Hero): number {
  const level = baseValue(hero, Prop.Skill2Lv);
  if (hero.isSupport || level <= 0) return level;
  return level + finalValue(hero, Prop.Skill2ExLv) * DbHelper.getConstNumber('HERO_SKILL_COUNT');
}

/** The skills that a hero's exclusive weapon has unlocked, in order. */
function exclusiveWeaponSkills(heroId: number): ExclusiveWeaponSkill[] {
  const level = GRecord.getExWeaponInfo(heroId)[GD.ExWeaponInfo.Lv];
  const skills = DBManager.getExclusiveWeaponData(heroId)?.skills ?? [];
  return skills
    .slice(0, Math.max(0, Math.floor(level / LEVELS_PER_WEAPON_SKILL)))
    .flatMap((id) => DBManager.getExclusiveWeaponSkill(id) ?? []);
}

/** How far the skills of a hero have grown. */
export const skillGrowth = (hero: Hero) => ({
  skLv1: baseValue(hero, Prop.Skill1Lv),
  skLv2: secondSkillLevel(hero),
  weaponSkills: exclusiveWeaponSkills(hero.id),
});

/** The `EquipData` id of the weapon that a hero wears. */
export const wornWeapon = (heroId: number): number => GRecord.getHeroEquip0(heroId)[1];
