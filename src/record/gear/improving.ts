import { GD } from '../../base/define/GD.ts';
import { gameRecord } from '../live.ts';
import { changeGuarded } from '../saving/guard.ts';
import { _saveGameRecord } from '../saving/save.ts';
import type { Blessing, EquipEntry } from '../shapes.ts';

const { TreeEquip } = GD.ResType;
const keyOf = (uuid: number): string => `u${uuid}`;

/** The enhance level of a piece; only tree gear has one. */
export const getEnhanceEqpLvE = (kind: GD.ResType, uuid: number): number =>
  kind === TreeEquip ? Math.max(gameRecord.treeEqpLvE[keyOf(uuid)] ?? 0, 0) : 0;

export function setEnhanceEqpLvE(kind: GD.ResType, uuid: number, level: number): void {
  if (kind === TreeEquip) gameRecord.treeEqpLvE[keyOf(uuid)] = level;
}

export function clearEnhanceEqpLvE(kind: GD.ResType, uuid: number): void {
  if (kind === TreeEquip) delete gameRecord.treeEqpLvE[keyOf(uuid)];
}

/** Replaces a piece of hero gear by its refined form, which keeps uuid and design, and saves. */
export function refineEquip(piece: Readonly<EquipEntry>, refined: Readonly<EquipEntry>): void {
  const { resEqp } = gameRecord;
  const index = resEqp.findIndex((entry) => entry.every((value, place) => value === piece[place]));
  changeGuarded('resEqp', () => {
    if (index >= 0) resEqp[index] = [...refined];
  });
  _saveGameRecord();
}

/** The blessed refine of a piece of hero gear that waits for the player's choice. */
export const getBlessing = (uuid: number): Blessing | null => gameRecord.blessings[keyOf(uuid)] ?? null;

export function setBlessing(uuid: number, blessing: Blessing): void {
  gameRecord.blessings[keyOf(uuid)] = blessing;
}

export function clearBlessing(uuid: number): void {
  delete gameRecord.blessings[keyOf(uuid)];
}
