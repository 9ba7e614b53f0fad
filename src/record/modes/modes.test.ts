import { afterAll, beforeAll, expect, test } from 'vitest';
import { GD } from '../../base/define/GD.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { GRecord } from '../GRecord.ts';
import { gameRecord } from '../live.ts';
import { takePlay } from '../saving/play.ts';
import { startRecord } from '../testKit.ts';

const zoneBefore = process.env.TZ;
beforeAll(() => {
  process.env.TZ = 'Europe/Berlin';
});
afterAll(() => {
  if (zoneBefore === undefined) delete process.env.TZ;
  else process.env.TZ = zoneBefore;
});

test.each([
  [0, 0, []],
  [1, 1, [11]],
  [3, 2, [11, 12]],
  [6, 3, [11, 12, 13]],
  [11, 6, [11, 12, 13, 14, 15]],
  [20, 15, [11, 12, 13, 14, 15]],
])('in a new week, the abyss falls from level %i to %i; the highest stays', (before, after, abilities) => {
  const game = startRecord(createTestPlatform());
  for (let level = 0; level < before; level++) GRecord.addChAbyssLv();
  for (const [level, ability] of [11, 12, 13, 14, 15].entries()) GRecord.setChAbility(level, ability);
  GRecord.updateChAbyssTime(40);
  GRecord.addChAbyssBuy(2, 3);
  game.passDays(7);
  expect([GRecord.getChAbyssLv(), GRecord.getChAbyssLvMax(), GRecord.getChAbyssAward()]).toEqual([
    ...[after, before, after - 1],
  ]);
  expect([GRecord.gameRecord.chAbility, GRecord.getChAbyssTime(), GRecord.getChAbyssBuy(2)]).toEqual([abilities, 0, 0]);
});

test('each challenge climbs by itself; the best time belongs to the last level', () => {
  startRecord(createTestPlatform());
  GRecord.addChCoinLv();
  GRecord.addChGuardLv();
  GRecord.addChGuardLv();
  GRecord.addChTowerLv(3);
  const { chLv, chLvMax, chTowerLv, chTowerLvMax } = GRecord.gameRecord;
  expect([chLv, chLvMax, chTowerLv, chTowerLvMax]).toEqual([
    ...[
      [1, 2, 0],
      [1, 2, 0],
      [0, 0, 0, 1],
      [0, 0, 0, 1],
    ],
  ]);
  expect([40, 50, 40, 39].map(GRecord.updateChAbyssTime)).toEqual([true, false, false, true]);
  GRecord.addChAbyssLv();
  expect([GRecord.updateChAbyssTime(99), GRecord.getChAbyssTime()]).toEqual([true, 99]);
});

test.each([
  ['is returned once if the run has not begun', 0, false, 0, 2],
  ['is returned before a new day refills the tickets', 0, false, 1, 2],
  ['is returned, but not refilled as well, if the day changed before the run began', 1, false, 0, 2],
  ['stays spent when the run has begun', 0, true, 0, 1],
])('a ticket %s', (_, daysHeld, hasBegun, days, left) => {
  const HORN = 1;
  const game = startRecord(createTestPlatform(), {
    CurrencyData: [{ id: 0 }, { id: HORN }],
    DailyCurrencyData: [{ id: HORN, limit: 2, recover: 2 }],
  });
  gameRecord.lineage = [[1, 0]];
  GRecord.savingOnce(() => GRecord.holdTicket(GD.ResType.Item, HORN, () => GRecord.reduceResItem(HORN, 1)));
  game.passDays(daysHeld);
  if (hasBegun) GRecord.spendTicket();
  game.platform.time += days * 86_400_000;
  for (const _start of ['first', 'second']) {
    game.restart();
    expect(GRecord.getResItemCount(HORN)).toBe(left);
  }
  const [[, saves]] = gameRecord.lineage;
  expect(saves >= 1, 'counts as play').toBe(hasBegun);
});

test('what belongs to the boss of a day is stored for that day', () => {
  const game = startRecord(createTestPlatform());
  takePlay();
  GRecord.tryRefreshBossCh(5);
  expect(takePlay()).toBe(false);
  for (const damage of [700, Number.NaN, 300]) GRecord.trySetBossChDmgMax(damage);
  expect(takePlay()).toBe(true);
  GRecord.addBossChExtraNum();
  GRecord.saveGameRecord();
  game.restart();
  GRecord.tryRefreshBossCh(5);
  expect([GRecord.getBossChDmgMax(), GRecord.getBossChExtraNum()]).toEqual([700, 1]);
  GRecord.tryRefreshBossCh(6);
  game.restart();
  expect([GRecord.getBossChDmgMax(), GRecord.getBossChExtraNum()]).toEqual([0, 0]);
});

test('the goods of the exchange shops change as the week does, in summer and in winter', () => {
  const { platform } = startRecord(createTestPlatform(), {
    DbConstNumber: [{ key: 'ABYSS_SHOP_WEEK', value: 20240101 }],
  });
  for (let week = -1; week < 60; week++) {
    const monday = new Date(2024, 0, 1 + 7 * week).getTime();
    platform.time = monday;
    expect(GRecord.getChShopWeek()).toBe(week);
    platform.time = monday - 1;
    expect(GRecord.getChShopWeek()).toBe(week - 1);
  }
});
