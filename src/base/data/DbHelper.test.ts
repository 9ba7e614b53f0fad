/*
 * Rolls drops and runs lookups through DbHelper on a small design database that is built in
 * memory. The rows go into DBManager once, before the tests, and DbHelper reads them from there.
 * The test platform stays within reach because the roll tests replace its random source, which
 * makes each result predictable. Tables, platform and the silenced error log are shared by the
 * tests.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { startEngine } from '../../engine/index.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import type { CCD } from '../define/CCD.ts';
import { GD } from '../define/GD.ts';
import { ports } from '../ports.ts';
import { stub } from '../testStubs.ts';
import { DBManager, type DesignAsset } from './DBManager.ts';
import { DbHelper } from './DbHelper.ts';

const { ResType, DropType } = GD;
/**
 * In a Weight drop, `per` holds one weight for each id; in a One drop it holds the lowest and
 * highest count, so [7] with [3, 5] gives three to five of item 7.
 */
const drop = (id: number, resType: number, type: number, resId: number[], per: number[]) => ({
  ...{ id, resType, type, resId, per },
});
/**
 * Drop 3 has weight 0 on id 2, so it leads to drop 1. Drop 4 leads to drop 3 and so needs a second
 * redirection. Drop 200 holds a hero but is not among the drops that DbHelper filters.
 */
const tables: Record<string, Record<string, unknown>[]> = {
  DropData: [
    drop(1, ResType.Item, DropType.Weight, [4, -1], [1, 1]),
    drop(2, ResType.Item, DropType.One, [7], [3, 5]),
    drop(3, ResType.GameDrop, DropType.Weight, [2, 1], [0, 1]),
    drop(4, ResType.GameDrop, DropType.Weight, [3], [1]),
    drop(100, ResType.Hero, DropType.Weight, [10, 20, 30], [1, 1, 1]),
    drop(710, ResType.TreeEquip, DropType.Weight, [501, 502], [1, 1]),
    drop(200, ResType.Hero, DropType.Weight, [20], [1]),
  ],
  HeroData: [
    { id: 10, channel: [0, 1], isPV: false },
    { id: 20, channel: [1], isPV: true },
    { id: 30, channel: [0], isPV: true },
  ],
  TreeEquipData: [
    { id: 501, heroId: 20 },
    { id: 502, heroId: 30 },
  ],
  CurrencyData: [{ id: 0, name: 'coin' }],
  ExclusiveWeaponData: [{ id: 10, name: 'ladle' }],
  BuildingAFKData: [{ id: 101, bdType: 1, lv: 2 }],
  DbConstNumber: [{ key: 'EXPEDITE', value: null }],
  DbConstArray: [
    { key: 'EQP_DEC_ID', value: [20] },
    { key: 'REMAINS_EQP_DEC_ID', value: [80] },
    { key: 'TREE_EQP_DEC_COUNT', value: [5] },
  ],
};
const asset: DesignAsset = Object.fromEntries(
  Object.entries(tables).map(([name, rows]) => {
    // Constants are found by name, other rows by number.
    const key = name.startsWith('DbConst') ? 'key' : 'id';
    return [name, { ExportKey: { name: key, type: key === 'id' ? 0 : 1 }, ExportFunctions: [], ExportDatas: rows }];
  }),
);

const platform = createTestPlatform();
const log = vi.spyOn(console, 'error').mockImplementation(() => {});
beforeAll(() => {
  startEngine(platform);
  DBManager.initDatabase(asset);
});
afterAll(() => DBManager.releaseSelectedDb(...Object.keys(asset)));

/** Everything that a drop can give, as the random source goes from 0 to 1. */
function outcomes(id: number) {
  // A set keeps the order of first appearance, so expected lists follow the rising random value:
  // for drop 1, item 4 comes before nothing.
  const found = new Set<string>();
  // Sixty steps divide evenly among two or three equal weights, and the value stops at 59/60,
  // short of 1.
  for (let i = 0; i < 60; i++) {
    platform.random = () => i / 60;
    const result = DbHelper.getDrop(id);
    found.add(result ? `${result.type}:${result.id}x${result.count}` : 'nothing');
  }
  return [...found];
}

test.each([
  ['one of its entries, or nothing', 1, ['0:4x1', 'nothing']],
  ['a count between its bounds', 2, ['0:7x3', '0:7x4', '0:7x5']],
  ['what another drop gives', 3, ['0:4x1', 'nothing']],
  ['nothing after two detours', 4, ['nothing']],
  ['nothing without a row', 5, ['nothing']],
])('a box gives %s', (_, id, expected) => {
  expect(outcomes(id)).toEqual(expected);
});

test('a second detour and an entry for nothing are told', () => {
  // The sweeps above have already logged these same messages many times.
  log.mockClear();
  DbHelper.getDrop(4);
  // With weights [1, 1], 0.9 falls in the second half and picks the id -1.
  platform.random = () => 0.9;
  DbHelper.getDrop(1);
  expect(log.mock.calls.map((line) => line.at(-1))).toEqual(['double tran drop!!!', '(-1) is not natural number!!!']);
});

// Hero 10 has `isPV: false`, so it drops out once `isPV()` is true. Fruits follow their hero: 502
// belongs to hero 30, who is only on channel 0, and 501 to hero 20, who is only on channel 1.
test.each([
  ['channel 0', 0, false, ['1:10x1', '1:30x1'], ['3:502x1']],
  ['channel 0 under review', 0, true, ['1:30x1'], ['3:502x1']],
  ['channel 1', 1, false, ['1:10x1', '1:20x1'], ['3:501x1']],
])('heroes and their fruits come out of boxes where they are offered: %s', (_, channel, isPV, heroes, fruits) => {
  stub(ports.ChannelConfig, { channel: channel as CCD.ChannelId, isPV: () => isPV });
  // Drop 200 gives hero 20 even on channel 0, as its id is in neither filtered list.
  expect([outcomes(100), outcomes(710), outcomes(200)]).toEqual([heroes, fruits, ['1:20x1']]);
});

test('lookups answer without a row, too', () => {
  // The first key has a row with a null value, the second has no row; both end as 0.
  expect([DbHelper.getConstNumber('EXPEDITE'), DbHelper.getConstNumber('TIPS_COUNT')]).toEqual([0, 0]);
  expect(DbHelper.getConstArray('PUB_LIST')).toEqual([]);
  // Item has no decompose lists of its own and falls back to those of RemainsEquip, hence the
  // second 80.
  expect(
    [ResType.Equip, ResType.RemainsEquip, ResType.Item].map((kind) => DbHelper.getEquipDecompose(kind)[0]),
  ).toEqual([20, 80, 80]);
  expect(DbHelper.getEquipDecomposeCount(ResType.TreeEquip)).toEqual([5]);
  expect([DbHelper.getAfkData(1, 2)?.id, DbHelper.getAfkData(1, 3)]).toEqual([101, null]);
  expect(DbHelper.getResDb(ResType.Item, 0)?.name).toBe('coin');
  expect(DbHelper.getResDb(ResType.ExWeapon, 10)?.name).toBe('ladle');
  expect([DbHelper.getResDb(ResType.Drop, 1), DbHelper.getResDb(ResType.Card, 1)]).toEqual([null, null]);
  expect([DbHelper.getDbHero()?.size, DbHelper.getDbCard()]).toEqual([3, null]);
  // The answer is the word "null", not the value.
  expect(DbHelper.getStatistStr('BINoviceId', 3)).toBe('null');
});
