import { GD } from '../../base/define/GD.ts';
import type { EquipEntry } from '../shapes.ts';
import { isGear } from './kinds.ts';
import { getEquipRecordKey, getResEquip } from './pieces.ts';
import { forgetRedArrays, setMarked } from './uuidSets.ts';

// Uuids are given again, so that they stay small: those in use and those that are free are together all from 0 on.

/** The free uuids of each bag, in the order in which they are given. */
const s_arrArrFreeEqpUUid = new Map<string, number[]>();

/** The uuids that are missing between those in use. */
export function createFreeEqpUUidArray(pieces: readonly EquipEntry[]): number[] {
  const free: number[] = [];
  let next = 0;
  for (const { [GD.EqpIdx.UUid]: uuid } of pieces) {
    for (; next < uuid; next++) free.push(next);
    next = uuid + 1;
  }
  return free;
}

/** Works out which uuids of a bag are free, once for each record. */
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

/** Call `initFreeEquipUUid` before the piece leaves the bag, or its uuid is found free already. */
export function returnFreeEquipUUid(uuid: number, kind: GD.ResType): void {
  initFreeEquipUUid(kind).push(uuid);
  if (isGear(kind)) setMarked(kind, uuid, false);
}

/** Forgets what was worked out from the last record's gear. */
export function clearEqpStaticMemory(): void {
  s_arrArrFreeEqpUUid.clear();
  forgetRedArrays();
}
