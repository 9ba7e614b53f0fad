import { DbHelper } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { ports } from '../ports.ts';
import { grant } from '../resources/gains.ts';
import { showGains } from '../resources/showGains.ts';
import { changeGuarded } from '../saving/guard.ts';
import { saveGameRecord, savingOnce } from '../saving/save.ts';
import { countTask } from '../tasks/counting.ts';
import { reduceResEquip } from './bag.ts';
import { getEnhanceEqpLvE } from './improving.ts';
import { type GearKind, type GearRow, isGear, wornEquips } from './kinds.ts';
import { getEquipRecordKey, getResEquip } from './pieces.ts';
import { lockedEquips, markedEquips, setAllMarked } from './uuidSets.ts';

const { ResType } = GD;
const { UUid, Id } = GD.EqpIdx;

type Filter = (row: GearRow) => boolean;

/** A piece's index in the lists of decomposition materials. */
const materialOf = (row: GearRow): number => ('remains' in row ? row.rare + 4 * row.remains : row.rare);

function materialsAt(kind: GearKind, material: number, pieces: number): ResInfo {
  const count = Math.floor(pieces * DbHelper.getEquipDecomposeCount(kind)[material]);
  return { type: ResType.Item, id: DbHelper.getEquipDecompose(kind)[material], count };
}

/** The materials that one piece of this design row yields. */
export const materialsOf = (kind: GearKind, row: GearRow): ResInfo => materialsAt(kind, materialOf(row), 1);

/** Decomposes all pieces that pass the test, and credits their materials. */
function decompose(kind: GearKind, passes: (uuid: number, row: GearRow) => boolean) {
  const taken = new Set<number>();
  const tally: number[] = [];
  for (const { [UUid]: uuid, [Id]: id } of getResEquip(kind)) {
    const row = DbHelper.getResDb(kind, id);
    if (!row || !passes(uuid, row)) continue;
    taken.add(uuid);
    const material = materialOf(row);
    tally[material] = (tally[material] ?? 0) + 1;
  }
  // Marks and checksum are updated once for all pieces, because each update walks the whole bag.
  setAllMarked(
    kind,
    markedEquips(kind).filter((uuid) => !taken.has(uuid)),
  );
  changeGuarded(getEquipRecordKey(kind), () => {
    for (const uuid of taken) reduceResEquip(kind, uuid, false);
  });

  // `flatMap` skips the holes of the sparse tally.
  const materials = tally.flatMap((pieces, material) => materialsAt(kind, material, pieces));
  return { pieces: taken.size, gains: grant(materials, { save: false, toast: false }) };
}

/** Decomposes the pieces that pass the filter and are not protected, locked or enhanced. */
export function _autoDecomposeEquip2(protectedUuids: Iterable<number>, kind: GearKind, filter: Filter): ResInfo[] {
  const kept = new Set([...protectedUuids, ...lockedEquips(kind)]);
  const isSpare = (uuid: number) => !kept.has(uuid) && getEnhanceEqpLvE(kind, uuid) === 0;
  return savingOnce(() => {
    const { pieces, gains } = decompose(kind, (uuid, row) => isSpare(uuid) && filter(row));
    if (pieces === 0) {
      ports.GViewTop.showDictToast('toast_decompose_null');
      return gains;
    }
    countTask(GD.TaskId.Decompose, pieces, -1, false);
    showGains(gains);
    saveGameRecord();
    return gains;
  });
}

/** Decomposes the unworn pieces that pass the filter. */
export const autoDecomposeEquip2 = (kind: GD.ResType, filter: Filter): ResInfo[] =>
  isGear(kind) ? _autoDecomposeEquip2(wornEquips(kind), kind, filter) : [];
export const autoDecomposeEqp2 = (filter: Filter): ResInfo[] => autoDecomposeEquip2(ResType.Equip, filter);
export const autoDecomposeTreeEqp2 = (filter: Filter): ResInfo[] => autoDecomposeEquip2(ResType.TreeEquip, filter);
export const autoDecomposeRemainsEqp2 = (filter: Filter): ResInfo[] =>
  autoDecomposeEquip2(ResType.RemainsEquip, filter);

/** Decomposes all unprotected pieces up to a rarity, even locked and enhanced ones. */
export function _autoDecomposeEquip(
  protectedUuids: Iterable<number>,
  kind: GearKind,
  highest: GD.Rare = GD.Rare.Blue,
): ResInfo[] {
  const kept = new Set(protectedUuids);
  return savingOnce(() => {
    const { gains } = decompose(kind, (uuid, { rare }) => !kept.has(uuid) && rare <= highest);
    showGains(gains);
    saveGameRecord();
    return gains;
  });
}

export const autoDecomposeEquip = (kind: GD.ResType): ResInfo[] =>
  isGear(kind) ? _autoDecomposeEquip(wornEquips(kind), kind) : [];
export const autoDecomposeEqp = (): ResInfo[] => autoDecomposeEquip(ResType.Equip);
export const autoDecomposeTreeEqp = (): ResInfo[] => autoDecomposeEquip(ResType.TreeEquip);
export const autoDecomposeRemainsEqp = (): ResInfo[] => autoDecomposeEquip(ResType.RemainsEquip);
