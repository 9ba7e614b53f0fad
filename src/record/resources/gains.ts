import { GD } from '../../base/define/GD.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { addResEquip } from '../gear/bag.ts';
import { addResExWeapon } from '../gear/exclusiveWeapons.ts';
import { addHeroExp } from '../heroes/roster.ts';
import { _saveGameRecord, deferringSaves } from '../saving/save.ts';
import { addResItem } from './addResItem.ts';
import { addResCard } from './cards.ts';
import type { GainOptions } from './gainOptions.ts';
import { addResMap } from './mapItems.ts';
import { addResTime } from './timeItems.ts';

const { ResType } = GD;

/** Credits one gain of any kind. Like all gain operations, it adds what was really gained to `out` and returns it. */
export function addResByParam(type: GD.ResType, id: number, count: number, how: GainOptions = {}): ResInfo[] {
  switch (type) {
    case ResType.Item:
      return addResItem(id, count, how);
    case ResType.Hero:
      return addHeroExp(id, count, how);
    case ResType.Equip:
    case ResType.TreeEquip:
    case ResType.RemainsEquip:
      return addResEquip(type, id, how);
    case ResType.Map:
      return addResMap(id, count, how);
    case ResType.TimeItem:
      return addResTime(id, count, how);
    case ResType.Card:
      return addResCard(id, how);
    case ResType.ExWeapon:
      return addResExWeapon(id, count, how);
    default:
      return how.out ?? [];
  }
}

export const addRes = ({ type, id, count }: Readonly<ResInfo>, how?: GainOptions): ResInfo[] =>
  addResByParam(type, id, count, how);

/** Credits all entries in order, with at most one save at the end. */
export function addResList(infos: readonly Readonly<ResInfo>[], how: GainOptions = {}): ResInfo[] {
  const { out = [] } = how;
  return deferringSaves(() => {
    for (const info of infos) addRes(info, { ...how, save: false, out });
    _saveGameRecord(how.save);
    return out;
  });
}

/** Credits what a player claims, buys or gets back: all of it, also what exceeds an item's capacity. */
export const grant = (rewards: readonly Readonly<ResInfo>[], how?: Omit<GainOptions, 'capped'>): ResInfo[] =>
  addResList(rewards, { ...how, capped: false });
