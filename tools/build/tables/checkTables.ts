/*
 * Compares each row with the columns of its table and returns the faults as lines of text instead
 * of throwing. checkTables first collects the keys of all given tables, so that a row may name one
 * in a later table. Then faultsOf goes through the columns of a row, and faultIn judges a single
 * value, calling itself for the entries of a list.
 */
import { placeOf, type WrittenTable } from '../../../content/tables/kit/table.ts';
import type { Content } from '../../../src/base/tables/columns.ts';
import type { TableName } from '../../../src/base/tables/names.ts';
import { type ResourceTables, resourceTables } from '../../../src/base/tables/resources.ts';
import { type AnyRow, columnsOf, keyColumnOf } from './tableAsset.ts';

/** What rows may name. */
interface Known {
  /** The keys of each table that is written. */
  rows: ReadonlyMap<TableName, ReadonlySet<unknown>>;
  texts: ReadonlySet<string>;
}

const keysOf = (table: WrittenTable) =>
  new Set((table.rows as readonly AnyRow[]).map((row) => row[keyColumnOf(table.name)]));

/**
 * 20260105 becomes "2026-01-05", which is read as UTC, so the time zone cannot shift the day. An
 * impossible day such as 20260230 either gives an invalid date or rolls over into March, and then
 * the text no longer matches. The NaN check has to come first, because toISOString throws on an
 * invalid date.
 */
function isDay(value: unknown): boolean {
  const digits = String(value).match(/^(\d{4})(\d\d)(\d\d)$/);
  if (!digits) return false;
  const text = digits.slice(1).join('-');
  const date = new Date(text);
  return !Number.isNaN(date.getTime()) && date.toISOString().startsWith(text);
}

/** A key, or the start of keys that code completes. */
const isText = (texts: ReadonlySet<string>, key: string) =>
  texts.has(key) || [...texts].some((text) => text.startsWith(`${key}_`));

/** What is wrong with a value; nothing when it fits its column. */
function faultIn(value: unknown, content: Content, known: Known): string | undefined {
  const shown = JSON.stringify(value);
  // Only a table that was given can lack a row. For any other the lookup yields undefined, and the
  // key passes.
  const checkRow = (table: TableName, key: unknown) =>
    known.rows.get(table)?.has(key) === false ? `${table} has no row ${JSON.stringify(key)}` : undefined;
  switch (content.is) {
    case 'whole':
      return Number.isInteger(value) ? undefined : `${shown} is no whole number`;
    case 'real':
      // Number.isFinite converts nothing, so the text "5" is refused just like NaN and Infinity.
      return Number.isFinite(value) ? undefined : `${shown} is no number`;
    case 'flag':
      return typeof value === 'boolean' ? undefined : `${shown} is neither true nor false`;
    case 'day':
      return isDay(value) ? undefined : `${shown} is no day such as 20260105`;
    case 'choice':
      return content.values.includes(value as number) ? undefined : `${shown} is none of ${content.values.join(', ')}`;
    case 'record':
      return typeof value === 'object' && value !== null ? undefined : `${shown} is no object`;
    case 'text':
    // Only the type is tested here, not whether such an asset exists.
    case 'asset':
      return typeof value === 'string' ? undefined : `${shown} is no text`;
    case 'words':
      if (typeof value !== 'string') return `${shown} is no text`;
      return value === 'null' || isText(known.texts, value) ? undefined : `content/texts has no ${shown}`;
    case 'row':
      // "null" names no row in any such column; a negative number such as -1 does so only where
      // the column allows none.
      if (value === 'null' || (content.orNone && Number(value) < 0)) return;
      return checkRow(content.table, value);
    case 'reward': {
      // A missing value becomes an empty object, which has no type, finds no table and is reported
      // below instead of throwing.
      const { type, id, count } = (value ?? {}) as Record<string, number>;
      const table: TableName | undefined = resourceTables[type as keyof ResourceTables];
      // A count of 0 is accepted.
      if (!table || !Number.isInteger(count) || count < 0) return `${shown} is no reward`;
      return checkRow(table, id);
    }
    case 'list': {
      const { of, length } = content;
      if (!Array.isArray(value)) return `${shown} is no list`;
      if (length !== undefined && value.length !== length) return `${shown} needs ${length} values`;
      // Only the first fault of a list is told. An empty list passes unless the column sets a
      // length.
      return value.map((entry) => faultIn(entry, of, known)).find((fault) => fault);
    }
  }
}

function faultsOf(table: TableName, row: AnyRow, known: Known): string[] {
  const columns = columnsOf(table);
  // Names that the table does not know come first, so a misspelt column is told as unknown and,
  // unless it may be omitted, also as missing under its right name.
  const faults = Object.keys(row)
    .filter((name) => !(name in columns))
    .map((name) => `${name}: ${table} has no such column`);
  for (const [name, { content, omissible }] of Object.entries(columns)) {
    const value = row[name];
    if (value === undefined && omissible) continue;
    const fault = value === undefined ? 'is missing' : faultIn(value, content, known);
    if (fault) faults.push(`${name}: ${fault}`);
  }
  return faults;
}

/** Everything that is wrong with the rows, each with its place and its key. Tables that nobody wrote lack no row. */
export function checkTables(tables: readonly WrittenTable[], texts: ReadonlySet<string>): string[] {
  const known: Known = { rows: new Map(tables.map((table) => [table.name, keysOf(table)])), texts };
  return tables.flatMap((table) => {
    const key = keyColumnOf(table.name);
    const seen = new Map<unknown, AnyRow>();
    return (table.rows as readonly AnyRow[]).flatMap((row) => {
      const faults = faultsOf(table.name, row, known);
      // The later row gets the fault and points to the one before it: of three rows with one key,
      // the third names the second.
      const twin = seen.get(row[key]);
      if (twin) faults.push(`${key}: the row at ${placeOf(twin)} has it, too`);
      seen.set(row[key], row);
      return faults.map((fault) => `${placeOf(row)}, row ${row[key]}, ${fault}`);
    });
  });
}
