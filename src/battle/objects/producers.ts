import { DBManager } from '../../base/data/DBManager.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { type Node, type Point, toScreen } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { CptResBar } from '../../screens/resources/CptResBar.ts';

const { ItemId, OnMessage, ResType } = GD;

const PRODUCTS = [ItemId.Wood, ItemId.Crystal, ItemId.Coin] as const;
const MOST_ICONS = 10;

/** Pays out what a producer has made and starts it again. What does not fit into the store is lost. */
export function collectProduce(producer: number, building: Node): void {
  const row = DbHelper.getAfkData(producer, GRecord.getAfkBuildingLv(producer));
  if (!row) return;
  const amount = Math.min(Math.floor(GRecord.getAfkBuildingTime(producer) / row.time) * row.count, row.limit);
  if (amount <= 0) return;
  const gains = GRecord.savingOnce(() => {
    GRecord.setAfkBuildingTime(producer);
    return GRecord.addResItem(PRODUCTS[producer], amount, { toast: false });
  });
  for (const { id, count } of gains) showProduce(id, count, toScreen(building, 0, 0));
}

function showProduce(item: number, count: number, from: Point): void {
  if (item === ItemId.Coin) {
    GConfig.emitEvent(OnMessage.AddTopItemAnim, item, count, from);
    return;
  }
  GConfig.emitEvent(OnMessage.ShowGetResToast, ResType.Item, item, count);
  const icon = DBManager.getCurrencyData(item)?.icon;
  if (!icon) return;
  GViewTop.playDropAnimByIcon(icon, Math.min(MOST_ICONS, count), from, CptResBar.getLeftPos(item), (share) => {
    if (share === 1) GConfig.emitEvent(OnMessage.AddLeftItemAnim, item);
  });
}
