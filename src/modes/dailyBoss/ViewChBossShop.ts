import { GD } from '../../base/define/GD.ts';
import type { Label } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import type { CptChShopRes } from '../../screens/exchange/CptChShopRes.ts';
import { ExchangeShopType, goodsOnSale, restockText } from '../../screens/exchange/exchangeShops.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import type { List } from '../../screens/lists/List.tsx';

/** Sells goods for the tokens that boss runs pay. Its weeks are counted on the device. */
export class ViewChBossShop extends GameScreen {
  protected override readonly view = GD.View.ViewChBossShop;

  list!: List<CptChShopRes>;
  restock!: Label;

  protected override get resBar(): readonly number[] {
    return [GD.ItemId.ChBossExchangeCoin];
  }

  protected override start(): void {
    this.showWeek();
    this.subscribe(GD.OnMessage.DayChange, this.showWeek);
  }

  private showWeek(): void {
    this.restock.text = restockText();
    const goods = goodsOnSale(ExchangeShopType.Boss, ({ week }) => week === GRecord.getChShopWeek());
    this.list.show(goods, (cell, { id }) => cell.initCptShopRes(ExchangeShopType.Boss, id));
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewChBossShop: ViewChBossShop;
  }
}
