import { DBManager } from '../../../src/base/data/DBManager.ts';
import { CCD } from '../../../src/base/define/CCD.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { ChannelConfig } from '../../../src/online/channel/ChannelConfig.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { rowsOf } from '../../../src/record/rowsOf.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { pretend } from '../../../src/screens/samples.ts';
import { ShopPage } from '../../../src/shop/main/ViewShop.ts';
import { describePurchases, type PurchaseCase } from './purchaseCases.ts';

const { ResType } = GD;

const openShop = (page: number) => GViewTop.loadView('ViewShop', null, (view) => view.setInitPage(page));
const openChargeShop = (tab: number) => GViewTop.loadView('ViewChargeShop', null, (view) => view.setInitPage(tab));
const adFreeDays = (count: number) => ({ type: ResType.TimeItem, id: 0, count });

function adFreeCases(channel: CCD.ChannelId, [week, lifelong, bundle]: readonly string[]): PurchaseCase[] {
  const onChannel = (open: () => void) => () => {
    pretend(ChannelConfig, { channel });
    open();
  };
  const open = onChannel(() => GViewTop.loadView('ViewAdfreePop'));
  const cards = rowsOf('CardData').map(({ id, count }) => ({ type: ResType.Card, id, count }));
  return [
    { prodId: week, open, button: 'btn_month', goods: [adFreeDays(7)] },
    { prodId: lifelong, open, button: 'btn_lifelong', goods: [adFreeDays(99_999)] },
    {
      prodId: bundle,
      open: onChannel(() => openShop(ShopPage.Card)),
      button: 'btn_bundle',
      goods: [adFreeDays(99_999), ...cards, ...rowsOf('CardRewardData').flatMap(({ buyReward }) => buyReward)],
    },
  ];
}

describePurchases('the main shop', () => [
  ...adFreeCases(CCD.ChannelId.Bramor, ['jf72', 'jf70', 'jf71']),
  ...adFreeCases(CCD.ChannelId.Tap, ['jf52', 'jf35_1', 'jf42']),
  ...rowsOf('CardData').map(
    ({ id, prodId }): PurchaseCase => ({
      prodId,
      open: (bot) => {
        openShop(ShopPage.Card);
        return bot.tap(`card${id}`);
      },
      button: 'ViewCardInfo/btn_buy',
      goods: 'purchase_goods',
    }),
  ),
  ...rowsOf('ShopResData')
    .filter(({ prodId }) => prodId !== 'null')
    .map(({ id, prodId, res }) => ({
      prodId,
      open: () => openShop(ShopPage.Diamond),
      button: `pack${id}`,
      goods: [{ ...res, count: 2 * res.count }],
    })),
]);

describePurchases('the charge shop', () => [
  ...rowsOf('DailyProChargeGift').map(({ id, prodId }) => ({
    prodId,
    open: () => openChargeShop(0),
    button: `deal${id}/btn_buy`,
    goods: `deal${id}`,
  })),
  {
    prodId: DBManager.getDailyProChargeGift(6)!.buyAllProdId,
    open: () => openChargeShop(0),
    button: 'btn_buy_all',
    goods: 'deal_cells',
  },
  ...(['DailyChargeGift', 'WeeklyChargeGift'] as const).flatMap((table, index) =>
    rowsOf(table).map(({ id, prodId, canAd }) => ({
      prodId,
      open: () => {
        // The first one would be had for an ad.
        if (canAd) [GRecord.addDailyChargeGift, GRecord.addWeeklyChargeGift][index](id);
        openChargeShop(index + 1);
      },
      button: `gift${id}/btn_buy`,
      goods: `gift${id}`,
    })),
  ),
]);
