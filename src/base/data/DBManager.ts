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

export type RowKey<Name extends TableName> = Tables[Name] extends { readonly key: string } ? string : number;

/** The rows of a table by their key, in the order of the design. */
export type DesignTable<Name extends TableName> = ReadonlyMap<RowKey<Name>, Tables[Name]>;

type Getters = {
  /** The row with this key, or null. */
  readonly [Name in TableName as `get${Name}`]: (key: RowKey<Name>) => Tables[Name] | null;
};

type AnyTable = Map<unknown, Record<string, unknown>>;

/** All design data of the game: heroes, maps, prices, texts and the rest. Nothing ever writes to a row. */
class DesignDatabase {
  private static readonly dbMap = new Map<string, AnyTable>();

  /** A whole table, or null when it is not built. */
  static getDb<Name extends TableName>(name: Name): DesignTable<Name> | null {
    return (this.dbMap.get(name) as unknown as DesignTable<Name>) ?? null;
  }

  /** Builds every table; false at the first one that cannot be built. */
  static initDatabase(asset: DesignAsset): boolean {
    return this.initDbWithIgnore(asset);
  }

  /** Builds every table but these, again if need be; false at the first one that cannot be built. */
  static initDbWithIgnore(asset: DesignAsset, ...ignored: readonly string[]): boolean {
    return Object.keys(asset).every((name) => ignored.includes(name) || this._initDatabase(asset, name));
  }

  /** Builds those of these tables that are not there yet; false at the first one that cannot be built. */
  static initSelectedDb(asset: DesignAsset, ...names: readonly string[]): boolean {
    return names.every((name) => this.dbMap.has(name) || this._initDatabase(asset, name));
  }

  static releaseSelectedDb(...names: readonly string[]): void {
    for (const name of names) this.dbMap.delete(name);
  }

  static _initDatabase(asset: DesignAsset, name: string): boolean {
    const stored = asset[name];
    if (!stored) {
      error(`db is null ! ${name}`);
      return false;
    }
    const { ExportKey, ExportFunctions: references, ExportDatas: rows } = stored;
    const table: AnyTable = new Map();
    for (const row of rows) {
      const complete = references.length > 0 ? this.withReferences(asset, name, row) : row;
      if (!complete) return false;
      table.set(row[ExportKey.name], complete);
    }
    this.dbMap.set(name, table);
    return true;
  }

  /** A copy of the row whose reference columns can be called; null when one leads to a table that does not exist. */
  private static withReferences(asset: DesignAsset, name: string, row: Record<string, unknown>) {
    const complete = { ...row };
    for (const column of Object.keys(row)) {
      const reference = asset[name].ExportFunctions.find((entry) => entry.name === column);
      if (!reference) continue;
      const target = asset[reference.type];
      if (!target) {
        error(`interface  : ${reference.type} is not find  ! `);
        return null;
      }
      const keyOf = (value: unknown) => (target.ExportKey.type === 0 ? Number.parseInt(String(value), 10) : value);
      const value = row[column];
      complete[column] = reference.isArray
        ? () => this.findRows(reference.type, (value as unknown[]).map(keyOf), `${name} => ${value}`)
        : () => this.findRow(reference.type, keyOf(value));
    }
    return complete;
  }

  private static findRow(name: string, key: unknown) {
    const table = this.dbMap.get(name);
    const row = table?.get(key) ?? null;
    if (table && !row) error(`interface  : ${name} key : ${key} is not find  ! `);
    return row;
  }

  /** The rows up to the first key that is missing. */
  private static findRows(name: string, keys: readonly unknown[], origin: string) {
    const found: Record<string, unknown>[] = [];
    const table = this.dbMap.get(name);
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
}

const getter = (name: TableName) => (key: never) => DesignDatabase.getDb(name)?.get(key) ?? null;

/** `DBManager.getHeroData(10)`: each table has a getter of its name. */
export const DBManager: typeof DesignDatabase & Getters = Object.assign(
  DesignDatabase,
  Object.fromEntries(tableNames.map((name) => [`get${name}`, getter(name)])) as unknown as Getters,
);
