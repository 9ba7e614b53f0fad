import type { GameRecord } from './GameRecord.ts';
import { gameRecord } from './live.ts';
import type { GuardedField } from './saving/guard.ts';

// Accessors for fields that have no rules of their own.

export const getter =
  <Field extends keyof GameRecord>(field: Field) =>
  (): GameRecord[Field] =>
    gameRecord[field];

/** The setter returns the stored value. It does not save. */
export const setter =
  <Field extends Exclude<keyof GameRecord, GuardedField>>(field: Field) =>
  (value: GameRecord[Field]): GameRecord[Field] => {
    gameRecord[field] = value;
    return value;
  };
