import { afterAll, beforeAll, describe, expect, test, vi } from 'vitest';
import { DictManager } from '../../base/data/DictManager.ts';
import { CCD } from '../../base/define/CCD.ts';
import { CD } from '../../base/define/CD.ts';
import { GD } from '../../base/define/GD.ts';
import { getTimeMin } from '../../base/utils/tools/dates.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import type { GameRecord } from '../GameRecord.ts';
import { GRecord } from '../GRecord.ts';
import { takePlay } from '../saving/play.ts';
import { GAME_KEY } from '../saving/save.ts';
import { startRecord } from '../testKit.ts';

const local = (text: string): number => new Date(text.replace(' ', 'T')).getTime();

/** A game that was last played at a moment. */
function startAt(moment: string) {
  const platform = createTestPlatform();
  platform.time = local(moment);
  return startRecord(platform);
}

const zoneBefore = process.env.TZ;
afterAll(() => {
  if (zoneBefore === undefined) delete process.env.TZ;
  else process.env.TZ = zoneBefore;
});

describe.each(['UTC', 'Europe/Berlin', 'America/New_York'])('in %s', (zone) => {
  beforeAll(() => {
    process.env.TZ = zone;
  });

  test('for a year, each day begins at midnight and each week on a Monday, once', () => {
    const { platform } = startAt('2024-01-01 12:00');
    for (let day = 2; day <= 367; day++) {
      const midnight = new Date(2024, 0, day);
      platform.time = midnight.getTime() - 1;
      GRecord.refreshRecordDaily();
      expect([GRecord.checkDayChange(), GRecord.getLoginDay()]).toEqual([false, day - 1]);

      Object.assign(GRecord.gameRecord, { cgDaily: '1', cgWeekly: '1' });
      platform.time++;
      expect([GRecord.checkDayChange(), GRecord.checkMonthChange()]).toEqual([true, midnight.getDate() === 1]);
      GRecord.refreshRecordDaily();
      const { cgDaily, cgWeekly } = GRecord.gameRecord;
      expect([GRecord.getContinuousLoginDay(), cgDaily, cgWeekly], midnight.toString()).toEqual([
        day,
        '',
        midnight.getDay() === 1 ? '' : '1',
      ]);
    }
    expect(GRecord.getPassDay()).toBe(366);
  });

  test.each([
    // The clocks change on Sunday, 10 and 31 March, 27 October and 3 November.
    ['two hours later', '2024-03-09 23:00', '2024-03-10 01:00', 6, false],
    ['after a night', '2024-03-30 23:59', '2024-04-01 00:00', 1, true],
    ['on the next day', '2024-10-27 00:00', '2024-10-28 23:59', 6, true],
    ['on the next day', '2024-11-03 00:00', '2024-11-04 23:59', 6, true],
    ['after a day without play', '2024-03-29 12:00', '2024-03-31 23:59', 1, false],
    ['within the week', '2024-01-01 12:00', '2024-01-04 00:30', 1, false],
    ['weeks later', '2024-01-01 12:00', '2024-01-24 12:00', 1, true],
  ])('whoever comes back %s, from %s to %s', (_, last, now, inRow, isNewWeek) => {
    const { platform } = startAt(last);
    Object.assign(GRecord.gameRecord, { lDay: 9, lcDay: 5, pubBuy: '1' });
    platform.time = local(now);
    GRecord.refreshRecordDaily();
    GRecord.refreshRecordDaily();
    const { lDay, lcDay, pubBuy } = GRecord.gameRecord;
    expect([lDay, lcDay, pubBuy]).toEqual([10, inRow, isNewWeek ? '' : '1']);
  });
});

