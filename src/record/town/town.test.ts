import { afterEach, expect, test, vi } from 'vitest';
import { CCD } from '../../base/define/CCD.ts';
import { GD } from '../../base/define/GD.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { GRecord } from '../GRecord.ts';
import { type SmallTables, startRecord } from '../testKit.ts';
import { AshramManager } from './AshramManager.ts';

const { Diamond, Wood } = GD.ItemId;
const { Hero } = GD.ResType;
const [FIRST, QUICK, SLOW, HIDDEN] = [10, 11, 12, 13];
const HOUR = 3_600_000;

const tables: SmallTables = {
  HeroData: [
    { id: FIRST, rare: 0 },
    { id: QUICK, rare: 0 },
    { id: SLOW, rare: 1 },
    { id: HIDDEN, rare: 0, channel: [CCD.ChannelId.Unknown] },
  ],
  CurrencyData: [{ id: Diamond }, { id: Wood, max: 100 }],
  WarehouseData: [{ id: 2, limit: 50 }],
  OfflineAfkData: [1, 2, 3, 4].map((id) => ({ id, oldCost: 10 ** (id - 1) })),
  DbConstArray: Object.entries({
    ASHRAM_UNLOCK_LV: [1, 5, 9],
    ASHRAM_UNLOCK_COST: [0, 100, 200],
    ASHRAM_TIME: [600, 1800],
    ASHRAM_MAX: [4, 3],
  }).map(([key, value]) => ({ key, value })),
};

function start() {
  const game = startRecord(createTestPlatform(), tables);
  for (const hero of [QUICK, SLOW, HIDDEN]) GRecord.addHeroExp(hero, 1, { toast: false });
  game.calls.length = 0;
  return game;
}

const zoneBefore = process.env.TZ;
afterEach(() => {
  if (zoneBefore === undefined) delete process.env.TZ;
  else process.env.TZ = zoneBefore;
});

test.each([
  ['keeps what the next piece has begun with', 25, 2, 300],
  ['holds only so many, and then begins anew', 1000, 4, 0],
])('a place of the ashram %s', (_, minutes, count, rest) => {
  const game = start();
  expect([QUICK, QUICK, SLOW].map((hero) => AshramManager.autoSetAshramHero(hero))).toEqual([0, -1, -1]);
  expect(AshramManager.getAshramReward(0)).toEqual([]);
  game.platform.time += minutes * 60_000;
  expect(AshramManager.checkHeroAshramRewardFull(QUICK)).toBe(count === 4);

  const set = vi.spyOn(game.platform.storage, 'set');
  const gained = [{ type: Hero, id: QUICK, count: 1 }];
  expect(AshramManager.getAshramReward(0, true, gained)).toEqual([{ type: Hero, id: QUICK, count: 1 + count }]);
  expect(set).toHaveBeenCalledTimes(1);
  game.restart();
  expect([GRecord.getHeroExp(QUICK), GRecord.getAshramTime(0), AshramManager.getAshramReward(0)]).toEqual([
    ...[1 + count, rest, []],
  ]);
});

test('while the clock is behind, nothing is gathered and nothing taken away', () => {
  const game = start();
  AshramManager.autoSetAshramHero(QUICK);
  GRecord.setAfkBuildingTime(2);
  game.platform.time -= 365 * 24 * HOUR;
  expect([GRecord.getAshramTime(0), GRecord.getAfkBuildingTime(2), GRecord.getAfkBuildingTime(0)]).toEqual([0, 0, 0]);
  expect([AshramManager.getAshramReward(0), GRecord.getHeroExp(QUICK)]).toEqual([[], 1]);
});

test('places of the ashram are bought one after the other', () => {
  const game = start();
  const buy = () => [AshramManager.addAshramLv(), GRecord.getAshramLv(), GRecord.getResItemCount(Diamond)];
  GRecord.setResItem(Diamond, 150);
  expect(buy()).toEqual([false, 1, 150]);
  GRecord.setUserLv(9);
  const set = vi.spyOn(game.platform.storage, 'set');
  expect([buy(), set.mock.calls.length]).toEqual([[true, 2, 50], 1]);
  expect(buy()).toEqual([false, 2, 50]);
  GRecord.setResItem(Diamond, 200);
  expect([buy(), buy()]).toEqual([
    [true, 3, 0],
    [false, 3, 0],
  ]);
  expect(game.asked('GViewTop.showDictToast').flat()).toEqual([
    ...['toast_user_lv_not_enough', 'toast_ashram_add_lv', 'toast_ashram_add_lv'],
  ]);
  expect(game.asked('GViewTop.itemNotEnough')).toEqual([[Diamond, 200]]);
});

