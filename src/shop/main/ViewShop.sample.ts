import { CCD } from '../../base/define/CCD.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { opening, pretend, type Samples } from '../../screens/samples.ts';
import { ShopPage } from './ViewShop.ts';

const page = (index: number, prepare?: () => void) => (): void => {
  prepare?.();
  opening('ViewShop', (view) => view.setInitPage(index))();
};

const inYuan = () =>
  pretend(ChannelConfig, { channel: CCD.ChannelId.Tap, config: { ...ChannelConfig.config, priceId: 1 } });

export default {
  ViewShop: page(ShopPage.Card),
  'ViewShop-cardsOwned': page(ShopPage.Card, () =>
    pretend(GRecord, {
      getCardDay: (card) => [23, -1, 0][card],
      checkCardReward: (card) => card === 0,
      checkShopCardRed: () => true,
    }),
  ),
  'ViewShop-diamonds': page(ShopPage.Diamond, () => pretend(GRecord, { isDiamondBuy: (pack) => pack === 1 })),
  'ViewShop-diamondsYuan': page(ShopPage.Diamond, inYuan),
  'ViewShop-supplies': page(ShopPage.Supply, () =>
    pretend(GRecord, { isSupplyOnSale: () => true, getShopResCount: (id) => ({ 7: 4, 10: 3 })[id] ?? 0 }),
  ),
  'ViewShop-adFree': page(ShopPage.NoAd),
  'ViewShop-pricesHidden': page(ShopPage.Card, () => pretend(ChannelConfig, { hidePayInfo: true })),
} satisfies Samples;
