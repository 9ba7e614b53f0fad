import { GD } from '../../../base/define/GD.ts';
import { ServerTool } from '../../../online/server/ServerTool.ts';
import { ExchangeShopType } from '../../../screens/exchange/exchangeShops.ts';
import { WeeklyShop } from '../../../screens/exchange/WeeklyShop.ts';

/** Sells goods for the pearls of the Deep. */
export class ViewChAbyssShop extends WeeklyShop {
  protected override readonly view = GD.View.ViewChAbyssShop;
  protected readonly shop = ExchangeShopType.Abyss;
  protected readonly texts = { waiting: 'lb_abyss_shop_wait', empty: 'lb_abyss_shop_empty' };

  protected override get resBar(): readonly number[] {
    return [GD.ItemId.AbExchangeCoin];
  }

  protected askForGoods(done: (answer: string | null) => void): void {
    ServerTool.getAbyssShopData(done);
  }
}

declare module '../../../base/assets/Components.ts' {
  interface Components {
    ViewChAbyssShop: ViewChAbyssShop;
  }
}
