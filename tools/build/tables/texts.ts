import type { Texts, Words } from '../../../content/texts/kit/texts.ts';
import type { TableAsset } from '../../../src/base/data/DBManager.ts';
import { DD } from '../../../src/base/data/DD.ts';
import { notSimplified, notTraditional } from './characters.ts';
import { tableAsset } from './tableAsset.ts';

/** Texts by the file that holds them. */
type TextFiles = ReadonlyMap<string, Texts>;

/** The dictionaries in the order in which a text is written. */
const DICTIONARIES = [DD.DictDbKey.EnUs, DD.DictDbKey.ZhCn, DD.DictDbKey.ZhHk] as const;

/** What is filled into a text: values by their order, marks by their name. */
const placesIn = (text: string) =>
  [...(text.match(/%[sd]/g) ?? []), ...(text.match(/\{#\w+\}/g) ?? []).sort()].join(' ');

function checkWords(words: Words): string[] {
  const [english, simplified, traditional] = words.map(placesIn);
  const faults = words.every((text) => text) ? [] : ['one language has no text'];
  if (simplified !== english || traditional !== english) {
    faults.push(`the languages differ in what is filled in: "${[english, simplified, traditional].join('", "')}"`);
  }
  const [mainland, taiwan] = [notSimplified(words[1]), notTraditional(words[2])];
  if (mainland) faults.push(`"${mainland}" is no Simplified Chinese`);
  if (taiwan) faults.push(`"${taiwan}" is no Traditional Chinese as in Taiwan`);
  return faults;
}

/** Whether channels have their own texts for a key. */
const hasVariants = (key: string, keys: ReadonlyMap<string, unknown>, prefixes: readonly string[]) =>
  prefixes.some((prefix) => keys.has(prefix + key));

/** Everything that is wrong with the texts, each with its file and its key. */
export function checkTexts(files: TextFiles, prefixes: readonly string[]): string[] {
  const owners = new Map<string, string>();
  const faults: string[] = [];
  for (const [file, texts] of files) {
    for (const [key, words] of Object.entries(texts)) {
      const owner = owners.get(key);
      if (owner) faults.push(`${file}, ${key}: ${owner} has it, too`);
      owners.set(key, file);
      faults.push(...checkWords(words).map((fault) => `${file}, ${key}: ${fault}`));
    }
  }
  for (const [key, file] of owners) {
    if (!hasVariants(key, owners, prefixes)) continue;
    const missing = prefixes.filter((prefix) => !owners.has(prefix + key));
    faults.push(
      ...missing.map((prefix) => `${file}, ${key}: only some channels have their own; ${prefix}${key} is missing`),
    );
  }
  return faults;
}

/** The dictionary of each language. */
export function buildDictionaries(files: TextFiles, prefixes: readonly string[]): Partial<Record<string, TableAsset>> {
  const all = new Map([...files.values()].flatMap((texts) => Object.entries(texts)));
  return Object.fromEntries(
    DICTIONARIES.map((name, language) => {
      const rows = [...all].map(([key, words]) => ({
        key,
        value: words[language],
        channel: hasVariants(key, all, prefixes) || undefined,
      }));
      return [name, tableAsset(name, rows)];
    }),
  );
}
