import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { showHero } from '../../battle/heroes/showHero.ts';
import type { Label, Node } from '../../engine/index.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import type { CptChShopRes } from '../../screens/exchange/CptChShopRes.ts';
import { ExchangeShopType, goodsListedIn, restockText } from '../../screens/exchange/exchangeShops.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import type { List } from '../../screens/lists/List.tsx';

/** Nan keeps the shop. */
const KEEPER = 180;

/** Sells pieces of heroes for the pub's score. The server names this week's goods. */
export class ViewPubShop extends GameScreen {
  protected override readonly view = GD.View.ViewPubShop;

  list!: List<CptChShopRes>;
  restock!: Label;
  keeperPlace!: Node;
  /** Stands in for the goods until they have come, or if there are none. */
  empty!: Node;
  emptyText!: Label;

  protected override get resBar(): readonly number[] {
    return [GD.ItemId.PubScore];
  }

  protected override start(): void {
    this.restock.text = restockText();
    this.emptyText.text = DictManager.getString('lb_pub_shop_wait');
    const row = DBManager.getHeroData(KEEPER);
    const keeper = row && showHero(this.keeperPlace, row);
    this.subscribe(GD.OnMessage.ShopBuy, () => keeper?.play('place1'));
    ServerTool.getPubShopData((answer) => {
      if (this.isValid) this.showGoods(answer);
    });
  }

  private showGoods(answer: string | null): void {
    const goods = goodsListedIn(ExchangeShopType.Pub, answer);
    this.list.show(goods, (cell, { id }) => cell.initCptShopRes(ExchangeShopType.Pub, id));
    this.empty.active = goods.length === 0;
    this.emptyText.text = DictManager.getString('lb_pub_shop_empty');
  }
}
