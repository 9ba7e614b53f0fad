import { describe, expect, it } from 'vitest';
import { WORLD_PORTAL } from '../../../content/tables/kit/fieldMaps.ts';
import { DBManager } from '../../../src/base/data/DBManager.ts';
import { DbHelper } from '../../../src/base/data/DbHelper.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { EnemyManager } from '../../../src/battle/enemies/EnemyManager.ts';
import { game } from '../../../src/battle/running.ts';
import { FRAME } from '../../../src/dev/startGame.ts';
import { engine, type Point } from '../../../src/engine/index.ts';
import { ChannelConfig } from '../../../src/online/channel/ChannelConfig.ts';
import { ServerTool } from '../../../src/online/server/ServerTool.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { gameRecord } from '../../../src/record/live.ts';
import { DAILY_PAGE, WEEKLY_PAGE } from '../../../src/record/tasks/boardPages.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { BOUNTY_SLOTS, rewardsOf, rollOffers } from '../../../src/tasks/bounties/offers.ts';
import type { Bot } from '../bot/Bot.ts';
import { clearTaskBoard, tendBounties } from '../bot/boards.ts';
import { findObject } from '../bot/objects.ts';
import { findShown, middleOf } from '../bot/sight.ts';
import { DAY, HOUR, owned, shiftClock, startPlayer, watchSaves } from '../town/testKit.ts';

const { FuncId, ItemId, TaskComplete, TaskId } = GD;

async function openBoard(
  button: 'BtnTask' | 'BtnBountyTask',
  prepare = () => {},
  items = {},
  map = 1000,
): Promise<Bot> {
  const bot = await startPlayer({
    map,
    items,
    prepare() {
      for (const func of [FuncId.Task, FuncId.BountyTask]) GRecord.unlockFunc(func, false, false);
      prepare();
    },
  });
  await bot.tap(button);
  await bot.followLesson();
  return bot;
}

/** Moves the clock to a moment after the next midnight that begins one of these days of the week. */
async function passMidnight(bot: Bot, weekdays: readonly number[]): Promise<void> {
  const next = new Date(ServerTool.timestamp);
  do next.setHours(24, 0, 1, 0);
  while (!weekdays.includes(next.getDay()));
  shiftClock(next.getTime() - ServerTool.timestamp);
  await bot.wait(2.5);
}

