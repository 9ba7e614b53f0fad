import { ITEM_ICONS } from '../../../content/art/names.ts';
import { GD } from '../../base/define/GD.ts';
import { generateArray } from '../../base/utils/tools/lists.ts';

const { ItemId } = GD;

export interface CollectionLook {
  kind: 'tree' | 'ore';
  width: number;
  height: number;
  /** The scale of its stump or rubble. */
  remains: number;
}

/** By the column `model` of `CollectionData`. */
export const COLLECTION_LOOKS: Readonly<Record<string, CollectionLook>> = {
  sapling: { kind: 'tree', width: 60, height: 92, remains: 0.55 },
  tree: { kind: 'tree', width: 124, height: 162, remains: 1 },
  old_tree: { kind: 'tree', width: 144, height: 172, remains: 1.4 },
  pebble_ore: { kind: 'ore', width: 108, height: 70, remains: 0.9 },
  crystal_ore: { kind: 'ore', width: 130, height: 120, remains: 1.15 },
};

export interface DropLook {
  icon: string;
  /** Rare finds are larger and lie in a light of this colour. */
  glow?: number;
}

const HONEY = 0xffd75e;
const ROSE = 0xff9ac8;
const VIOLET = 0xc9a2ff;

const items = (ids: readonly number[], glow?: number) =>
  Object.fromEntries(ids.map((id) => [ITEM_ICONS[id], { icon: ITEM_ICONS[id], glow }]));

/** By the column `model` of `DropItemData`. "d70" and "d71" are the coins of the abyss. */
export const DROP_LOOKS: Readonly<Record<string, DropLook>> = {
  ...items([ItemId.Coin, ItemId.Meat, ItemId.Wood, ItemId.Crystal]),
  ...items([
    ...generateArray(ItemId.ForgeRes0, ItemId.ForgeRes2),
    ...generateArray(ItemId.MagicRes0, ItemId.MagicRes2),
  ]),
  ...items([ItemId.RedCrystal], ROSE),
  ...items(
    [...generateArray(ItemId.RelicRes, ItemId.RelicRes9), ...generateArray(ItemId.RelicUpRes, ItemId.RelicUpRes10)],
    VIOLET,
  ),
  ...items(generateArray(ItemId.ActItemBaoZhu, ItemId.ActItemZongZi), HONEY),
  gear: { icon: 'any_gear', glow: HONEY },
  leaf: { icon: 'any_leaf', glow: HONEY },
  fruit: { icon: 'any_fruit', glow: HONEY },
  relic_gear: { icon: 'any_relic_gear', glow: VIOLET },
  watch_light: { icon: 'lantern_light', glow: HONEY },
  d70: { icon: ITEM_ICONS[ItemId.AbGachaCoin] },
  d71: { icon: ITEM_ICONS[ItemId.AbExchangeCoin], glow: VIOLET },
};
