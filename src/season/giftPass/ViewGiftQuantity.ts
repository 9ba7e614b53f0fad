import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GIFT_LEVEL_POINTS } from '../../record/season/giftLevels.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { ViewForgeQuantity } from '../../screens/quantity/ViewForgeQuantity.ts';

const { Diamond } = GD.ItemId;

/** Diamonds for one level of the gift pass. */
export const LEVEL_PRICE = 100;

/** Sells levels of the gift pass for diamonds. */
export class ViewGiftQuantity extends ViewForgeQuantity {
  protected override readonly view = GD.View.ViewGiftQuantity;

  private level = 1;

  initView(level: number, mostLevels: number): void {
    this.level = level;
    this.maxNum = Math.max(1, mostLevels);
    this.cost = [{ type: GD.ResType.Item, id: Diamond, count: LEVEL_PRICE }];
    // The season may be another one by then.
    this.subscribe(GD.OnMessage.DayChange, () => this.node.destroy());
  }

  protected override updateNum(): void {
    super.updateNum();
    this.title = DictManager.getFormatString('lb_gift_buy_title', this.level + this.curNum);
  }

  override onClickConfirm(): void {
    if (!this.isValid || GRecord.changeDay()) return;
    const isPaid = GRecord.savingOnce(() => {
      if (!GRecord.reduceResItem(Diamond, LEVEL_PRICE * this.curNum)) return false;
      GRecord.addGiftValue(GIFT_LEVEL_POINTS * this.curNum);
      return true;
    });
    if (!isPaid) {
      GViewTop.itemNotEnough(Diamond);
      return;
    }
    this.node.destroy();
    GConfig.emitEvent(GD.OnMessage.RefreshDailyTask);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewGiftQuantity: ViewGiftQuantity;
  }
}
