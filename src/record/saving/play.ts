// What the player does has to be told from what a game does that is only open, because a device on which nobody has
// played must not replace the progress of another one. So the record is compared with what it was, without the fields
// that are `passive`. What time changes in the others happens within `passTime`.

import type { Field } from '../fieldKinds.ts';
import { fieldNames, type GameRecord, schema } from '../GameRecord.ts';
import { gameRecord, run } from '../live.ts';

const isPassive = (name: keyof GameRecord): boolean => (schema[name] as Field).isPassive === true;

/** The fields that tell what the player does. The lineage changes with each save. */
const ACTIVE = fieldNames.filter((name) => name !== 'lineage' && !isPassive(name));

/** Notes what the player has done since the last call. */
function notePlay(): void {
  const now = JSON.stringify(ACTIVE.map((name) => gameRecord[name]));
  run.hasPlayed ||= now !== run.played;
  run.played = now;
}

/** Runs steps whose changes are no play, such as those of a new day. They must not save before they end. */
export function passTime<T>(steps: () => T): T {
  notePlay();
  const { hasPlayed } = run;
  const result = steps();
  notePlay();
  run.hasPlayed = hasPlayed;
  return result;
}

/** Whether the player has done anything since the last call. */
export function takePlay(): boolean {
  notePlay();
  const { hasPlayed } = run;
  run.hasPlayed = false;
  return hasPlayed;
}
