// A record has copies: one on the server, and one on each device that has opened it. Which of two is the newer one is
// told by their lineages. That is a list of [stamp, saves] in the record itself. A device that takes the record over adds
// an entry with a stamp of its own, and each save or upload counts up the last entry. So a copy was saved on from another
// exactly if it lists the other's last entry with at least as high a count, whatever became of the uploads.
//
// A save counts by what is new in it: 1 for play, a fraction for a few fights (`saveFights`), and a smaller one if the
// player has done nothing. A fraction only decides between copies that are equal in all that counts more. So fights
// outlast a look at the game on another device, but never replace what was played there. Entries stay pairs of numbers:
// older versions of the game, still open on other devices, skip all others, and would take their own copy for the newest.

import { secureDigits } from '../../engine/index.ts';
import type { StoredRecord } from './storedRecord.ts';

export type Lineage = [stamp: number, saves: number][];

/** What a save counts. Powers of two add up exactly, and no game has enough small saves to make up a larger one. */
export const Weight = { Play: 1, Fights: 2 ** -16, Nothing: 2 ** -32 } as const;
export type Weight = (typeof Weight)[keyof typeof Weight];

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

/** The lineage up to the last save of this weight or more. */
const partOf = (lineage: Lineage, weight: Weight): Lineage =>
  lineage
    // An entry that has not counted any save yet may stand for a record of an older version.
    .filter(([, saves]) => saves === 0 || saves >= weight)
    .map(([stamp, saves]) => [stamp, Math.floor(saves / weight) * weight]);

/** Whether a device's own copy is newer than the server's. Where both were played on, the server's counts as newer. */
export function isLatest(own: Lineage, server: Lineage): boolean {
  if (isSuccessor(own, server)) return true;
  for (const weight of [Weight.Play, Weight.Fights]) {
    const [ownPart, serverPart] = [partOf(own, weight), partOf(server, weight)];
    const isNewer = isSuccessor(ownPart, serverPart);
    if (!isNewer || !isSuccessor(serverPart, ownPart)) return isNewer;
  }
  return false;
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
  return [...partOf(lineage, Weight.Fights), entry].slice(-MAX_ENTRIES);
}

/** Counts a save or an upload. Offline there is only one copy, and no lineage. */
export function countSave(lineage: Lineage, isPlayed: boolean, weight: Weight = Weight.Play): void {
  const last = lineage.at(-1);
  if (last) last[1] += isPlayed ? weight : Weight.Nothing;
}

/** Makes a copy that was tampered with older than all that this device has saved before. */
export function countAsOldest(lineage: Lineage): void {
  const last = lineage.at(-1);
  if (last) last[1] = 0;
}
