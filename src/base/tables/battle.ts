import { Path } from '../define/assets/paths.ts';
import {
  attribute,
  choice,
  flag,
  frame,
  idOf,
  idOrNone,
  item,
  list,
  prefab,
  type Row,
  real,
  reward,
  script,
  text,
  whole,
  words,
} from './columns.ts';

/**
 * Skills of heroes, foes, buildings and relics: how volleys of bullets are fired. A patch is a row that exclusive
 * weapons add to a skill: its numbers are added, `per` is a factor in percent, `bltType` and `shootH` replace those of
 * the skill. So what is neutral differs, and some columns must always be written.
 */
export const SkillData = {
  /** Key of the row. */
  id: whole,
  /** Shown name. */
  name: words.or('null'),
  /** Shown icon. */
  icon: frame(Path.SkillIcon).or('null'),
  /** Shown as rich text, without values. */
  desc: words.or('null'),
  /** For slot 1 of a hero, 1 also replaces the plain attack. For foes, using a skill of type 0 readies the others. */
  type: whole.or(0),
  /** Reach in px. */
  range: real,
  /** Seconds until it is ready again. */
  cd: real,
  /** Attacks until it is ready. */
  countCD: whole.or(0),
  /** Readied by a foe with this `BuffType`, by a critical hit (-2) or by a dodge (-3); -1 for nothing. */
  clearCD: whole,
  /** Chance in percent that the skill is ready again at once. */
  comboPer: real.or(0),
  /** Damage in percent of the attack. */
  per: real.or(100),
  /** Volleys; 0 goes on until it is stopped. */
  shot: whole,
  /** Seconds between volleys. */
  shotCD: real.or(0),
  /** Bullets of each kind in a volley, or the most targets. */
  bltNum: whole,
  /** Degrees between the bullets of a fan. */
  bltAngle: real.or(0),
  /** Degrees that the fan turns from volley to volley. */
  addAngle: real.or(0),
  /** Added to the ids of the bullets; only for relics. */
  bltOffset: whole.or(0),
  /** Rows of `BulletData`; those of `SummonData` for a summons; in a patch what is added to each id. */
  bulletId: list(whole),
  /** All bullets at once 0, one at random 1, in turn 2. */
  bltType: choice([0, 1, 2]),
  /** Where bullets start, as a part of the height of the owner's centre; below 0 at the hero's weapon. */
  shootH: real,
  /** 0 or more for a summons, -1 for none; -2 in a patch keeps it. */
  sId: whole,
  /** 3 wakes fallen heroes. For foes, 1 aims at the farthest hero and 2 picks by hp. */
  aimType: whole.or(0),
  /** Fired together with this one; -1 for none; -2 in a patch keeps it. */
  exSkill: idOrNone('SkillData'),
  /** What heroes give themselves when they fire. */
  buff: list(idOf('BuffData')).or([]),
};
export interface SkillData extends Row<typeof SkillData> {}

/** Bullets, and everything else that hits or heals. */
export const BulletData = {
  /** Key of the row. */
  id: whole,
  /** The effect that flies. */
  model: prefab(Path.PrefabBullet),
  /**
   * Straight 0, arc 1, at the aim 2, bouncing 3, on the owner 4, boomerang 5, on each target 6, homing 7, in a line 8,
   * in orbit 9.
   */
  moveType: choice([0, 1, 2, 3, 4, 5, 6, 7, 8, 9]),
  /**
   * Opponents 0, hurt heroes 1, nearest mates 2, fallen heroes 3, farthest opponent 4, opponent by hp 5, mates at
   * random 6, the same with the owner 7, the owner 8. Kinds 0, 4 and 5 hurt, the others heal.
   */
  aimType: choice([0, 1, 2, 3, 4, 5, 6, 7, 8]).or(0),
  /** Seconds; the time of flight for kinds 1, 3 and 8. */
  life: real,
  /** Px in a second; the height of an arc, the radius of an orbit. A boomerang flies speed x life / 4 far. */
  speed: real.or(0),
  /** Degrees in a second that kinds 7 and 9 turn. */
  aSpeed: real.or(0),
  /** Whether the picture turns with the flight. */
  rotate: flag.or(false),
  /** How many fighters it passes through. */
  through: whole.or(0),
  /** Percent of the skill's damage or healing for each hit. */
  per: real.or(100),
  /** Pairs: a `BuffType`, and how many percent more hurt a fighter that has it. The first that fits counts. */
  exPer: list(whole).or([]),
  /** Given to each fighter that is hit. */
  buff: list(idOf('BuffData')).or([]),
  /** Given to the owner: [1, buff, …] for a hit, [0, buff, type, …] once for each type that the struck foe has. */
  func: list(whole).or([]),
  /** The bullet that it drops on its way. Those move by kind 0, 2, 4, 6, 7 or 9, and a chain of them must end. */
  subId: idOrNone('BulletData').or(-1),
  /** Seconds until the first of them. */
  subDelay: real.or(0),
  /** Seconds until each further one. */
  subInv: real.or(0),
  /** Shown on a fighter that is hit. */
  hitEff: prefab(Path.PrefabGameEft).or('null'),
  /** 1 draws it under the fighters. */
  dl: whole.or(0),
  /** Whether it goes when its skill is stopped. */
  break: flag.or(false),
};
export interface BulletData extends Row<typeof BulletData> {}

