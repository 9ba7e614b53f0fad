import type { GD } from '../base/define/GD.ts';

/** Small numbers of one bit width, packed into a hexadecimal string by `JSTools`. An empty string reads as all 0. */
export type HexStrField = string;

/** A privilege card: days left (-1 never ends), and 1 once today's reward was taken. */
export type CardState = [days: number, taken: number];

/** A piece of gear: uuid, design id, then its rolled properties. `GD.EqpIdx` names the positions. */
export type EquipEntry = number[];

/** A blessed refine: the positions of the sub-properties that stay, and the ids to choose from. */
export interface Blessing {
  keep: number[];
  candidates: number[];
}

/** An exclusive weapon: hero, chips, level, skin and five property levels. `GD.ExWeaponInfo` names the positions. */
export type ExWeaponEntry = number[];

/** Four lists of hero ids: the main team and one team for each camp. */
export type HeroTeams = number[][];

/** An offer of heroes: open while it has a hero and pieces. */
export type PubOffer = [hero: number, pieces: number, critical: number];

/** An offer of weapons or their materials: open while all are set and the count is above 0. */
export type PubWeaponOffer = [kind: GD.ResType, id: number, count: number, rarity: number];

export type ResTuple = [kind: GD.ResType, id: number, count: number];

/** When a pack's window opened, in minutes since 1970; -1 when it is over, missing when it never opened. */
export type LimitPackWindowSlot = number | null;

/** Worth mantissa × 1000^exponent. */
export type WorkshopCoinAmount = [mantissa: number, exponent: number];

/** One place of the idle workshop: 12 of them in each of the 3 workshops. */
export interface WorkPlaceState {
  index: number;
  level: number;
  grade: number;
  /** Paid for each finished unit. */
  unitPrice: WorkshopCoinAmount;
  /** Seconds for each unit. */
  unitTime: number;
}

/** The fields that only a new season clears, and how many the player had of the items that it takes back. */
export interface PastSeason {
  readonly [field: string]: unknown;
  readonly items?: readonly number[];
}
