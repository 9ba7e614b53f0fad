import { GD } from '../../base/define/GD.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { addResEquip } from '../gear/bag.ts';
import { addResExWeapon } from '../gear/exclusiveWeapons.ts';
import { addHeroExp } from '../heroes/roster.ts';
import { _saveGameRecord, deferringSaves } from '../saving/save.ts';
import { addResItem } from './addResItem.ts';
import { addResCard } from './cards.ts';
import { addResMap } from './mapItems.ts';
import { addResTime } from './timeItems.ts';

const { ResType } = GD;

/** The options of a gain. Capacity and gain path apply to items only. */
type How = [save?: boolean, toast?: boolean, out?: ResInfo[], capped?: boolean, gainPath?: GD.GainPath];

/** Credits one gain of any kind. Like all gain operations, it adds what was really gained to `out` and returns it. */
export function addResByParam(type: GD.ResType, id: number, count: number, ...how: How): ResInfo[] {
  const [save, toast, out = []] = how;
  switch (type) {
    case ResType.Item:
      return addResItem(id, count, ...how);
    case ResType.Hero:
      return addHeroExp(id, count, save, toast, out);
    case ResType.Equip:
    case ResType.TreeEquip:
    case ResType.RemainsEquip:
      return addResEquip(type, id, save, toast, out);
    case ResType.Map:
      return addResMap(id, count, save, toast, out);
    case ResType.TimeItem:
      return addResTime(id, count, save, toast, out);
    case ResType.Card:
      return addResCard(id, save, toast, out);
    case ResType.ExWeapon:
      return addResExWeapon(id, count, save, toast, out);
    default:
      return out;
  }
}

export const addRes = ({ type, id, count }: Readonly<ResInfo>, ...how: How): ResInfo[] =>
  addResByParam(type, id, count, ...how);

/** Credits all entries in order, with at most one save at the end. */
export function addResList(infos: readonly Readonly<ResInfo>[], ...how: How): ResInfo[] {
  const [save, toast, out = [], capped, gainPath] = how;
  return deferringSaves(() => {
    for (const info of infos) addRes(info, false, toast, out, capped, gainPath);
    _saveGameRecord(save);
    return out;
  });
}
