import { Path } from '../define/assets/paths.ts';
import { FuncId } from '../define/game/functions.ts';
import { View } from '../define/game/screens.ts';
import {
  attribute,
  channels,
  choice,
  coins,
  day,
  frame,
  idOf,
  item,
  list,
  prefab,
  type Row,
  real,
  reward,
  whole,
  words,
} from './columns.ts';

/** Levels of the player, from 1 without a gap. */
export const LevelData = {
  /** Key of the row. */
  id: whole,
  /** Experience to the next level; 0 at the top level only. */
  exp: whole,
  /** Added to the drop of random maze boxes. */
  dropMap: whole,
  /** The drop whose ids are the maps in the shop. */
  shopMap: idOf('DropData'),
};
export interface LevelData extends Row<typeof LevelData> {}

/** The buildings that produce wood 0, crystal 1 and coins 2. */
export const BuildingAFKData = {
  /** 100 x building + level - 1. */
  id: whole,
  /** The building: wood 0, crystal 1, coins 2. */
  bdType: choice([0, 1, 2]),
  /** 1 to 15. */
  lv: whole,
  /** What one period brings. */
  count: whole,
  /** Seconds of a period. */
  time: whole,
  /** The most that waits to be fetched. */
  limit: whole,
  /** The item that this level costs. */
  resId: item,
  /** How many of it. */
  resCount: whole,
  /** The player's level that it needs. */
  advLv: whole,
};
export interface BuildingAFKData extends Row<typeof BuildingAFKData> {}

/** Levels of the warehouse, from 1. */
export const WarehouseData = {
  /** Key of the row. */
  id: whole,
  /** More room for `Meat`, `Wood` and `Crystal`. */
  limit: whole,
  /** The player's level that it needs. */
  advLv: whole,
  /** `Meat` for this level; like the other two it must fit into the warehouse before. */
  res10: whole,
  /** `Wood` for this level. */
  res11: whole,
  /** `Crystal` for this level. */
  res12: whole,
};
export interface WarehouseData extends Row<typeof WarehouseData> {}

/** Levels of the forge, from 1 without a gap. */
export const BuildingForgeData = {
  /** Key of the row. */
  id: whole,
  /** The level of the gear that it makes. */
  eqpLv: whole,
  /** Its first recipe. */
  feData1: idOf('ForgeEquipData'),
  /** Its second recipe. */
  feData2: idOf('ForgeEquipData'),
  /** Its third recipe. */
  feData3: idOf('ForgeEquipData'),
  /** What the next level costs, each item once. */
  res: list(reward),
  /** The player's level that this level needs. */
  advLv: whole,
};
export interface BuildingForgeData extends Row<typeof BuildingForgeData> {}

/** Recipes for gear. */
export const ForgeEquipData = {
  /** Key of the row. */
  id: whole,
  /** What one piece costs. */
  res: list(reward),
  /** Draws the piece. */
  dropId: idOf('DropData'),
};
export interface ForgeEquipData extends Row<typeof ForgeEquipData> {}

/** Recipes for relic gear. */
export const ForgeRelicData = {
  /** Key of the row. */
  id: whole,
  /** Shown description. */
  desc: words,
  /** The builds that have it. */
  channel: channels,
  /** What one piece costs. */
  res: list(reward),
  /** Draws the piece. */
  dropId: idOf('DropData'),
};
export interface ForgeRelicData extends Row<typeof ForgeRelicData> {}

/** Days on which many relics forged at once bring a good one for sure. The last row that fits counts. */
export const ForgeActivityData = {
  /** Key of the row. */
  id: whole,
  /** The builds that have it. */
  channel: channels,
  /** The first day. */
  startDay: day,
  /** The last day. */
  endDay: day,
  /** The most at once. */
  max: whole,
  /** Exactly so many at once bring it. */
  guaranteedMinimum: whole,
};
export interface ForgeActivityData extends Row<typeof ForgeActivityData> {}

