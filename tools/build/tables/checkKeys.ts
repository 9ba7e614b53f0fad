/*
 * Compares the keys that rows have with the keys that rows and the game name, in both directions.
 * The first loop reports names without a row and fills the sets of named keys as it goes. The
 * second loop may only start when the first has gone through all tables, since a row can be named
 * by any table, even the last.
 */
import type { WrittenTableName } from '../../../content/tables/kit/table.ts';
import { tableNames } from '../../../src/base/tables/names.ts';
import type { Checker } from './Checker.ts';
import { KEYS } from './keys.ts';
import { mentionsOf } from './mentions.ts';
import { keyColumnOf } from './tableAsset.ts';

/** Finds rows that are named but not there, and rows that nothing names: most likely one key was changed. */
export function checkKeys(checker: Checker): void {
  const written = tableNames.filter((name): name is WrittenTableName => !name.startsWith('dict_'));
  const keys = new Map<string, ReadonlySet<unknown>>(written.map((name) => [name, new Set(checker.keys(name))]));
  // Keys from KEYS count as named from the start, so a row that only the game asks for is not
  // reported below.
  const named = new Map<string, Set<unknown>>(written.map((name) => [name, new Set<unknown>(KEYS[name])]));

  for (const name of written) {
    checker.whole(name, `${name} has no row at all`, checker.keys(name).length > 0);
    const lost = (KEYS[name] ?? []).filter((key) => !keys.get(name)?.has(key));
    for (const key of lost)
      checker.whole(name, `${name} has no row ${JSON.stringify(key)}, and the game needs it`, false);
    // Serves as a plain loop here: the callback returns true for each row, so the empty rule is
    // never told, and faults are added inside with their own words.
    checker.each(name, '', (row) => {
      for (const [table, mentioned] of mentionsOf(name, row, checker)) {
        for (const key of mentioned) {
          named.get(table)?.add(key);
          // A table without an entry in keys gives undefined, not false, and so causes no fault.
          if (keys.get(table)?.has(key) === false) {
            checker.fault(row, `${table} has no row ${JSON.stringify(key)}`);
          }
        }
      }
      return true;
    });
  }

  for (const name of written) {
    // The cast only satisfies the compiler; at run time this is the table's real key column.
    const column = keyColumnOf(name) as 'id';
    checker.each(
      name,
      'nothing names this row. Was its key changed? A new row that no other row names is added to tools/build/tables/keys.ts',
      (row) => named.get(name)?.has((row as { id: unknown })[column]) === true,
    );
  }
}
