import { DBManager } from '../../../src/base/data/DBManager.ts';
import { DbHelper } from '../../../src/base/data/DbHelper.ts';
import { GD } from '../../../src/base/define/GD.ts';
import type { TableName } from '../../../src/base/tables/names.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { rowsOf } from '../../../src/record/rowsOf.ts';
import type { CountedTaskRow } from '../../../src/record/tasks/counting.ts';
import type { Period } from './Calendar.ts';

/** What the record counts, for each of some ids, until a period is over. */
export type Count = readonly [period: Period, ids: readonly number[], read: (id: number) => unknown, ...unknown[]];

/** Something that can be had so often in a period, or once. */
export type Offer = readonly [
  Period,
  ids: readonly number[],
  read: Count[2],
  take: (id: number) => unknown,
  most?: number,
];

const idsOf = (name: TableName): number[] => [...(DBManager.getDb(name)?.keys() ?? [])].map(Number);
const upTo = (last: number): number[] => Array.from({ length: last + 1 }, (_, id) => id);
const ONE = [0];
const LEVELS = upTo(49);

type Tracked<Result> = (level: number, track: number) => Result;

/** The rewards of something with three tracks. */
const tracks = (name: string, period: Period, isTaken: Tracked<boolean>, take: Tracked<void>): Record<string, Offer> =>
  Object.fromEntries(
    [0, 1, 2].map((track): [string, Offer] => [
      `${name} ${track}`,
      [period, LEVELS, (level) => isTaken(level, track), (level) => take(level, track)],
    ]),
  );

/** Who takes one of these looks at the count before. */
export const createOffers = (): Record<string, Offer> => ({
  supplies: ['day', idsOf('ShopResData'), GRecord.getShopResCount, GRecord.addShopResCount, 9],
  dailyPacks: ['day', upTo(12), GRecord.getDailyChargeGift, GRecord.addDailyChargeGift, 15],
  weeklyPacks: ['week', upTo(12), GRecord.getWeeklyChargeGift, GRecord.addWeeklyChargeGift, 15],
  chosenPacks: ['day', [3, 7], GRecord.isDailyOptionalOpened, GRecord.setDailyOptionalOpened],
  limitedPacks: ['ever', idsOf('LimitChargeGift'), GRecord.getLimitChargeGift, GRecord.addLimitChargeGift],
  newPacks: ['ever', upTo(9), GRecord.getNewChargeGift, GRecord.addNewChargeGift],
  adTrial: ['ever', ONE, GRecord.isAdTry, GRecord.adTryed],
  largerGifts: ['ever', [0, 1], GRecord.getFirstPayBetterGift, GRecord.addFirstPayBetterGift],
  diamondPacks: ['ever', upTo(5), GRecord.isDiamondBuy, GRecord.addDiamondBuy],
  abyssShop: ['week', idsOf('ChAbyssShop'), GRecord.getChAbyssBuy, GRecord.addChAbyssBuy, 255],
  bossShop: ['week', idsOf('BossChShop'), GRecord.getChBossBuy, GRecord.addChBossBuy, 255],
  pubShop: ['week', idsOf('PubShopData'), GRecord.getPubBuy, GRecord.addPubBuy, 255],
  rareDrops: ['day', idsOf('DailyCurrencyData'), GRecord.getLimNum, (item) => GRecord.addLimNum(item, 1), 99],
  camping: ['day', ONE, GRecord.getCampToday, () => GRecord.addCampToday(1), 99],
  bingoGames: ['day', ONE, GRecord.getActGameCount, () => GRecord.setActGameCount(GRecord.getActGameCount() + 1), 9],
  festivalGift: ['day', ONE, GRecord.getActGiftCount, () => GRecord.setActGiftCount(0, 1)],
  difficulties: ['ever', upTo(9), (id) => GRecord.getDiffAward(3, id), (id) => GRecord.setDiffAward(3, id, 1)],
  regions: ['ever', upTo(20), GRecord.getExploredReward, (id) => GRecord.setExploredReward(id, true)],
  stories: ['ever', upTo(9), GRecord.getChStory, (id) => GRecord.setChStory(id, 1)],
  ...tracks('giftPass', 'giftPass', GRecord.isGiftRGotten, GRecord.setGiftRGotten),
  ...tracks('growthFund', 'ever', GRecord.isFundGrowGot, GRecord.setFundGrowGot),
  ...tracks('recruitFund', 'recruitFund', GRecord.isFundRecruitGot, GRecord.setFundRecruitGot),
});