test('when the clock goes back by hours or is invalid, the record waits and looks again each midnight', () => {
  const { platform } = startAt('2024-05-10 12:00');
  const record = GRecord.getRecordString();
  platform.time = local('2024-05-09 23:59');
  GRecord.refreshRecordDaily();
  expect([GRecord.checkDayChange(), GRecord.getNextDayLastTime()]).toEqual([false, 60_000]);
  platform.time += 60_000;
  GRecord.refreshRecordDaily();
  expect([GRecord.checkDayChange(), GRecord.getRecordString()]).toEqual([false, record]);
  for (const unset of [Number.NaN, -1, 0]) {
    platform.time = unset;
    GRecord.refreshRecordDaily();
    expect([GRecord.checkDayChange(), GRecord.getRecordString()]).toEqual([false, record]);
  }
  platform.time = local('2024-05-11 00:00');
  expect(GRecord.checkDayChange()).toBe(true);
});

test.each([
  ['is played on', (game: ReturnType<typeof startAt>) => void game],
  ['is opened again', (game: ReturnType<typeof startAt>) => void game.restart()],
])('after a clock that was a year ahead, the game that %s goes on from today', (_, open) => {
  const game = startAt('2024-05-10 12:00');
  const right = game.platform.time;
  game.platform.time = local('2025-05-10 12:00');
  GRecord.refreshRecordDaily();
  GRecord.addChestToday();
  GRecord.setAfkBuildingTime(0);
  GRecord.tryHeroOfflineAfk(10);
  GRecord.setExpediteSec(1, ServerTool.secTimeStamp);
  GRecord.updateBountyTime();
  GRecord.addLimitPackTime(1, 100, getTimeMin());
  GRecord.addLimitPackTime(1, 101, -1);
  GRecord.setEnemyRefresh([[1000, -1, ServerTool.secTimeStamp + 60]]);
  GRecord.saveLocalRecord();
  GRecord.saveGameRecord();

  game.platform.time = right;
  takePlay();
  open(game);
  if (GRecord.checkDayChange()) GRecord.refreshRecordDaily();
  expect(takePlay()).toBe(false);
  const [seconds, minutes] = [right / 1000, right / 60_000];
  expect(GRecord.gameRecord).toMatchObject({
    ...{ firstLogin: 20240510, dateTag: 20240510, lDay: 2, chestToday: 1 },
    ...{ afkTime: [right, -1, -1], afkTimeArr: [right], expedSec: [0, seconds], lpTag1: [minutes, -1] },
  });
  game.passDays();
  expect([GRecord.getLoginDay(), GRecord.getChestToday(), GRecord.getAfkBuildingTime(0)]).toEqual([3, 0, 86_400]);
  expect([GRecord.checkBountyUpdate(), GRecord.offlineHasEmptyOrChest()]).toEqual([true, true]);
});

test('a new day is stored and sent in one piece, and reported to analytics', () => {
  const game = startAt('2024-01-01 12:00');
  game.calls.length = 0;
  const set = vi.spyOn(game.platform.storage, 'set');
  game.passDays();
  expect(set.mock.calls.map(([key]) => key)).toEqual([GAME_KEY]);
  expect(game.asked('TDUtils.userSet')).toContainEqual([{ total_login_day: 2, continuous_login_day: 2 }]);
  game.restart();
  expect([GRecord.getDateTag(), GRecord.getLoginDay()]).toEqual([20240102, 2]);
});

