import { Path } from '../define/assets/paths.ts';
import { FuncId } from '../define/game/functions.ts';
import { Rare } from '../define/game/gear.ts';
import { DropType, ProbId, ResType } from '../define/game/items.ts';
import { ResPath } from '../define/game/screens.ts';
import { choice, flag, frame, idOf, idOrNone, list, prefab, type Row, real, reward, whole, words } from './columns.ts';

/** Items. A gain of an item without a row is lost. */
export const CurrencyData = {
  /** An `ItemId`, or an item that no code names. */
  id: whole,
  /** Shown name. */
  name: words,
  /** Shown description. */
  desc: words,
  /** Shown icon. */
  icon: frame(Path.Icon),
  /** Rarity, which colours its frame. */
  rare: choice(Rare),
  /** The most that a player can hold; 0 and below without limit. The warehouse adds to that of `Meat` to `Crystal`. */
  max: whole.or(-1),
  /** Whether the bag shows it. */
  visible: flag.or(true),
  /** 0 or more for a box, which is opened when it is gained; a box never holds a box. */
  dropId: idOrNone('DropData').or(-1),
  /** Whether many boxes are one draw with a larger result instead of many draws. */
  dropOnce: flag.or(false),
  /** How many one diamond buys in the supply screen; 0 for an item that no one sells. */
  rate: real.or(0),
  /** A box from which the player chooses one. */
  gift: list(reward).or([]),
  /** A daily pack from which the player chooses one in each field. */
  field: list(idOf('DailyFieldData')).or([]),
};
export interface CurrencyData extends Row<typeof CurrencyData> {}

/** Time that the player owns, such as that without ads in row 0. Records hold the end of each by its id. */
export const TimeItemData = {
  /** Key of the row. */
  id: whole,
  /** Shown name. */
  name: words,
  /** Shown description. */
  desc: words,
  /** Shown icon. */
  icon: frame(Path.Icon),
  /** Rarity, which colours its frame. */
  rare: choice(Rare),
};
export interface TimeItemData extends Row<typeof TimeItemData> {}

/** Items that each day fills up again. */
export const DailyCurrencyData = {
  /** The item. */
  id: idOf('CurrencyData'),
  /** Up to how many. */
  limit: whole,
  /** The most that one day adds. */
  recover: whole,
};
export interface DailyCurrencyData extends Row<typeof DailyCurrencyData> {}

/** The fields of daily packs. */
export const DailyFieldData = {
  /** Key of the row. */
  id: whole,
  /** Shown name. */
  name: words,
  /** The player chooses one of them. */
  rewardArray: list(reward),
};
export interface DailyFieldData extends Row<typeof DailyFieldData> {}

/**
 * What boxes and foes drop. Boxes draw by `Weight` or `One` only. Heroes (100 to 104, 122 and 123) and fruits (710 to
 * 713) are left out where their hero is not offered, so each list needs one that always is.
 */
export const DropData = {
  /** Key of the row. */
  id: whole,
  /** What all its ids are. `GameDrop` leads to other drops for a box, to `DropItemData` on a map. */
  resType: choice(ResType),
  /** -1 for nothing. */
  resId: list(whole),
  /** How `per` is read. */
  type: choice(DropType),
  /** Side by side with `resId`: percent, weights, counts or rows of `ProbabilityData`. */
  per: list(real),
};
export interface DropData extends Row<typeof DropData> {}

/** What flies out on a map. The rows of an item rise by `resNum`, and one of them has 1. */
export const DropItemData = {
  /** Key of the row. */
  id: whole,
  /** An item 0, guard experience 2; drops of gear 1, tree gear 3, maps 4 or relic gear 5. */
  resType: choice([0, 1, 2, 3, 4, 5]),
  /** The item, or the row of `DropData`. */
  resId: whole.or(-1),
  /** How many. */
  resNum: whole.or(1),
  /** What it looks like. */
  model: prefab(Path.PrefabDrop),
};
export interface DropItemData extends Row<typeof DropItemData> {}

/** Chances that grow with each try, n, until they succeed. */
export const ProbabilityData = {
  /** The chance. */
  id: choice(ProbId),
  /** Counted before the very first try. */
  offset: whole.or(0),
  /** The try that always succeeds. */
  guarantee: whole,
  /** x is n / count; never 0. */
  count: whole,
  /** Grows with x 0, its square 1 or its cube 2. */
  formula: choice([0, 1, 2]),
  /** The chance where x is 0. */
  start: real,
  /** The chance where x is 1. */
  end: real,
};
export interface ProbabilityData extends Row<typeof ProbabilityData> {}

/** Where players find resources. The last row that fits counts. */
export const ResPathData = {
  /** Key of the row. */
  id: whole,
  /** Kind of the resources. */
  resType: choice(ResType),
  /** Items; for heroes 0 stands for all but rainbow ones, 1 for these. */
  resId: list(whole),
  /** The sources, in the order shown. */
  path: list(idOf('ResPathDetailData')),
};
export interface ResPathData extends Row<typeof ResPathData> {}

/** One source of resources. */
export const ResPathDetailData = {
  /** Key of the row. */
  id: whole,
  /** Shown name. */
  name: words,
  /** Shown description. */
  desc: words,
  /** Shown icon. */
  icon: frame(Path.Icon),
  /** Where its button leads; -1 for no button. */
  jumpTo: choice(ResPath).or(-1),
  /** Whether it costs money; it is hidden where that must not be shown. */
  xjps: flag.or(false),
};
export interface ResPathDetailData extends Row<typeof ResPathDetailData> {}

/** What the ways to sources need. Row -1 stands for sources without a way. */
export const JumpFunc = {
  /** The way. */
  id: choice(ResPath),
  /** The function that must be unlocked. */
  funcId: choice({ ...FuncId, None: -1 }).or(-1),
  /** The object that must be open. */
  iaId: idOrNone('InteractData').or(-1),
  /** The player's level. */
  level: whole.or(0),
  /** Told to those who lack it. */
  toast: words,
};
export interface JumpFunc extends Row<typeof JumpFunc> {}
