import type { GD } from '../../base/define/GD.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';

/** Empties every slot whose piece is not there. Not built yet. */
export function fixEqpData(): void {}

/** Forgets which uuids are free. Not built yet. */
export function clearEqpStaticMemory(): void {}

/** Adds a piece of hero gear. Not built yet. */
export const addResEqp = (_id: number, _save = true, _toast = true, out: ResInfo[] = []): ResInfo[] => out;

/** Adds a piece of tree gear. Not built yet. */
export const addResTreeEqp = (_id: number, _save = true, _toast = true, out: ResInfo[] = []): ResInfo[] => out;

/** Adds a piece of any gear. Not built yet. */
export function addResEquip(
  _kind: GD.ResType,
  _id: number,
  _save = true,
  _toast = true,
  out: ResInfo[] = [],
): ResInfo[] {
  return out;
}
