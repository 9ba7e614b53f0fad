import { Path } from '../define/assets/paths.ts';
import { Rare } from '../define/game/gear.ts';
import {
  attribute,
  channels,
  choice,
  flag,
  frame,
  heroClass,
  idOf,
  list,
  prefab,
  type Row,
  real,
  rowOf,
  script,
  whole,
  words,
} from './columns.ts';

/** Heroes, summoned ones too. */
export const HeroData = {
  /** Also the id of the hero's exclusive weapon. Records hold lists as long as the largest id: keep it small. */
  id: whole,
  /** Shown name, also over what the hero says. */
  name: words,
  /** The builds that have it. */
  channel: channels,
  /** Whether the hero is also offered while the build is under review. */
  isPV: flag.or(true),
  /** 0 for a hero of the roster; others are only summoned. */
  heroType: whole.or(0),
  /** Decides the default weapon, the gear and the weapon stones. */
  type: heroClass,
  /** The camp, 0 to 2; a team of one camp only takes its heroes. */
  camp: choice([0, 1, 2]),
  /** Rarity: decides drops, colours and the value of pieces. */
  rare: choice(Rare),
  /** Attack at level 1. */
  baseAtk: real,
  /** More attack with each further level. */
  atkGrow: real,
  /** Hp at level 1. */
  baseHp: real,
  /** More hp with each further level. */
  hpGrow: real,
  /** What the hero gains at certain levels. */
  lvPropId: rowOf('HeroLvPropData'),
  /** Skill 1 at its levels 1 to 3. */
  skills1: list(idOf('SkillData')),
  /** Skill 2 at its levels 1 to 3. */
  skills2: list(idOf('SkillData')),
  /** The first is a third skill, the same at every level; empty for none. */
  skills3: list(idOf('SkillData')).or([]),
  /** Reach beyond that of the skills, in px. */
  exRange: real.or(0),
  /** Runs each attack; a hero without one never attacks. */
  script,
  /** What it looks like. */
  model: prefab(Path.PrefabHeroModule),
  /** Replaces the model where the channel hides it. */
  modelPS: prefab(Path.PrefabHeroModule),
  /** Shown icon. */
  icon: frame(Path.Icon),
  /** Replaces the icon where the channel hides it. */
  iconPS: frame(Path.Icon),
  /** First line of the info bubble. */
  desc: words,
  /** Second line of the info bubble. */
  desc2: words,
  /** Third line of the info bubble. */
  desc3: words,
  /** What the hero is good at. */
  tag1: words,
  /** What else the hero is good at. */
  tag2: words.or('null'),
};
export interface HeroData extends Row<typeof HeroData> {}

/** What a hero gains at certain levels. The four lists run side by side. */
export const HeroLvPropData = {
  /** Key of the row. */
  id: whole,
  /** The hero's levels, ascending. Level 1 must give `Skill1Lv` 1, or the hero has no skill 1. */
  lv: list(whole),
  /** What grows at each of them. Attributes for all count for the whole roster. */
  prop: list(attribute),
  /** By how much; for `Skill1Lv` and `Skill2Lv` the new level of the skill, 1 to 3. */
  value: list(real),
  /** Takes the value; for the two skill levels the name of the skill before it. */
  desc: list(words),
};
export interface HeroLvPropData extends Row<typeof HeroLvPropData> {}

/** What the next level costs, by current level; heroes and relics share the table. The last level has no row. */
export const UpgradeData = {
  /** The current level, from 1. */
  id: whole,
  /** Pieces of the hero. */
  count1: whole,
  /** `Meat` for a hero. */
  count2: whole,
  /** The relic's own material; 0 at a relic's top level. */
  countM: whole,
};
export interface UpgradeData extends Row<typeof UpgradeData> {}

/** Attributes of heroes, in ascending order, and the effects of the advanced talents. */
export const Property = {
  /** A `Prop`, or the effect of an advanced talent. */
  id: whole,
  /** Shown name. */
  name: words,
  /** Takes the value. That of `Skill2ExLv` is the start of a key that goes on with "_hero_level". */
  desc: words,
  /** What every hero starts with. */
  init: real.or(0),
  /** Whether a new value replaces the old one, as a skill level does, instead of adding to it. */
  isSet: flag.or(false),
  /** Whether a hero's level gives it to the whole roster; only for attributes from 100 on. */
  isAll: flag.or(false),
  /** Whether the value is shown in percent. */
  isPer: flag.or(false),
};
export interface Property extends Row<typeof Property> {}

/** Exclusive weapons. Their order is that of the list in the weapon pub. */
export const ExclusiveWeaponData = {
  /** The hero it belongs to. */
  id: idOf('HeroData'),
  /** Shown name. */
  name: words,
  /** Shown icon. */
  icon: frame(Path.Icon),
  /** The picture that the hero holds while the weapon's look is on. */
  weapon: frame(Path.GameHero),
  /** The colour of its frame. */
  rare: choice(Rare),
  /** Five properties that grow with their own levels. */
  props: list(idOf('ExclusiveWeaponProp')),
  /** Five skills: one each 10 levels of the weapon. */
  skills: list(idOf('ExclusiveWeaponSkill')),
};
export interface ExclusiveWeaponData extends Row<typeof ExclusiveWeaponData> {}

/** Properties of exclusive weapons. */
export const ExclusiveWeaponProp = {
  /** Key of the row. */
  id: whole,
  /** Shown name. */
  name: words,
  /** Shown icon. */
  icon: frame(Path.ExWeaponIcon),
  /** What it raises. */
  prop: attribute,
  /** More of it with each level of the property, 0 to 10. */
  grow: real,
};
export interface ExclusiveWeaponProp extends Row<typeof ExclusiveWeaponProp> {}

/** What exclusive weapons add at each tenth level. */
export const ExclusiveWeaponSkill = {
  /** Key of the row. */
  id: whole,
  /** 0 raises an attribute, 1 patches a skill of the hero, 2 replaces it. */
  type: choice([0, 1, 2]),
  /** The attribute; for types 1 and 2 the slot of the skill, 0 to 3. */
  prop: whole,
  /** By how much; for types 1 and 2 the patch or the new skill in `SkillData`. */
  value: real,
  /** Shown name. */
  name: words,
  /** Shown icon. */
  icon: frame(Path.SkillIcon),
  /** Told for types 1 and 2; an attribute tells itself. */
  desc: words.or('null'),
};
export interface ExclusiveWeaponSkill extends Row<typeof ExclusiveWeaponSkill> {}

/** What the next level of an exclusive weapon costs. The last level has no row. */
export const ExclusiveWeaponUpgrade = {
  /** The current level, from 0. */
  id: whole,
  /** Pieces of the weapon. */
  wChip: whole,
  /** Weapon stones of the hero's class. */
  stone: whole,
  /** Pieces of the hero. */
  hChip: whole,
  /** Chance in percent; 100 leaves nothing for luck. */
  per: whole,
};
export interface ExclusiveWeaponUpgrade extends Row<typeof ExclusiveWeaponUpgrade> {}
