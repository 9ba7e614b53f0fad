import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { generateArray } from '../../base/utils/tools/lists.ts';
import type { Node } from '../../engine/index.ts';

const { ItemId } = GD;

/** The items that screens may show on top, from left to right. */
export const TOP_ITEMS: readonly number[] = [
  ItemId.Coin,
  ItemId.Diamond,
  ItemId.RedCrystal,
  ItemId.Meat,
  ItemId.Wood,
  ItemId.Crystal,
  ItemId.RefreshTicket,
  ItemId.RefreshTicket2,
  ItemId.TransTicket,
  ...generateArray(ItemId.ForgeRes0, ItemId.ForgeRes2),
  ...generateArray(ItemId.MagicRes0, ItemId.MagicRes2),
  ItemId.AbGachaTicket,
  ItemId.AbGachaCoin,
  ItemId.AbExchangeCoin,
  ...generateArray(ItemId.RelicRes, ItemId.RelicRes9),
  ...generateArray(ItemId.RelicUpRes, ItemId.RelicUpRes10),
  ItemId.RefineStone,
  ItemId.RefineStoneEx,
  ItemId.LockStone,
  ItemId.BlessStone,
  ItemId.ChBossExchangeCoin,
  ItemId.WhiteGold,
  ItemId.PubScore,
  ItemId.ActItemBaoZhu,
  ItemId.ActItemFlower,
  ItemId.ActItemBalloon,
  ItemId.ActItemZongZi,
  ItemId.ExWeaponStone0,
  ItemId.ExWeaponStone1,
  ItemId.ExWeaponStone2,
  ItemId.ExWeaponLuck,
  ItemId.ExWeaponCoin,
];

/** Adds the level badge and a bar for each of these items. Each shows itself when the open screen asks for it. */
export function createTopBars(layer: Node): void {
  VeskAssetManager.getAndCreateCpt(AD.CptName.CptUserLv, layer);
  for (const item of TOP_ITEMS) {
    VeskAssetManager.getAndCreateCpt(AD.CptName.CptResBar, layer)?.initCptResBar(item, true, true);
  }
}
