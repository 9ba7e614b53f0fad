/** Screens and scenes as analytics, tutorial scripts and the ad modes of a channel know them. Some screens share an id. */
export const View = {
  /** No view is open. */
  ViewNull: -1,
  SceneLoading: 0,
  SceneStage: 1,
  ViewGetRes: 10,
  ViewGetNewHero: 11,
  ViewUnlockFunc: 12,
  ViewBag: 15,
  ViewSignInMon: 17,
  ViewItemSupply: 18,
  ViewConfirm: 19,
  /** Also the hero chooser. */
  ViewSelectHero: 20,
  /** Also the idle workshop. */
  ViewHeroList: 21,
  ViewHeroInfo: 22,
  ViewExclusiveWeapon: 23,
  ViewExWeaponInfo: 24,
  ViewFundGrow: 25,
  ViewFundRecruit: 26,
  ViewRemains: 27,
  ViewResSupply: 28,
  ViewPub: 30,
  ViewRefreshPub: 31,
  ViewPubSelect: 32,
  ViewPubShop: 33,
  ViewPubWeapon: 34,
  ViewOptionalGift: 35,
  ViewDailyOptional: 37,
  ViewDailyOptionalConfirm: 38,
  ViewEquipList: 40,
  ViewAutoDecompose: 41,
  ViewEnhance: 42,
  ViewSSEquipTip: 43,
  ViewTree: 45,
  ViewTalent: 50,
  /** Also the new-server bounty. */
  ViewTask: 60,
  ViewBattlePass: 61,
  ViewBountyTask: 62,
  ViewBountyRefresh: 63,
  ViewShop: 70,
  ViewBenifit: 71,
  ViewRank: 72,
  ViewSetting: 80,
  ViewNotice: 81,
  ViewLanguage: 82,
  ViewMail: 140,
  ViewMailDetail: 141,
  ViewForge: 150,
  ViewMagic: 151,
  /** The level-up panel of the warehouse; `Afk0` to `Afk2` are those of the three producing buildings. */
  Warehouse: 152,
  Afk0: 153,
  Afk1: 154,
  Afk2: 155,
  ViewForgeQuantity: 156,
  ViewAshram: 160,
  ViewMiniMap: 200,
  ViewChest: 201,
  ViewSupportHero: 202,
  ViewEfficientCamp: 203,
  ViewMazeCamp: 204,
  ViewRevive: 210,
  ViewResultLose: 211,
  ViewMazeWin: 212,
  ViewMazeLose: 213,
  ViewCampWin: 214,
  ViewChallenge: 220,
  /** Also the guard challenge. */
  ViewChCoin: 221,
  ViewChTower: 222,
  ViewChTowerType: 223,
  ViewChGurad: 224,
  ViewChAbyss: 225,
  ViewChAbyssAbility: 226,
  ViewChAbyssGacha: 227,
  ViewChAbyssShop: 228,
  ViewChAbyssRank: 229,
  ViewMaze: 230,
  ViewMazeSelect: 231,
  ViewMazeExit: 232,
  ViewMazeHero: 233,
  ViewChAbyssAward: 234,
  ViewChBoss: 235,
  ViewWorldLevel: 240,
  ViewOfflineAfk: 241,
  ViewQuickAccess: 242,
  /** Also the boss-rank tip. */
  ViewChAbyssTip: 244,
  ViewStatistics: 245,
  ViewGift: 247,
  ViewExpedite: 248,
  ViewChBossRank: 250,
  ViewChBossShop: 252,
  ViewGiftQuantity: 253,
  ViewChBossRankTip: 254,
  ViewEntranceGift: 255,
  ViewFirstGift: 256,
  ViewFirstDiscount: 257,
  ViewFirstPay: 258,
  ViewVIPShop: 259,
  ViewActivity: 260,
  ViewLimitPack: 270,
  ViewNewServerSignIn: 271,
  ViewInvite: 272,
  ViewCommunity: 273,
  ViewExploration: 274,
  ViewFirstDisExtra: 275,
  ViewTestMap: 998,
  /** An interstitial ad or the game portal of the platform covers the game. */
  ViewNoAd: 999,
} as const;
export type View = (typeof View)[keyof typeof View];

export const SceneName = {
  First: 'first',
  Main: 'main',
  Game: 'game',
} as const;
export type SceneName = (typeof SceneName)[keyof typeof SceneName];

export const MainPage = {
  Null: -1,
  Shop: 0,
  Equip: 1,
  Skill: 1,
  StartGame: 2,
  Challenge: 3,
  Talent: 4,
  ActStage: 4,
} as const;
export type MainPage = (typeof MainPage)[keyof typeof MainPage];

/** The tabs of the ranking screen. */
export const RankType = {
  Null: -1,
  Power: 0,
  Level: 1,
  Abyss: 2,
  Boss: 3,
} as const;
export type RankType = (typeof RankType)[keyof typeof RankType];

/** The pages of the benefit hub. */
export const BenefitType = {
  Null: -1,
  FundGrow: 0,
  FundRecruit: 1,
  FundGift: 2,
  SignInMon: 3,
} as const;
export type BenefitType = (typeof BenefitType)[keyof typeof BenefitType];

export const ActPage = {
  Null: -1,
  Task: 0,
  Gift: 1,
  Rebate: 2,
  Shop: 3,
  Stage: 4,
  Bingo: 5,
} as const;
export type ActPage = (typeof ActPage)[keyof typeof ActPage];

export const ActGameType = {
  Bingo: 0,
} as const;
export type ActGameType = (typeof ActGameType)[keyof typeof ActGameType];

/** Where a hint on how to get a resource can take the player. */
export const ResPath = {
  Null: -1,
  Shop0: 0,
  Shop1: 1,
  Shop2: 2,
  Pub: 10,
  PubSelect: 11,
  Task: 20,
  Maze: 30,
  Ch_Gold: 31,
  Ch_Tree: 32,
  Ch_Abyss: 33,
  Ch_Boss: 34,
  Ch_Hero: 35,
  Forge: 40,
  Talent: 41,
  Magic: 42,
  Benefit: 50,
  ChargeShop0: 60,
  ChargeShop1: 61,
  ChargeShop2: 62,
  HeroList: 70,
  AD: 80,
} as const;
export type ResPath = (typeof ResPath)[keyof typeof ResPath];

/** How long a toast stays: 1, 2, 3 or 5 seconds. */
export const ToastTime = {
  Short: 0,
  Medium: 1,
  Long: 2,
  MoreLong: 3,
} as const;
export type ToastTime = (typeof ToastTime)[keyof typeof ToastTime];

/** What a hero tile shows below its picture. */
export const HeroBoxType = {
  Level: 0,
  Power: 1,
} as const;
export type HeroBoxType = (typeof HeroBoxType)[keyof typeof HeroBoxType];

/** The font slots of a language. */
export const Font = {
  Title: 0,
  Normal: 1,
  Number: 2,
  Icon: 3,
} as const;
export type Font = (typeof Font)[keyof typeof Font];
