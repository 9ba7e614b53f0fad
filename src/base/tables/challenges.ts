import { Path } from '../define/assets/paths.ts';
import { ChallengeType } from '../define/game/modes.ts';
import {
  attribute,
  choice,
  frame,
  idOf,
  item,
  list,
  prefab,
  type Row,
  real,
  reward,
  span,
  whole,
  words,
} from './columns.ts';

/** The cards of the challenge hall, in their order. */
export const ChallengeData = {
  /** The mode. */
  id: choice(ChallengeType),
  /** Shown name. */
  name: words,
  /** The player's level that opens it. */
  level: whole,
  /** Over how many tickets are counted; below 0 it needs none, and -2 tells nothing about them. */
  count: whole,
  /** Its ticket. */
  cid: item.or(-1),
  /** What it is said to give. */
  drop: list(reward),
  /** The screen that it opens. */
  view: prefab(Path.PrefabView),
  /** Shown icon. */
  icon: frame(Path.Interact),
  /** The picture behind the card. */
  bg: frame(Path.Challenge).or('null'),
};
export interface ChallengeData extends Row<typeof ChallengeData> {}

/** Floors of the towers, 4 to 98 in each. */
export const ChTowerData = {
  /** 100 x tower + floor - 1. */
  id: whole,
  /** The tower. */
  type: idOf('ChTowerTypeData'),
  /** From 1. */
  floor: whole,
  /** The maze that is played. */
  mazeId: idOf('MazeData'),
  /** For the first win. */
  awards: list(reward),
};
export interface ChTowerData extends Row<typeof ChTowerData> {}

/** The four towers. */
export const ChTowerTypeData = {
  /** The tower. */
  id: choice([0, 1, 2, 3]),
  /** Shown name. */
  name: words,
  /** The only camp that may enter; -1 for all. */
  camp: choice([-1, 0, 1, 2]),
  /** Picture of the tower. */
  img: frame(Path.Challenge),
  /** Weekdays when it is open, from Sunday 0. */
  days: list(choice<number>([0, 1, 2, 3, 4, 5, 6])),
  /** Tells these days. */
  dayStr: words,
};
export interface ChTowerTypeData extends Row<typeof ChTowerTypeData> {}

/** Levels of the coin challenge, from 0 without a gap. */
export const ChCoinData = {
  /** Key of the row. */
  id: whole,
  /** The maze that is played. */
  mazeId: idOf('MazeData'),
  /** For each win. The first coins among them grow with an ad. */
  awards: list(reward),
  /** The foe in the picture. */
  prefab: prefab(Path.PrefabEnemy),
};
export interface ChCoinData extends Row<typeof ChCoinData> {}

/** Levels of the guard challenge, from 0 without a gap, and one for developers. */
export const ChGuardData = {
  /** -1 for developers. */
  id: whole,
  /** The maze that is played. */
  mazeId: idOf('MazeData'),
  /** What it is said to give. */
  awards: list(reward),
  /** What it gives. */
  drop: idOf('DropData'),
};
export interface ChGuardData extends Row<typeof ChGuardData> {}

/** The story challenge; only row 0 is offered. */
export const ChStoryData = {
  /** Key of the row. */
  id: whole,
  /** The maze that is played. */
  mazeId: idOf('MazeData'),
  /** Once. */
  awards: list(reward),
};
export interface ChStoryData extends Row<typeof ChStoryData> {}

