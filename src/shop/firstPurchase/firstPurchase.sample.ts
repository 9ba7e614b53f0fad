import { AD } from '../../base/define/AD.ts';
import { CCD } from '../../base/define/CCD.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { opening, pretend, type Samples } from '../../screens/samples.ts';

const { CptName } = AD;
const { Tap, Pelvar } = CCD.ChannelId;

/** `claimed` and `unlocked` hold the days of each page. */
const discount = (channel: CCD.ChannelId, claimed: readonly number[], unlocked: readonly number[]) =>
  opening(channel === Tap ? CptName.ViewFirstDiscountGift : CptName.ViewFirstDisExtraGift, () => {
    pretend(ChannelConfig, { channel });
    pretend(GRecord, {
      getCurFirstDiscountGift: (page: number) => claimed[page] ?? 0,
      getFirstDiscountGiftMax: (page: number) => unlocked[page] ?? 0,
    });
  });

const firstPay = (spent: number, days: number, page = 0, claimed = Math.max(0, days - 1)) =>
  opening(CptName.ViewFirstPayGift, (view) => {
    pretend(GRecord, {
      getTotalCharge: () => spent,
      checkTotalCharge: (price: string | number) => spent >= ChannelConfig.getPrice(price),
      getCurFirstPayGift: () => claimed,
      getFirstPayGiftMax: () => days,
    });
    view.scheduleOnce(() => view.tabs.toggles[page].tap());
  });

export default {
  ViewFirstDiscountGift: discount(Tap, [], []),
  'ViewFirstDiscountGift-waiting': discount(Tap, [1], [2]),
  'ViewFirstDiscountGift-finished': discount(Tap, [3], [3]),
  ViewFirstDisExtraGift: discount(Pelvar, [], []),
  'ViewFirstDisExtraGift-tomorrow': discount(Pelvar, [3, 1, 1], [3, 1, 2]),
  'ViewFirstDisExtraGift-last': discount(Pelvar, [3, 3, 2], [3, 3, 3]),
  ViewFirstPayGift: firstPay(0, 0),
  'ViewFirstPayGift-waiting': firstPay(6, 2),
  'ViewFirstPayGift-finished': firstPay(6, 3, 0, 3),
  'ViewFirstPayGift-biggest': firstPay(6, 2, 2),
} satisfies Samples;
