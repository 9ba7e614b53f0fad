import { DBManager } from '../../base/data/DBManager.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import type { EquipPropData, TreeEquipData } from '../../base/tables/gear.ts';
import { type GearKind, type GearRow, wornEquips } from '../../record/gear/kinds.ts';
import type { EquipEntry } from '../../record/shapes.ts';

const { UUid, Id, Prop, RemainsSubProp } = GD.EqpIdx;

/** No piece has more sub-properties. */
export const MOST_PROPERTIES = 4;

export const designOf = (kind: GearKind, piece: Readonly<EquipEntry>): GearRow | null =>
  DbHelper.getResDb(kind, piece[Id]);

export const propertyRows = (ids: readonly number[]): EquipPropData[] =>
  ids.flatMap((id) => DBManager.getEquipPropData(id) ?? []);

export const subPropertiesOf = (kind: GearKind, piece: Readonly<EquipEntry>): EquipPropData[] =>
  propertyRows(piece.slice(kind === GD.ResType.RemainsEquip ? RemainsSubProp : Prop));

export const countSS = (properties: readonly EquipPropData[]): number =>
  properties.filter(({ grade }) => grade === 'SS').length;

export const isEnhanceable = (row: GearRow | null): row is TreeEquipData =>
  row !== null && 'scoreGrow' in row && row.attackGrow + row.hpGrow + row.scoreGrow > 0;

export const isRefinable = (row: GearRow | null): boolean => row !== null && 'job' in row && !!row.staticProp?.length;

/** Worn pieces first, then by falling level, rarity and design id. A hero's own weapon has no uuid and is worn. */
export function sortGear(kind: GearKind, pieces: readonly EquipEntry[]): EquipEntry[] {
  const worn = wornEquips(kind);
  return pieces
    .map((piece) => {
      const { level = 0, rare = 0 } = designOf(kind, piece) ?? {};
      return { piece, level, rare, worn: Number(piece[UUid] < 0 || worn.has(piece[UUid])) };
    })
    .sort((a, b) => b.worn - a.worn || b.level - a.level || b.rare - a.rare || b.piece[Id] - a.piece[Id])
    .map(({ piece }) => piece);
}
