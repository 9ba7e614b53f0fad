import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { isNatural } from '../../base/utils/tools/numbers.ts';
import { indexOfSortedArray } from '../../base/utils/tools/sortedLists.ts';
import { addRemainsLv, getRemainsLv } from '../heroes/relics.ts';
import type { GainOptions } from '../resources/gainOptions.ts';
import { changeGuarded } from '../saving/guard.ts';
import { _saveGameRecord } from '../saving/save.ts';
import type { EquipEntry } from '../shapes.ts';
import { EquipManager } from './EquipManager.ts';
import { getFreeEquipUUid, initFreeEquipUUid, returnFreeEquipUUid } from './freeUuids.ts';
import { clearBlessing, clearEnhanceEqpLvE } from './improving.ts';
import { type GearKind, isGear, slotLists } from './kinds.ts';
import { createEqp } from './newPiece.ts';
import { compUuidAndEqp, findRemainsEqp, findTreeEqp, getEquipRecordKey, getResEquip } from './pieces.ts';
import { clearUUid, getRemainsEquip, getTreeEquip } from './slots.ts';
import { setLocked, setMarked } from './uuidSets.ts';

const { ResType, OnMessage } = GD;
const { UUid, Id } = GD.EqpIdx;

// --- gains

/** Adds a piece of gear, even to a full bag. The gain's `extra` is the new piece. */
export function addResEquip(
  kind: GD.ResType,
  id: number,
  { save, toast = true, out = [] }: GainOptions = {},
): ResInfo[] {
  if (!isGear(kind) || !isNatural(id, false)) return out;
  const uuid = getFreeEquipUUid(kind);
  const pieces = getResEquip(kind);
  const [index, isUsed] = indexOfSortedArray(pieces, uuid, compUuidAndEqp);
  if (isUsed) return out;
  // Cleared on reuse, not on removal: the decompose refund reads the enhance level after the piece is gone.
  setLocked(kind, uuid, false);
  clearEnhanceEqpLvE(kind, uuid);
  const piece = createEqp(uuid, id, kind);
  changeGuarded(getEquipRecordKey(kind), () => pieces.splice(index, 0, piece));
  if (kind === ResType.RemainsEquip) findRelic(id);
  markNew(kind, uuid);

  _saveGameRecord(save);
  refreshEquip(kind);
  out.push({ type: kind, id, count: 1, extra: piece });
  if (toast) GConfig.emitEvent(OnMessage.ShowGetResToast, kind, id, 1);
  return out;
}

export const addResEqp = (id: number, how?: GainOptions): ResInfo[] => addResEquip(ResType.Equip, id, how);
export const addResTreeEqp = (id: number, how?: GainOptions): ResInfo[] => addResEquip(ResType.TreeEquip, id, how);

/** The first piece of a relic's gear unlocks the relic at level 0. */
function findRelic(id: number): void {
  const row = DBManager.getRemainsEquipData(id);
  if (row && getRemainsLv(row.remains) < 0) addRemainsLv(row.remains, 1, false);
}

/** Hero gear is always marked as new; other gear only if it beats the worn piece. */
function markNew(kind: GearKind, uuid: number): void {
  if (kind === ResType.Equip) setMarked(kind, uuid, true);
  else if (kind === ResType.TreeEquip) checkTreeEquipRed(uuid);
  else checkRemainsEquipRed(uuid);
}

const markIfBetter = (kind: GearKind, piece: EquipEntry, worn: EquipEntry): void =>
  setMarked(kind, piece[UUid], EquipManager.getEquipScore(piece, kind) > EquipManager.getEquipScore(worn, kind));

export function checkTreeEquipRed(uuid: number): void {
  const piece = findTreeEqp(uuid);
  const row = piece && DBManager.getTreeEquipData(piece[Id]);
  if (row) markIfBetter(ResType.TreeEquip, piece, getTreeEquip(row.typeId));
}

export function checkRemainsEquipRed(uuid: number): void {
  const piece = findRemainsEqp(uuid);
  const row = piece && DBManager.getRemainsEquipData(piece[Id]);
  if (row) markIfBetter(ResType.RemainsEquip, piece, getRemainsEquip(row.remains, row.typeId));
}

export function refreshEquip(kind: GD.ResType): void {
  if (kind === ResType.Equip) GConfig.emitEvent(OnMessage.RefreshEquip);
}

// --- removals

/** Removes a piece, even a worn or locked one. Returns false if it does not exist. */
export function reduceResEquip(kind: GD.ResType, uuid: number, save = true): boolean {
  if (!isGear(kind)) return false;
  const pieces = getResEquip(kind);
  const [index, isThere] = indexOfSortedArray(pieces, uuid, compUuidAndEqp);
  if (!isThere) return false;
  for (const slots of slotLists(kind)) clearUUid(slots, uuid);
  initFreeEquipUUid(kind);
  changeGuarded(getEquipRecordKey(kind), () => pieces.splice(index, 1));
  returnFreeEquipUUid(uuid, kind);
  if (kind === ResType.Equip) clearBlessing(uuid);
  _saveGameRecord(save);
  return true;
}

export const reduceResEqp = (uuid: number, save = true): boolean => reduceResEquip(ResType.Equip, uuid, save);
export const reduceResTreeEqp = (uuid: number, save = true): boolean => reduceResEquip(ResType.TreeEquip, uuid, save);
export const reduceResRemainsEqp = (uuid: number, save = true): boolean =>
  reduceResEquip(ResType.RemainsEquip, uuid, save);
