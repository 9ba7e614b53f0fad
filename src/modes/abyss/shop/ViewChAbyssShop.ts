import { DictManager } from '../../../base/data/DictManager.ts';
import { GD } from '../../../base/define/GD.ts';
import type { Label, Node } from '../../../engine/index.ts';
import { ServerTool } from '../../../online/server/ServerTool.ts';
import type { CptChShopRes } from '../../../screens/exchange/CptChShopRes.ts';
import { ExchangeShopType, goodsListedIn, restockText } from '../../../screens/exchange/exchangeShops.ts';
import { GameScreen } from '../../../screens/GameScreen.ts';
import type { List } from '../../../screens/lists/List.tsx';

/** Sells goods for the pearls of the Deep. The server names this week's goods. */
export class ViewChAbyssShop extends GameScreen {
  protected override readonly view = GD.View.ViewChAbyssShop;

  list!: List<CptChShopRes>;
  restock!: Label;
  /** Stands in for the goods until they have come, or if there are none. */
  empty!: Node;
  emptyText!: Label;

  protected override get resBar(): readonly number[] {
    return [GD.ItemId.AbExchangeCoin];
  }

  protected override start(): void {
    this.restock.text = restockText();
    this.emptyText.text = DictManager.getString('lb_abyss_shop_wait');
    ServerTool.getAbyssShopData((answer) => {
      if (!this.isValid) return;
      const goods = goodsListedIn(ExchangeShopType.Abyss, answer);
      this.list.show(goods, (cell, { id }) => cell.initCptShopRes(ExchangeShopType.Abyss, id));
      this.empty.active = goods.length === 0;
      this.emptyText.text = DictManager.getString('lb_abyss_shop_empty');
    });
  }
}

declare module '../../../base/assets/Components.ts' {
  interface Components {
    ViewChAbyssShop: ViewChAbyssShop;
  }
}
