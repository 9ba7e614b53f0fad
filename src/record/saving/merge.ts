import { error } from '../../base/utils/log.ts';
import { defaultGameRecord } from '../defaultGameRecord.ts';
import { gameRecord } from '../live.ts';
import { fits, type StoredRecord } from './storedRecord.ts';

/** Lists without fixed places: one entry that is none would spoil all others. */
const LISTS_OF_ENTRIES = ['resEqp', 'resTreeEqp', 'resRemainsEqp', 'exWeapon', 'exploredEntry'];

/** Where a value is kept that the game cannot play with, so that it can still be rescued. */
const rescued = (field: string) => `${field}_unreadable`;

/**
 * Lays a stored record over the live one, field by field. Fields that this game does not know are kept and stored again
 * with the others.
 */
export function mergeRecord(stored: StoredRecord): void {
  const standard: StoredRecord = { ...defaultGameRecord() };
  const laid: Record<string, unknown> = {};
  // A record that lacks them gets new seeds: the live one began before there was chance.
  if (!Object.hasOwn(stored, 'chestSeed')) laid.chestSeed = standard.chestSeed;
  for (const [field, value] of Object.entries(stored)) {
    if (field === '__proto__') continue;
    if (!Object.hasOwn(standard, field) || fits(value, standard[field])) {
      laid[field] = LISTS_OF_ENTRIES.includes(field) && Array.isArray(value) ? value.filter(Array.isArray) : value;
      continue;
    }
    laid[field] = standard[field];
    if (value !== null) {
      laid[rescued(field)] = value;
      error(`The record's ${field} cannot be read`, value);
    }
  }
  Object.assign(gameRecord, laid);
}