test('heroes that the build does not have leave the ashram', () => {
  start();
  GRecord.addAshramLv();
  GRecord.addAshramLv();
  for (const hero of [QUICK, HIDDEN, SLOW]) AshramManager.autoSetAshramHero(hero);
  GRecord.addAshramTime(0, HOUR);
  GRecord.addAshramTime(2, HOUR);
  GRecord.checkAllAshramHero();
  expect(GRecord.getAllAshramHero()).toEqual([QUICK, -1, SLOW, -1]);
  expect(AshramManager.checkAshramAllSelectedHeroesRewardIsFull()).toBe(false);
  AshramManager.removeAshramHero(2);
  expect(AshramManager.checkAshramAllSelectedHeroesRewardIsFull()).toBe(true);
});

test('heroes on dispatch find a chest after eight hours', () => {
  const { platform } = start();
  expect(GRecord.offlineHasEmptyOrChest()).toBe(true);
  expect([QUICK, SLOW].map(GRecord.tryHeroOfflineAfk)).toEqual([true, false]);
  GRecord.unlockNewOfflineAfk();
  GRecord.unlockNewOfflineAfk();
  expect([QUICK, SLOW].map(GRecord.tryHeroOfflineAfk)).toEqual([false, true]);
  expect([GRecord.offlineHasEmptyOrChest(), GRecord.tryHeroOfflineAfk(FIRST)]).toEqual([true, true]);

  platform.time += 8 * HOUR - 1;
  expect(GRecord.offlineHasEmptyOrChest()).toBe(false);
  platform.time++;
  expect(GRecord.offlineHasEmptyOrChest()).toBe(true);
  for (const hero of GRecord.getAllOwnHeroId()) GRecord.removeHeroOfflineAfk(hero);
  expect(GRecord.getOfflineAfkIdArray()).toEqual(Array(10).fill(-1));
});

test('places for dispatch that were bought at older prices are paid back once', () => {
  const game = start();
  Object.assign(GRecord.gameRecord, { afkIndex: 3, afkIdArr: [QUICK, SLOW], afkTimeArr: [1, 1] });
  expect(GRecord.offlineAfkNeedReset()).toBe(true);
  const set = vi.spyOn(game.platform.storage, 'set');
  GRecord.checkOfflineAfkReset();
  expect(set).toHaveBeenCalledTimes(1);
  game.restart();
  GRecord.unlockNewOfflineAfk();
  GRecord.checkOfflineAfkReset();
  expect([GRecord.getResItemCount(Diamond), GRecord.getOfflineAfkIndexMax()]).toEqual([1110, 1]);
  expect([GRecord.offlineAfkNeedReset(), GRecord.getOfflineAfkIdArray()]).toEqual([false, [-1, -1]]);
});

test.each([
  [2024, 2, 30],
  [2024, 9, 26],
])('bounties change at the same hours when the clocks do (%i, %i, %i)', (year, month, day) => {
  process.env.TZ = 'Europe/Berlin';
  const { platform } = start();
  const hours: number[] = [];
  const end = new Date(year, month, day + 3).getTime();
  for (platform.time = new Date(year, month, day).getTime(); platform.time < end; platform.time += HOUR / 4) {
    if (!GRecord.checkBountyUpdate()) continue;
    const now = new Date(platform.time);
    hours.push(now.getHours() + now.getMinutes() / 60);
    GRecord.updateBountyTime();
  }
  expect(hours).toEqual([0, 6, 12, 18, 0, 6, 12, 18, 0, 6, 12, 18]);
  platform.time = end - 61_500;
  expect(GRecord.getBountyCD()).toBe(61);
});

test('a bounty that is done leaves its place, the others stay', () => {
  start();
  const award = { type: GD.ResType.Item, id: Wood, count: 7 };
  for (const place of [0, 3]) GRecord.setBountyTask(place, 12);
  GRecord.setBountyAward(1, award);
  expect([0, 1, 2].map(GRecord.getBountyAward)).toEqual([null, award, null]);
  GRecord.setBountyCur(3);
  GRecord.addBountyProgress(5);
  GRecord.bountyTaskComplete();
  const { bountyTask, bountyCur, bountyProgress, bountyComplete } = GRecord.gameRecord;
  expect([bountyTask, bountyCur, bountyProgress, bountyComplete]).toEqual([[12, -1, -1, -1], -1, 0, 1]);
});

test('a larger warehouse raises the capacity at once', () => {
  const game = start();
  const room = () => GRecord.addResItem(Wood, 500, { save: false, toast: false }).map(({ count }) => count);
  expect([room(), room()]).toEqual([[100], []]);
  game.events.length = 0;
  GRecord.setWareHouseLv(2);
  expect([game.take(GD.OnMessage.RefreshItem).flat(), room()]).toEqual([[10, 11, 12], [50]]);
});
