import { expect, test, vi } from 'vitest';
import { GD } from '../../base/define/GD.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../GRecord.ts';
import { ports } from '../ports.ts';
import { type SmallTables, startRecord } from '../testKit.ts';

const { ItemId, ResType, OnMessage } = GD;
const BOX = 900;
const ONE_ROLL_BOX = 901;

const drop = (id: number, resId: number, count: number) => ({
  ...{ id, resType: ResType.Item, type: GD.DropType.One, resId: [resId], per: [count, count] },
});

const tables: SmallTables = {
  CurrencyData: [
    ...[ItemId.Coin, ItemId.Diamond, ItemId.Exp, ItemId.PassPoint, ItemId.giftReward1].map((id) => ({ id })),
    { id: ItemId.Meat, max: 100 },
    { id: BOX, dropId: 10 },
    { id: ONE_ROLL_BOX, dropId: 10, dropOnce: true },
    { id: ItemId.RandomMaze0, dropId: 10 },
  ],
  ExclusiveWeaponData: [{ id: ItemId.Coin }],
  WarehouseData: [{ id: 2, limit: 50 }],
  LevelData: [
    { id: 1, exp: 100, dropMap: 1 },
    { id: 2, exp: 200, dropMap: 2 },
    { id: 3, exp: 0 },
  ],
  DropData: [drop(10, ItemId.Coin, 4), drop(11, ItemId.Diamond, 5), drop(12, BOX, 1)],
  GiftDateData: [
    {
      id: 0,
      startDay: 0,
      endDay: 99_999_999,
      reward1: [
        { type: ResType.Item, id: ItemId.Diamond, count: 30 },
        { type: ResType.Item, id: ItemId.giftReward2, count: 1 },
      ],
    },
  ],
};

function start() {
  const game = startRecord(createTestPlatform(), tables);
  game.events.length = 0;
  return game;
}
const item = (id: number, count: number) => ({ type: ResType.Item, id, count });

test.each([
  ['fits', 60, 0, true, 60, [item(ItemId.Meat, 60)]],
  ['is cut', 120, 0, true, 100, [item(ItemId.Meat, 100)]],
  ['finds a larger warehouse', 200, 2, true, 150, [item(ItemId.Meat, 150)]],
  ['knows no limit', 200, 0, false, 200, [item(ItemId.Meat, 200)]],
])('a gain that %s', (_, count, wareHouseLv, capped, held, gains) => {
  const game = start();
  GRecord.gameRecord.wareHouseLv = wareHouseLv;
  expect(GRecord.addResItem(ItemId.Meat, count, { capped })).toEqual(gains);
  expect(GRecord.getResItemCount(ItemId.Meat)).toBe(held);
  expect(game.take(OnMessage.RefreshItem)).toEqual([[ItemId.Meat]]);
  expect(game.take(OnMessage.ShowGetResToast)).toEqual([[ResType.Item, ItemId.Meat, held]]);
  expect(game.asked('TDUtils.resChange')).toEqual([[GD.GainPath.Game, ItemId.Meat, 0, count, held]]);
});

test('a gain into a full store shows only the balloon of the heroes', () => {
  const game = start();
  const heroMgr = { showResBalloon: vi.fn(), heros: [] };
  ports.HeroManager = { heroMgr };
  GRecord.setResItem(ItemId.Meat, 110, false, false);
  const stored = new Map(game.platform.stored);
  expect(GRecord.addResItem(ItemId.Meat, 5)).toEqual([]);
  expect([heroMgr.showResBalloon.mock.calls, game.events]).toEqual([[[ItemId.Meat]], []]);
  expect([GRecord.getResItemCount(ItemId.Meat), new Map(game.platform.stored)]).toEqual([110, stored]);
});

test.each([Number.NaN, Number.POSITIVE_INFINITY, Number.NEGATIVE_INFINITY, 0, -3, 1e300])(
  'a gain of %s is none, whatever it is of',
  (count) => {
    start();
    const kinds = [ResType.Item, ResType.Hero, ResType.Map, ResType.TimeItem, ResType.ExWeapon];
    const add = (amount: number) => kinds.flatMap((type) => GRecord.addResByParam(type, ItemId.Coin, amount));
    expect(add(8)).toHaveLength(kinds.length);
    const record = GRecord.getRecordString();
    expect(add(count)).toEqual([]);
    GRecord.addResItem(ItemId.giftReward1, count);
    expect(GRecord.getRecordString()).toBe(record);
  },
);

