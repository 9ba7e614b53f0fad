import { engine } from '../../../engine/index.ts';
import { emptyArray } from './lists.ts';
import { searchInsert } from './sortedLists.ts';
import { pickByWeight } from './weights.ts';

// Unseeded draws, unless `random` is given. `LCGRandom` is for those that must be reproducible.

/** A number from 0 up to, but not including, 1. */
export type Random = () => number;

const unseeded: Random = () => engine.platform.random();

/** A whole number from `min` to `max`, both included. */
export function randomInt(min: number, max = 0): number {
  return Math.floor(engine.platform.random() * (max - min + 1)) + min;
}

/** `randomInt`, but an excluded value gives way to the next allowed one above it, going on from `min` after `max`. */
export function randomIntWithout(min: number, max: number, excluded?: readonly number[]): number {
  let value = randomInt(min, max);
  for (let left = max - min; left > 0 && excluded?.includes(value); left--) value = value === max ? min : value + 1;
  return value;
}

/** Succeeds in so many of 100 cases; whole percentages only. */
export function canHappen(percent: number): boolean {
  return percent >= randomInt(1, 100);
}

/** Succeeds in so many of 100 cases; fractions of a percent count. */
export function randomPer(percent: number, random = unseeded): boolean {
  if (percent <= 0) return false;
  return percent >= 100 || random() * 100 < percent;
}

/** An index, each as likely as its weight says; 0 when all weights are 0. */
export function randomByWeight(weights: readonly number[], random = unseeded): number {
  return pickByWeight(weights, (total) => random() * total);
}

export function getRandomItemByWeight<T>(items: readonly T[], weights: readonly number[]): T {
  return items[randomByWeight(weights)];
}

/** The running sums of the weights, for many draws over the same ones. */
export function createSumArray(weights: readonly number[]): readonly number[] {
  if (weights.length === 0) return emptyArray;
  let sum = 0;
  return weights.map((weight) => {
    sum += weight;
    return sum;
  });
}

/** An index drawn over the running sums of whole weights; -1 when they come to nothing. */
export function randomIndexBySumArray(sums: readonly number[]): number {
  if (sums.length === 0) return -1;
  const index = searchInsert(sums, randomInt(1, sums[sums.length - 1]));
  return index < sums.length ? index : -1;
}

/** An index, each as likely as its whole weight says; -1 when all weights are 0. */
export function randomIndexByWeight(weights: readonly number[]): number {
  return randomIndexBySumArray(createSumArray(weights));
}

/** `count` independent draws of `randomIndexByWeight`. */
export function randomArrayByWeight(weights: readonly number[], count = 1): number[] {
  const sums = createSumArray(weights);
  return Array.from({ length: count }, () => randomIndexBySumArray(sums));
}

export function getRandomSingle<T>(list: readonly T[] | null | undefined): T | null {
  return list?.length ? list[randomInt(0, list.length - 1)] : null;
}

/** So many different elements in random order; all of them when there are fewer. */
export function getRandomArray<T>(list: readonly T[] | null | undefined, count: number): T[] {
  if (!list) return [];
  const rest = Math.max(list.length - count, 0);
  return shuffleFrom(rest, [...list]).slice(rest);
}

/** Shuffles the list itself. */
export function randomArray<T>(list: T[]): T[] {
  return shuffleFrom(0, list);
}

// Every position from `first` on gets an element drawn from all that are left.
function shuffleFrom<T>(first: number, list: T[]): T[] {
  for (let i = list.length - 1; i >= first; i--) {
    const other = randomInt(0, i);
    [list[i], list[other]] = [list[other], list[i]];
  }
  return list;
}
