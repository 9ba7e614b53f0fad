import { CCTools } from '../../base/utils/CCTools.ts';
import { error } from '../../base/utils/log.ts';
import { type RecordOf, repaired, type Shapes } from '../fieldKinds.ts';

/** A record as it was stored. It may be of any version, and damaged in any way. */
export type StoredRecord = Readonly<Record<string, unknown>>;

const isStoredRecord = (value: unknown): value is StoredRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Reads the text of a record; throws when it holds none. */
export function parseRecord(text: string): StoredRecord {
  const value: unknown = JSON.parse(text);
  if (isStoredRecord(value)) return value;
  throw new TypeError(`This is no record: ${text.slice(0, 40)}`);
}

/** Reads a record from the device; null if there is none. Any other value is copied to a second key. */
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
  // Older versions stored 0 and 1 for some booleans, and the other way round.
  if (typeof value === 'number' || typeof value === 'boolean') return 'number';
  return isStoredRecord(value) ? 'map' : null;
}

/** Whether a stored value has the same kind of type as the field's default. */
export const fits = (value: unknown, standard: unknown): boolean =>
  // The only field whose default is null is a list.
  value === standard || kindOf(value) === kindOf(standard ?? []);

/** Copies the stored fields that are known and whose type fits. All others keep their value. */
export function takeKnown<Fields extends Shapes>(live: RecordOf<Fields>, fields: Fields, stored: StoredRecord): void {
  for (const [name, field] of Object.entries(fields)) {
    const found = stored[name];
    if (found !== null && fits(found, field.create())) Object.assign(live, { [name]: repaired(found, field) });
  }
}
