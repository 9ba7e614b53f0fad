import { describe, expect, it } from 'vitest';
import { GD } from '../../../src/base/define/GD.ts';
import type { NewServerBountyData } from '../../../src/base/tables/season.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { MAIN_MAP_ID } from '../../../src/battle/running.ts';
import { ChannelConfig } from '../../../src/online/channel/ChannelConfig.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { gameRecord } from '../../../src/record/live.ts';
import { rowsOf } from '../../../src/record/rowsOf.ts';
import { claimPayback, claimSignIn, openBountyChests } from '../../../src/record/season/newServerRewards.ts';
import { deliverPurchases } from '../../../src/record/shop/delivery.ts';
import { claimFinishedTasks } from '../../../src/record/tasks/boardPages.ts';
import { claimWelcomeBounties, openWelcomePage, takeWelcomePresent } from '../bot/events.ts';
import { returnTo } from '../bot/passes.ts';
import { holdAds } from '../modes/testKit.ts';
import { owned, startPlayer, watchSaves } from '../town/testKit.ts';
import { goTo } from './calendar.ts';

const { FuncId, TaskComplete, TaskId } = GD;
const { Coin, Diamond, Exp, RefineStone } = GD.ItemId;
const BUTTON = 'BtnNewServerActivity';

/** The game starts on 5 January. */
const start = (prepare = () => {}) =>
  startPlayer({
    level: 12,
    map: MAIN_MAP_ID,
    prepare() {
      GRecord.unlockFunc(FuncId.NewServer, false, false);
      prepare();
    },
  });

function finishDailyTasks(): void {
  for (const { taskId, count, param } of rowsOf('DailyTaskData')) GRecord.countTask(taskId, count, param);
  claimFinishedTasks();
}

const payToday = () => deliverPurchases([{ prodId: rowsOf('NewServerGift')[1].prodId, subId: 0 }]);

describe('the thirty days', () => {
  it('begin with the first press, count down, and give no more gifts than are in stock', async () => {
    const bot = await start();
    const ads = holdAds();
    await goTo(bot, 1, 10);
    expect([GRecord.getNewServerDay(), bot.sees(`${BUTTON}/red`)]).toEqual([-1, true]);
    await openWelcomePage(bot, 'gift');
    expect(bot.read('lb_bounty_time')[0]).toMatch(/^29d (15h 00|14h 59)m left/);

    const [coins] = owned(Coin);
    for (let taken = 0; taken < 3; taken++) {
      await bot.tap('gift0/btn_buy');
      ads.pop()?.();
      await returnTo(bot, 'ViewNewServerGift');
    }
    expect([owned(Coin), bot.sees('gift0/btn_buy')]).toEqual([[coins + 600], false]);
  });

  it('sell out in front of the player when an earlier order arrives', async () => {
    const bot = await start();
    await openWelcomePage(bot, 'gift');
    for (let left = rowsOf('NewServerGift')[1].limit; left > 0; left--) payToday();
    await bot.tap('gift1/btn_buy');
    expect(bot.sees('gift1/btn_buy')).toBe(false);
  });

  it('show no ad for a gift that is sold out, even if its last ad ended after the player had come back', async () => {
    const bot = await start();
    const ads = holdAds();
    await openWelcomePage(bot, 'gift');
    for (let left = rowsOf('NewServerGift')[0].limit; left > 1; left--) GRecord.buyNewServerGift(0);
    await bot.tap('gift0/btn_buy');
    await bot.closeAll();
    await openWelcomePage(bot, 'gift');
    await bot.waitFor('gift0/btn_buy');
    ads[0]();
    await returnTo(bot, 'ViewNewServerGift');
    await bot.tap('gift0/btn_buy');
    expect([ads.length, bot.sees('gift0/btn_buy')]).toEqual([1, false]);
  });

  it('give what an ad pays for, also when it ends after the gift was replaced', async () => {
    const bot = await start();
    const ads = holdAds();
    await openWelcomePage(bot, 'gift');
    for (const date of [6, 7]) await goTo(bot, 1, date);
    const [coins] = owned(Coin);
    await bot.tap('gift0/btn_buy');
    await goTo(bot, 1, 8);
    ads[0]();
    expect([bot.sees('gift0'), owned(Coin)]).toEqual([false, [coins + 200]]);
  });

  it('have no button where prices are hidden', async () => {
    const bot = await start(() => stub(ChannelConfig, { hidePayInfo: true }));
    expect(bot.sees(BUTTON)).toBe(false);
  });
});

describe('the sign-in', () => {
  it('gives one present on each of eight days of play, however far apart, and then leaves the hub', async () => {
    const bot = await start();
    await openWelcomePage(bot, 'sign_in');
    const [coins] = owned(Coin);
    const saves = watchSaves();
    await takeWelcomePresent(bot);
    expect([owned(Coin), saves.map(({ nsSignIn }) => nsSignIn)]).toEqual([[coins + 200], [0.5]]);

    for (const [index, date] of [6, 7, 20, 31, 32, 33, 50].entries()) {
      await goTo(bot, 1, date);
      expect(claimSignIn(index + 2), 'a later day').toEqual([]);
      expect([bot.sees(`day${index + 1}_today`), bot.sees('sign_in_red')]).toEqual([true, true]);
      await takeWelcomePresent(bot);
      expect(claimSignIn(index + 1), 'the same day').toEqual([]);
      expect([GRecord.getNewServerSignInDay(), bot.sees('sign_in_red')]).toEqual([index + 1.5, false]);
    }
    await goTo(bot, 1, 51);
    expect([bot.sees('ViewNewServerSignIn/ResBoxRed'), bot.sees('sign_in_red')]).toEqual([false, false]);
    await bot.closeAll();
    await openWelcomePage(bot, 'gift');
    expect(bot.sees('ViewNewServerActivity/btn_sign_in')).toBe(false);
  });
});

