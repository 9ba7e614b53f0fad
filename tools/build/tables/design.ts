import { basename } from 'node:path';
import type { WrittenTable } from '../../../content/tables/kit/table.ts';
import type { Texts } from '../../../content/texts/kit/texts.ts';
import type { DesignAsset } from '../../../src/base/data/DBManager.ts';
import { tableNames } from '../../../src/base/tables/names.ts';
import { filesBelow, importFile } from '../../files.ts';
import { contentError } from '../builder.ts';
import { checkPictures } from './assets.ts';
import { Checker } from './Checker.ts';
import { checkKeys } from './checkKeys.ts';
import { checkRules } from './checkRules.ts';
import { checkTables } from './checkTables.ts';
import { tableAsset } from './tableAsset.ts';
import { buildDictionaries, checkTexts } from './texts.ts';

/** What the modules right in a folder export, by file; those below it only help them. */
async function modulesIn<Content>(folder: string): Promise<Map<string, Content>> {
  const files = filesBelow(folder).filter((file) => /^[^/]+(?<!\.test)\.ts$/.test(file.slice(folder.length + 1)));
  const modules = await Promise.all(files.map(importFile));
  return new Map(files.map((file, index) => [file, modules[index].default ?? {}]));
}

export async function readTables(): Promise<WrittenTable[]> {
  const modules = await modulesIn<WrittenTable>('content/tables');
  for (const [file, table] of modules) {
    const name = basename(file, '.ts');
    if (table.name !== name) throw new Error(`${file}: needs "export default table('${name}', …)"`);
  }
  return [...modules.values()];
}

/** What the keys of texts that only some channels have start with. */
function channelPrefixes(tables: readonly WrittenTable[]): string[] {
  const channels = tables.find((table) => table.name === 'DbChannel') as WrittenTable<'DbChannel'> | undefined;
  return [...new Set(channels?.rows.map((row) => row.dictKeyPrefix ?? ''))].filter((prefix) => prefix !== '');
}

/** The texts of content/texts by the file that holds them. */
export const readTexts = () => modulesIn<Texts>('content/texts');

/**
 * Everything wrong with the content. Keys and rules are only looked at once the columns and texts are sound, and
 * pictures only by those who know what is drawn.
 */
export function checkContent(
  tables: readonly WrittenTable[],
  texts: ReadonlyMap<string, Texts>,
  drawn?: ReadonlySet<string>,
): string[] {
  const keys = new Set([...texts.values()].flatMap((module) => Object.keys(module)));
  const faults = [...checkTables(tables, keys), ...checkTexts(texts, channelPrefixes(tables))];
  if (faults.length > 0) return faults;
  const checker = new Checker(tables, texts.values());
  checkKeys(checker);
  if (drawn) checkPictures(checker, drawn);
  if (checker.faults.length === 0) checkRules(checker);
  return checker.faults;
}

/** The design data of the game as it is stored. It throws an error that tells everything wrong with the content. */
export async function readDesign(): Promise<DesignAsset> {
  const [tables, texts] = await Promise.all([readTables(), readTexts()]);
  const faults = checkContent(tables, texts);
  if (faults.length > 0) throw contentError(faults);

  const dictionaries = buildDictionaries(texts, channelPrefixes(tables));
  const rows = new Map<string, WrittenTable['rows']>(tables.map((table) => [table.name, table.rows]));
  return Object.fromEntries(
    tableNames.map((name) => [name, dictionaries[name] ?? tableAsset(name, rows.get(name) ?? [])]),
  );
}