describe('the task board', () => {
  const listed = () =>
    findShown('ViewTask/list_content')[0]
      .children.filter(({ active }) => active)
      .sort((one, other) => other.y - one.y)
      .map(({ name }) => name);

  it('lists finished tasks first, and pays the chests of both pages once and in one save', async () => {
    const bot = await openBoard('BtnTask', () => {
      gameRecord.dailyTask = [TaskComplete, 20, TaskComplete, 3];
      gameRecord.weeklyTask = [5, 750];
    });
    expect(game.isPause).toBe(true);
    expect(listed().slice(0, 3)).toEqual(['task3', 'task1', 'task4']);
    expect(bot.read('task1')).toContain('20/150');

    await bot.tap('ViewTask/reward1');
    expect(bot.screens.at(-1)).toBe('ViewChestInfo');
    engine.visibleSize = { width: 720, height: 1400 };
    await bot.wait(FRAME);
    expect(bot.screens.at(-1)).toBe('ViewTask');

    await bot.tap('ViewTask/btn_claim');
    expect([DAILY_PAGE.points(), WEEKLY_PAGE.points()]).toEqual([30, 26]);
    const [diamonds] = owned(ItemId.Diamond);
    const saves = watchSaves();
    await clearTaskBoard(bot);
    await bot.tap('ViewTask/reward0');
    await bot.close();
    expect(owned(ItemId.Diamond)).toEqual([diamonds + 40]);
    expect(saves).toHaveLength(1);
    expect(bot.sees('ViewTask/red')).toBe(false);

    await bot.tap('ViewTask/btn_go');
    expect([bot.screens, game.isPause, bot.sees('BtnTask/red')]).toEqual([[], false, false]);
  });

  it.each([
    ['the nearest foe', 0, () => EnemyManager.enemys.map(({ node }) => node)],
    ['the way out of the town', 1000, () => [findObject(WORLD_PORTAL)?.node]],
  ])('shows %s when the player goes off to beat some foes', async (_, map, wanted) => {
    const bot = await openBoard('BtnTask', () => {}, {}, map);
    const places: Point[] = [];
    stub(game, { glanceAt: (place) => void places.push(place) });
    await bot.tap('task1/btn_go');
    expect(bot.screens).toEqual([]);
    expect(places).toHaveLength(1);
    expect(wanted()).toContain(places[0]);
  });

  it('starts the day over at midnight and the week on Monday, while it is open', async () => {
    const bot = await openBoard('BtnTask');
    const claimSome = () => {
      gameRecord.dailyTask = [TaskComplete, TaskComplete];
      gameRecord.weeklyTask = [TaskComplete, TaskComplete];
      GRecord.countTask(TaskId.CollectRes);
    };
    const points = () => bot.read('ViewTask/panel').find((text) => /^\d+$/.test(text));
    await passMidnight(bot, [1]);
    claimSome();
    await bot.wait(2);
    expect(points()).toBe('20');

    await passMidnight(bot, [2]);
    expect([points(), listed()[0], bot.sees('task0/btn_claim')]).toEqual(['0', 'task0', true]);
    await bot.tap('ViewTask/tab1');
    expect([points(), bot.sees('ViewTask/tab1/red')]).toEqual(['26', true]);

    await passMidnight(bot, [1]);
    expect([points(), bot.sees('ViewTask/tab1/red')]).toEqual(['0', false]);
  });

  it('leaves out the rows of other channels without changing the tables', async () => {
    await startPlayer({});
    stub(ChannelConfig, { channel: -1 });
    expect([DAILY_PAGE.tasks(), WEEKLY_PAGE.chests()]).toEqual([[], []]);
    expect(DBManager.getWeeklyTaskRewardData(0)).not.toBeNull();
  });
});

