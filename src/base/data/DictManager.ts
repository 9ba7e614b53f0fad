import { resetOnRestart } from '../../engine/index.ts';
import { VeskAssetManager } from '../assets/VeskAssetManager.ts';
import { CD } from '../define/CD.ts';
import type { TableName } from '../tables/names.ts';
import { JSTools } from '../utils/JSTools.ts';
import { DBManager, type DesignTable } from './DBManager.ts';
import { DD } from './DD.ts';

const DICTIONARIES: Readonly<Record<string, string>> = {
  [CD.Language.ZhCn]: DD.DictDbKey.ZhCn,
  [CD.Language.ZhHk]: DD.DictDbKey.ZhHk,
  [CD.Language.EnUs]: DD.DictDbKey.EnUs,
  [CD.Language.Jp]: DD.DictDbKey.Jp,
  [CD.Language.Ko]: DD.DictDbKey.Ko,
};

type Dictionary = DesignTable<'dict_en_us'>;

function buildDictionary(name: string): Dictionary | null {
  VeskAssetManager.initSelectedDb(name);
  return DBManager.getDb(name as TableName) as Dictionary | null;
}

const reportedKeys = new Set<string>();

/** Warns developers, once for each key, of a missing text. Strings that do not look like keys are ignored. */
function reportMissing(key: string): void {
  if (!import.meta.env.DEV || !/^[a-z]\w*_\w+$/.test(key) || reportedKeys.has(key)) return;
  reportedKeys.add(key);
  console.warn(`Text "${key}" is not in content/texts`);
}

/** Every text that players read, in their language. */
export class DictManager {
  private static s_dbDict: Dictionary = new Map();
  private static s_sPrefix = '';
  private static s_arrNumCount = [10_000, 100_000_000];
  private static s_arrNumStr = ['万', '亿'];
  private static s_arrTimeStr = ['分钟', '小时', '天'];

  /** The key prefix of the channel's own variants of texts. */
  static set prefix(prefix: string) {
    DictManager.s_sPrefix = prefix;
  }

  /** Changes the language. One without texts gets English ones. */
  static initDictManager(language: string): void {
    const { EnUs } = DD.DictDbKey;
    DictManager.s_dbDict = buildDictionary(DICTIONARIES[language] ?? EnUs) ?? buildDictionary(EnUs) ?? new Map();
    DictManager.s_arrNumCount = [1000, 1_000_000, 1_000_000_000];
    DictManager.s_arrNumStr = ['k', 'm', 'b'];
    DictManager.s_arrTimeStr = [DD.Key.Minute, DD.Key.Hour, DD.Key.Day].map((key) => DictManager.getString(key));
  }

  /** The text of a key. A key without one is shown itself. */
  static getString(key: string): string {
    const row = DictManager.s_dbDict.get(key);
    if (!row) reportMissing(key);
    if (row?.channel) return DictManager.s_dbDict.get(DictManager.s_sPrefix + key)?.value ?? key;
    return row?.value ?? key;
  }

  /**
   * The text with its "%s" and "%d" filled in order: a number takes the next of either kind, anything else the next
   * "%s", and surplus values are appended. Inserted values are never searched for placeholders.
   */
  static getFormatString(key: string, ...values: readonly unknown[]): string {
    const parts = DictManager.getString(key).split(/(%[sd])/);
    const rest: string[] = [];
    const filled = new Set<number>();
    for (const value of values) {
      const place = parts.findIndex(
        (part, index) => !filled.has(index) && (part === '%s' || (part === '%d' && typeof value === 'number')),
      );
      if (place < 0) {
        rest.push(` ${value}`);
        continue;
      }
      parts[place] = String(value);
      filled.add(place);
    }
    return parts.concat(rest).join('');
  }

  /** A short text such as "15.3k"; the whole number without units. */
  static getNumStr(value: number, units = true): string {
    return units ? JSTools.getNumStr(value, DictManager.s_arrNumCount, DictManager.s_arrNumStr) : String(value);
  }

  /** A duration in whole minutes, hours or days. */
  static getTimeStr(seconds: number): string {
    return JSTools.getTimeStr(seconds, DictManager.s_arrTimeStr);
  }

  /** Colours a text for a rich-text label; the colour is written as "#5cd6f2". */
  static addColor(text: string, colour: string): string {
    return `<color=${colour}>${text}</c>`;
  }

  static {
    resetOnRestart(this);
  }
}
