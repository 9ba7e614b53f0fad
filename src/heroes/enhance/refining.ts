import { DBManager } from '../../base/data/DBManager.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import type { EquipPropData } from '../../base/tables/gear.ts';
import { log } from '../../base/utils/log.ts';
import { getRandomArray, randomIndexByWeight, randomPer } from '../../base/utils/tools/random.ts';
import { GRecord } from '../../record/GRecord.ts';
import type { GearKind } from '../../record/gear/kinds.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import type { EquipEntry } from '../../record/shapes.ts';
import { countSS, designOf, MOST_PROPERTIES, propertyRows } from '../gear/pieces.ts';

const { Prop, UUid } = GD.EqpIdx;
const { SSEquipProp } = GD.ProbId;

const MOST_ROLLS = 10_000;

/** The positions of the sub-properties that a refine leaves alone: 0, and the locked one if there is any. */
export type KeepList = readonly number[];

/** Kind, entry, keep list, and the lowest and highest rarity of the new sub-properties. */
export type Refinement = [kind: GearKind, piece: EquipEntry, keep: KeepList, lowest: number, highest: number];

/** How many sub-properties a refine replaces at most. */
export const freePlaces = (keep: KeepList): number => MOST_PROPERTIES - keep.length;

/** What one candidate is drawn from, for each group that is not kept; and the attributes that are kept. */
function prepareDraw(...[kind, piece, keep, lowest, highest]: Refinement) {
  const kept = propertyRows(piece.slice(Prop).filter((_, position) => keep.includes(position)));
  const rows = rowsOf('EquipPropData').filter(({ rare, weight }) => rare >= lowest && rare <= highest && weight > 0);
  const groups = (designOf(kind, piece)?.prop ?? [])
    .filter((group) => !kept.some((row) => row.group === group))
    .map((group) => rows.filter((row) => row.group === group))
    .filter((group) => group.length > 0);
  const isNew = ({ propId }: EquipPropData) => !kept.some((row) => row.propId === propId);
  return {
    draw: () => groups.map((group) => group[randomIndexByWeight(group.map(({ weight }) => weight))]).filter(isNew),
    groupsWithSS: groups.filter((group) => countSS(group.filter(isNew)) > 0).length,
  };
}

/** One candidate from each group that is not kept, in the order of the groups. */
export const getIncludeIdArray = (...refinement: Refinement): number[] =>
  prepareDraw(...refinement)
    .draw()
    .map(({ id }) => id);

/** Fills the positions that are not kept from the end of `ids`, in the record and in the entry that screens hold. */
export function replaceProperties(piece: EquipEntry, keep: KeepList, ids: readonly number[]): void {
  const left = [...ids];
  const refined = piece.map((old, index) => (index < Prop || keep.includes(index - Prop) ? old : (left.pop() ?? old)));
  GRecord.refineEquip(piece, refined);
  Object.assign(piece, refined);
}

/** Rolls new sub-properties and saves them. */
export function refine(...refinement: Refinement): void {
  const [, piece, keep] = refinement;
  replaceProperties(piece, keep, getRandomArray(getIncludeIdArray(...refinement), freePlaces(keep)));
}

/** Counts a roll without two SS candidates. Returns true if bad luck is now made up for. */
function takesPity(): boolean {
  const chance = GRecord.getPerByPCount(SSEquipProp);
  log(`保底次数==${GRecord.addPCount(SSEquipProp) + (DBManager.getProbabilityData(SSEquipProp)?.offset ?? 0)}`);
  if (!randomPer(chance)) return false;
  log('触发保底');
  return true;
}

function rollBlessing(...refinement: Refinement): EquipPropData[] {
  const { draw, groupsWithSS } = prepareDraw(...refinement);
  const most = DbHelper.getConstNumber('REFINE_BLESS_MAX');
  const roll = () => getRandomArray(draw(), most);
  let candidates = roll();
  if (countSS(candidates) < 2 && takesPity() && Math.min(groupsWithSS, most) >= 2) {
    for (let rolls = 1; rolls < MOST_ROLLS && countSS(candidates) < 2; rolls++) candidates = roll();
  }
  if (countSS(candidates) >= 2) {
    log('重置保底');
    GRecord.resetPCount(SSEquipProp);
  }
  return candidates;
}

/** The candidates of a blessed refine. They are rolled once and stay in the record until the player has decided. */
export function blessedCandidates(...refinement: Refinement): EquipPropData[] {
  const [, piece, keep] = refinement;
  const waiting = GRecord.getBlessing(piece[UUid]);
  if (waiting) return propertyRows(waiting.candidates);
  const rows = rollBlessing(...refinement);
  GRecord.setBlessing(piece[UUid], { keep: [...keep], candidates: rows.map(({ id }) => id) });
  return rows;
}
