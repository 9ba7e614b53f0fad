import { error } from '../../base/utils/log.ts';
import { defaultGameRecord } from '../defaultGameRecord.ts';
import type { GameRecord } from '../GameRecord.ts';
import { gameRecord } from '../live.ts';
import { repairList } from './repairList.ts';
import { fits, type StoredRecord } from './storedRecord.ts';

/** Where a value is kept that the game cannot play with, so that it can still be rescued. */
const rescued = (field: string) => `${field}_unreadable`;

/**
 * Lays a stored record over the live one, field by field. Fields that this game does not know are kept and stored again
 * with the others.
 */
export function mergeRecord(stored: StoredRecord): void {
  const standard = defaultGameRecord();
  const isKnown = (field: string): field is keyof GameRecord => Object.hasOwn(standard, field);
  const laid: Record<string, unknown> = {};
  // A record that lacks them gets new seeds: the live one began before there was chance.
  if (!Object.hasOwn(stored, 'chestSeed')) laid.chestSeed = standard.chestSeed;
  for (const [field, value] of Object.entries(stored)) {
    if (field === '__proto__') continue;
    if (!isKnown(field)) {
      laid[field] = value;
    } else if (fits(value, standard[field])) {
      laid[field] = Array.isArray(value) ? repairList(field, value) : value;
    } else {
      laid[field] = standard[field];
      if (value === null) continue;
      laid[rescued(field)] = value;
      error(`The record's ${field} cannot be read`, value);
    }
  }
  Object.assign(gameRecord, laid);
}
