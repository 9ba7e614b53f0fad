/** The kind of a reward, cost or drop; it decides which design table its id belongs to. */
export const ResType = {
  Null: -1,
  Item: 0,
  /** The count becomes shards of the hero. */
  Hero: 1,
  /** Hero gear. */
  Equip: 2,
  TreeEquip: 3,
  Map: 4,
  /** A drop id whose result flies out on the map. */
  GameDrop: 5,
  /** A drop id that is resolved where it is gained. */
  Drop: 6,
  TimeItem: 7,
  /** A privilege card. */
  Card: 8,
  /** Relic gear. */
  RemainsEquip: 9,
  ExWeapon: 10,
} as const;
export type ResType = (typeof ResType)[keyof typeof ResType];

/** Items that the record counts. Ranges that end in a number are also addressed as first id + index. */
export const ItemId = {
  Null: -1,
  Coin: 0,
  Diamond: 1,
  /** Team experience. */
  Exp: 2,
  /** Refreshes the pub. */
  RefreshTicket: 3,
  /** Pays for talents. */
  RedCrystal: 4,
  /** Points of the battle pass. */
  PassPoint: 5,
  /** Refreshes the bounties. */
  RefreshTicket2: 6,
  glooCoin: 7,
  Token: 9,
  /** `Meat` to `Crystal` are the resources of the town. */
  Meat: 10,
  Wood: 11,
  Crystal: 12,
  /** One stone for each type of exclusive weapon. */
  ExWeaponStone0: 13,
  ExWeaponStone1: 14,
  ExWeaponStone2: 15,
  ExWeaponLuck: 16,
  ExWeaponCoin: 17,
  ForgeRes0: 20,
  ForgeRes1: 21,
  ForgeRes2: 22,
  /** Materials for enhancing gear and for magic. */
  MagicRes0: 30,
  MagicRes1: 31,
  MagicRes2: 32,
  /** What the magic workshop makes. */
  Magic0: 40,
  Magic1: 41,
  Magic2: 42,
  ChCoinTicket: 50,
  ChGuardTicket: 51,
  AbExTicket: 52,
  ChBossTicket: 53,
  AbGachaCoin: 55,
  AbExchangeCoin: 56,
  AbGachaTicket: 57,
  /** Points of the gift pass. */
  PrincessGift: 62,
  /** Marks a battle pass that was bought. */
  VipBattlePass: 63,
  /** Marks the advanced track of the gift pass as bought. */
  giftReward1: 68,
  /** Marks its luxury track as bought. */
  giftReward2: 69,
  /** Materials for forging relics. */
  RelicRes: 70,
  RelicRes2: 71,
  RelicRes3: 72,
  RelicRes4: 73,
  RelicRes5: 74,
  RelicRes6: 75,
  RelicRes7: 76,
  RelicRes8: 77,
  RelicRes9: 78,
  RelicRes10: 79,
  /** Materials for upgrading relics: world w uses `RelicUpRes` + w - 1. */
  RelicUpRes: 80,
  RelicUpRes2: 81,
  RelicUpRes3: 82,
  RelicUpRes4: 83,
  RelicUpRes5: 84,
  RelicUpRes6: 85,
  RelicUpRes7: 86,
  RelicUpRes8: 87,
  RelicUpRes9: 88,
  RelicUpRes10: 89,
  RefineStone: 90,
  RefineStoneEx: 91,
  LockStone: 92,
  BlessStone: 93,
  ChBossExchangeCoin: 95,
  /** Pays for recruits, beside diamonds. */
  WhiteGold: 96,
  /** Spent in the shop of the pub. */
  PubScore: 97,
  /** Pays for travel on the mini-map. */
  TransTicket: 98,
  /** Marks a track of the growth fund as bought, as does `FundGrowLux`. */
  FundGrowAdv: 140,
  FundGrowLux: 141,
  Fund2Adv: 142,
  Fund2Lux: 143,
  ActItemBaoZhu: 150,
  ActItemFlower: 151,
  ActItemBalloon: 152,
  ActItemZongZi: 153,
  /** Marks a track of the recruit fund as bought, as does `FundRecruitLux`. */
  FundRecruitAdv: 170,
  FundRecruitLux: 171,
  /** 180 to 184 are never owned: an empty gear list shows the player where to get more of its kind through them. */
  EquipHeroShow: 180,
  EquipTree1Show: 181,
  EquipTree2Show: 182,
  EquipTree3Show: 183,
  EquipRelicShow: 184,
  /** A random maze; the level of the player decides which maps it can become. */
  RandomMaze0: 1010,
  RandomMaze1: 1011,
  RandomMaze2: 1012,
  RandomMaze3: 1013,
  RandomRankMaze0: 1040,
  RandomRankMaze1: 1041,
  RandomRankMaze2: 1042,
  RandomRankMaze3: 1043,
} as const;
export type ItemId = (typeof ItemId)[keyof typeof ItemId];

/** Where a gain came from, for analytics. */
export const GainPath = {
  Game: 0,
  Mail: 100,
  Recharge: 200,
  ExchangeCode: 300,
} as const;
export type GainPath = (typeof GainPath)[keyof typeof GainPath];

export const RefreshGiftType = {
  Null: -1,
  Daily: 0,
  Weekly: 1,
  Monthly: 2,
} as const;
export type RefreshGiftType = (typeof RefreshGiftType)[keyof typeof RefreshGiftType];

/** Refunds that are paid once. */
export const Compensate = {
  HeroChip: 0,
} as const;
export type Compensate = (typeof Compensate)[keyof typeof Compensate];

/** How a drop row picks among its entries. */
export const DropType = {
  Rate: 0,
  Weight: 1,
  One: 2,
  Probability: 3,
} as const;
export type DropType = (typeof DropType)[keyof typeof DropType];

/** Chances that grow until they succeed; also the places of their counters in the record. */
export const ProbId = {
  HeroAppear: 0,
  HeroGacha: 1,
  ChestCoin0: 2,
  ChestDiamond0: 3,
  ChestCoin1: 4,
  ChestDiamond1: 5,
  Cube0: 6,
  Cube1: 7,
  Cube2: 8,
  SSEquipProp: 9,
  WeaponGacha: 10,
  HeroGacha2: 11,
} as const;
export type ProbId = (typeof ProbId)[keyof typeof ProbId];