/** Floors of the abyss, from 0 without a gap. */
export const ChAbyssData = {
  /** Key of the row. */
  id: whole,
  /** Level of ordinary foes and elites. */
  emyLv: whole,
  /** Level of bosses. */
  bossLv: whole,
  /** One of them is drawn. */
  mazeId: list(idOf('MazeData')),
  /** One of them is the first boss. */
  boss1: list(idOf('EnemyModuleData')),
  /** One of them is the second boss, and none of them may also be a first one; empty for no second boss. */
  boss2: list(idOf('EnemyModuleData')).or([]),
  /** `AbGachaCoin` from an ordinary foe. */
  emyCoin0: span,
  /** `AbGachaCoin` from a boss. */
  bsCoin0: span,
  /** Chance in percent of `AbExchangeCoin` from an ordinary foe; each full 100 is one for sure. */
  emyCoin1: whole,
  /** The same from a boss. */
  bsCoin1: whole,
  /** What a boss drops besides, with a ticket. */
  bsDrop: idOf('DropData'),
  /** What the floor is said to give with a ticket. */
  awards: list(reward),
  /** What it is said to give without one. */
  awards2: list(reward),
  /** For the first win, and each week again for floors that are kept. */
  first: list(reward),
  /** `AbGachaCoin` for the first new draw of an ability; each further one costs twice as much. */
  coinBase: whole,
};
export interface ChAbyssData extends Row<typeof ChAbyssData> {}

/** Abilities that an abyss run draws. Row 0 is the very first one. */
export const ChAbyssAbility = {
  /** Key of the row. */
  id: whole,
  /** How often it is drawn. */
  weight: whole,
  /** The colour of its card. A 3 is not given up without a question. */
  rare: choice([0, 1, 2, 3]),
  /** The icon: a 0, b 1. */
  type: choice([0, 1]),
  /** One of the attributes for all. */
  prop: attribute,
  /** By how much it raises `prop`. */
  value: real,
};
export interface ChAbyssAbility extends Row<typeof ChAbyssAbility> {}

/** Rewards by place in the ranking of the abyss, in the order shown. */
export const AbyssRankReward = {
  /** Key of the row. */
  id: whole,
  /** The first place. */
  min: whole,
  /** The last place. */
  max: whole,
  /** What these places get. */
  resIResArray: list(reward),
};
export interface AbyssRankReward extends Row<typeof AbyssRankReward> {}

/** The boss of each day of a week. */
export const BossChData = {
  /** The day. */
  id: choice([0, 1, 2, 3, 4, 5, 6]),
  /** Shown name. */
  nameKey: words,
  /** Rich text. */
  infoKey: words,
  /** Up to three, drawn as "boss_id". */
  bossIdArray: list(whole),
  /** The maze that is played. */
  mazeId: idOf('MazeData'),
  /** Damage that earns each further reward, ascending. */
  chestDmgs: list(real),
  /** What it is said to give. */
  rewardArray: list(reward),
  /** Over how many tickets are counted. */
  rewardNum: whole,
};
export interface BossChData extends Row<typeof BossChData> {}

/** What the exchange shops have in common. */
const exchange = {
  /** Records hold a count for each id: keep it small. */
  id: whole,
  /** The order of the cells. */
  sort: whole,
  /** What one purchase gives. */
  res: reward,
  /** Coins of the shop for one. */
  price: whole,
  /** How often in a week, up to 255; below 0 without limit. */
  max: whole.or(-1),
  /** The colour of its cell. */
  rare: whole,
};

/** What `AbExchangeCoin` buys. */
export const ChAbyssShop = {
  ...exchange,
  /** Below 0 for every week; else only when the server lists the id. Without a server that is 50 to 53. */
  week: whole.or(-1),
  /** The floor of the abyss that it needs. */
  unlock: whole.or(0),
};
export interface ChAbyssShop extends Row<typeof ChAbyssShop> {}

/** What `ChBossExchangeCoin` buys. */
export const BossChShop = {
  ...exchange,
  /** Below 0 for every week; else only in that week since `ABYSS_SHOP_WEEK`, and never again. */
  week: whole.or(-1),
};
export interface BossChShop extends Row<typeof BossChShop> {}

/** What `PubScore` buys: pieces of heroes. */
export const PubShopData = {
  ...exchange,
  /** Below 0 for every week; else only when the server lists the id. Without a server that is 1 to 4. */
  week: whole.or(-1),
};
export interface PubShopData extends Row<typeof PubShopData> {}