test('a new day gives back what the last one used up, and a new week what the last week did', () => {
  const platform = createTestPlatform();
  platform.time = local('2024-01-06 12:00');
  const login = { id: 1, taskId: GD.TaskId.Login, count: 3 };
  const game = startRecord(platform, {
    DailyTaskData: [login],
    WeeklyTaskData: [login],
    DbConstNumber: [{ key: 'PUB_AD_COUNT', value: 4 }],
    NewServerGift: [{ id: 2, wave: 1, limit: 5 }],
  });
  // Each field's value before the reset, after Sunday's reset, and after Monday's where that differs.
  const fields: Partial<Record<keyof GameRecord, readonly unknown[]>> = {
    dailyTask: [
      [4, -1],
      [0, 1],
    ],
    weeklyTask: [
      [4, 1],
      [4, 2],
      [0, 1],
    ],
    dailyTaskR: ['8', ''],
    weeklyTaskR: ['8', '8', ''],
    giftDaily: [[1], []],
    giftWeekly: [[1], [1], []],
    dailyOp: [{ 7: 1 }, {}],
    bountyComplete: [3, 0],
    bountyAd: [2, 0],
    shopResCount: [
      [2, 0, 1],
      [0, 0, 0],
    ],
    pubAdCount: [0, 4],
    pubOToday: [1, 0],
    pubBuy: ['01', '01', ''],
    chBuy: ['01', '01', ''],
    chBuy2: ['01', '01', ''],
    cgDaily: ['1', ''],
    cgWeekly: ['1', '1', ''],
    fg: ['01', '02', '03'],
    fdg: ['010003', '020003', '030003'],
    fpay: ['12', '13'],
    dayCharge: [4.99, 0],
    curCharge: [4.99, 4.99],
    chestToday: [3, 0],
    chestRes: [[1], []],
    limIds: [[5], []],
    limNums: [[9], []],
    campToday: [60, 0],
    actGameCount: [2, 0],
    actGiftCount: [
      [1, 1],
      [0, 1],
    ],
    nsSignIn: [1.5, 2],
    nsDay: [2, 3, 4],
    nsGiftCount: [[1], [0, 0, 5, 0, 0, 0, 0, 0, 0, 0]],
  };
  const column = (day: number) =>
    Object.fromEntries(Object.entries(fields).map(([field, states]) => [field, states[day] ?? states[1]]));
  Object.assign(GRecord.gameRecord, structuredClone(column(0)));
  game.passDays();
  expect(GRecord.gameRecord).toMatchObject(column(1));
  game.passDays();
  expect(GRecord.gameRecord).toMatchObject(column(2));
});

test('a season of the gift pass begins on its first day, one of the battle pass on the day after', () => {
  const platform = createTestPlatform();
  platform.time = local('2024-01-08 12:00');
  const game = startRecord(platform, {
    GiftDateData: [
      { id: 0, startDay: 20240101, endDay: 20240110, version: 1 },
      { id: 1, startDay: 20240111, endDay: 20240114, version: 2 },
      { id: 2, startDay: 20240115, endDay: 20240120, version: 3 },
      { id: 3, startDay: 20240101, endDay: 20250101, version: 9, channel: [CCD.ChannelId.Google] },
    ],
    BattlePassData: [
      { id: 0, startDay: 20240101, endDay: 20240110 },
      { id: 1, startDay: 20240111, endDay: 20240130 },
    ],
  });
  const days = Array.from({ length: 7 }, () => {
    game.passDays();
    return [GRecord.getGiftV(), GRecord.getCurBattlePass()?.id];
  });
  expect(days.map(([gift]) => gift)).toEqual([1, 1, 2, 2, 2, 2, 3]);
  expect(days.map(([, battle]) => battle)).toEqual([0, 0, 0, 1, 1, 1, 1]);
  game.restart();
  expect(GRecord.getGiftV()).toBe(3);
  game.passDays(6);
  expect(GRecord.getCurGiftDate()).toBeNull();
});

test('times are shown in their largest unit, and none is below 0', () => {
  const platform = createTestPlatform();
  platform.time = local('2024-01-01 21:30');
  const texts = {
    lb_minute: 'min',
    lb_hour: 'h',
    lb_day: 'd',
    lb_last_time: '%s left',
    lb_hour_min: '%d:%d',
    ends: 'In %s',
  };
  startRecord(platform, { dict_en_us: Object.entries(texts).map(([key, value]) => ({ key, value })) });
  DictManager.initDictManager(CD.Language.EnUs);
  expect([
    GRecord.getNextDayLastTimeString(),
    GRecord.getNextWeekLastTimeString('ends'),
    GRecord.getLastTimeString(platform.time, platform.time + 3_600_000),
    GRecord.getLastTimeString(platform.time, 0),
  ]).toEqual(['2h left', 'In 6d', '60min left', '0min left']);
  GRecord.gameRecord.onlineSec = 3724;
  GRecord.addOnlineSec();
  expect(GRecord.getOnlineSecStr()).toBe('1:2');
});
