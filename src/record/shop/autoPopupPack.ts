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

/** The channel's offer for a first purchase, while it stands and the player lets it open by itself. */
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

/** Shows the offer for a first purchase at a quiet moment; one that any payment brings, only when asked for. */
export function autoPopupPack(showPay = true): void {
  const offer = ChannelConfig.hidePayInfo ? null : waitingOffer(showPay);
  if (offer) ports.GViewTop.loadView(offer);
}
