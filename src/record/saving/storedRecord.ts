import { CCTools } from '../../base/utils/CCTools.ts';
import { error } from '../../base/utils/log.ts';

/** What a game once stored as a record, which may be of any age and spoilt in any way. */
export type StoredRecord = Readonly<Record<string, unknown>>;

export const isStoredRecord = (value: unknown): value is StoredRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Reads the text of a record; throws when it holds none. */
export function parseRecord(text: string): StoredRecord {
  const value: unknown = JSON.parse(text);
  if (isStoredRecord(value)) return value;
  throw new TypeError(`This is no record: ${text.slice(0, 40)}`);
}

/** What is stored on the device under a key; null when that is nothing or no record. */
export function readRecord(key: string): StoredRecord | null {
  const stored: unknown = CCTools.loadRecord(key);
  if (isStoredRecord(stored)) return stored;
  if (stored !== null) {
    error(`${key} holds no record`, stored);
    CCTools.saveRecord(Object(stored), `${key}_unreadable`);
  }
  return null;
}

type Kind = 'list' | 'map' | 'text' | 'number';

function kindOf(value: unknown): Kind | null {
  if (Array.isArray(value)) return 'list';
  if (typeof value === 'string') return 'text';
  // Older games wrote 1 where a flag stands now, and the other way round.
  if (typeof value === 'number' || typeof value === 'boolean') return 'number';
  return isStoredRecord(value) ? 'map' : null;
}

/** Whether a stored value can stand where the game expects one like its default. */
export const fits = (value: unknown, standard: unknown): boolean =>
  // Only lists are missing at first.
  value === standard || kindOf(value) === kindOf(standard ?? []);

/** Takes over what a record of the device's own knows and has stored well; everything else keeps its value. */
export function takeKnown<T extends object>(live: T, stored: StoredRecord): void {
  for (const [field, value] of Object.entries(live)) {
    const found = stored[field];
    if (found !== null && fits(found, value)) Object.assign(live, { [field]: found });
  }
}