test('experience raises the level step by step and announces the last one', () => {
  const game = start();
  const heard: unknown[] = [];
  const emit = game.events.push.bind(game.events);
  vi.spyOn(game.events, 'push').mockImplementation((entry) => {
    if (entry[0] === OnMessage.TeamLevelUp) heard.push(entry[1], GRecord.getResItemCount(ItemId.Exp));
    return emit(entry);
  });
  expect(GRecord.addResItem(ItemId.Exp, 150)).toEqual([item(ItemId.Exp, 150)]);
  expect([GRecord.getUserLv(), heard, ServerTool.userLv]).toEqual([2, [2, 50], 2]);
  GRecord.addResItem(ItemId.Exp, 149);
  expect([GRecord.getUserLv(), heard.length]).toEqual([2, 2]);
  GRecord.addResItem(ItemId.Exp, 500);
  GRecord.addResItem(ItemId.Exp, 70);
  expect([GRecord.getUserLv(), heard, GRecord.getResItemCount(ItemId.Exp)]).toEqual([3, [2, 50, 3, 0], 0]);
});

test.each([
  ['one after the other', BOX, 3, [item(ItemId.Coin, 12)]],
  ['with one roll for all', ONE_ROLL_BOX, 3, [item(ItemId.Coin, 12)]],
  ['as the level wants it', ItemId.RandomMaze0, 1, [item(ItemId.Diamond, 5)]],
])('boxes open %s', (_, id, count, gains) => {
  const { platform } = start();
  const random = vi.spyOn(platform, 'random');
  expect(GRecord.addResItem(id, count)).toEqual(gains);
  expect([GRecord.getResItemCount(id), random.mock.calls.length]).toEqual([0, id === BOX ? 3 : 1]);
});

test('a box never holds a box, and a broken number of them does not hold up the game', () => {
  start();
  GRecord.setUserLv(2);
  expect(GRecord.addResItem(ItemId.RandomMaze0, 1)).toEqual([]);
  expect(GRecord.addResItem(BOX, 1e15)).toEqual([item(ItemId.Coin, 40_000)]);
  expect(GRecord.addDrop(12, 1, { allowBoxes: true })).toEqual([item(ItemId.Coin, 4)]);
});

test('the first mark of a gift pass brings its rewards, saved in one piece', () => {
  const game = start();
  const set = vi.spyOn(game.platform.storage, 'set');
  const list = [item(ItemId.giftReward1, 1), item(ItemId.Coin, 2)];
  expect(GRecord.addResList(list, { toast: false })).toEqual(list);
  expect(set).toHaveBeenCalledTimes(1);
  expect([GRecord.getResItemCount(ItemId.Diamond), game.events]).toEqual([30, []]);
  const [[view, , init]] = game.asked('GViewTop.loadView') as [[string, null, (view: object) => void]];
  const initViewGetRes = vi.fn();
  init({ initViewGetRes });
  expect([view, initViewGetRes.mock.calls]).toEqual(['ViewGetRes', [[[item(ItemId.Diamond, 30)]]]]);
  GRecord.addRes(list[0]);
  expect([GRecord.getResItemCount(ItemId.Diamond), game.asked('GViewTop.loadView')]).toEqual([30, []]);
});

test.each([
  [5, true, 3, 5],
  [8, true, 0, 8],
  [9, false, 8, 0],
  [0, true, 8, 0],
  [1.5, true, 8, 0],
])('spending %s of 8 diamonds', (count, spent, left, total) => {
  const game = start();
  GRecord.addResItem(ItemId.Diamond, 8, { save: false, toast: false });
  expect(GRecord.reduceResItem(ItemId.Diamond, count)).toBe(spent);
  expect([GRecord.getResItemCount(ItemId.Diamond), GRecord.gameRecord.dc]).toEqual([left, total]);
  expect(game.take(OnMessage.RefreshItem)).toHaveLength(total > 0 ? 1 : 0);
});

test('a fractional gain is stored, stays out of the gain list and logs no error', () => {
  start();
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  expect(GRecord.addResItem(ItemId.Exp, 5.5)).toEqual([]);
  expect(GRecord.getResItemCount(ItemId.Exp)).toBe(5.5);
  expect(error).not.toHaveBeenCalled();
});

test('a set count is a whole number of something that can be owned', () => {
  start();
  for (const count of [-1, 1.5, Number.NaN]) GRecord.setResItem(ItemId.Coin, count);
  GRecord.setResItem(BOX, 3);
  GRecord.setResItem(555, 3);
  expect(GRecord.gameRecord.resItem).toEqual([]);
});

test('maps are counted and spent', () => {
  const game = start();
  expect(GRecord.addResByParam(ResType.Map, 7, 2)).toEqual([{ type: ResType.Map, id: 7, count: 2 }]);
  expect(game.take(OnMessage.ShowGetResToast)).toEqual([[ResType.Map, 7, 2]]);
  expect([GRecord.reduceResMap(7), GRecord.reduceResMap(7, 2), GRecord.getResMapCount(7)]).toEqual([true, false, 1]);
  expect(GRecord.addResByParam(ResType.Map, 1_000_000, 2)).toEqual([]);
});

test('a pass point opens the battle pass', () => {
  start();
  GRecord.addResItem(ItemId.PassPoint, 1);
  expect(GRecord.funcIsUnlock(GD.FuncId.BattlePass)).toBe(true);
});
