import { placeOf, type WrittenTable, type WrittenTableName } from '../../../content/tables/kit/table.ts';
import type { Texts, Words } from '../../../content/texts/kit/texts.ts';
import type { Columns } from '../../../src/base/tables/columns.ts';
import type { forms } from '../../../src/base/tables/forms.ts';
import { type AnyRow, completeRow, keyColumnOf } from './tableAsset.ts';

type Written<C extends Columns> = {
  readonly [Name in keyof C]: undefined extends C[Name]['types']['reads']
    ? C[Name]['types']['writes'] | undefined
    : C[Name]['types']['writes'];
};
/** A row with its defaults, and with the ids that it was written with. */
export type FullRow<Name extends WrittenTableName> = Written<(typeof forms)[Name]>;

/** All tables and texts for those who look for faults, and the faults that they found. */
export class Checker {
  readonly faults: string[] = [];
  readonly texts: ReadonlyMap<string, Words>;
  private readonly tables: ReadonlyMap<string, ReadonlyMap<unknown, AnyRow>>;
  private readonly places = new WeakMap<object, string>();

  constructor(tables: readonly WrittenTable[], texts: Iterable<Texts>) {
    this.texts = new Map([...texts].flatMap((file) => Object.entries(file)));
    this.tables = new Map(
      tables.map(({ name, rows }) => {
        const key = keyColumnOf(name);
        const complete = (rows as readonly AnyRow[]).map((row) => {
          const full = completeRow(name, row);
          this.places.set(full, `${placeOf(row)}, row ${row[key]}`);
          return [row[key], full] as const;
        });
        return [name, new Map(complete)];
      }),
    );
  }

  rows<Name extends WrittenTableName>(table: Name): readonly FullRow<Name>[] {
    return [...(this.tables.get(table)?.values() ?? [])] as unknown as readonly FullRow<Name>[];
  }

  row<Name extends WrittenTableName>(table: Name, key: unknown): FullRow<Name> | undefined {
    return this.tables.get(table)?.get(key) as FullRow<Name> | undefined;
  }

  keys(table: WrittenTableName): readonly unknown[] {
    return [...(this.tables.get(table)?.keys() ?? [])];
  }

  /** The constant of this name. */
  number(key: string): number {
    return this.row('DbConstNumber', key)?.value ?? Number.NaN;
  }

  list(key: string): readonly number[] {
    return this.row('DbConstArray', key)?.value ?? [];
  }

  /** Where a row stands, as "content/tables/CardData.ts:28, row 1". */
  placeOf(row: object): string {
    return this.places.get(row) ?? '';
  }

  fault(row: object, rule: string): void {
    this.faults.push(`${this.placeOf(row)}: ${rule}`);
  }

  /** Every row has to keep the rule, which is told as it should be: "a card for life counts no days". */
  each<Name extends WrittenTableName>(
    table: Name,
    rule: string,
    holds: (row: FullRow<Name>, index: number, rows: readonly FullRow<Name>[]) => boolean,
  ): void {
    const rows = this.rows(table);
    for (const [index, row] of rows.entries()) {
      if (!holds(row, index, rows)) this.fault(row, rule);
    }
  }

  /** Something that the table as a whole has to keep. */
  whole(table: WrittenTableName, rule: string, holds: boolean): void {
    if (!holds) this.faults.push(`content/tables/${table}.ts: ${rule}`);
  }
}
