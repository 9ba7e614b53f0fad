import { describe, expect, it } from 'vitest';
import { GD } from '../../base/define/GD.ts';
import { stub } from '../../base/testStubs.ts';
import { getTimeDateIntTag } from '../../base/utils/tools/dates.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { TDUtils } from '../../online/analytics/TDUtils.ts';
import { GRecord } from '../../record/GRecord.ts';
import { gameRecord } from '../../record/live.ts';
import { PubUPManager } from '../../record/pub/PubUPManager.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { setRealTables, startRecord } from '../../record/testKit.ts';
import { compensateGrowthFund, surplusOf } from '../funds/compensation.ts';
import { compensatePass, LAST_LEVEL, PassLine, pointsPerLevel, tryGetAllReward } from './battlePass.ts';
import { claimGiftTask, GIFT_TASK_LISTS } from './giftTasks.ts';
import { currentDate, dayToSign, makeUp, signIn, signInRowOf } from './monthlySignIn.ts';
import { canGet, GIFT_PASS, GROWTH_FUND, RECRUIT_FUND, RewardTrack, sendAllCanGetRes } from './rewardTracks.ts';

const { Coin, Diamond, FundGrowAdv, PassPoint, PrincessGift, VipBattlePass } = GD.ItemId;
const { Hero, Item } = GD.ResType;

const item = (id: number, count: number) => ({ type: Item, id, count });

async function startOn(month: number, day: number) {
  const platform = createTestPlatform();
  platform.time = new Date(2026, month - 1, day, 9).getTime();
  startRecord(platform);
  await setRealTables();
  GRecord.initGiftData();
  return platform;
}

describe('the calendar', () => {
  it('has running seasons with levels, a sign-in month and an up pool on every day up to 2040', async () => {
    const platform = await startOn(1, 5);
    const passes = rowsOf('BattlePassData');
    const gaps: number[] = [];
    for (let day = new Date(2026, 0, 5, 12); day.getFullYear() <= 2040; day.setDate(day.getDate() + 1)) {
      const today = getTimeDateIntTag(day);
      platform.time = day.getTime();
      gameRecord.dateTag = today;
      GRecord.initGiftData(false);
      const seasons = [
        GRecord.getCurGiftDate(),
        GRecord.getCurFundRecruitData(),
        PubUPManager.findActiveUpPoolActivity(),
        passes.find(({ startDay, endDay }) => startDay <= today && today <= endDay),
      ];
      // A season that began more than a year ago is one that never ends.
      const areFresh = seasons.every((season) => season && season.startDay > today - 10_000);
      const haveLevels = GIFT_PASS.levels().length > 0 && RECRUIT_FUND.levels().length > 0;
      if (!areFresh || !haveLevels || !signInRowOf(currentDate().month)) gaps.push(today);
    }
    expect(gaps).toEqual([]);
  });

  it('brings every festival round each year', async () => {
    await startOn(1, 5);
    for (let year = 2026; year <= 2040; year++) {
      const ofYear = rowsOf('ActivityData').filter(({ startDay }) => Math.floor(startDay / 10_000) === year);
      expect(ofYear.map(({ gameId }) => gameId)).toEqual([0, 1, 2, 3]);
    }
  });
});

