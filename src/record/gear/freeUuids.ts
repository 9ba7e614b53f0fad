import { GD } from '../../base/define/GD.ts';
import type { EquipEntry } from '../shapes.ts';
import { isGear } from './kinds.ts';
import { getEquipRecordKey, getResEquip } from './pieces.ts';
import { forgetRedArrays, setMarked } from './uuidSets.ts';

// Uuids are reused so that they stay small. Used and free uuids together form an unbroken range from 0.

/** The queue of free uuids of each bag. */
const s_arrArrFreeEqpUUid = new Map<string, number[]>();

/** The gaps between the uuids in use. */
export function createFreeEqpUUidArray(pieces: readonly EquipEntry[]): number[] {
  const free: number[] = [];
  let next = 0;
  for (const { [GD.EqpIdx.UUid]: uuid } of pieces) {
    for (; next < uuid; next++) free.push(next);
    next = uuid + 1;
  }
  return free;
}

/** Returns a bag's queue of free uuids, which is built on first use. */
export function initFreeEquipUUid(kind: GD.ResType): number[] {
  const key = getEquipRecordKey(kind);
  let free = s_arrArrFreeEqpUUid.get(key);
  if (!free) {
    free = createFreeEqpUUidArray(getResEquip(kind));
    s_arrArrFreeEqpUUid.set(key, free);
  }
  return free;
}

export const getFreeEquipUUid = (kind: GD.ResType): number =>
  initFreeEquipUUid(kind).shift() ?? getResEquip(kind).length;

/** Call `initFreeEquipUUid` before removing the piece, or its uuid enters the queue twice. */
export function returnFreeEquipUUid(uuid: number, kind: GD.ResType): void {
  initFreeEquipUUid(kind).push(uuid);
  if (isGear(kind)) setMarked(kind, uuid, false);
}

/** Clears the caches that are computed from the gear lists. */
export function clearEqpStaticMemory(): void {
  s_arrArrFreeEqpUUid.clear();
  forgetRedArrays();
}
