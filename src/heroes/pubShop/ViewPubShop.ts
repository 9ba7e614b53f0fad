import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { showHero } from '../../battle/heroes/showHero.ts';
import type { Node } from '../../engine/index.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { ExchangeShopType } from '../../screens/exchange/exchangeShops.ts';
import { WeeklyShop } from '../../screens/exchange/WeeklyShop.ts';

/** Nan keeps the shop. */
const KEEPER = 180;

/** Sells pieces of heroes for the pub's score. */
export class ViewPubShop extends WeeklyShop {
  protected override readonly view = GD.View.ViewPubShop;
  protected readonly shop = ExchangeShopType.Pub;
  protected readonly texts = { waiting: 'lb_pub_shop_wait', empty: 'lb_pub_shop_empty' };

  keeperPlace!: Node;

  protected override get resBar(): readonly number[] {
    return [GD.ItemId.PubScore];
  }

  protected askForGoods(done: (answer: string | null) => void): void {
    ServerTool.getPubShopData(done);
  }

  protected override start(): void {
    super.start();
    const row = DBManager.getHeroData(KEEPER);
    const keeper = row && showHero(this.keeperPlace, row);
    this.subscribe(GD.OnMessage.ShopBuy, () => keeper?.play('place1'));
  }
}
