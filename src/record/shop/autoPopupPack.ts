import { AD } from '../../base/define/AD.ts';
import { CCD } from '../../base/define/CCD.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { ports } from '../ports.ts';
import {
  getFdgAutoOpen,
  getFirstDiscountGiftMax,
  getFirstDisExtraGiftMax,
  getFirstPayGiftMax,
  getFpayAutoOpen,
} from './firstPurchases.ts';

const { ChannelId } = CCD;
const { CptName } = AD;

/** The channel's first-purchase offer, if it is still available and the player allows it to open automatically. */
function waitingOffer(withPayment: boolean): AD.CptName | null {
  switch (ChannelConfig.channel) {
    case ChannelId.Hykb:
    case ChannelId.Tap:
      return getFdgAutoOpen() && getFirstDiscountGiftMax(0) === 0 ? CptName.ViewFirstDiscountGift : null;
    case ChannelId.Pelvar:
    case ChannelId.PelvarTest:
      return getFdgAutoOpen() && getFirstDisExtraGiftMax() ? CptName.ViewFirstDisExtraGift : null;
    case ChannelId.Bramor:
    case ChannelId.BramorTest:
      return withPayment && getFpayAutoOpen() && getFirstPayGiftMax() === 0 ? CptName.ViewFirstPayGift : null;
    default:
      return null;
  }
}

/** Opens the channel's first-purchase offer. The first-pay offer opens only with `showPay`. */
export function autoPopupPack(showPay = true): void {
  const offer = ChannelConfig.mayPushOffers ? waitingOffer(showPay) : null;
  if (offer) ports.GViewTop.loadView(offer);
}
