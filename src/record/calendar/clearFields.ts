import type { Field, Period } from '../fieldKinds.ts';
import { fieldNames, schema } from '../GameRecord.ts';
import { gameRecord } from '../live.ts';

/** A day, a week or a season begins: gives the fields that it clears their first value again. */
export function clearFields(period: Period): void {
  for (const name of fieldNames) {
    const field: Field = schema[name];
    if (field.clearedBy.includes(period)) Object.assign(gameRecord, { [name]: field.create() });
  }
}
