import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import type { Label, NumberLabel, Sprite } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GameScreen } from '../GameScreen.ts';
import type { CptCost } from '../resources/CptCost.ts';
import { countText } from '../resources/countText.ts';
import { buy } from '../resources/prices.ts';

const { ItemId, ResType } = GD;

/** Sells the missing amount of an item for diamonds. */
export class ViewItemSupply extends GameScreen {
  protected override readonly view = GD.View.ViewItemSupply;

  m_lbTips!: Label;
  m_lbCount!: NumberLabel;
  m_spIcon!: Sprite;
  m_cptCost!: CptCost;

  private m_iId: number = ItemId.Null;
  private m_iCount = 0;
  private price: readonly ResInfo[] = [];

  protected override get resBar(): readonly number[] {
    return [this.m_iId, ItemId.Diamond];
  }

  /** Closes the screen if the item is not for sale. */
  initViewItemSupply(id: number, count: number): void {
    const row = DBManager.getCurrencyData(id);
    if (!row || row.rate <= 0) {
      this.node.destroy();
      return;
    }
    this.m_iId = id;
    this.m_iCount = count;
    this.price = [{ type: ResType.Item, id: ItemId.Diamond, count: Math.ceil(count / row.rate) }];
    const name = DictManager.getString(row.name);
    this.m_lbTips.text = DictManager.getFormatString('item_supply_tips', name, name);
    this.m_lbCount.text = countText(count);
    VeskAssetManager.setIcon(this.m_spIcon, row.icon);
    this.m_cptCost.cost = this.price;
  }

  onClickBuy(): void {
    const goods = { type: ResType.Item, id: this.m_iId, count: this.m_iCount };
    if (buy(this.price, () => GRecord.grant([goods]))) this.node.destroy();
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewItemSupply: ViewItemSupply;
  }
}
