import { getValueFromHexStr, setValueToHexStr } from '../../base/utils/tools/hexFields.ts';
import type { GameRecord } from '../GameRecord.ts';
import { gameRecord } from '../live.ts';
import { isIndex } from './elements.ts';

// Flags and small counts by id, packed into one string field of the record. A flag takes one bit.

/** The string fields of the record. */
type PackedField = { [Field in keyof GameRecord]: GameRecord[Field] extends string ? Field : never }[keyof GameRecord];

export const getPacked = (field: PackedField, id: number, width = 1): number =>
  getValueFromHexStr(gameRecord[field], id, width);

/** Ignores an invalid id, which would shift all other values. */
export function setPacked(field: PackedField, id: number, value: number, width = 1): void {
  if (isIndex(id)) gameRecord[field] = setValueToHexStr(gameRecord[field], id, value, width);
}

/** The count stops at the largest value that fits, instead of starting over at 0. */
export function addPacked(field: PackedField, id: number, count: number, width: number): void {
  setPacked(field, id, Math.min(getPacked(field, id, width) + count, 2 ** width - 1), width);
}

/** Sets a flag; false when it was set, so that nothing is claimed twice. */
export function claimPacked(field: PackedField, id: number): boolean {
  if (!isIndex(id) || getPacked(field, id) === 1) return false;
  setPacked(field, id, 1);
  return true;
}
