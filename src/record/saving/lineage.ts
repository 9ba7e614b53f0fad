// A record has copies: one on the server, and one on each device that has opened it. Which of two is the newer one is
// told by their lineages. That is a list of [stamp, saves] in the record itself. A device that takes the record over adds
// an entry with a stamp of its own, and each save or upload counts up the last entry. So a copy was saved on from another
// exactly if it lists the other's last entry with at least as high a count, whatever became of the uploads.
//
// A save before which the player had done nothing adds only a fraction, which counts between copies that hold the same
// play. Entries stay pairs of numbers: older versions of the game, still open on other devices, skip all others, and
// would take their own copy for the newest.

import { secureDigits } from '../../engine/index.ts';
import type { StoredRecord } from './storedRecord.ts';

export type Lineage = [stamp: number, saves: number][];

/** What a save without play counts. */
const IDLE_SAVE = 1e-6;

/** So many changes of the device are remembered. A copy from before them counts as played elsewhere. */
const MAX_ENTRIES = 50;

/** So many decimal or hexadecimal digits always make an exact number. */
const EXACT_DIGITS = 13;

const isEntry = (entry: unknown): entry is Lineage[number] =>
  Array.isArray(entry) && entry.length === 2 && entry.every(Number.isFinite);

export const lineageOf = (record: StoredRecord | null): Lineage =>
  Array.isArray(record?.lineage) ? record.lineage.filter(isEntry) : [];

/** Whether a copy has everything of another one. */
function isSuccessor(copy: Lineage, other: Lineage): boolean {
  const last = other.at(-1);
  return !last || copy.some(([stamp, saves]) => stamp === last[0] && saves >= last[1]);
}

/** An entry that has not counted any save yet may stand for a record of an older version. */
const hasPlay = ([, saves]: Lineage[number]): boolean => saves === 0 || saves >= 1;

/** The lineage up to the last save that holds something new of the player. */
const playedPart = (lineage: Lineage): Lineage =>
  lineage.filter(hasPlay).map(([stamp, saves]) => [stamp, Math.floor(saves)]);

/** Whether a device's own copy is newer than the server's. Where both were played on, the server's counts as newer. */
export function isLatest(own: Lineage, server: Lineage): boolean {
  if (isSuccessor(own, server)) return true;
  const [ownPlay, serverPlay] = [playedPart(own), playedPart(server)];
  return isSuccessor(ownPlay, serverPlay) && !isSuccessor(serverPlay, ownPlay);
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
  return [...lineage.filter(hasPlay), entry].slice(-MAX_ENTRIES);
}

/** Counts a save or an upload. Offline there is only one copy, and no lineage. */
export function countSave(lineage: Lineage, isPlayed: boolean): void {
  const last = lineage.at(-1);
  if (last) last[1] += isPlayed ? 1 : IDLE_SAVE;
}

/** Makes a copy that was tampered with older than all that this device has saved before. */
export function countAsOldest(lineage: Lineage): void {
  const last = lineage.at(-1);
  if (last) last[1] = 0;
}