/** A counter stands between two days once today's claim is taken. */
const isHalf = (counter: () => number) => () => !Number.isInteger(counter());

const refreshes = (left: () => number, use: () => boolean): Offer => {
  const most = DbHelper.getConstNumber('PUB_AD_COUNT');
  return ['day', ONE, () => most - left(), use, most];
};

type TaskTable = 'DailyTaskData' | 'WeeklyTaskData' | 'GiftTaskDaily' | 'GiftTaskWeekly' | 'NewServerBountyData';
type Task<Result> = (task: CountedTaskRow) => Result;

function tasks(period: Period, table: TaskTable, progressOf: Task<number>, claim: Task<boolean>): Offer {
  const rows: CountedTaskRow[] = rowsOf(table);
  return [period, rows.map(({ id }) => id), (id) => progressOf(rows[id]) === GD.TaskComplete, (id) => claim(rows[id])];
}

/** The record itself refuses these when they were taken, and tells so. */
export const createClaims = (): Record<string, Offer> => ({
  signIn: ['day', ONE, isHalf(GRecord.getSignInDay), GRecord.signIn],
  eventSignIn: ['day', ONE, isHalf(GRecord.getNewServerSignInDay), GRecord.newServerSignIn],
  eventPayback: ['day', ONE, isHalf(GRecord.getNewServerPaybackDay), GRecord.addNewServerPaybackDay],
  eventTasks: tasks(
    'ever',
    'NewServerBountyData',
    ({ id }) => GRecord.getNewServerBountyCount(id),
    GRecord.completeNewServerBounty,
  ),
  eventChests: [
    'ever',
    idsOf('NewServerBountyReward'),
    (id) => !GRecord.checkNewServerBountyReward({ id }),
    (id) => GRecord.getNewServerBountyReward({ id }),
  ],
  cards: ['day', [0, 1, 2], GRecord.checkCardTodayGet, GRecord.getCardReward],
  freePass: ['battlePass', LEVELS, (level) => !GRecord.checkBattlePassReward0(level), GRecord.getBattlePassReward0],
  paidPass: ['battlePass', LEVELS, (level) => !GRecord.checkBattlePassReward1(level), GRecord.getBattlePassReward1],
  heroRefreshes: refreshes(
    () => GRecord.getPubAdCount(false),
    () => GRecord.reducePubAdCount(false),
  ),
  weaponRefreshes: refreshes(GRecord.getPubWAdCount, GRecord.reducePubWAdCount),
  dailyTasks: tasks('day', 'DailyTaskData', GRecord.getDailyTaskCount, GRecord.completeDailyTask),
  weeklyTasks: tasks('week', 'WeeklyTaskData', GRecord.getWeeklyTaskCount, GRecord.completeWeeklyTask),
  dailyPassTasks: tasks('day', 'GiftTaskDaily', GRecord.getGiftDailyCount, GRecord.completeGiftDaily),
  weeklyPassTasks: tasks('giftPassWeek', 'GiftTaskWeekly', GRecord.getGiftWeeklyCount, GRecord.completeGiftWeekly),
  dailyChests: [
    'day',
    upTo(4),
    (group) => !GRecord.checkDailyTaskReward({ group }),
    (group) => GRecord.getDailyTaskReward({ group }),
  ],
  weeklyChests: [
    'week',
    upTo(4),
    (group) => !GRecord.checkWeeklyTaskReward({ group }),
    (group) => GRecord.getWeeklyTaskReward({ group }),
  ],
});

/** These are counted by what the player does. */
export const createTotals = (signIns: () => number): Record<string, Count> => ({
  loginDays: ['ever', ONE, GRecord.getLoginDay],
  signIns: ['month', ONE, signIns],
  signedToday: ['day', ONE, GRecord.isTodaySignInMon],
  dayCharge: ['day', ONE, GRecord.getDayCharge],
  seasonCharge: ['giftPass', ONE, GRecord.getCurCharge],
  totalCharge: ['ever', ONE, GRecord.getTotalCharge],
  fundRecruits: ['recruitFund', ONE, GRecord.getFundRecruitCount],
  chests: ['day', ONE, GRecord.getChestToday],
  chestRows: ['day', idsOf('ChestData'), GRecord.getChestRes],
  bounties: ['day', ONE, GRecord.getBountyComplete],
});
