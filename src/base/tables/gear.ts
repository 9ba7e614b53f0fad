import { Path } from '../define/assets/paths.ts';
import { Rare } from '../define/game/gear.ts';
import {
  attribute,
  channels,
  choice,
  flag,
  frame,
  idOf,
  idOrNone,
  item,
  list,
  type Row,
  real,
  text,
  whole,
  words,
} from './columns.ts';

/** Which sub-properties a piece can have: those of `EquipPropData` by their group. */
const subProperties = {
  /** Groups it draws from, ascending. */
  prop: list(whole),
  /** Groups of its fixed first sub-property. Such a piece can be refined; leave the column out of all others. */
  staticProp: list(whole).orMissing(),
  /** How many more it draws beside the fixed one; without a fixed one its rarity decides. */
  propNum: whole.orMissing(),
};

/** Gear of single heroes. */
export const EquipData = {
  /** Key of the row. */
  id: whole,
  /** Shown name. */
  name: words,
  /** Shown icon. */
  icon: frame(Path.Icon),
  /** Rarity, which colours its frame. */
  rare: choice(Rare),
  /** The class that wears it; 9 for every class. */
  job: choice([0, 1, 2, 9]),
  /** Weapon 0, charm 1; 9 for both. */
  typeId: choice([0, 1, 9]),
  /** The hero's level that it needs. */
  level: whole,
  /** Main value; 0 for a piece that gives hp. */
  attack: whole.or(0),
  /** The main value of a piece without attack. */
  hp: whole.or(0),
  /** What the piece is worth beside its sub-properties. */
  score: real,
  ...subProperties,
  /** Whether its level is marked as the highest. */
  isMax: flag.or(false),
  /** The plain attack that a weapon gives. */
  skId: idOrNone('SkillData').or(-1),
  /** The picture that the hero holds. */
  weapon: frame(Path.GameHero).or('null'),
  /** Shown with each attack. */
  atkEft: text.or('null'),
};
export interface EquipData extends Row<typeof EquipData> {}

/** Sub-properties of all gear. The rows of a group stand together. */
export const EquipPropData = {
  /** Key of the row. */
  id: whole,
  /** A piece has at most one sub-property of each group. */
  group: whole,
  /** How often it is drawn. */
  weight: whole,
  /** What it raises. */
  propId: attribute,
  /** By how much. */
  value: real,
  /** The grade that is shown. */
  grade: choice(['N', 'S', 'SS']),
  /** What it adds to the score of the piece. */
  score: real,
  /** White 0 to orange 3. A normal refinement gives 0 to 2, an advanced one 1 to 3, a blessed one 2 and 3. */
  rare: choice([0, 1, 2, 3]),
};
export interface EquipPropData extends Row<typeof EquipPropData> {}

/** Leaves and fruits that the tree wears for the whole team. */
export const TreeEquipData = {
  /** Key of the row. */
  id: whole,
  /** Shown name. */
  name: words,
  /** Shown icon. */
  icon: frame(Path.Icon),
  /** Replaces the icon where the channel hides it. */
  iconPS: frame(Path.Icon),
  /** White 0 to orange 3: only these can be enhanced. */
  rare: choice(Rare),
  /** The slot, 0 to 7. */
  typeId: choice([0, 1, 2, 3, 4, 5, 6, 7]),
  /** The player's level that it needs, and how far it can be enhanced. */
  level: whole,
  /** Attack that it adds. */
  attack: whole.or(0),
  /** More attack with each enhancement. */
  attackGrow: real.or(0),
  /** Hp that it adds. */
  hp: whole.or(0),
  /** More hp with each enhancement. */
  hpGrow: real.or(0),
  /** What it is worth beside its sub-properties. */
  score: real,
  /** More score with each enhancement. */
  scoreGrow: real.or(0),
  ...subProperties,
  /** The hero whose skill 2 a fruit raises. */
  heroId: idOrNone('HeroData').or(-1),
  /** By how many levels. */
  skLv: whole.or(0),
  /** Whether its level is marked as the highest. */
  isMax: flag.or(false),
};
export interface TreeEquipData extends Row<typeof TreeEquipData> {}

/** What one enhancement of tree gear costs. */
export const TreeEquipUpgradeData = {
  /** How often the piece was enhanced, from 0. */
  id: whole,
  /** `MagicRes0`, at every rarity. */
  count0: whole,
  /** `MagicRes1`, from blue on. */
  count1: whole,
  /** `MagicRes2` of a purple piece. */
  count2: whole,
  /** `MagicRes2` of an orange piece. */
  count3: whole,
};
export interface TreeEquipUpgradeData extends Row<typeof TreeEquipUpgradeData> {}

/** Relics. */
export const RemainsData = {
  /** 0 to 10. */
  id: whole,
  /** Shown name. */
  name: words,
  /** The builds that have it. */
  channel: channels,
  /** Attack at level 1; 0 for a relic that gives hp. */
  baseAtk: real.or(0),
  /** More attack with each further level. */
  atkGrow: real.or(0),
  /** Hp at level 1. */
  baseHp: real.or(0),
  /** More hp with each further level. */
  hpGrow: real.or(0),
  /** What it does in battle. */
  skill: idOf('SkillData'),
  /** The item that levels it up. */
  costResId: item,
};
export interface RemainsData extends Row<typeof RemainsData> {}

/** Gear of relics. Each relic needs pieces for all four slots to wake up. */
export const RemainsEquipData = {
  /** Key of the row. */
  id: whole,
  /** Shown name. */
  name: words,
  /** Shown icon. */
  icon: frame(Path.Icon),
  /** White 0 to orange 3. */
  rare: choice([0, 1, 2, 3]),
  /** The relic that wears it. */
  remains: idOf('RemainsData'),
  /** The slot, 0 to 3. */
  typeId: choice([0, 1, 2, 3]),
  /** Below 10, or it cannot be taken apart automatically. */
  level: whole.or(1),
  /** What it is worth beside its sub-properties. */
  score: real,
  ...subProperties,
  /** Columns of `SkillData` that it can raise in the relic's skill; each piece draws one. */
  skiKey: list(choice(['shot', 'shotCD', 'bltNum', 'bltAngle', 'addAngle', 'per', 'bltOffset', 'countCD', 'cd'])),
  /** By how much, side by side with `skiKey`. */
  skiVal: list(real),
  /** The texts for it, side by side with `skiKey`. */
  skiDesc: list(words),
  /** Whether its level is marked as the highest. */
  isMax: flag.or(false),
};
export interface RemainsEquipData extends Row<typeof RemainsEquipData> {}
