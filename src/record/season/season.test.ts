import { expect, test, vi } from 'vitest';
import { GD } from '../../base/define/GD.ts';
import { stub } from '../../base/testStubs.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../GRecord.ts';
import { findProduct } from '../shop/products.ts';
import { type SmallTables, startRecord } from '../testKit.ts';

const { ItemId, TaskId } = GD;

const owned = [
  ...[ItemId.Diamond, ItemId.PassPoint, ItemId.PrincessGift, ItemId.VipBattlePass, ItemId.giftReward1],
  ...[ItemId.giftReward2, ItemId.FundGrowAdv, ItemId.FundRecruitAdv, ItemId.FundRecruitLux],
];

/** A game that begins on a day of 2026. */
function startOn(month: number, day: number, tables: SmallTables = {}) {
  const platform = createTestPlatform();
  platform.time = new Date(2026, month - 1, day, 12).getTime();
  return startRecord(platform, { CurrencyData: owned.map((id) => ({ id })), ...tables });
}

const give = (id: number, count = 1) => GRecord.addResItem(id, count, { save: false, toast: false });

const passTables: SmallTables = {
  DbConstNumber: [{ key: 'BATTLE_PASS_EXP', value: 100 }],
  BattlePassData: [
    { id: 0, startDay: 20251201, endDay: 20251231 },
    { id: 4, startDay: 20260101, endDay: 20260110 },
    { id: 7, startDay: 20260111, endDay: 20260220 },
    { id: 8, startDay: 20260221, endDay: 20260320 },
  ],
};

test.each([
  { player: 'new', start: 20, away: 0 },
  { player: 'returning', start: 5, away: 15 },
])('a $player player joins the running season of the battle pass and keeps its points', ({ start, away }) => {
  const game = startOn(1, start, passTables);
  if (away > 0) {
    give(ItemId.PassPoint, 900);
    game.passDays(away);
  }
  give(ItemId.PassPoint, 250);
  const standing = () => [GRecord.getCurBattlePass()?.id, GRecord.getBattlePassLv()];
  expect(standing()).toEqual([7, 2]);
  game.passDays();
  expect(standing()).toEqual([7, 2]);
});

test('a season of the battle pass ends on the second day after its last, and leaves the paid pass', () => {
  const game = startOn(1, 9, passTables);
  give(ItemId.PassPoint, 750);
  give(ItemId.VipBattlePass);
  expect([GRecord.getBattlePassReward0(3), GRecord.getBattlePassReward1(3)]).toEqual([true, true]);
  const days = [10, 11, 12, 13].map((date) => {
    game.passDays();
    const { battlePass } = GRecord.gameRecord;
    return [date, battlePass, GRecord.getBattlePassLv(), GRecord.getBattlePassReward0(3), GRecord.checkBattlePassBuy()];
  });
  expect(days).toEqual([
    [10, 4, 7, false, false],
    [11, 4, 7, false, false],
    [12, 7, 0, true, false],
    [13, 7, 0, false, false],
  ]);
  expect(GRecord.checkBattlePassReward1(3)).toBe(true);
});

test('a new season of the gift pass begins in one piece, and with the login of the day', () => {
  const login = { id: 1, taskId: TaskId.Login, count: 1 };
  const game = startOn(1, 31, {
    GiftDateData: [
      { id: 0, startDay: 20260101, endDay: 20260131, version: 1 },
      { id: 1, startDay: 20260201, endDay: 20260228, version: 2 },
    ],
    GiftTaskDaily: [login],
    GiftTaskWeekly: [login],
  });
  GRecord.initGiftData();
  GRecord.addTotalCharge(30);
  GRecord.setTotalChargeLv(2);
  give(ItemId.PrincessGift, 250);
  for (const id of [ItemId.giftReward1, ItemId.FundGrowAdv]) give(id);
  for (const track of [0, 1, 2, 3]) GRecord.setGiftRGotten(1, track);
  expect([GRecord.getGiftLevel(), GRecord.getGiftProgress()]).toEqual([3, 0.5]);
  expect([0, 1, 2].map(GRecord.isGiftROn)).toEqual([true, false, false]);
  expect([0, 1, 2, 3].map((track) => GRecord.isGiftRGotten(1, track))).toEqual([true, true, true, false]);

  GRecord.completeGiftDaily(login);
  GRecord.completeGiftWeekly(login);
  const set = vi.spyOn(game.platform.storage, 'set');
  game.passDays();
  GRecord.initGiftData();
  expect(set).toHaveBeenCalledTimes(1);
  game.restart();
  expect([GRecord.getGiftValue(), GRecord.isGiftROn(0), GRecord.isGiftRGotten(1, 2)]).toEqual([0, false, false]);
  expect([GRecord.completeGiftDaily(login), GRecord.completeGiftWeekly(login)]).toEqual([true, true]);
  expect([GRecord.getCurCharge(), GRecord.getTotalChargeLv(), GRecord.getTotalCharge()]).toEqual([0, 0, 30]);
  expect(GRecord.isFundGrowBuy(0)).toBe(true);
});