describe('reward tracks', () => {
  it('claim one group at a time, and book paid rewards as bought', async () => {
    await startOn(1, 5);
    GRecord.setUserLv(50, false);
    const paths: number[] = [];
    stub(TDUtils, { resChange: (path) => void paths.push(path) });
    expect(sendAllCanGetRes(GROWTH_FUND, RewardTrack.Advanced, 1)).toEqual([]);
    expect(sendAllCanGetRes(GROWTH_FUND, RewardTrack.Free, 1)).toEqual([item(Coin, 20 * (40 + 45 + 50))]);
    expect(canGet(GROWTH_FUND)).toBe(true);
    GRecord.setResItem(FundGrowAdv, 1, false);
    expect(sendAllCanGetRes(GROWTH_FUND, RewardTrack.Advanced, 1)).toEqual([item(Diamond, 2 * (40 + 45 + 50))]);
    expect(sendAllCanGetRes(GROWTH_FUND, RewardTrack.Advanced, 1)).toEqual([]);
    expect([...new Set(paths)]).toEqual([GD.GainPath.Game, GD.GainPath.Recharge]);
  });

  it('pay a task of the gift pass only while it is finished', async () => {
    await startOn(1, 5);
    const [daily] = GIFT_TASK_LISTS;
    const [login, board] = daily.tasks();
    for (const task of [board, login, login]) claimGiftTask(daily, task);
    expect(GRecord.getResItemCount(PrincessGift)).toBe(login.progress);
  });

  it("end the battle pass with the season's hero", async () => {
    await startOn(1, 5);
    GRecord.setResItem(VipBattlePass, 1, false);
    GRecord.setResItem(PassPoint, LAST_LEVEL * pointsPerLevel(), false);
    expect(tryGetAllReward(PassLine.Paid)).toContainEqual(expect.objectContaining({ type: Hero, count: 10 }));
  });
});

describe('compensation', () => {
  it.each([
    ['a raise', [item(1, 300), item(1, 300)], [item(1, 200), item(1, 200)], [item(1, 200)]],
    ['a cut', [item(1, 100)], [item(1, 200), item(2, 5)], []],
    [
      'a hero with the id of an earlier item',
      [{ type: Hero, id: 10, count: 3 }],
      [item(10, 9)],
      [{ type: Hero, id: 10, count: 3 }],
    ],
  ])('is the surplus by kind and id after %s', (_, present, earlier, surplus) => {
    expect(surplusOf(present, earlier)).toEqual(surplus);
  });

  it('of the growth fund covers claimed paid levels, once', async () => {
    await startOn(1, 5);
    GRecord.setUserLv(20, false);
    GRecord.setResItem(FundGrowAdv, 1, false);
    GRecord.setFundGrowGot(0, RewardTrack.Advanced);
    expect(compensateGrowthFund()).toEqual([item(Diamond, 20)]);
    expect(compensateGrowthFund()).toEqual([]);
  });

  it('of the battle pass repeats claimed paid rewards except diamonds, once', async () => {
    await startOn(1, 5);
    GRecord.setResItem(PassPoint, 400, false);
    expect(tryGetAllReward(PassLine.Paid)).toBeNull();
    GRecord.setResItem(VipBattlePass, 1, false);
    const claimed = tryGetAllReward(PassLine.Paid) ?? [];
    GRecord.setResItem(PassPoint, 900, false);
    gameRecord.tagBpr = true;
    const idsOf = (gains: readonly { id: number }[] | null) => gains?.map(({ id }) => id);
    expect(idsOf(claimed)).toContain(Diamond);
    expect(idsOf(compensatePass())).toEqual(idsOf(claimed)?.filter((id) => id !== Diamond));
    expect(compensatePass()).toBeNull();
  });
});

describe('the monthly sign-in', () => {
  it('pays the first day to a late starter, and only once a day', async () => {
    await startOn(3, 20);
    expect(signIn()).toMatchObject([{ type: GD.ResType.TimeItem }]);
    expect([GRecord.isYMDSignIn(2026, 3, 1), dayToSign(), signIn()]).toEqual([true, null, null]);
  });

  it('makes up three days for free and further ones for diamonds, with the milestone on the seventh', async () => {
    await startOn(3, 20);
    makeUp.isExtraOn = true;
    GRecord.setResItem(Diamond, 100, false);
    const gains = Array.from({ length: 8 }, signIn);
    expect(gains[6]).toMatchObject([{ type: Hero }, item(GD.ItemId.RefreshTicket, 2)]);
    expect(gains[7]).toBeNull();
    expect([GRecord.getSignInNumYM(2026, 3), GRecord.getResItemCount(Diamond)]).toEqual([7, 10]);
  });
});
