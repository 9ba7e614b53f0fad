import { DbHelper } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { type GearKind, isGear } from '../../record/gear/kinds.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { sortGear } from '../gear/pieces.ts';

const { ResType } = GD;

/** What a page of the bag lists. The count of a timed item is the time when it ends. */
export function contentsOf(page: GD.ResType): ResInfo[] {
  if (isGear(page)) {
    const pieces = sortGear(page, GRecord.getResEquip(page));
    return pieces.map((piece) => ({ type: page, id: piece[GD.EqpIdx.Id], count: 1, extra: piece }));
  }
  const held = (type: GD.ResType, rows: readonly { id: number }[], countOf: (id: number) => number, least = 0) =>
    rows.map(({ id }) => ({ type, id, count: countOf(id) })).filter(({ count }) => count > least);
  const items = rowsOf('CurrencyData').filter(({ visible }) => visible);
  return [
    ...held(ResType.Item, items, GRecord.getResItemCount),
    ...held(ResType.Map, rowsOf('MazeData'), GRecord.getResMapCount),
    ...held(ResType.TimeItem, rowsOf('TimeItemData'), GRecord.getResTime, ServerTool.timestamp),
  ];
}

/** Changes whenever the page's contents do. */
export const digestOf = (page: GD.ResType): string =>
  isGear(page)
    ? GRecord.calcRecordMD5(GRecord.getEquipRecordKey(page))
    : GRecord.calcRecordMD5Array('resItem', 'resDailyGift');

const CAPACITIES = {
  [ResType.Equip]: { get: GRecord.getEqpCap, add: GRecord.addEqpCap, most: 'EQUIP_MAX' },
  [ResType.TreeEquip]: { get: GRecord.getTreeEqpCap, add: GRecord.addTreeEqpCap, most: 'TREE_EQUIP_MAX' },
  [ResType.RemainsEquip]: { get: GRecord.getRemainsEqpCap, add: GRecord.addRemainsEqpCap, most: 'REMAINS_EQUIP_MAX' },
} as const;

export const capacityOf = (kind: GearKind): number => CAPACITIES[kind].get();

/** How many more places can be bought for a kind of gear. */
export const placesOnSale = (kind: GearKind): number =>
  DbHelper.getConstNumber(CAPACITIES[kind].most) - capacityOf(kind);

/** In diamonds. */
export const placePrice = (): number => DbHelper.getConstNumber('EQUIP_CAPACITY_COST');

export function buyPlaces(kind: GearKind, places: number): void {
  GRecord.savingOnce(() => {
    if (GRecord.reduceResItem(GD.ItemId.Diamond, places * placePrice())) CAPACITIES[kind].add(places);
  });
}
