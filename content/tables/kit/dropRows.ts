import { GD } from '../../../src/base/define/GD.ts';
import { rounded } from './rounded.ts';
import type { RowOf } from './table.ts';

const { DropType, ResType } = GD;
export type DropRow = RowOf<'DropData'>;

/** Entries by their chance, their weight or their count. */
type Entries = readonly (readonly [id: number, value: number])[];

const drop = (id: number, resType: GD.ResType, type: GD.DropType, entries: Entries): DropRow => ({
  id,
  resType,
  resId: entries.map(([entry]) => entry),
  type,
  per: entries.map(([, value]) => rounded(value)),
});

/** Flies out on a map: rows of `DropItemData` and their chances in percent; each full 100 is one for sure. */
export const scatter = (id: number, entries: Entries) => drop(id, ResType.GameDrop, DropType.Rate, entries);

/** Other drops, by their chances in percent. */
export const chances = (id: number, entries: Entries) => drop(id, ResType.Drop, DropType.Rate, entries);

/** All of them, by their counts. A box gives the first. */
export const all = (id: number, resType: GD.ResType, entries: Entries) => drop(id, resType, DropType.One, entries);

/** One of them, by their weights. */
export const oneOf = (id: number, resType: GD.ResType, entries: Entries) => drop(id, resType, DropType.Weight, entries);

/** One of them; none comes more often than another. */
export const anyOf = (id: number, resType: GD.ResType, ids: readonly number[]) =>
  oneOf(
    id,
    resType,
    ids.map((entry) => [entry, 1]),
  );

/** A box with a number of one item. */
export const boxOf = (id: number, item: number, fewest: number, most = fewest): DropRow => ({
  id,
  resType: ResType.Item,
  resId: [item],
  type: DropType.One,
  per: [fewest, most],
});
