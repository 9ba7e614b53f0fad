import { error } from '../../base/utils/log.ts';
import { defaultGameRecord } from '../defaultGameRecord.ts';
import { repaired } from '../fieldKinds.ts';
import { type GameRecord, schema } from '../GameRecord.ts';
import { gameRecord } from '../live.ts';
import { fits, type StoredRecord } from './storedRecord.ts';

/** The field that keeps an unusable value, so that support can still recover it. */
const rescued = (field: string) => `${field}_unreadable`;

/** Merges a stored record into the live one, field by field. Unknown fields are kept and saved again. */
export function mergeRecord(stored: StoredRecord): void {
  const standard = defaultGameRecord();
  const isKnown = (field: string): field is keyof GameRecord => Object.hasOwn(standard, field);
  const laid: Record<string, unknown> = {};
  // The live record's seeds are placeholders, because it is created before the random source exists.
  if (!Object.hasOwn(stored, 'chestSeed')) laid.chestSeed = standard.chestSeed;
  for (const [field, value] of Object.entries(stored)) {
    if (field === '__proto__') continue;
    if (!isKnown(field)) {
      laid[field] = value;
    } else if (fits(value, standard[field])) {
      laid[field] = repaired(value, schema[field]);
    } else {
      laid[field] = standard[field];
      if (value === null) continue;
      laid[rescued(field)] = value;
      error(`The record's ${field} cannot be read`, value);
    }
  }
  Object.assign(gameRecord, laid);
}
