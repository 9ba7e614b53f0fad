import { getValueFromHexStr, setValueToHexStr } from '../../base/utils/tools/hexFields.ts';
import { isIndex, largestOf } from '../fieldKinds.ts';
import { type FieldsWith, schema } from '../GameRecord.ts';
import { gameRecord } from '../live.ts';

// Flags and small counts by id, packed into one text of the record.

type PackedField = FieldsWith<{ width: number }>;

export const getPacked = (field: PackedField, id: number): number =>
  getValueFromHexStr(gameRecord[field], id, schema[field].width);

/** Ignores an invalid id, which would shift all other values. */
export function setPacked(field: PackedField, id: number, value: number): void {
  if (isIndex(id)) gameRecord[field] = setValueToHexStr(gameRecord[field], id, value, schema[field].width);
}

/** The count stops at the largest value that fits, instead of starting over at 0. */
export function addPacked(field: PackedField, id: number, count: number): void {
  setPacked(field, id, Math.min(getPacked(field, id) + count, largestOf(schema[field])));
}

/** Sets a flag; false when it was set, so that nothing is claimed twice. */
export function claimPacked(field: PackedField, id: number): boolean {
  if (!isIndex(id) || getPacked(field, id) === 1) return false;
  setPacked(field, id, 1);
  return true;
}
