import { readFileSync } from 'node:fs';
import { range } from '../../../content/tables/kit/range.ts';
import type { WrittenTableName } from '../../../content/tables/kit/table.ts';
import { CCD } from '../../../src/base/define/CCD.ts';
import { GD } from '../../../src/base/define/GD.ts';

const { ItemId, ProbId, Prop, ResPath, SoundName, TaskId } = GD;

const naturals = (ids: Readonly<Record<string, number>>) => [...new Set(Object.values(ids))].filter((id) => id >= 0);

/** The names that an interface of constants holds; the tables cannot ask the types themselves. */
function constants(name: 'ConstNumbers' | 'ConstArrays'): string[] {
  const source = readFileSync('src/base/tables/constants.ts', 'utf8');
  const [, body = ''] = source.split(`export interface ${name} {`);
  return [...body.slice(0, body.indexOf('\n}')).matchAll(/^ {2}([A-Z]\w*):/gm)].map(([, key]) => key);
}
const offers = ['EXP', 'WEAPON', 'STONE', 'LUCK'].flatMap((kind) => range(0, 4).map((rare) => `PUB_${kind}_${rare}`));

/** Worlds 0 to 10. */
const WORLDS = range(0, 10);
const tower = (type: number) => range(100 * type, 100 * type + 39);

/**
 * Rows that no other row names: the code, the maps or saved games know them by their key, or a screen shows all of
 * them. So a new one has to be added here, and one that is lost is missed. All other rows are named by others.
 */
