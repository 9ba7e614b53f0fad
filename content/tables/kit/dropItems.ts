import { GD } from '../../../src/base/define/GD.ts';
import { ITEM_ICONS } from '../../art/names.ts';
import { GEAR_TIERS, TREE_TIERS } from './gearIds.ts';
import { range } from './range.ts';
import { FINE_GEAR, FRUITS, LEAVES, PLAIN_GEAR, relicDrop } from './rewardDrops.ts';
import type { RowOf } from './table.ts';

const { ItemId } = GD;
type DropItem = RowOf<'DropItemData'>;

const Kind = { Item: 0, Gear: 1, WatchExperience: 2, TreeGear: 3, RelicGear: 5 } as const;

const SIZES = [1, 2, 3, 5, 10, 20, 50];
/** How much of an item flies out at once. Those that are put into objects need a small heap and larger ones. */
const HEAPS: readonly (readonly [items: readonly number[], sizes: readonly number[]])[] = [
  [[ItemId.Coin], [5, 20, 50]],
  [[ItemId.Meat, ItemId.Wood, ItemId.Crystal], SIZES],
  [range(ItemId.ForgeRes0, ItemId.ForgeRes2), [1, 2, 3, 5]],
  [range(ItemId.MagicRes0, ItemId.MagicRes2), [1, 2, 5]],
  [range(ItemId.RelicRes, ItemId.RelicRes9), [1]],
  [range(ItemId.RelicUpRes, ItemId.RelicUpRes10), [1]],
  [range(ItemId.ActItemBaoZhu, ItemId.ActItemZongZi), [1]],
];

/** Each of them stops when a day has brought enough. */
export const ONE_COIN = 3;
export const ONE_ROSEDROP = 60;

const heapId = (item: number, size: number) => 1000 + 10 * item + SIZES.indexOf(size);
const heap = (id: number, resId: number, resNum: number): DropItem => ({
  id,
  resType: Kind.Item,
  resId,
  resNum,
  model: ITEM_ICONS[resId],
});

/** Gear of a tier, counted from 0, as foes carry it and better. */
export const plainGear = (tier: number) => 300 + tier;
export const fineGear = (tier: number) => 320 + tier;
/** Leaves begin with the third tier of gear. */
export const leaf = (tier: number) => 340 + Math.max(0, tier - 2);
export const FRUIT = 360;
export const relicGear = (relic: number) => 370 + relic;
export const watchExperience = (amount: number) => 400 + amount;
export const WATCH_EXPERIENCE = [10, 40];

export const DROP_ITEMS: readonly DropItem[] = [
  heap(ONE_COIN, ItemId.Coin, 1),
  heap(ONE_ROSEDROP, ItemId.RedCrystal, 1),
  ...HEAPS.flatMap(([items, sizes]) =>
    items.flatMap((item) => sizes.map((size) => heap(heapId(item, size), item, size))),
  ),
  ...GEAR_TIERS.flatMap((_, tier): DropItem[] => [
    { id: plainGear(tier), resType: Kind.Gear, resId: PLAIN_GEAR + tier, model: 'gear' },
    { id: fineGear(tier), resType: Kind.Gear, resId: FINE_GEAR + tier, model: 'gear' },
  ]),
  ...TREE_TIERS.map(
    (_, step): DropItem => ({ id: leaf(step + 2), resType: Kind.TreeGear, resId: LEAVES + step, model: 'leaf' }),
  ),
  { id: FRUIT, resType: Kind.TreeGear, resId: FRUITS + 1, model: 'fruit' },
  ...range(0, 8).map(
    (relic): DropItem => ({
      id: relicGear(relic),
      resType: Kind.RelicGear,
      resId: relicDrop(relic),
      model: 'relic_gear',
    }),
  ),
  ...WATCH_EXPERIENCE.map(
    (resNum): DropItem => ({
      id: watchExperience(resNum),
      resType: Kind.WatchExperience,
      resNum,
      model: 'watch_light',
    }),
  ),
];

/** The heap of so many of an item. */
export function heapOf(item: number, size: number): number {
  const id = heapId(item, size);
  if (!DROP_ITEMS.some((row) => row.id === id)) throw new Error(`No heap has ${size} of item ${item}`);
  return id;
}
