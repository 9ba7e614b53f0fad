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

/** Every text that players read, in their language. */
export class DictManager {
  private static s_dbDict: DesignTable<'dict_en_us'> = new Map();
  private static s_sPrefix = '';
  private static s_arrNumCount = [10_000, 100_000_000];
  private static s_arrNumStr = ['万', '亿'];
  private static s_arrTimeStr = ['分钟', '小时', '天'];

  /** Builds a dictionary that is not there yet; whoever holds the design data fills it. */
  static buildTable: (name: string) => void = () => {};

  /** What the keys of texts that only this channel has start with. */
  static set prefix(prefix: string) {
    this.s_sPrefix = prefix;
  }

  /** Changes the language. One without texts gets English ones. */
  static initDictManager(language: string): void {
    const { EnUs } = DD.DictDbKey;
    this.s_dbDict = this.dictionary(DICTIONARIES[language] ?? EnUs) ?? this.dictionary(EnUs) ?? new Map();
    this.s_arrNumCount = [1000, 1_000_000, 1_000_000_000];
    this.s_arrNumStr = ['k', 'm', 'b'];
    this.s_arrTimeStr = [DD.Key.Minute, DD.Key.Hour, DD.Key.Day].map((key) => this.getString(key));
  }

  private static dictionary(name: string) {
    this.buildTable(name);
    return DBManager.getDb(name as TableName) as typeof this.s_dbDict | null;
  }

  /** The text of a key. A key without one is shown itself. */
  static getString(key: string): string {
    const row = this.s_dbDict.get(key);
    if (row?.channel) return this.s_dbDict.get(this.s_sPrefix + key)?.value ?? key;
    return row?.value ?? key;
  }

  /**
   * The text with its "%s" and "%d" filled in order: a number takes the next of either kind, anything else the next
   * "%s", and what finds no place follows at the end. The values themselves are never searched for places.
   */
  static getFormatString(key: string, ...values: readonly unknown[]): string {
    const parts = this.getString(key).split(/(%[sd])/);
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
    return units ? JSTools.getNumStr(value, this.s_arrNumCount, this.s_arrNumStr) : String(value);
  }

  /** A duration in whole minutes, hours or days. */
  static getTimeStr(seconds: number): string {
    return JSTools.getTimeStr(seconds, this.s_arrTimeStr);
  }

  /** Colours a text for a rich-text label; the colour is written as "#5cd6f2". */
  static addColor(text: string, colour: string): string {
    return `<color=${colour}>${text}</c>`;
  }

  /** What other players wrote, such as their names, without the tags that a rich-text label would obey. */
  static withoutMarkup(text: string): string {
    return text.replace(/<[^<>]*>/g, '').replaceAll('<', '');
  }
}
