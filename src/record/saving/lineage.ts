// A record has copies: one on the server, and one on each device that has opened it. Which of two is the newer one is
// told by their lineages. That is a list of [stamp, saves] in the record itself. A device that takes the record over adds
// an entry with a stamp of its own, and each save or upload counts up the last entry. So a copy was saved on from another
// exactly if it lists the other's last entry with at least as high a count, whatever became of the uploads.
//
// A save counts 1; less if only fights are new in it (`takeFights`), and next to nothing if the player has done nothing.
// Where two devices have gone on from the same copy, that tells whose play is kept. Entries stay pairs of numbers: older
// versions of the game, still open on other devices, skip all others, and would take their own copy for the newest.

import { secureDigits } from '../../engine/index.ts';
import type { StoredRecord } from './storedRecord.ts';

export type Lineage = [stamp: number, saves: number][];

/** What a save counts if the player has done nothing. */
const NO_PLAY = 1e-6;

/** Whatever counts less tells only that the game was open. */
export const LEAST_PLAY = 1e-3;

/**
 * So many changes of the device are remembered, enough for months. A copy from before them, such as a server's old backup,
 * counts as played elsewhere.
 */
const MAX_ENTRIES = 200;

/** So many decimal or hexadecimal digits always make an exact number. */
const EXACT_DIGITS = 13;

const isEntry = (entry: unknown): entry is Lineage[number] =>
  Array.isArray(entry) && entry.length === 2 && entry.every(Number.isFinite);

export const lineageOf = (record: StoredRecord | null): Lineage =>
  Array.isArray(record?.lineage) ? record.lineage.filter(isEntry) : [];

/** How much play a copy holds that another one lacks. */
function lead(copy: Lineage, other: Lineage): number {
  let play = 0;
  for (const [stamp, saves] of copy.toReversed()) {
    const shared = other.find((entry) => entry[0] === stamp);
    if (shared) return play + Math.max(0, saves - shared[1]);
    // An entry that has not counted any save yet may stand for a record of an older version.
    play += saves || 1;
  }
  return play;
}

/**
 * Whether a device's own copy is newer than the server's. Where both were played on, the one with more play is, and the
 * server's if both have 1 or more.
 */
export function isLatest(own: Lineage, server: Lineage): boolean {
  const missing = lead(server, own);
  return missing === 0 || Math.min(lead(own, server), 1) > Math.max(missing, LEAST_PLAY);
}

/** The stamp that stands for a digest. */
export const stampOf = (digest: string): number => Number.parseInt(digest.slice(0, EXACT_DIGITS), 16);

/**
 * The lineage with which this device goes on: a new entry, unless the last one is that of the device's own copy. Entries
 * without play are dropped, so that opening the game on many devices never pushes out those that tell of play.
 */
export function playedOn(lineage: Lineage, own: Lineage): Lineage {
  const [stamp, saves] = own.at(-1) ?? [];
  if (saves && stamp === lineage.at(-1)?.[0]) return lineage;
  const entry: Lineage[number] = [Number(secureDigits(EXACT_DIGITS)), 0];
  const played = lineage.filter(([, saves]) => saves === 0 || saves >= LEAST_PLAY);
  return [...played, entry].slice(-MAX_ENTRIES);
}

/** Counts a save or an upload, with the play that is new in it. Offline there is only one copy, and no lineage. */
export function countSave(lineage: Lineage, play: number): void {
  const last = lineage.at(-1);
  if (last) last[1] += play || NO_PLAY;
}

/** Makes a copy that was tampered with older than all that this device has saved before. */
export function countAsOldest(lineage: Lineage): void {
  const last = lineage.at(-1);
  if (last) last[1] = 0;
}
