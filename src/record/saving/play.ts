// What the player does has to be told from what a game does that is only open, because a device on which nobody has
// played must not replace the progress of another one. So the record is compared with what it was, without the fields
// that are `passive`. What time changes in the others happens within `passTime`.

import { ServerTool } from '../../online/server/ServerTool.ts';
import type { Field } from '../fieldKinds.ts';
import { fieldNames, type GameRecord, schema } from '../GameRecord.ts';
import { gameRecord, run } from '../live.ts';
import { LEAST_PLAY } from './lineage.ts';

const isPassive = (name: keyof GameRecord): boolean => (schema[name] as Field).isPassive === true;

/** Fights of so many milliseconds count as much as other play. */
const FULL_FIGHTS = 600_000;

/** What the fights between two saves count at least and at most, whatever the clock says. */
const FEWEST_FIGHTS = 2 * LEAST_PLAY;
const MOST_FIGHTS = 0.2;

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
  run.playTs = ServerTool.timestamp;
  return hasPlayed;
}

/**
 * `takePlay` where only fights can be new. Returns how much they count beside other play, which counts 1. It goes by their
 * time, so that a few of them never replace what was played on another device.
 */
export function takeFights(): number {
  const passed = Math.abs(ServerTool.timestamp - run.playTs);
  return takePlay() ? Math.min(Math.max(passed / FULL_FIGHTS, FEWEST_FIGHTS), MOST_FIGHTS) : 0;
}
