/*
 * Loads an English and a much smaller Chinese dictionary and checks how DictManager picks, fills
 * and shortens texts. The tests depend on their order, because the language and prefix are static
 * state: the first needs that no language was chosen yet, and the second ends on English, which
 * the later ones read.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { DBManager, type TableAsset } from './DBManager.ts';
import { DictManager } from './DictManager.ts';

/**
 * A flagged row makes getString look up the prefix plus the key instead.
 */
const table = (texts: Record<string, string>, flagged: string[] = []): TableAsset => ({
  ExportKey: { name: 'key', type: 1 },
  ExportFunctions: [],
  ExportDatas: Object.entries(texts).map(([key, value]) => ({ key, value, channel: flagged.includes(key) })),
});
const asset = {
  dict_en_us: table(
    {
      lb_minute: 'min',
      lb_hour: 'h',
      lb_day: 'd',
      plain: 'Hello',
      gift: '%s gives %d',
      only: 'Only %s',
      shop: 'Shop',
      ch_shop: 'Stall',
      mail: 'Mail',
    },
    ['shop', 'mail'],
  ),
  dict_zh_cn: table({ plain: '你好' }),
};

beforeAll(() => void DBManager.initDatabase(asset));
afterAll(() => DBManager.releaseSelectedDb(...Object.keys(asset)));

test('before a language is chosen, keys and Chinese units are shown', () => {
  expect(DictManager.getString('plain')).toBe('plain');
  expect([DictManager.getNumStr(25_000), DictManager.getTimeStr(120)]).toEqual(['2.5万', '2分钟']);
});

test('a language without a text shows its key, one without texts the English ones', () => {
  DictManager.initDictManager('zh-cn');
  expect([DictManager.getString('plain'), DictManager.getString('shop')]).toEqual(['你好', 'shop']);
  // Number units turn to k, m and b with any language, but time units are texts, so a dictionary
  // without them shows the key.
  expect([DictManager.getNumStr(1000), DictManager.getTimeStr(60)]).toEqual(['1.0k', '1lb_minute']);
  // "jp" is known but has no table here and "xx" is unknown; both fall back to English. "en-us"
  // comes last.
  for (const language of ['jp', 'xx', 'en-us']) {
    DictManager.initDictManager(language);
    expect(DictManager.getString('plain')).toBe('Hello');
  }
});

test('a channel replaces the texts that are marked for it', () => {
  DictManager.prefix = 'ch_';
  // "mail" is flagged but has no "ch_mail", so its key appears rather than "Mail".
  expect(['shop', 'mail', 'plain'].map((key) => DictManager.getString(key))).toEqual(['Stall', 'mail', 'Hello']);
  // With an empty prefix a flagged key finds its own row again.
  DictManager.prefix = '';
  expect(DictManager.getString('shop')).toBe('Shop');
});

test.each([
  ['gift', ['Pip', 3], 'Pip gives 3'],
  ['gift', [3, 'Pip'], '3 gives %d Pip'],
  ['gift', [], '%s gives %d'],
  ['only', [1, 2], 'Only 1 2'],
  ['plain', [5], 'Hello 5'],
  // What players write is neither a place for the next value nor a pattern.
  ['gift', ['%d$&%s', 3], '%d$&%s gives 3'],
])('%s filled with %j', (key, values, text) => {
  expect(DictManager.getFormatString(key, ...values)).toBe(text);
});

test('numbers, times and colours', () => {
  // Digits are cut, not rounded: 1999 gives 1.9k. Beyond the largest unit the number just grows,
  // and negative ones get no unit.
  const numbers = [999.99, 1000, 1099, 1999, 2_500_000, 1_500_000_000_000, -5000];
  const texts = ['999', '1.0k', '1.0k', '1.9k', '2.5m', '1500.0b', '-5000'];
  expect(numbers.map((value) => DictManager.getNumStr(value))).toEqual(texts);
  expect(DictManager.getNumStr(1000, false)).toBe('1000');
  // A unit changes only past its limit: 3600 seconds are still 60min, 3601 are 1h.
  const times = [59, 3600, 3601, 86_400, 86_401];
  expect(times.map((seconds) => DictManager.getTimeStr(seconds))).toEqual(['0min', '60min', '1h', '24h', '1d']);
  expect(DictManager.addColor('Pip', '#5cd6f2')).toBe('<color=#5cd6f2>Pip</c>');
});