/** What fighters carry for a while. */
export const BuffData = {
  /** Key of the row. */
  id: whole,
  /** A `BuffType`, or a free number that nothing resists. */
  type: whole,
  /** Seconds. */
  duration: real,
  /** How often it adds up. */
  max: whole.or(1),
  /** When it is full: it ends 0, becomes another buff 1, readies a skill of the hero 2; below 0 nothing. */
  switchType: whole.or(-1),
  /** That buff, or the slot of that skill. */
  switchValue: whole.or(0),
  /** What it changes. */
  props: list(attribute).or([]),
  /** By how much, side by side with `props`. */
  values: list(real).or([]),
  /** Shown on the fighter; "float" lifts a frozen one. */
  prefab: text.or('null'),
  /** Whether cleansing ends it. */
  remove: flag.or(false),
};
export interface BuffData extends Row<typeof BuffData> {}

/** What a summoning skill creates. */
export const SummonData = {
  /** Key of the row. */
  id: whole,
  /** For heroes: a hero 0, a building 1. */
  type: choice([0, 1]).or(0),
  /** A row of `HeroData` or `HeroBuildingData`; for foes one of `EnemyModuleData`. */
  mId: whole,
  /** How many. */
  num: whole.or(1),
  /** Seconds; below 0 without end. */
  life: real,
  /** How far around they appear, in px. */
  range: whole,
};
export interface SummonData extends Row<typeof SummonData> {}

/** Foes. */
export const EnemyModuleData = {
  /** Key of the row. */
  id: whole,
  /** Shown name. */
  name: words,
  /** Ordinary 1, elite 2, boss 3; 4 looks like a hero. */
  type: whole,
  /** A prefab of `Path.PrefabEnemy`; for type 4 one of `Path.PrefabHeroModule`. */
  model: text,
  /** The gear that type 4 holds. */
  wenpon: idOrNone('EquipData').or(-1),
  /** From the feet to the middle, in px. */
  centerY: real,
  /** From the feet to the hp bar, in px. */
  hpY: real,
  /** The size of effects on it. */
  scale: real.or(1),
  /** The shadow at its feet. */
  shadow: prefab(Path.PrefabShadow),
  /** Px in a second. */
  speed: real,
  /** The first is the plain attack. */
  skills: list(idOf('SkillData')),
  /** Runs each attack; it must end with `emy_attackOver`, or the foe stands still for good. */
  aiScript: script.or('null'),
  /** Hp by level. */
  life: idOf('EnemyFormulaData'),
  /** Attack by level. */
  atk: idOf('EnemyFormulaData'),
  /** Experience by level. */
  exp: idOrNone('EnemyFormulaData').or(-1),
  /** Pairs: a `BuffType` and how many percent of it the foe resists; -1 stands for all others. */
  resist: list(whole).or([]),
  /** What it drops everywhere. */
  drop0: idOrNone('DropData').or(-1),
  /** The first of ten drops, one for each difficulty. */
  drop1: idOrNone('DropData').or(-1),
  /** The first of the drops for each bound of `EMY_LV`. */
  drop2: idOrNone('DropData').or(-1),
  /** Chance in percent that it leaves a chest. */
  chest: whole.or(0),
  /** Seconds until it comes back. */
  refreshCD: real,
};
export interface EnemyModuleData extends Row<typeof EnemyModuleData> {}

/** How hp, attack and experience of foes grow with their level. */
export const EnemyFormulaData = {
  /** Key of the row. */
  id: whole,
  /** Exponential 0, linear 1. */
  type: choice([0, 1]),
  /** The value to start from. */
  base: real,
  /** Linear: more with each level. Exponential: the factor of each `diff` levels. */
  co: real,
  /** Never 0. */
  diff: real.or(1),
  /** The factor of the result. */
  offset: real.or(1),
};
export interface EnemyFormulaData extends Row<typeof EnemyFormulaData> {}

/** Turrets, and the buildings that a guard run defends. A map places them by their id. */
export const HeroBuildingData = {
  /** Key of the row. */
  id: whole,
  /** What it looks like. */
  model: prefab(Path.PrefabHeroBuilding),
  /** Hit points. */
  hp: real,
  /** Whether its fall loses the run. */
  isGuard: flag.or(false),
  /** Below 0 it never fires. */
  skId: idOrNone('SkillData').or(-1),
};
export interface HeroBuildingData extends Row<typeof HeroBuildingData> {}

/** Magic that the player casts for the team. */
export const TeamMagic = {
  /** Key of the row. */
  id: whole,
  /** Hurts all foes on screen 0, gives the leader a buff 1, heals the team 2. */
  type: choice([0, 1, 2]),
  /** Damage, a row of `BuffData`, or percent of the hp. */
  value: real,
  /** Seconds until the next cast. */
  cd: real,
  /** The item that a cast spends: that of its slot, `Magic0` to `Magic2`. */
  cId: item,
  /** What making one of them costs. */
  res: list(reward),
  /** Shown at the leader. */
  eft: prefab(Path.PrefabGameEft).or('null'),
};
export interface TeamMagic extends Row<typeof TeamMagic> {}
