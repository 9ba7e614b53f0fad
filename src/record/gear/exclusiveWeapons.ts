import type { ResInfo } from '../../base/utils/rewardLists.ts';

/** Credits chips of a hero's own weapon; the first ones bring the weapon. Not built yet. */
export function addResExWeapon(_id: number, _chips = 1, _save = true, _toast = true, out: ResInfo[] = []): ResInfo[] {
  return out;
}
