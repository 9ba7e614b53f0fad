/** From this length on, a binary search beats a linear one. */
const LONG = 11;

/** The first position whose element is not below the value, by linear search; the length when there is none. */
export function traversalSearch(sorted: readonly number[], value: number): number {
  const index = sorted.findIndex((element) => element >= value);
  return index < 0 ? sorted.length : index;
}

/** The same between two positions, both included, by binary search; `high + 1` when there is none. */
export function binarySearch(sorted: readonly number[], value: number, low = 0, high = sorted.length - 1): number {
  let first = low;
  let last = high;
  while (first <= last) {
    const middle = (first + last) >> 1;
    if (sorted[middle] >= value) last = middle - 1;
    else first = middle + 1;
  }
  return first;
}

/** Where the value belongs: before all elements that are not below it. */
export function searchInsert(sorted: readonly number[], value: number): number {
  return sorted.length < LONG ? traversalSearch(sorted, value) : binarySearch(sorted, value);
}

/** The first position of the value, or -1. */
export function searchElement(sorted: readonly number[], value: number): number {
  if (sorted.length < LONG) return sorted.indexOf(value);
  const index = binarySearch(sorted, value);
  return sorted[index] === value ? index : -1;
}

/**
 * Looks for a key in a list sorted by `compare`, which is negative when the key belongs before the element.
 * Gives the position and true, or where the key belongs and false.
 */
export function indexOfSortedArray<T, K>(
  sorted: readonly T[],
  key: K,
  compare: (key: K, element: T) => number,
): [index: number, found: boolean] {
  let low = 0;
  let high = sorted.length - 1;
  while (low <= high) {
    const middle = (low + high) >> 1;
    const order = compare(key, sorted[middle]);
    if (order === 0) return [middle, true];
    if (order < 0) high = middle - 1;
    else low = middle + 1;
  }
  return [low, false];
}
