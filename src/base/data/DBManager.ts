import type { Tables } from '../tables/index.ts';
import { type TableName, tableNames } from '../tables/names.ts';
import { error } from '../utils/log.ts';

/** A column that names rows of another table. */
export interface ReferenceColumn {
  name: string;
  /** The other table. */
  type: string;
  isArray: boolean;
}

/** A table as it is stored. */
export interface TableAsset {
  /** The column that holds the keys; of type 0 they are whole numbers, otherwise texts. */
  ExportKey: { name: string; type: number };
  ExportFunctions: ReferenceColumn[];
  ExportDatas: Record<string, unknown>[];
}

/** All tables as they are stored, by name. */
export type DesignAsset = Record<string, TableAsset>;

type RowKey<Name extends TableName> = Tables[Name] extends { readonly key: string } ? string : number;

/** The rows of a table by their key, in the order of the design. */
export type DesignTable<Name extends TableName> = ReadonlyMap<RowKey<Name>, Tables[Name]>;

type Getters = {
  /** The row with this key, or null. */
  readonly [Name in TableName as `get${Name}`]: (key: RowKey<Name>) => Tables[Name] | null;
};

type AnyRow = Record<string, unknown>;

const dbMap = new Map<string, Map<unknown, AnyRow>>();

/** All design data of the game: heroes, maps, prices, texts and the rest. Nothing ever writes to a row. */
class DesignDatabase {
  /** A whole table, or null when it is not built. */
  static getDb<Name extends TableName>(name: Name): DesignTable<Name> | null {
    return (dbMap.get(name) as unknown as DesignTable<Name>) ?? null;
  }

  /** Builds every table; false at the first one that cannot be built. */
  static initDatabase(asset: DesignAsset): boolean {
    return DesignDatabase.initDbWithIgnore(asset);
  }

  /** Builds every table but these, again if need be; false at the first one that cannot be built. */
  static initDbWithIgnore(asset: DesignAsset, ...ignored: readonly string[]): boolean {
    return Object.keys(asset).every((name) => ignored.includes(name) || DesignDatabase._initDatabase(asset, name));
  }

  /** Builds those of these tables that are not there yet; false at the first one that cannot be built. */
  static initSelectedDb(asset: DesignAsset, ...names: readonly string[]): boolean {
    return names.every((name) => dbMap.has(name) || DesignDatabase._initDatabase(asset, name));
  }

  static releaseSelectedDb(...names: readonly string[]): void {
    for (const name of names) dbMap.delete(name);
  }

  static _initDatabase(asset: DesignAsset, name: string): boolean {
    const stored = asset[name];
    if (!stored) {
      error(`db is null ! ${name}`);
      return false;
    }
    const { ExportKey, ExportFunctions: references, ExportDatas: rows } = stored;
    const table = new Map<unknown, AnyRow>();
    for (const row of rows) {
      const complete = references.length > 0 ? withReferences(asset, name, row) : row;
      if (!complete) return false;
      table.set(row[ExportKey.name], complete);
    }
    dbMap.set(name, table);
    return true;
  }
}

/** A copy of the row whose reference columns can be called; null when one leads to a table that does not exist. */
function withReferences(asset: DesignAsset, name: string, row: AnyRow): AnyRow | null {
  const complete = { ...row };
  for (const [column, value] of Object.entries(row)) {
    const reference = asset[name].ExportFunctions.find((entry) => entry.name === column);
    if (!reference) continue;
    const { type, isArray } = reference;
    const target = asset[type];
    if (!target) {
      error(`interface  : ${type} is not find  ! `);
      return null;
    }
    const keyOf = (written: unknown) => (target.ExportKey.type === 0 ? Number.parseInt(String(written), 10) : written);
    complete[column] = isArray
      ? () => findRows(type, (value as unknown[]).map(keyOf), `${name} => ${value}`)
      : () => findRow(type, keyOf(value));
  }
  return complete;
}

function findRow(name: string, key: unknown): AnyRow | null {
  const table = dbMap.get(name);
  const row = table?.get(key) ?? null;
  if (table && !row) error(`interface  : ${name} key : ${key} is not find  ! `);
  return row;
}

/** The rows up to the first key that is missing. */
function findRows(name: string, keys: readonly unknown[], origin: string): AnyRow[] {
  const found: AnyRow[] = [];
  const table = dbMap.get(name);
  if (!table) return found;
  for (const key of keys) {
    const row = table.get(key);
    if (!row) {
      error(`interface  : ${name} key : ${key} is not find  !   orc  : ${origin}`);
      break;
    }
    found.push(row);
  }
  return found;
}

const getter = (name: TableName) => (key: never) => DesignDatabase.getDb(name)?.get(key) ?? null;

/** `DBManager.getHeroData(10)`: each table has a getter of its name. */
export const DBManager: typeof DesignDatabase & Getters = Object.assign(
  DesignDatabase,
  Object.fromEntries(tableNames.map((name) => [`get${name}`, getter(name)])) as unknown as Getters,
);
