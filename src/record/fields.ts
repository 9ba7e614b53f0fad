import type { GameRecord } from './GameRecord.ts';
import { gameRecord } from './live.ts';
import type { GuardedField } from './saving/guard.ts';

// For fields that screens read and store as they are.

export const getter =
  <Field extends keyof GameRecord>(field: Field) =>
  (): GameRecord[Field] =>
    gameRecord[field];

/** The setter returns what it stored. Whoever calls it saves. */
export const setter =
  <Field extends Exclude<keyof GameRecord, GuardedField>>(field: Field) =>
  (value: GameRecord[Field]): GameRecord[Field] => {
    gameRecord[field] = value;
    return value;
  };
