import { expect, test, vi } from 'vitest';
import { CCD } from '../../base/define/CCD.ts';
import { CD } from '../../base/define/CD.ts';
import { GD } from '../../base/define/GD.ts';
import { stub } from '../../base/testStubs.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../GRecord.ts';
import { type SmallTables, startRecord } from '../testKit.ts';
import { deliverPurchases } from './delivery.ts';

const { OnMessage, TaskId } = GD;

/** A game whose host receives the payment reports. */
function startWithHost(tables?: SmallTables) {
  const jsAppFlyerEvent = vi.fn();
  const game = startRecord(createTestPlatform({ host: { jsAppFlyerEvent } }), tables);
  stub(ChannelConfig, { platform: CD.PlatformType.Bramor });
  return { game, reported: () => jsAppFlyerEvent.mock.calls.map(([event]) => event) };
}

const totals = () => [GRecord.getTotalCharge(), GRecord.getCurCharge(), GRecord.getDayCharge()];

test('payments add up to the cent, for the day and for good', () => {
  const charge = { id: 0, taskId: TaskId.Charge, count: 9 };
  const { game, reported } = startWithHost({ DailyTaskData: [charge] });
  game.events.length = 0;
  GRecord.addTotalCharge(4.99);
  expect(game.events.map(([event]) => event)).toEqual([
    OnMessage.RefreshDailyTask,
    OnMessage.RefreshBtnVIPShop,
    OnMessage.RefreshNewServerPaybackBtn,
    OnMessage.RefreshFirstPay,
  ]);
  GRecord.addTotalCharge(4.99);
  expect(totals()).toEqual([9.98, 9.98, 9.98]);
  expect(game.asked('TDUtils.userSet').at(-1)).toEqual([{ total_pay_num: 2, total_pay_amount: 9.98 }]);
  game.passDays();
  // 100 * 0.29 is a little less than 29 in floating point.
  for (const amount of [0.29, Number.NaN, Number.POSITIVE_INFINITY]) GRecord.addTotalCharge(amount);
  expect([...totals(), GRecord.getChargeCount(), GRecord.getDailyTaskCount(charge)]).toEqual([
    10.27, 10.27, 0.29, 3, 1,
  ]);
  expect(reported()).toEqual(['sum_4', 'sum_5']);
});

test('a first purchase unlocks a day, and each day after it another, up to the third', () => {
  const { game, reported } = startWithHost();
  const unlocked = () => [0, 1, 2].map(GRecord.getFirstDiscountGiftMax);
  GRecord.buyCurFirstDiscountGift(1);
  GRecord.buyCurFirstDiscountGift(1);
  GRecord.addCurFirstDiscountGift(1);
  expect(unlocked()).toEqual([0, 1, 0]);
  game.passDays();
  GRecord.addCurFirstDiscountGift(1);
  expect([unlocked(), GRecord.getFirstDisExtraGiftMax()]).toEqual([[0, 2, 0], true]);
  GRecord.buyCurFirstDiscountGift(0);
  GRecord.buyCurFirstDiscountGift(2);
  for (let day = 0; day < 3; day++) game.passDays();
  game.restart();
  expect([unlocked(), GRecord.getFirstDisExtraGiftMax()]).toEqual([[3, 3, 3], false]);
  expect([[0, 1, 2].map(GRecord.getCurFirstDiscountGift), reported()]).toEqual([[0, 2, 0], ['first_charge']]);
});

test('the first-pay offer opens once enough was paid, whatever for', () => {
  const game = startRecord(createTestPlatform());
  ChannelConfig.getPrice = (product) => (product === 5 ? 6 : 30);
  GRecord.addTotalCharge(5.99);
  expect([GRecord.checkTotalCharge(5), GRecord.getFirstPayGiftMax()]).toEqual([false, 0]);
  GRecord.addTotalCharge(0.01);
  game.events.length = 0;
  expect([5, 5, 7].map((product) => GRecord.checkTotalCharge(product))).toEqual([true, true, false]);
  expect([GRecord.getFirstPayGiftMax(), game.take(OnMessage.RefreshFirstPay)]).toEqual([1, [[]]]);
  for (let day = 0; day < 4; day++) game.passDays();
  expect([GRecord.getFirstPayGiftMax(), game.take(OnMessage.RefreshFirstPay)]).toEqual([3, [[], [], [], []]]);
});

test.each([
  ['more than were taken', { adCount: 2 }, true],
  ['all taken', { adCount: 1 }, false],
  ['none', {}, false],
  ['for a higher level', { adCount: 2, level: 2 }, false],
  ['in another build', { adCount: 2, channel: [CCD.ChannelId.Google] }, false],
])('supplies for an ad: %s', (_, columns, waits) => {
  const game = startRecord(createTestPlatform(), { ShopResData: [{ id: 3, ...columns }] });
  GRecord.addShopResCount(3);
  expect(GRecord.checkShopSupplyAdRed()).toBe(waits);
  game.passDays();
  expect([GRecord.getShopResCount(3), GRecord.gameRecord.shopResCount]).toEqual([0, [0, 0, 0, 0]]);
});

test('packs of the day and of the week are sold again when these are over', () => {
  const game = startRecord(createTestPlatform());
  const counts = () => [
    GRecord.getDailyChargeGift(6),
    GRecord.getWeeklyChargeGift(6),
    GRecord.isDailyOptionalOpened(8),
  ];
  for (const buy of [GRecord.addDailyChargeGift, GRecord.addWeeklyChargeGift, GRecord.setDailyOptionalOpened]) {
    buy(6);
    buy(8);
  }
  expect(counts()).toEqual([1, 1, true]);
  game.passDays();
  expect(counts()).toEqual([0, 1, false]);
  game.passDays(6);
  expect(counts()).toEqual([0, 0, false]);
});

test.each([-1, 1.5, Number.NaN, 2 ** 28])('an order for pack %s, which is none, leaves the others alone', (id) => {
  startRecord(createTestPlatform());
  GRecord.addDailyChargeGift(6);
  const { cgDaily } = GRecord.gameRecord;
  GRecord.addDailyChargeGift(id);
  expect([GRecord.gameRecord.cgDaily, GRecord.getDailyTaskReward({ group: id })]).toEqual([cgDaily, false]);
});

test('each limited pack has a window of its own, if any', () => {
  const game = startRecord(createTestPlatform());
  const packs = [
    [0, 2],
    [5, 7],
    [1, 104],
    [2, 114],
    [4, 5],
  ] as const;
  const windows = () => packs.map(([type, id]) => GRecord.getLimitPackTime(type, id));
  expect(windows()).toEqual([null, null, null, null, null]);
  for (const [index, [type, id]] of packs.entries()) GRecord.addLimitPackTime(type, id, 100 + index);
  GRecord.addLimitPackTime(5, 7, -1);
  GRecord.saveGameRecord();
  game.restart();
  expect([windows(), GRecord.getLimitPackTime(0, 1)]).toEqual([[100, -1, 102, 103, null], null]);
  expect(GRecord.gameRecord.lpTag1).toEqual([null, null, null, null, 102]);
});

test('an order that is listed again is delivered no second time, however many came before', () => {
  startRecord(createTestPlatform());
  const deliver = (order: number) =>
    deliverPurchases([{ prodId: 'charge_fix', subId: 1, order: { id: String(order), finish() {} } }]);
  for (let order = 0; order < 300; order++) deliver(order);
  deliver(299);
  expect(GRecord.getTotalCharge()).toBe(300);
});
