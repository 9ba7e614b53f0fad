// Gear for samples and tests.
import { gearId, relicGearId } from '../../../content/tables/kit/gearIds.ts';
import { GD } from '../../base/define/GD.ts';
import { GRecord } from '../../record/GRecord.ts';
import type { GearKind } from '../../record/gear/kinds.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import type { EquipEntry } from '../../record/shapes.ts';

const { Equip, RemainsEquip } = GD.ResType;

export function givePiece(kind: GearKind, id: number): EquipEntry {
  const piece = GRecord.addResEquip(kind, id, { save: false, toast: false }).at(0)?.extra;
  if (!piece) throw new Error(`There is no gear ${id}`);
  return piece;
}

/** An orange melee weapon that can be refined. */
export const giveRefinable = (tier = 30): EquipEntry => givePiece(Equip, gearId(tier, 0, 0, GD.Rare.Orange));

/** A part for each slot of a relic, from white to orange. */
export const giveRelicParts = (relic: number): EquipEntry[] =>
  [0, 1, 2, 3].map((slot) => givePiece(RemainsEquip, relicGearId(relic, slot, slot)));

/** Adds hero gear of all designs until the bag holds so many pieces. */
export function fillBag(pieces: number): void {
  const designs = rowsOf('EquipData');
  for (let count = GRecord.getEqpCount(); count < pieces; count++) givePiece(Equip, designs[count % designs.length].id);
}
