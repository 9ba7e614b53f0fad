import type { ResourceRow } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import { gameRecord } from '../live.ts';

const { ResType } = GD;

/** The record fields of each kind of gear: its pieces, its locks and its "new" marks. */
export const gear = {
  [ResType.Equip]: { pieces: 'resEqp', locks: 'eqpLock', marks: 'eqpRed' },
  [ResType.TreeEquip]: { pieces: 'resTreeEqp', locks: 'treeEqpLock', marks: 'treeEqpRed' },
  [ResType.RemainsEquip]: { pieces: 'resRemainsEqp', locks: 'remainsEqpLock', marks: 'remainsEqpRed' },
} as const;

export type GearKind = keyof typeof gear;
export type GearRow = ResourceRow<GearKind>;

export const isGear = (kind: GD.ResType): kind is GearKind => kind in gear;

/** All slots in which a kind of gear is worn. Each holds the uuid of a piece, or -1. */
export function slotLists(kind: GearKind): number[][] {
  if (kind === ResType.Equip) return [gameRecord.heroEqp0, gameRecord.heroEqp1];
  return kind === ResType.TreeEquip ? [gameRecord.treeEqp] : gameRecord.remainsEqp;
}

/** The uuids of all worn pieces, including those of heroes that this build hides. */
export const wornEquips = (kind: GearKind): ReadonlySet<number> => new Set(slotLists(kind).flat());
