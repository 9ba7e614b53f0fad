import { isNatural } from './numbers.ts';

/** Stands for any empty list that is only read. */
export const emptyArray: readonly never[] = Object.freeze([]);

/** Appends a value that the list does not hold yet. */
export function addElement<T>(list: T[], value: T): void {
  if (!list.includes(value)) list.push(value);
}

/** Removes the value where it comes first. */
export function removeElement<T>(list: T[], value: T): void {
  const index = list.indexOf(value);
  if (index >= 0) list.splice(index, 1);
}

/** Fills the list up to a length with one value. */
export function pushElement<T>(list: T[], length: number, value: T): void {
  while (list.length < length) list.push(value);
}

/** Fills the list up to a length with values made for their positions. */
export function pushObjElement<T>(list: T[], length: number, make: (index: number) => T): void {
  while (list.length < length) list.push(make(list.length));
}

/** The windows from `start` to `end`, moved on by `step` while they begin inside the list, one after the other. */
export function sliceArray<T>(list: readonly T[], start: number, end: number, step: number): T[] {
  const result: T[] = [];
  for (let moved = 0; start + moved < list.length; moved += step) {
    result.push(...list.slice(start + moved, end + moved));
  }
  return result;
}

/** Removes the elements at the given positions, which ascend. */
export function spliceArray<T>(list: T[], indexes: readonly number[]): void {
  if (indexes.length === 0 || !isNatural(indexes[0])) return;
  let removed = 0;
  for (let i = indexes[0]; i < list.length; i++) {
    if (i === indexes[removed]) removed++;
    else list[i - removed] = list[i];
  }
  list.length -= removed;
}

/** The whole numbers from `first` to `last`, both included. */
export function generateArray(first: number, last: number): number[] {
  return Array.from({ length: Math.max(last - first + 1, 0) }, (_, i) => first + i);
}

/** The largest key; -1 for an empty map. */
export function getMapMaxKey(map: ReadonlyMap<number, unknown>): number {
  let largest = -1;
  for (const key of map.keys()) if (key > largest) largest = key;
  return largest;
}

/** The value at the largest key. */
export function getMapMaxValue<T>(map: ReadonlyMap<number, T>): T | null {
  return map.get(getMapMaxKey(map)) ?? null;
}