test('a paid track has the price and the rewards of the running season, and older orders are still delivered', () => {
  const reward = (count: number) => [{ type: GD.ResType.Item, id: ItemId.Diamond, count }];
  const offer = (name: string, priceId: number) => ({ prodId: [name, 'same', 'both'], priceId: [1, priceId, 1] });
  const game = startOn(1, 31, {
    GiftDateData: [
      { id: 0, startDay: 20260101, endDay: 20260131, version: 1, ...offer('january', 6), reward2: reward(10) },
      { id: 1, startDay: 20260201, endDay: 20260228, version: 2, ...offer('february', 8), reward2: reward(20) },
    ],
  });
  ChannelConfig.getPrice = Number;
  const buy = () => {
    findProduct('same')?.grant([]);
    return [findProduct('same')?.price, GRecord.getResItemCount(ItemId.Diamond)];
  };
  expect(buy()).toEqual([6, 10]);
  game.passDays();
  expect(buy()).toEqual([8, 30]);
  expect(['january', 'february', 'march'].map((name) => findProduct(name) !== null)).toEqual([true, true, false]);
});

test('a new season of the recruit fund takes back what was bought for the last one, once', () => {
  const game = startOn(1, 10, {
    FundRecruitData: [
      { id: 0, startDay: 20260101, endDay: 20260630, version: 1 },
      { id: 1, startDay: 20260111, endDay: 20260630, version: 2 },
      { id: 2, startDay: 20260101, endDay: 20260630, version: 3, serverId: 3 },
    ],
  });
  const buy = () => {
    GRecord.addFundRecruitCount();
    GRecord.setFundRecruitGot(5, 2);
    GRecord.setFundGrowGot(5, 2);
    for (const id of [ItemId.FundRecruitAdv, ItemId.FundRecruitLux]) give(id);
  };
  const state = () => [
    GRecord.getCurFundRecruitData()?.id,
    GRecord.getFundRecruitCount(),
    GRecord.isFundRecruitGot(5, 2),
    ...[0, 1].map(GRecord.isFundRecruitBuy),
  ];
  expect(state()).toEqual([0, 0, false, false, false]);
  buy();
  expect(state()).toEqual([0, 1, true, true, true]);
  game.passDays();
  expect(state()).toEqual([1, 0, false, false, false]);
  buy();
  GRecord.saveGameRecord();
  game.restart();
  expect(state()).toEqual([1, 1, true, true, true]);
  stub(ServerTool, { areaId: 2 });
  expect(GRecord.getCurFundRecruitData()?.id).toBe(1);
  stub(ServerTool, { areaId: 3 });
  game.restart();
  expect(state()).toEqual([2, 0, false, false, false]);
  expect([GRecord.isFundGrowGot(5, 2), GRecord.isFundGrowGot(5, 1)]).toEqual([true, false]);
  game.passDays(300);
  expect(GRecord.getCurFundRecruitData()).toBeNull();
});

test('the first recruits of a new player count for the recruit fund', () => {
  const game = startOn(1, 10, { FundRecruitData: [{ id: 0, startDay: 20260101, endDay: 20260630, version: 1 }] });
  GRecord.addFundRecruitCount();
  expect([GRecord.getCurFundRecruitData()?.id, GRecord.getFundRecruitCount()]).toEqual([0, 1]);
  game.passDays();
  expect([GRecord.getCurFundRecruitData()?.id, GRecord.getFundRecruitCount()]).toEqual([0, 1]);
});

/** Begins a game in February in which each month is a season of its own. */
function startMonths() {
  const months = Array.from({ length: 12 }, (_, index) => ({
    ...{ id: index + 1, version: index + 1 },
    ...{ startDay: 20260101 + 100 * index, endDay: 20260131 + 100 * index },
  }));
  return startOn(2, 10, { ...passTables, GiftDateData: months, FundRecruitData: months, BattlePassData: months });
}

test('what was bought on a clock that was months ahead is there when its season comes', () => {
  const game = startMonths();
  game.passDays(300);
  give(ItemId.FundRecruitLux);
  game.passDays(-300);
  for (let month = 0; month < 10; month++) {
    for (const id of [ItemId.PrincessGift, ItemId.PassPoint, ItemId.FundRecruitAdv]) give(id);
    game.passDays(30);
  }
  expect(GRecord.isFundRecruitBuy(1)).toBe(true);
});