describe('the bounty board', () => {
  const offers = () => BOUNTY_SLOTS.map((slot) => [GRecord.getBountyTask(slot), rewardsOf(slot)]);
  const finishBounty = () => {
    const bounty = DBManager.getBountyTaskData(GRecord.getBountyTask(GRecord.getBountyCur()));
    if (bounty) GRecord.countTask(bounty.taskId, bounty.count, bounty.param);
  };

  it('pays two bounties a day, and takes new ones after midnight while it is open', async () => {
    const bot = await openBoard('BtnBountyTask');
    expect(new Set(gameRecord.bountyTask).size).toBe(3);
    await tendBounties(bot);
    expect(findShown('ViewBountyTask/mask')).toHaveLength(2);

    for (const claimed of [1, 2]) {
      const [{ id, count }] = rewardsOf(0);
      const [before] = owned(id);
      finishBounty();
      await tendBounties(bot);
      expect(owned(id)[0]).toBeGreaterThanOrEqual(before + count);
      expect(DAILY_PAGE.counterOf(DAILY_PAGE.tasks()[9])).toBe(claimed);
    }
    await bot.tapAt(middleOf(await bot.waitFor('bounty1/btn_accept')));
    expect([GRecord.getBountyCur(), bot.sees('BtnBountyTask/red')]).toEqual([-1, false]);

    await passMidnight(bot, [0, 1, 2, 3, 4, 5, 6]);
    expect([bot.sees('ViewBountyTask/mask'), bot.read('ViewBountyTask/lb_count')]).toEqual([false, ['Left today: 2']]);
    await bot.closeAll();
    expect(bot.sees('BtnBountyTask/red')).toBe(true);
  });

  it('keeps the accepted bounty through every refresh, and forgets its progress when it is given up', async () => {
    const bot = await openBoard('BtnBountyTask');
    await bot.tap('bounty1/btn_accept');
    GRecord.addBountyProgress(1);
    const before = offers();
    const saves = watchSaves();
    shiftClock(DAY + 6 * HOUR);
    await bot.wait(3);
    const settled = saves.length;
    await bot.wait(1);
    expect(saves).toHaveLength(settled);
    expect(offers()).not.toEqual(before);
    expect([offers()[1], GRecord.getBountyProgress()]).toEqual([before[1], 1]);

    await bot.tap('bounty1/btn_give_up');
    await bot.tap('ViewConfirm/btn_confirm');
    expect([GRecord.getBountyCur(), GRecord.getBountyProgress(), offers()[1]]).toEqual([-1, 0, before[1]]);
  });

  it('sells new offers for a ticket, then diamonds, and three times for an ad', async () => {
    const purse = [ItemId.RefreshTicket2, ItemId.Diamond];
    const bot = await openBoard('BtnBountyTask', undefined, { [purse[0]]: 1, [purse[1]]: 15 });
    stub(GViewTop, { showRewardAd: (_key, watched) => watched?.() });
    const { bountyTime } = gameRecord;
    const refresh = async (button: string) => {
      const before = JSON.stringify(offers());
      await bot.tap('ViewBountyTask/btn_refresh');
      await bot.wait(0.4);
      await bot.tapAt(middleOf(await bot.waitFor(`ViewBountyRefresh/${button}`)));
      while (bot.screens.length > 1) await bot.close();
      return [JSON.stringify(offers()) !== before, ...owned(...purse)];
    };
    expect(await refresh('btn_pay')).toEqual([true, 0, 15]);
    expect(await refresh('btn_pay')).toEqual([true, 0, 5]);
    expect(await refresh('btn_pay')).toEqual([false, 0, 5]);
    for (const isSold of [true, true, true, false]) expect(await refresh('btn_ad')).toEqual([isSold, 0, 5]);
    expect(gameRecord.bountyTime).toBe(bountyTime);
  });

  it('sells no new offers to whoever still looks at the price when they come by themselves', async () => {
    const bot = await openBoard('BtnBountyTask', undefined, { [ItemId.RefreshTicket2]: 1 });
    await bot.tap('ViewBountyTask/btn_refresh');
    await bot.waitFor('ViewBountyRefresh');
    const before = offers();
    shiftClock(6 * HOUR);
    await bot.wait(1);
    await bot.tapIfShown('ViewBountyRefresh/btn_pay');
    expect([offers(), owned(ItemId.RefreshTicket2)]).toEqual([expect.not.arrayContaining(before), [1]]);
  });

  it('sells no new offers once the last bounty of the day is claimed', async () => {
    const bot = await openBoard('BtnBountyTask', () => Object.assign(gameRecord, { bountyComplete: 2 }));
    await bot.tap('ViewBountyTask/btn_refresh');
    await bot.wait(0.4);
    expect([bot.screens, bot.read('GViewTop').includes('None left today')]).toEqual([['ViewBountyTask'], true]);
  });

  it.each([
    { task: 5, latest: 0 },
    { task: 29, latest: 29 },
    { task: 9999, latest: 9999 },
    { task: 61, latest: 9999 },
  ])('at main task $task offers bounties up to $latest', async ({ task, latest }) => {
    await startPlayer({ prepare: () => GRecord.setMainTask(task, 0, 0, 0) });
    const needs = Array.from({ length: 150 }, () => {
      rollOffers();
      return gameRecord.bountyTask.map((id) => DBManager.getBountyTaskData(id)?.mainId ?? 0);
    });
    expect(Math.max(...needs.flat())).toBe(latest);
  });

  it('shows a slot without a candidate as empty', async () => {
    const bot = await openBoard('BtnBountyTask');
    await bot.tap('bounty0/btn_accept');
    finishBounty();
    stub(DbHelper, { getConstArray: () => [0, 0, 0, 0, 1] });
    await bot.tap('bounty0/btn_claim');
    expect([bot.sees('bounty0/empty'), bot.sees('bounty0/btn_accept')]).toEqual([true, false]);
  });
});
