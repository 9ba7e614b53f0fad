import type { WrittenRow } from '../../../src/base/tables/columns.ts';
import type { forms } from '../../../src/base/tables/forms.ts';
import type { TableName } from '../../../src/base/tables/names.ts';

/** The tables that are written here; the dictionaries come from content/texts. */
export type WrittenTableName = Exclude<TableName, `dict_${string}`>;

/** A row as it is written: columns that have a default may be left out. */
export type RowOf<Name extends WrittenTableName> = WrittenRow<(typeof forms)[Name]>;

export interface WrittenTable<Name extends WrittenTableName = WrittenTableName> {
  readonly name: Name;
  readonly rows: readonly RowOf<Name>[];
}

const places = new WeakMap<object, Error>();

/**
 * Writes a table, row by row in its order:
 *
 *     export default table('LevelData', (row) => {
 *       for (const level of levels) row({ id: level, exp: 9 * level * (level + 3), … });
 *     });
 *
 * The rows can be read by other tables: `levels.rows`.
 */
export function table<Name extends WrittenTableName>(
  name: Name,
  write: (row: (row: RowOf<Name>) => void) => void,
): WrittenTable<Name> {
  const rows: RowOf<Name>[] = [];
  write(function add(row) {
    const place = new Error();
    Error.captureStackTrace(place, add);
    places.set(row, place);
    rows.push(row);
  });
  return { name, rows };
}

/** Where the row was written, as "content/tables/LevelData.ts:12", with slashes on every system. */
export function placeOf(row: object): string | undefined {
  const stack = places.get(row)?.stack?.replaceAll('\\', '/');
  return stack?.match(/^.*\/(content\/tables\/.+?:\d+)/m)?.[1];
}
