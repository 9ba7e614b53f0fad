import { error } from '../../base/utils/log.ts';
import { defaultGameRecord } from '../defaultGameRecord.ts';
import { gameRecord } from '../live.ts';
import { isIndex } from './elements.ts';
import { fits, type StoredRecord } from './storedRecord.ts';

/** Lists without fixed places, whose entries begin with their id: one without would spoil all others. */
const LISTS_OF_ENTRIES = ['resEqp', 'resTreeEqp', 'resRemainsEqp', 'exWeapon', 'exploredEntry', 'iaPut'];

const isEntry = (value: unknown): boolean => Array.isArray(value) && isIndex(value[0]);

/** How many lists lie within each other below these fields; an entry that is none becomes a missing one. */
const LISTS_WITHIN: Readonly<Record<string, number>> = { heroActEx: 2, remainsEqp: 1, mainTaskArr: 2, expedId: 1 };

const mended = (list: readonly unknown[], depth: number): unknown[] =>
  depth === 0 ? [...list] : list.map((entry) => (Array.isArray(entry) ? mended(entry, depth - 1) : null));

/** What the game can play with of a list. */
function usable(field: string, list: readonly unknown[]): readonly unknown[] {
  if (LISTS_OF_ENTRIES.includes(field)) return list.filter(isEntry);
  return field in LISTS_WITHIN ? mended(list, LISTS_WITHIN[field]) : list;
}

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
      laid[field] = Array.isArray(value) ? usable(field, value) : value;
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