/** Levels of the magic workshop, from 1 without a gap. */
export const BuildingMagicData = {
  /** Key of the row. */
  id: whole,
  /** The magic of the three slots. */
  ids: list(idOf('TeamMagic')),
  /** Shown as the level of the magic. */
  magicLv: whole,
  /** What the next level costs. */
  res: list(reward),
  /** The player's level that this level needs. */
  advLv: whole,
};
export interface BuildingMagicData extends Row<typeof BuildingMagicData> {}

/** Places for heroes on dispatch, from 1. */
export const OfflineAfkData = {
  /** Key of the row. */
  id: whole,
  /** The player's level that it needs. */
  level: whole,
  /** Coins 0 or diamonds 1. */
  costType: choice([0, 1]),
  /** What the place costs. */
  newCost: whole,
  /** Diamonds that came back when the prices changed. */
  oldCost: whole.or(0),
};
export interface OfflineAfkData extends Row<typeof OfflineAfkData> {}

/** Shortcuts to the buildings, in the order shown. */
export const QuickAccessData = {
  /** 15 + world for the way to a world, and only there. */
  id: whole,
  /** Shown name. */
  nameKey: words,
  /** Shown icon. */
  icon: frame(Path.Icon),
  /** The screen that it opens. */
  viewId: choice(View),
};
export interface QuickAccessData extends Row<typeof QuickAccessData> {}

/** The 6 lines of each of the 3 workshops. */
export const WorklineData = {
  /** 6 x workshop + line. */
  id: whole,
  /** Its price; a number of 0 is free. */
  ulCost: coins,
  /** Its places; the last must be open before the next line is. */
  workPlace: list(idOf('WorkPlaceData')),
};
export interface WorklineData extends Row<typeof WorklineData> {}

/** The 12 places of each of the 3 workshops. */
export const WorkPlaceData = {
  /** 12 x workshop + place. */
  id: whole,
  /** The line it stands on. */
  line: idOf('WorklineData'),
  /** What it costs; a number of 0 is free. */
  resStart: coins,
  /** What one product brings. */
  pdPrice: coins,
  /** Seconds for a product, one for each 10 levels. */
  PdTime: list(real),
  /** What the next level costs. */
  upCost: coins,
  /** The highest level. */
  lvLimit: whole,
  /** The highest grade, up to 4. */
  grLimit: whole,
  /** The picture of the product. */
  pdSf: frame(Path.GameHero),
  /** Who works there. */
  worker: prefab(Path.PrefabHeroModule),
};
export interface WorkPlaceData extends Row<typeof WorkPlaceData> {}

/** The left track of talents: three for each level, from 0 without a gap. */
export const TalentTopData = {
  /** Key of the row. */
  id: whole,
  /** The player's level that it needs. */
  level: whole,
  /** In `Crystal`. */
  cost: whole,
  /** Also the number of its icon. */
  proId: attribute,
  /** By how much. */
  proValue: real,
};
export interface TalentTopData extends Row<typeof TalentTopData> {}

/** The right track of talents: at most one for each level, from 0 without a gap. */
export const TalentBottomData = {
  /** Key of the row. */
  id: whole,
  /** The player's level that it needs. */
  level: whole,
  /** In `RedCrystal`. */
  cost: whole,
  /** Also the number of its icon. */
  proId: attribute,
  /** By how much. */
  proValue: real,
};
export interface TalentBottomData extends Row<typeof TalentBottomData> {}

/** The advanced talents. 0 to 9 open the expeditions of worlds 1 to 10. */
export const TalentAdvData = {
  /** Key of the row. */
  id: whole,
  /** Its effect, which is no `Prop`; also the number of its icon. */
  proId: idOf('Property'),
  /** Adds up over all talents with the same effect. */
  proValue: real,
  /** In `RedCrystal`. */
  cost: whole,
  /** The function that it needs, unless nothing comes before it. */
  fun: choice({ ...FuncId, None: -1 }).or(-1),
};
export interface TalentAdvData extends Row<typeof TalentAdvData> {}
