// A record has copies: one on the server, and one on each device that has played it. Which of two is the newer one is
// told by their lineages. That is a list of [stamp, saves] in the record itself. A device that takes the record over
// adds an entry with a stamp of its own, and each save or upload counts up the last entry. So a copy was played on from
// another exactly if it lists the other's last entry with at least as high a count, whatever became of the uploads.

import { secureDigits } from '../../engine/index.ts';
import type { StoredRecord } from './storedRecord.ts';

export type Lineage = [stamp: number, saves: number][];

/** So many changes of the device are remembered. A copy from before them counts as played elsewhere. */
const MAX_ENTRIES = 50;

/** So many decimal or hexadecimal digits always make an exact number. */
const EXACT_DIGITS = 13;

const isEntry = (entry: unknown): entry is Lineage[number] =>
  Array.isArray(entry) && entry.length === 2 && entry.every(Number.isFinite);

export const lineageOf = (record: StoredRecord | null): Lineage =>
  Array.isArray(record?.lineage) ? record.lineage.filter(isEntry) : [];

/** Whether a copy was played on from another one. */
export function isSuccessor(copy: Lineage, other: Lineage): boolean {
  const [lastStamp, lastSaves = 0] = other.at(-1) ?? [];
  return copy.some(([stamp, saves]) => stamp === lastStamp && saves >= lastSaves);
}

/** The stamp that stands for a digest. */
export const stampOf = (digest: string): number => Number.parseInt(digest.slice(0, EXACT_DIGITS), 16);

/** The lineage with which this device plays on: a new entry, unless the last one is that of the device's own copy. */
export function playedOn(lineage: Lineage, own: Lineage): Lineage {
  const [stamp, saves] = own.at(-1) ?? [];
  if (saves && stamp === lineage.at(-1)?.[0]) return lineage;
  const entry: Lineage[number] = [Number(secureDigits(EXACT_DIGITS)), 0];
  return [...lineage, entry].slice(-MAX_ENTRIES);
}

/**
 * Counts a save or an upload. One that was tampered with counts as older than all that were saved before. Offline there
 * is only one copy, and no lineage.
 */
export function countSave(lineage: Lineage, isTampered = false): void {
  const last = lineage.at(-1);
  if (last) last[1] = isTampered ? 0 : last[1] + 1;
}
