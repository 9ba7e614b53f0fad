/*
 * Walks the completed rows of the written tables and picks out the assets they point to. Both
 * exports share that walk: eachAsset takes paths from columns whose content is an asset, adds
 * those from HIDDEN, and hands each find to a callback with its table and row. One export gathers
 * the finds by kind and path; the other turns frames missing from a given set into faults on the
 * checker.
 */
import type { WrittenTableName } from '../../../content/tables/kit/table.ts';
import { AD } from '../../../src/base/define/AD.ts';
import type { Content } from '../../../src/base/tables/columns.ts';
import { tableNames } from '../../../src/base/tables/names.ts';
import type { Checker } from './Checker.ts';
import { type AnyRow, columnsOf } from './tableAsset.ts';

const { Path } = AD;

type AssetKind = 'frame' | 'prefab' | 'script' | 'sound';
type Found = (kind: AssetKind, path: string) => void;
type FoundInRow = (kind: AssetKind, path: string, table: WrittenTableName, row: AnyRow) => void;

/** Effects and models whose folder another column decides. */
const HIDDEN: { [Name in WrittenTableName]?: (row: AnyRow) => readonly (readonly [folder: string, name: unknown])[] } =
  {
    // The same column leads to two folders: a row of type 4 takes its model from the hero modules,
    // any other from the enemies.
    EnemyModuleData: ({ type, model }) => [[type === 4 ? Path.PrefabHeroModule : Path.PrefabEnemy, model]],
    // This one is no effect but a lift.
    BuffData: ({ prefab }) => (prefab === 'float' ? [] : [[Path.PrefabGameEft, prefab]]),
    EquipData: ({ atkEft }) => [[Path.PrefabGameEft, atkEft]],
  };

/**
 * Lists are opened by recursion, so assets in lists of lists are found too, and a missing list
 * counts as empty. The text "null" stands for no asset.
 */
function inColumn(value: unknown, content: Content, found: Found): void {
  if (content.is === 'list')
    for (const entry of (value ?? []) as readonly unknown[]) inColumn(entry, content.of, found);
  if (content.is === 'asset' && value !== 'null') found(content.type, `${content.path}${value}`);
}

function eachAsset(checker: Checker, foundIn: FoundInRow): void {
  for (const table of tableNames) {
    if (table.startsWith('dict_')) continue;
    const name = table as WrittenTableName;
    for (const row of checker.rows(name) as readonly AnyRow[]) {
      const found: Found = (kind, path) => foundIn(kind, path, name, row);
      for (const [column, { content }] of Object.entries(columnsOf(name))) inColumn(row[column], content, found);
      for (const [folder, asset] of HIDDEN[name]?.(row) ?? [])
        if (asset !== 'null') found('prefab', `${folder}${asset}`);
    }
  }
}

/** Every picture, prefab, script and clip that the tables name, with the tables that name it. */
export function assetsNamed(checker: Checker): Map<AssetKind, Map<string, Set<string>>> {
  const assets = new Map<AssetKind, Map<string, Set<string>>>();
  eachAsset(checker, (kind, path, table) => {
    const ofKind = assets.get(kind) ?? new Map<string, Set<string>>();
    // Map.set and Set.add give back their own collection, so this line creates missing levels and
    // fills them at once. A table that names an asset in ten rows is still listed once.
    assets.set(kind, ofKind.set(path, (ofKind.get(path) ?? new Set()).add(table)));
  });
  return assets;
}

/** Finds rows whose picture nobody has drawn: most likely its name is misspelt. */
export function checkPictures(checker: Checker, drawn: ReadonlySet<string>): void {
  eachAsset(checker, (kind, path, _, row) => {
    if (kind === 'frame' && !drawn.has(path)) checker.fault(row, `content/art has no picture "${path}"`);
  });
}
