import type { ReferenceColumn, TableAsset } from '../../../src/base/data/DBManager.ts';
import type { Columns } from '../../../src/base/tables/columns.ts';
import { forms } from '../../../src/base/tables/forms.ts';
import type { TableName } from '../../../src/base/tables/names.ts';

export type AnyRow = Readonly<Record<string, unknown>>;

export const columnsOf = (table: TableName): Columns => forms[table];

/** The column that holds the keys. */
export const keyColumnOf = (table: TableName) => ('id' in forms[table] ? 'id' : 'key');

/** The row with the defaults of the columns that it leaves out. All rows hold their columns in the same order. */
export function completeRow(table: TableName, row: AnyRow): Record<string, unknown> {
  const complete: Record<string, unknown> = {};
  for (const [name, { fallback }] of Object.entries(columnsOf(table))) {
    const value = row[name] ?? fallback;
    if (value !== undefined) complete[name] = value;
  }
  return complete;
}

function referencesOf(table: TableName): ReferenceColumn[] {
  return Object.entries(columnsOf(table)).flatMap(([name, { content }]) => {
    const isArray = content.is === 'list';
    const reference = isArray ? content.of : content;
    return reference.is === 'row' && reference.called ? [{ name, type: reference.table, isArray }] : [];
  });
}

/** A table as the game loads it. */
export const tableAsset = (table: TableName, rows: readonly AnyRow[]): TableAsset => ({
  ExportKey: { name: keyColumnOf(table), type: keyColumnOf(table) === 'key' ? 1 : 0 },
  ExportFunctions: referencesOf(table),
  ExportDatas: rows.map((row) => completeRow(table, row)),
});
