import { afterAll, expect, test, vi } from 'vitest';
import { item } from '../../../content/tables/kit/rewards.ts';
import { placeOf, table, type WrittenTable } from '../../../content/tables/kit/table.ts';
import type { Texts } from '../../../content/texts/kit/texts.ts';
import { DBManager } from '../../../src/base/data/DBManager.ts';
import { DbHelper } from '../../../src/base/data/DbHelper.ts';
import { DictManager } from '../../../src/base/data/DictManager.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { forms } from '../../../src/base/tables/forms.ts';
import { type TableName, tableNames } from '../../../src/base/tables/names.ts';
import { drawnPictures } from '../art.ts';
import { Checker } from './Checker.ts';
import { checkKeys } from './checkKeys.ts';
import { checkTables } from './checkTables.ts';
import { checkContent, readDesign, readTables, readTexts } from './design.ts';
import { type AnyRow, keyColumnOf } from './tableAsset.ts';
import { buildDictionaries, checkTexts } from './texts.ts';

afterAll(() => DBManager.releaseSelectedDb(...tableNames));

test('what is written in content comes out of the design database', async () => {
  expect(Object.keys(forms).sort()).toEqual([...tableNames].sort());
  const log = vi.spyOn(console, 'error');
  const asset = await readDesign();
  expect(Object.keys(asset)).toEqual(tableNames);
  expect(DBManager.initDatabase(asset)).toBe(true);
  expect(log).not.toHaveBeenCalled();

  expect([5, 25, 60, 100].map((level) => DBManager.getLevelData(level)?.exp)).toEqual([360, 6300, 34020, 0]);
  expect(DBManager.getForgeRelicData(3)).toEqual({
    id: 3,
    desc: 'fr_desc_3',
    res: [{ type: 0, id: 73, count: 10 }],
    dropId: 7010,
    channel: [0, 1, 2, 3, 10, 20, 30, 31, 32, 50, 51],
  });
  expect(DbHelper.getConstArray(`PUB_STONE_${GD.Rare.Red}`)).toEqual([20, 40]);
  for (const [language, text] of Object.entries({ 'en-us': '2h', 'zh-cn': '2小时', 'zh-hk': '2小時' })) {
    DictManager.initDictManager(language);
    expect(DictManager.getTimeStr(7200)).toBe(text);
  }
});

test('a key that is lost, changed or doubled is missed, whatever the table', async () => {
  const [tables, texts] = await Promise.all([readTables(), readTexts()]);
  const keys = new Set([...texts.values()].flatMap((file) => Object.keys(file)));
  type Spoil = (rows: readonly AnyRow[], place: number, key: string) => readonly AnyRow[];
  const missing = (table: string, key: unknown) => `${table} has no row ${JSON.stringify(key)}`;
  const spoils: readonly (readonly [Spoil, fault: typeof missing])[] = [
    [(rows, place) => rows.filter((_, index) => index !== place), missing],
    [(rows, place, key) => rows.with(place, { ...rows[place], [key]: key === 'id' ? 987_654 : 'changed' }), missing],
    [
      (rows, place) => [...rows, { ...rows[place] }],
      (table, key) => `row ${key}, ${keyColumnOf(table as TableName)}: the row at`,
    ],
  ];
  // Every table is spoilt in each way once, and its neighbours in another way at the same time.
  for (const round of spoils.keys()) {
    const spoilt = tables.map(({ name, rows }, index) => {
      const [spoil, fault] = spoils[(index + round) % spoils.length];
      const [place, key] = [(5 * index) % rows.length, keyColumnOf(name)];
      const written = { name, rows: spoil(rows as readonly AnyRow[], place, key) } as unknown as WrittenTable;
      return { written, fault: fault(name, (rows[place] as AnyRow)[key]) };
    });
    const written = spoilt.map((table) => table.written);
    const checker = new Checker(written, texts.values());
    checkKeys(checker);
    const told = [...checkTables(written, keys), ...checker.faults].join('\n');
    expect(spoilt.flatMap(({ fault }) => (told.includes(fault) ? [] : [fault]))).toEqual([]);
  }
});

test('every picture that a table names is drawn, and a misspelt one is told with its row', async () => {
  const [tables, texts] = await Promise.all([readTables(), readTexts()]);
  const drawn = drawnPictures();
  expect(checkContent(tables, texts, drawn)).toEqual([]);
  const lacking = new Set([...drawn].filter((path) => !path.endsWith('/wick_card')));
  expect(checkContent(tables, texts, lacking)).toEqual([
    expect.stringMatching(/^content\/tables\/CardData\.ts:\d+, row 1: content\/art has no picture ".*\/wick_card"$/),
  ]);
});

