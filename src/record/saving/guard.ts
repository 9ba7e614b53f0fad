import { GD } from '../../base/define/GD.ts';
import { warn } from '../../base/utils/log.ts';
import { TDUtils } from '../../online/analytics/TDUtils.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { type FieldsWith, fieldNames, type GameRecord, schema } from '../GameRecord.ts';
import { gameRecord, run } from '../live.ts';

// The tamper guard. Fields that the schema calls `guarded` must be written through `changeGuarded`. Any other change is
// detected at the next such write or at the next upload.

export type GuardedField = FieldsWith<{ isGuarded: true }>;

/** The guarded fields that are plain lists of numbers. */
export type GuardedNumbers = { [Name in GuardedField]: number[] extends GameRecord[Name] ? Name : never }[GuardedField];

const GUARDED = fieldNames.filter((field): field is GuardedField => 'isGuarded' in schema[field]);

const number = new Float64Array(1);
const halves = new Uint32Array(number.buffer);

/** A hash of a list of numbers, which may be nested. */
function checksum(list: readonly unknown[], before = 0): number {
  let sum = before;
  for (const entry of list) {
    if (Array.isArray(entry)) {
      sum = checksum(entry, sum);
    } else {
      number[0] = Number(entry);
      sum = Math.imul(sum ^ halves[0], 0x85ebca6b);
      sum = Math.imul(sum ^ (sum >>> 15) ^ halves[1], 0xc2b2ae35);
    }
  }
  return Math.imul(sum ^ list.length, 0x27d4eb2f);
}

/** Accepts the field's current content as legitimate. */
export function updateRecordMD5(field: GuardedField): void {
  run.checksums.set(field, checksum(gameRecord[field]));
}

export function checkRecordMD5(field: GuardedField): void {
  const known = run.checksums.get(field);
  if (known !== undefined && known !== checksum(gameRecord[field])) uploadCheat(field);
}

export function updateMD5(): void {
  for (const field of GUARDED) updateRecordMD5(field);
}

export function checkMD5(): void {
  for (const field of GUARDED) checkRecordMD5(field);
}

/** Changes a guarded field. Tampering found beforehand does not stop the change, but ends all saving. */
export function changeGuarded<T>(field: GuardedField, change: () => T): T {
  checkRecordMD5(field);
  // A nested call finds no checksum and leaves the update to the outer one.
  const wasClosed = run.checksums.delete(field);
  try {
    return change();
  } finally {
    if (wasClosed) updateRecordMD5(field);
  }
}

export function uploadCheat(field: GuardedField): void {
  if (run.cheatFlag === 1) return;
  warn('you are cheat!!!');
  run.cheatFlag = 1;
  ServerTool.cheatLog(GD.CheatType.DataCheat, field);
  TDUtils.cheatCheck(GD.CheatType.DataCheat);
}
