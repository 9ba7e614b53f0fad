import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { DBManager, type DesignAsset, type ReferenceColumn, type TableAsset } from './DBManager.ts';

const log = vi.spyOn(console, 'error').mockImplementation(() => {});
const logged = () => log.mock.calls.splice(0).map((line) => line.at(-1));

const table = (rows: Record<string, unknown>[], key = 'id', references: ReferenceColumn[] = []): TableAsset => ({
  ExportKey: { name: key, type: key === 'id' ? 0 : 1 },
  ExportFunctions: references,
  ExportDatas: rows,
});

const asset: DesignAsset = {
  // References lead to tables that are built later.
  ActivityData: table([{ id: 1, gift: [7, 8, 6, 7] }], 'id', [{ name: 'gift', type: 'ActGiftData', isArray: true }]),
  DbChannel: table([{ id: 0, getViewAdMode: '3rd' }, { id: 1, getViewAdMode: 4 }, { id: 2 }], 'id', [
    { name: 'getViewAdMode', type: 'DbViewAdMode', isArray: false },
  ]),
  DbViewAdMode: table([{ id: 3, 80: 1 }]),
  ActGiftData: table([
    { id: 7, limit: 1 },
    { id: 8, limit: 2 },
    { id: 7, limit: 3 },
  ]),
  DbConstNumber: table([{ key: 'TIPS_COUNT', value: 39 }, { value: 1 }, { value: 2 }], 'key'),
  dict_en_us: table([{ key: 'lb_day', value: 'd' }], 'key'),
};

const release = () => DBManager.releaseSelectedDb(...Object.keys(asset), 'HeroData');
beforeEach(release);
afterEach(() => {
  release();
  log.mockClear();
});

test('rows are found by their key and stand in the order of the design', () => {
  expect(DBManager.initDbWithIgnore(asset, 'dict_en_us')).toBe(true);
  expect(DBManager.getdict_en_us('lb_day')).toBeNull();
  expect(DBManager.getDb('dict_en_us')).toBeNull();
  expect(DBManager.getDbConstNumber('TIPS_COUNT')?.value).toBe(39);
  expect(DBManager.getActGiftData('7' as never)).toBeNull();
  // Of rows with the same key the last one counts, in the place of the first.
  expect([...(DBManager.getDb('ActGiftData')?.values() ?? [])].map(({ limit }) => limit)).toEqual([3, 2]);
  expect(DBManager.getDb('DbConstNumber')?.size).toBe(2);

  const built = DBManager.getDb('ActGiftData');
  expect(DBManager.initSelectedDb(asset, 'ActGiftData', 'dict_en_us')).toBe(true);
  expect(DBManager.getDb('ActGiftData')).toBe(built);
  expect(DBManager.getdict_en_us('lb_day')?.value).toBe('d');
  DBManager.initDatabase(asset);
  expect(DBManager.getDb('ActGiftData')).not.toBe(built);
  expect(logged()).toEqual([]);
});

test('reference columns are called and give the rows of another table', () => {
  DBManager.initDbWithIgnore(asset, 'DbViewAdMode', 'ActGiftData');
  const channel = DBManager.getDbChannel(0);
  const activity = DBManager.getActivityData(1);
  expect([channel?.getViewAdMode(), activity?.gift()]).toEqual([null, []]);
  expect(logged()).toEqual([]);

  DBManager.initDatabase(asset);
  expect(channel?.getViewAdMode()).toEqual({ id: 3, 80: 1 });
  expect(DBManager.getDbChannel(1)?.getViewAdMode()).toBeNull();
  expect(activity?.gift().map(({ id }) => id)).toEqual([7, 8]);
  expect(logged()).toEqual([
    'interface  : DbViewAdMode key : 4 is not find  ! ',
    'interface  : ActGiftData key : 6 is not find  !   orc  : ActivityData => 7,8,6,7',
  ]);
});

test('a table that is missing ends the build and leaves what was built before', () => {
  expect(DBManager.initSelectedDb(asset, 'ActGiftData', 'HeroData', 'DbConstNumber')).toBe(false);
  expect(DBManager.getDb('ActGiftData')).not.toBeNull();
  expect(DBManager.getDb('DbConstNumber')).toBeNull();
  const { DbViewAdMode, ...rest } = asset;
  expect(DBManager.initDatabase(rest)).toBe(false);
  expect(DBManager.getDb('ActivityData')).not.toBeNull();
  expect(DBManager.getDb('DbChannel')).toBeNull();
  expect(logged()).toEqual(['db is null ! HeroData', 'interface  : DbViewAdMode is not find  ! ']);
});
