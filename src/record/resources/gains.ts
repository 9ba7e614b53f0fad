import { GD } from '../../base/define/GD.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { addResEqp, addResEquip, addResTreeEqp } from '../gear/bag.ts';
import { addResExWeapon } from '../gear/exclusiveWeapons.ts';
import { addHeroExp } from '../heroes/roster.ts';
import { _saveGameRecord, savingOnce } from '../saving/save.ts';
import { addResItem } from './addResItem.ts';
import { addResCard } from './cards.ts';
import { addResMap } from './mapItems.ts';
import { addResTime } from './timeItems.ts';

const { ResType } = GD;

/**
 * Credits one gain, whatever its kind. All gains extend and return `out` by what was really gained; only items know a
 * capacity and where they came from.
 */
export function addResByParam(
  type: GD.ResType,
  id: number,
  count: number,
  save = true,
  toast = true,
  out: ResInfo[] = [],
  capped = true,
  gainPath: GD.GainPath = GD.GainPath.Game,
): ResInfo[] {
  switch (type) {
    case ResType.Item:
      return addResItem(id, count, save, toast, out, capped, gainPath);
    case ResType.Hero:
      return addHeroExp(id, count, save, toast, out);
    case ResType.Equip:
      return addResEqp(id, save, toast, out);
    case ResType.TreeEquip:
      return addResTreeEqp(id, save, toast, out);
    case ResType.Map:
      return addResMap(id, count, save, toast, out);
    case ResType.TimeItem:
      return addResTime(id, count, save, toast, out);
    case ResType.Card:
      return addResCard(id, save, toast, out);
    case ResType.RemainsEquip:
      return addResEquip(type, id, save, toast, out);
    case ResType.ExWeapon:
      return addResExWeapon(id, count, save, toast, out);
    default:
      return out;
  }
}

export const addRes = (
  { type, id, count }: Readonly<ResInfo>,
  save = true,
  toast = true,
  out: ResInfo[] = [],
  capped = true,
  gainPath: GD.GainPath = GD.GainPath.Game,
): ResInfo[] => addResByParam(type, id, count, save, toast, out, capped, gainPath);

/** Credits all entries in their order; never are only some of them stored. */
export function addResList(
  infos: readonly Readonly<ResInfo>[],
  save = true,
  toast = true,
  out: ResInfo[] = [],
  capped = true,
  gainPath: GD.GainPath = GD.GainPath.Game,
): ResInfo[] {
  return savingOnce(() => {
    for (const info of infos) addRes(info, false, toast, out, capped, gainPath);
    _saveGameRecord(save);
    return out;
  });
}
