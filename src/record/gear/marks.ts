import { RELICS } from '../../../content/tables/kit/relics.ts';
import { DbHelper, type ResourceRow } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { _setArray } from '../saving/elements.ts';
import { type GearKind, isGear } from './kinds.ts';
import { findTypeEquip } from './pieces.ts';
import { lockedEquips, markedEquips, redArrays, setAllMarked, setLocked, setMarked } from './uuidSets.ts';

const { ResType } = GD;

// --- locks

export const checkEquipLock = (kind: GD.ResType, uuid: number): boolean =>
  isGear(kind) && lockedEquips(kind).includes(uuid);

/** A lock protects a piece from decomposition. Does not save. */
export function setEquipLock(kind: GD.ResType, uuid: number, isLocked: boolean): void {
  if (!isGear(kind)) return;
  setLocked(kind, uuid, isLocked);
  GConfig.emitEvent(GD.OnMessage.RefreshEquipLock, kind, uuid);
}

// --- red marks: a piece is new, or better than what is worn

export const setEquipRed = (uuid: number, isNew: boolean): void => setMarked(ResType.Equip, uuid, isNew);
export const setTreeEquipRed = (uuid: number, isNew: boolean): void => setMarked(ResType.TreeEquip, uuid, isNew);
export const setRemainsEquipRed = (uuid: number, isNew: boolean): void => setMarked(ResType.RemainsEquip, uuid, isNew);

export const isEquipRed = (uuid: number): boolean => markedEquips(ResType.Equip).includes(uuid);
export const isTreeEquipRed = (uuid: number): boolean => markedEquips(ResType.TreeEquip).includes(uuid);
export const isRemainsEquipRed = (uuid: number): boolean => markedEquips(ResType.RemainsEquip).includes(uuid);

/** Whether any piece is marked. Marks of pieces that are gone are dropped. */
function checkSomeRed(kind: GearKind): boolean {
  const marked = markedEquips(kind);
  const present = marked.filter((uuid) => findTypeEquip(kind, uuid));
  if (present.length < marked.length) setAllMarked(kind, present);
  return present.length > 0;
}

export const checkSomeEquipRed = (): boolean => checkSomeRed(ResType.Equip);
export const checkSomeTreeEquipRed = (): boolean => checkSomeRed(ResType.TreeEquip);
export const checkSomeRemainsEquipRed = (): boolean => checkSomeRed(ResType.RemainsEquip);

const markedRows = <Kind extends GearKind>(kind: Kind): ResourceRow<Kind>[] =>
  markedEquips(kind).flatMap((uuid) => {
    const piece = findTypeEquip(kind, uuid);
    return (piece && DbHelper.getResDb(kind, piece[GD.EqpIdx.Id])) ?? [];
  });

/** The value of `job` or `typeId` that matches every class or slot. */
const ANY = 9;
const isFor = (value: number, wanted: number): boolean => value === wanted || value === ANY;

/** By hero class and slot (0 to 2), whether a marked piece fits. */
export function getEquipRedArray(): readonly (readonly boolean[])[] {
  if (!redArrays.s_arrEqpRed) {
    const rows = markedRows(ResType.Equip);
    redArrays.s_arrEqpRed = [0, 1, 2].map((job) =>
      [0, 1, 2].map((slot) => rows.some((row) => isFor(row.job, job) && isFor(row.typeId, slot))),
    );
  }
  return redArrays.s_arrEqpRed;
}

/** By relic and slot, whether a marked piece fits. A relic without any has an empty list. */
export function getRemainsRedArray(): readonly (readonly boolean[])[] {
  if (!redArrays.s_arrRemainsEqpRed) {
    const relics = Array.from(RELICS, (): boolean[] => []);
    for (const { remains, typeId } of markedRows(ResType.RemainsEquip)) _setArray(relics[remains], typeId, true, false);
    redArrays.s_arrRemainsEqpRed = relics;
  }
  return redArrays.s_arrRemainsEqpRed;
}
