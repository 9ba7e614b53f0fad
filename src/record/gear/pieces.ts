/*
 * Finds owned pieces of gear by uuid in the lists of the live record. A kind selects its list
 * through the gear table, and every lookup ends in the same binary search, so the results hold
 * only while a list stays sorted by uuid. A uuid that is not found gives null.
 */
import { GD } from '../../base/define/GD.ts';
import { indexOfSortedArray } from '../../base/utils/tools/sortedLists.ts';
import { gameRecord } from '../live.ts';
import type { EquipEntry } from '../shapes.ts';
import { type GearKind, gear, isGear } from './kinds.ts';

/**
 * A kind that is no gear falls back to the RemainsEquip list, so a caller that must refuse such
 * kinds tests isGear first, as findTypeEquip does.
 */
export const getEquipRecordKey = (kind: GD.ResType): (typeof gear)[GearKind]['pieces'] =>
  gear[isGear(kind) ? kind : GD.ResType.RemainsEquip].pieces;

/** The live list, which is guarded and sorted by uuid. */
export const getResEquip = (kind: GD.ResType): EquipEntry[] => gameRecord[getEquipRecordKey(kind)];
export const getResEqp = (): EquipEntry[] => gameRecord.resEqp;
export const getTreeResEqp = (): EquipEntry[] => gameRecord.resTreeEqp;

/** The comparator for binary searches in a bag. */
export const compUuidAndEqp = (uuid: number, piece: Readonly<EquipEntry>): number => uuid - piece[GD.EqpIdx.UUid];

export function findEqp(uuid: number, pieces: readonly EquipEntry[]): EquipEntry | null {
  const [index, isFound] = indexOfSortedArray(pieces, uuid, compUuidAndEqp);
  return isFound ? pieces[index] : null;
}

export const findTypeEquip = (kind: GD.ResType, uuid: number): EquipEntry | null =>
  isGear(kind) ? findEqp(uuid, getResEquip(kind)) : null;
export const findEquip = (uuid: number): EquipEntry | null => findEqp(uuid, gameRecord.resEqp);
export const findTreeEqp = (uuid: number): EquipEntry | null => findEqp(uuid, gameRecord.resTreeEqp);
export const findRemainsEqp = (uuid: number): EquipEntry | null => findEqp(uuid, gameRecord.resRemainsEqp);
