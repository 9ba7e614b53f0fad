import { CCD } from '../../../src/base/define/CCD.ts';
import type { LimitChargeGift } from '../../../src/base/tables/shop.ts';
import { ChannelConfig } from '../../../src/online/channel/ChannelConfig.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { rowsOf } from '../../../src/record/rowsOf.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { pretend } from '../../../src/screens/samples.ts';
import { LimitPackPopup } from '../../../src/shop/packPopups/LimitPackPopup.ts';
import { LimitPackUnlockType } from '../../../src/shop/packPopups/packWindows.ts';
import { describePurchases, type PurchaseCase } from './purchaseCases.ts';

const { Tap, Pelvar } = CCD.ChannelId;

const inPopup = (pack: LimitChargeGift): PurchaseCase => ({
  prodId: pack.prodId,
  open: () => LimitPackPopup.popOut(pack),
  button: 'ViewLimitPack/btn_buy',
  goods: 'ViewLimitPack/goods',
});

const inVipShop = ({ prodId, group }: LimitChargeGift): PurchaseCase => ({
  prodId,
  open: () => {
    GRecord.addTotalCharge(1000);
    GViewTop.loadView('ViewVIPShop');
  },
  button: `group${group}/btn_buy`,
  goods: `group${group}`,
});

describePurchases('limited packs', () =>
  rowsOf('LimitChargeGift').map((pack) =>
    pack.unlockType === LimitPackUnlockType.Charge ? inVipShop(pack) : inPopup(pack),
  ),
);

describePurchases('first-purchase discounts', () =>
  rowsOf('FirstDiscountGift').map(({ id, prodId }) => ({
    prodId,
    open: async (bot) => {
      pretend(ChannelConfig, { channel: id === 0 ? Tap : Pelvar });
      GViewTop.loadView(id === 0 ? 'ViewFirstDiscountGift' : 'ViewFirstDisExtraGift');
      if (id > 0) await bot.tap(`ViewFirstDisExtraGift/tab${id - 1}`);
    },
    button: 'btn_buy',
    goods: 'day0',
    isUnbooked: true,
  })),
);