test('faults in tables are told with their place, row and column', () => {
  const magic = { id: 1, type: 0, value: 100, cd: 45, cId: GD.ItemId.Magic0, res: [item(GD.ItemId.MagicRes0, 3)] };
  const tables = [
    table('TeamMagic', (row) => {
      row(magic);
      // @ts-expect-error A misspelt column does not compile.
      row({ ...magic, id: 2, etf: 'bolt' });
      // @ts-expect-error Neither does one that is missing.
      row({ id: 3, type: 0, value: 100, cId: GD.ItemId.Magic0, res: [] });
      // @ts-expect-error Nor one of the wrong kind.
      row({ ...magic, id: 4, cd: 'long' });
      row({ ...magic, id: 1, type: 3 });
      row({ ...magic, id: 5, cId: 9999, res: [item(9999, 1)] });
      row({ ...magic, id: 6, res: [{ type: GD.ResType.Drop, id: 1, count: 1 }] });
    }),
    table('CurrencyData', (row) => {
      for (const id of [GD.ItemId.Magic0, GD.ItemId.MagicRes0]) {
        row({ id, name: 'magic', desc: `about_${id}`, icon: 'jar', rare: GD.Rare.White });
      }
    }),
    table('UPPoolData', (row) => {
      const weights = { probabilities: [1], unrestrictedRarityProbabilities: [], restrictedRarityProbabilities: [1.5] };
      row({ id: 0, startDay: 20260229, endDay: 20260301, heroes: [10], channel: [0, 7], ...weights });
    }),
  ];
  const faults = checkTables(tables, new Set(['magic', 'about_40', 'about_30_long']));
  expect(faults.map((fault) => fault.replace(/^[^,]*, /, ''))).toEqual([
    'row 2, etf: TeamMagic has no such column',
    'row 3, cd: is missing',
    'row 4, cd: "long" is no number',
    'row 1, type: 3 is none of 0, 1, 2',
    expect.stringMatching(/^row 1, id: the row at .* has it, too$/),
    'row 5, cId: CurrencyData has no row 9999',
    'row 5, res: CurrencyData has no row 9999',
    'row 6, res: {"type":6,"id":1,"count":1} is no reward',
    expect.stringMatching(/^row 0, channel: 7 is none of -1, 0, 1, /),
    'row 0, startDay: 20260229 is no day such as 20260105',
    'row 0, restrictedRarityProbabilities: 1.5 is no whole number',
  ]);
  expect(checkTables([tables[1]], new Set())).toHaveLength(4);
});

test.each([
  'C:\\My games\\content\\tables\\LevelData.ts',
  'file:///D:/games%20(2)/content/tables/LevelData.ts',
  '/home/me/content/gloobs/content/tables/LevelData.ts',
])('the place of a row is found in %s', (file) => {
  const capture = vi.spyOn(Error, 'captureStackTrace').mockImplementation((error) => {
    Object.assign(error, { stack: `Error\n    at eval (${file}:12:3)\n    at table (${file}:1:1)` });
  });
  const { rows } = table('LevelData', (row) => row({ id: 1, exp: 9, dropMap: 0, shopMap: 0 }));
  capture.mockRestore();
  expect(placeOf(rows[0])).toBe('content/tables/LevelData.ts:12');
});

test('faults in texts are told with their file and key', () => {
  const files = new Map<string, Texts>([
    [
      'a.ts',
      { gift: ['%s gives %d', '%s给%d', '%d給%s'], shop: ['Shop', '商店', '商店'], x_shop: ['Stall', '摊', ''] },
    ],
    [
      'b.ts',
      {
        shop: ['Store', '商店', '商店'],
        mail: ['Mail {#ia_name} %d', '%d{#ia_name}信', '%d{#ia_name}信'],
        talk: ['Say it warmly', '温暖地說', '温暖地說'],
      },
    ],
  ]);
  expect(checkTexts(files, ['x_', 'y_'])).toEqual([
    'a.ts, gift: the languages differ in what is filled in: "%s %d", "%s %d", "%d %s"',
    'a.ts, x_shop: one language has no text',
    'b.ts, shop: a.ts has it, too',
    'b.ts, talk: "說" is no Simplified Chinese',
    'b.ts, talk: "温" is no Traditional Chinese as in Taiwan',
    'b.ts, shop: only some channels have their own; y_shop is missing',
  ]);
  const { dict_en_us: english } = buildDictionaries(files, ['x_']);
  expect(english?.ExportDatas.slice(0, 2)).toEqual([
    { key: 'gift', value: '%s gives %d' },
    { key: 'shop', value: 'Store', channel: true },
  ]);
});