describe('the payback', () => {
  it('pays once a day, and only for a payment of that day', async () => {
    const bot = await start();
    await openWelcomePage(bot, 'payback');
    payToday();
    await bot.waitFor('payback0/btn_claim');
    await goTo(bot, 1, 6);
    expect([bot.sees('payback0/btn_go'), claimPayback(0)], "yesterday's payment").toEqual([true, []]);

    const [stones] = owned(RefineStone);
    payToday();
    expect(bot.sees('payback_red')).toBe(true);
    await bot.tap('payback0/btn_claim');
    await returnTo(bot, 'ViewNewServerPayback');
    payToday();
    expect([bot.sees('btn_claim'), bot.sees('payback_red'), claimPayback(1)]).toEqual([false, false, []]);
    expect([owned(RefineStone), bot.read('lb_claimed')]).toEqual([[stones + 5], ['Claimed: 1/15']]);
  });

  it('leads to the gifts', async () => {
    const bot = await start();
    await openWelcomePage(bot, 'payback');
    await bot.tap('payback0/btn_go');
    expect(bot.screens).toEqual(['ViewNewServerActivity', 'ViewNewServerGift']);
  });
});

describe('the bounties', () => {
  it('open day by day, forget what was done for a locked day, and are claimed together', async () => {
    const bot = await start();
    GRecord.countTask(TaskId.Recruit, 8);
    GRecord.countTask(TaskId.OpenChest, 3);
    await openWelcomePage(bot, 'bounty');
    await bot.tap('ViewNewServerBounty/day1');
    expect([bot.sees('day1_lock'), bot.sees('day0_on'), bot.sees('bounty8')]).toEqual([true, true, false]);

    await goTo(bot, 1, 6);
    await bot.tap('ViewNewServerBounty/day1');
    expect(bot.sees('day1_red')).toBe(false);
    GRecord.countTask(TaskId.OpenChest, 3);
    expect(bot.sees('day1_red')).toBe(true);
    const saves = watchSaves();
    await claimWelcomeBounties(bot);
    const claimed = [...gameRecord.nsBountyCount.keys()].filter((id) => gameRecord.nsBountyCount[id] === TaskComplete);
    // Level 12 is also enough for bounty 14, whose day is still locked.
    expect([claimed.filter((id) => id > 0), saves.length]).toEqual([[1, 4, 8], 1]);
    expect([bot.sees('day0_red'), bot.sees('day1_red'), bot.sees('bounty_red')]).toEqual([false, false, false]);
  });

  it.each([
    ['a level', 4, () => GRecord.addResItem(Exp, 1e5)],
    ['points of the task board', 3, finishDailyTasks],
  ])('can be claimed, and mark the button, as soon as %s finished one', async (_, day, finish) => {
    const bot = await start(() => {
      gameRecord.nsDay = day;
      gameRecord.nsSignIn = 0.5;
      const isOpen = ({ taskId, count }: NewServerBountyData) =>
        taskId === TaskId.DailyTaskProgress || (taskId === TaskId.AdvLv && count > 12);
      gameRecord.nsBountyCount = rowsOf('NewServerBountyData').map((row) => (isOpen(row) ? 0 : TaskComplete));
      openBountyChests();
    });
    await openWelcomePage(bot, 'bounty');
    const marks = () => [bot.sees(`${BUTTON}/red`), bot.sees('ViewNewServerBounty/btn_claim')];
    expect(marks()).toEqual([false, false]);
    finish();
    expect(marks()).toEqual([true, true]);
  });

  it('open all chests that their points reach, once, and leave the hub when nothing is left', async () => {
    const bot = await start(() => {
      gameRecord.nsDay = 6;
      gameRecord.nsBountyCount = rowsOf('NewServerBountyData').map(({ id, count }) =>
        id === 30 ? count : TaskComplete,
      );
    });
    await openWelcomePage(bot, 'bounty');
    const [diamonds] = owned(Diamond);
    await claimWelcomeBounties(bot);
    await bot.tap('reward4');
    expect([owned(Diamond), bot.screens.at(-1)]).toEqual([[diamonds + 520], 'ViewChestInfo']);
    await bot.closeAll();
    await openWelcomePage(bot, 'gift');
    expect(bot.sees('ViewNewServerActivity/btn_bounty')).toBe(false);
  });

  it('send the player back to the map when their place is still locked', async () => {
    const bot = await start(() => stub(GRecord, { checkJump: () => false }));
    await openWelcomePage(bot, 'bounty');
    await bot.tap('bounty1/btn_go');
    expect(bot.screens).toEqual([]);
  });
});
