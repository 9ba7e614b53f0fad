import type { WrittenTableName } from '../../../content/tables/kit/table.ts';
import { AD } from '../../../src/base/define/AD.ts';
import type { Content } from '../../../src/base/tables/columns.ts';
import { tableNames } from '../../../src/base/tables/names.ts';
import type { Checker } from './Checker.ts';
import { type AnyRow, columnsOf } from './tableAsset.ts';

const { Path } = AD;

export type AssetKind = 'frame' | 'prefab' | 'script' | 'sound';
type Found = (kind: AssetKind, path: string) => void;

/** Effects and models whose folder another column decides. */
const HIDDEN: { [Name in WrittenTableName]?: (row: AnyRow) => readonly (readonly [folder: string, name: unknown])[] } =
  {
    EnemyModuleData: ({ type, model }) => [[type === 4 ? Path.PrefabHeroModule : Path.PrefabEnemy, model]],
    // This one is no effect but a lift.
    BuffData: ({ prefab }) => (prefab === 'float' ? [] : [[Path.PrefabGameEft, prefab]]),
    EquipData: ({ atkEft }) => [[Path.PrefabGameEft, atkEft]],
  };

function inColumn(value: unknown, content: Content, found: Found): void {
  if (content.is === 'list')
    for (const entry of (value ?? []) as readonly unknown[]) inColumn(entry, content.of, found);
  if (content.is === 'asset' && value !== 'null') found(content.type, `${content.path}${value}`);
}

/** Every picture, prefab, script and clip that the tables name, with the tables that name it. */
export function assetsNamed(checker: Checker): Map<AssetKind, Map<string, Set<string>>> {
  const assets = new Map<AssetKind, Map<string, Set<string>>>();
  for (const table of tableNames) {
    if (table.startsWith('dict_')) continue;
    const name = table as WrittenTableName;
    const found: Found = (kind, path) => {
      const ofKind = assets.get(kind) ?? new Map<string, Set<string>>();
      assets.set(kind, ofKind.set(path, (ofKind.get(path) ?? new Set()).add(name)));
    };
    for (const row of checker.rows(name) as readonly AnyRow[]) {
      for (const [column, { content }] of Object.entries(columnsOf(name))) inColumn(row[column], content, found);
      for (const [folder, asset] of HIDDEN[name]?.(row) ?? [])
        if (asset !== 'null') found('prefab', `${folder}${asset}`);
    }
  }
  return assets;
}