export const KEYS: Readonly<Partial<Record<WrittenTableName, readonly (number | string)[]>>> = {
  AbyssRankReward: range(0, 6),
  ActivityData: range(1, 60),
  BINoviceId: [...range(0, 25), ...range(27, 50), 56, 57],
  BattlePassData: range(0, 130),
  BattlePassRewardData: range(0, 49),
  BossChData: range(0, 6),
  BossChShop: range(0, 15),
  BountyTaskData: range(0, 39),
  // Swift and Unseen wait for skills to come.
  BuffData: [16, 17],
  BuildingAFKData: [0, 100, 200].flatMap((first) => range(first, first + 14)),
  BuildingForgeData: range(1, 11),
  BuildingMagicData: range(1, 15),
  CardData: range(0, 2),
  CardRewardData: range(0, 2),
  ChAbyssAbility: range(0, 15),
  ChAbyssData: range(0, 29),
  ChAbyssShop: [...range(0, 15), ...range(50, 53)],
  ChCoinData: range(0, 19),
  ChGuardData: range(-1, 19),
  ChStoryData: [0],
  ChTowerData: range(0, 3).flatMap(tower),
  ChTowerTypeData: range(0, 3),
  ChallengeData: range(0, 5),
  ChargeGiftPrice: [0, 2, 3, 5, 8, 9, 10, 18, 20, 21, 22],
  ChestData: range(0, 11),
  CollectionData: [1, 2, 3, 11, 12],
  CommunityReward: [0, 1],
  // 185 leads to the sources of burrow maps.
  CurrencyData: [...naturals(ItemId), 185],
  DailyChargeGift: range(0, 5),
  DailyCurrencyData: range(50, 53),
  DailyProChargeGift: range(6, 10),
  DailyTaskData: range(0, 11),
  DailyTaskRewardData: range(0, 4),
  DbChannel: naturals(CCD.ChannelId),
  DbConstArray: [...constants('ConstArrays'), ...offers],
  DbConstNumber: constants('ConstNumbers'),
  // Berries, wood and crystals that fly into an object; other heaps and relic gear of every kind that foes may carry.
  DropItemData: [
    ...[1100, 1110, 1120].flatMap((first) => range(first, first + 6)),
    ...[1200, 1210, 1220].flatMap((first) => range(first, first + 3)),
    ...[1300, 1310, 1320].flatMap((first) => [first, first + 1, first + 3]),
    ...range(370, 378),
  ],
  Dummy_for_Comparison1: [0],
  // For each role of foes, in world 0 and beyond: hp, attack and experience, of which a boss of the day has none.
  EnemyFormulaData: [0, 100].flatMap((first) => [
    ...range(1, 6).flatMap((role) => range(first + 10 * role + 1, first + 10 * role + 3)),
    ...range(first + 71, first + 72),
  ]),
  // Not every world has somebody who calls all three of its helpers.
  EnemyModuleData: WORLDS.flatMap((world) => range(100 * world + 31, 100 * world + 33)),
  // Groups of six steps each.
  EquipPropData: range(1, 16).flatMap((group) => range(10 * group, 10 * group + 5)),
  ExclusiveWeaponData: [0, 50, 60, 80, 90, 110, 120, 130, 160, 190, 210, 220, 230, 250, 260, 830],
  ExclusiveWeaponUpgrade: range(0, 49),
  ExplorationMapData: range(0, 11),
  FirstChargeGift: [0],
  FirstDiscountGift: range(0, 3),
  FirstPayGift: range(0, 4),
  ForgeActivityData: range(1, 180),
  ForgeRelicData: range(0, 8),
  FundGrowData: [0],
  FundGrowRewardData: range(0, 17),
  FundRecruitData: range(0, 30),
  FundRecruitRewardData: range(0, 9),
  GiftData: range(0, 29),
  GiftDateData: range(0, 179),
  GiftTaskDaily: range(0, 7),
  GiftTaskWeekly: range(0, 7),
  HeroBuildingData: range(1, 5),
  HeroData: [0, 10, 130, 230, 830],
  InteractData: [
    ...WORLDS.map((world) => 990 + world).filter((id) => id < 1000),
    ...WORLDS.map((world) => 300 + world),
    ...[2200, 2290, 2291, 2292, 2293, 2303],
    ...[...range(2400, 2413), 2415, 2416, 2500, 2501],
  ],
  InviteExtraData: [0],
  InviteRewardData: range(0, 5),
  JumpFunc: Object.values(ResPath),
  LevelData: range(1, 100),
  LimitChargeGift: [...range(0, 7), ...range(20, 25), ...range(30, 35), ...range(100, 105)],
  MainTaskData: [...range(0, 60), ...range(1003, 1329)],
  MazeData: [100],
  MultilingualSoundEffects: Object.values(SoundName),
  NewServerActivityData: [0],
  NewServerBountyDay: range(0, 6),
  NewServerBountyReward: range(0, 4),
  NewServerGift: range(0, 9),
  NewServerPaybackReward: range(0, 14),
  NewServerSignInReward: range(0, 7),
  OfflineAfkData: range(1, 10),
  ProbabilityData: naturals(ProbId),
  Property: naturals(Prop),
  PubShopData: range(1, 24),
  QuickAccessData: range(0, 25),
  RankData: [899, 990, 991, 1000, ...range(0, 4), ...range(10, 14)].concat(
    WORLDS.slice(1).flatMap((world) => range(200 + 10 * world, 203 + 10 * world)),
  ),
  // The Deep sells only some parts of the last two relics.
  RemainsEquipData: [900, 910, 920, 930, 1000, 1010, 1020, 1030].flatMap((first) => range(first, first + 3)),
  ResPathData: range(0, 36),
  ShopGoodsList: ['jf35_1', 'jf36', 'jf42', 'jf52', 'jf70', 'jf71', 'jf72'],
  ShopResData: range(0, 33),
  SignInDataMon: range(0, 11),
  TalentAdvData: range(0, 55),
  TalentBottomData: range(0, 34),
  TalentTopData: range(0, 269),
  TaskData: Object.values(TaskId),
  TimeItemData: [0],
  TotalChargeAward: range(1, 10),
  TreeEquipUpgradeData: range(0, 99),
  UPPoolData: range(0, 182),
  UpgradeData: range(1, 99),
  WarehouseData: range(1, 20),
  WeeklyChargeGift: range(0, 5),
  WeeklyTaskData: range(0, 9),
  WeeklyTaskRewardData: range(0, 4),
  WorldLevelData: range(0, 109),
};