test('after a clock that was months ahead or behind, each season goes on with what was bought and claimed in it', () => {
  const game = startMonths();
  /** Buys the paid tracks, earns as many points as the price, and claims a reward of each. */
  const play = (price: number) => {
    GRecord.addTotalCharge(price);
    for (const id of [ItemId.giftReward1, ItemId.FundRecruitLux]) give(id);
    for (const id of [ItemId.PrincessGift, ItemId.PassPoint]) give(id, price);
    GRecord.setGiftRGotten(price, 1);
    GRecord.setFundRecruitGot(price, 2);
    GRecord.getBattlePassReward1(price);
    GRecord.resetActivity(GRecord.getGiftV());
    GRecord.setActProgress(price);
    GRecord.saveGameRecord();
  };
  const found = (price: number) => [
    ...[GRecord.isGiftROn(0), GRecord.isFundRecruitBuy(1), GRecord.isGiftRGotten(price, 1)],
    ...[GRecord.isFundRecruitGot(price, 2), !GRecord.checkBattlePassReward1(price)],
    ...[GRecord.getCurCharge(), GRecord.getGiftValue(), GRecord.getResItemCount(ItemId.PassPoint)],
  ];
  const all = (price: number) => [true, true, true, true, true, price, price, price];
  const nothing = [false, false, false, false, false, 0, 0, 0];
  const festivalGames = () => {
    GRecord.resetActivity(GRecord.getGiftV());
    return GRecord.getActProgress();
  };

  play(6);
  game.passDays(60);
  expect([found(6), festivalGames()]).toEqual([nothing, 0]);
  play(8);
  game.passDays(-60);
  game.restart();
  expect([found(6), festivalGames()]).toEqual([all(6), 6]);
  game.passDays(-30);
  expect(found(6)).toEqual(nothing);
  game.passDays(30);
  expect(found(6)).toEqual(all(6));
  game.passDays(30);
  expect(found(6)).toEqual(nothing);
  game.passDays(30);
  expect([found(8), festivalGames()]).toEqual([all(8), 8]);
});

test('the monthly sign-in marks the days of the calendar', () => {
  const game = startOn(2, 10);
  expect(GRecord.getSignInExtraDateYMD(2024, 2, 10)).toEqual([2024, 2, 1]);
  for (const day of [1, 2, 3, 4, 6, 7, 8, 9, 10]) GRecord.signInYMD(2024, 2, day);
  expect(GRecord.getSignInExtraDateYMD(2024, 2, 10)).toEqual([2024, 2, 5]);
  GRecord.signInYMD(2024, 2, 5, true);
  expect(GRecord.getSignInExtraDateYMD(2024, 2, 10)).toBeNull();
  for (const year of [2023, 2024]) GRecord.signInYMD(year, 2, 29);
  GRecord.saveGameRecord();
  game.restart();
  expect([2023, 2024].map((year) => GRecord.isYMDSignIn(year, 2, 29))).toEqual([false, true]);
  expect([GRecord.getSignInNumYM(2024, 2), GRecord.getSignInExtraNumYM(2024, 2)]).toEqual([11, 1]);
  expect([GRecord.getSignInNumYM(2024, 3), GRecord.isTodaySignInMon()]).toEqual([0, true]);
});

test('a festival begins anew with another one; each day it gives its first gift again', () => {
  const game = startOn(3, 1);
  GRecord.resetActivity(3);
  GRecord.setActBingoGrid([101, -5]);
  GRecord.setActGiftCount(1, 2);
  GRecord.setActGiftCount(0, 1);
  for (const set of [GRecord.setActProgress, GRecord.setActDropCount, GRecord.setActGameCount]) expect(set(4)).toBe(4);
  game.passDays();
  const state = () => [
    ...[GRecord.getActId(), GRecord.getActProgress(), GRecord.getActDropCount(), GRecord.getActGameCount()],
    ...[GRecord.getActBingoGrid(), GRecord.getActGift()],
  ];
  expect(state()).toEqual([3, 4, 0, 0, [101, -5], [0, 2]]);
  GRecord.resetActivity(4);
  expect(state()).toEqual([4, 0, 0, 0, [], []]);
});

test('who was invited still is after a crash', () => {
  const game = startOn(1, 1);
  GRecord.setInviteExtra(1);
  game.restart();
  GRecord.setUserLv(10);
  expect(GRecord.getInviteExtra()).toBe(1);
});
