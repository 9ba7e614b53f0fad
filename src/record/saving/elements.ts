import { pushElement } from '../../base/utils/tools/lists.ts';
import { isIndex } from '../fieldKinds.ts';
import { gameRecord } from '../live.ts';
import { changeGuarded, type GuardedNumbers } from './guard.ts';

/** Writes one element of a list by id and pads the gap before it with `fill`. Returns false for an invalid index. */
export function _setArray(list: number[], index: number, value: number, fill?: number): boolean;
export function _setArray<T>(list: T[], index: number, value: T, fill: T): boolean;
export function _setArray(list: unknown[], index: number, value: unknown, fill: unknown = 0): boolean {
  if (!isIndex(index)) return false;
  pushElement(list, index, fill);
  list[index] = value;
  return true;
}

/** Whether a number is safe to store as a count or time. A server reply may hold anything. */
export const isCountable = (value: number): boolean =>
  Number.isFinite(value) && Math.abs(value) <= Number.MAX_SAFE_INTEGER;

/** `_setArray` for a guarded list of numbers of the record. */
export const _setImportantKeyArray = (field: GuardedNumbers, index: number, value: number, fill = 0): boolean =>
  isCountable(value) && changeGuarded(field, () => _setArray(gameRecord[field], index, value, fill));
