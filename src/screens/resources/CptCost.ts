import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { Component, instantiate, Label, type Node, Sprite } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';

const { Color, OnMessage, ResType } = GD;

/** What announces that the player has more or less of an item: drops and harvests come without `RefreshItem`. */
export const ITEM_EVENTS = [
  OnMessage.RefreshItem,
  OnMessage.ChangeItem,
  OnMessage.AddLeftItemAnim,
  OnMessage.AddTopItemAnim,
] as const;

function canPay({ type, id, count }: ResInfo): boolean {
  if (type === ResType.Hero) return GRecord.getHeroExp(id) >= count;
  if (type === ResType.ExWeapon) return GRecord.getExWeaponInfo(id)[GD.ExWeaponInfo.Chip] >= count;
  return GRecord.checkResItem(id, count);
}

function iconOf({ type, id }: ResInfo): string | undefined {
  const kind = type === ResType.Hero || type === ResType.ExWeapon ? type : ResType.Item;
  return DbHelper.getResDb(kind, id)?.icon;
}

/** A price, in red where the player cannot pay it. The node's first child is the template for further cells. */
export class CptCost extends Component {
  private m_arrCostList: readonly ResInfo[] = [];

  set cost(price: readonly ResInfo[]) {
    const { node } = this;
    const [first] = node.children;
    if (!first) return;
    this.m_arrCostList = price.map((entry) => ({ ...entry }));
    for (const [index, entry] of price.entries()) {
      const cell = node.children[index] ?? node.addChild(instantiate(first));
      cell.active = true;
      const sprite = cell.getComponentInChildren(Sprite);
      const icon = iconOf(entry);
      if (sprite && icon) VeskAssetManager.setIcon(sprite, icon);
      const label = cell.getComponentInChildren(Label);
      if (label) label.text = JSTools.numWithComma(entry.count);
      paint(cell, entry);
    }
    for (const spare of node.children.slice(price.length)) spare.active = false;
  }

  /** Whether the player can pay all of it. */
  get isPayable(): boolean {
    return this.m_arrCostList.every(canPay);
  }

  protected override onEnable(): void {
    for (const event of ITEM_EVENTS) GConfig.onEvent(event, this.repaint, this);
    // The counts may have changed while it was hidden.
    this.repaint();
  }

  protected override onDisable(): void {
    CCTools.clearEventByTarget(this);
  }

  private repaint(): void {
    for (const [index, entry] of this.m_arrCostList.entries()) paint(this.node.children[index], entry);
  }
}

function paint(cell: Node, entry: ResInfo): void {
  const label = cell.getComponentInChildren(Label);
  if (label) label.color = canPay(entry) ? Color.WhiteChar : Color.RedChar;
}
