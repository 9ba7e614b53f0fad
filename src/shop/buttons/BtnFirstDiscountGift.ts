import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { GiftButton } from './GiftButton.ts';
import { discountGifts, discountProgress, type GiftProgress } from './offerProgress.ts';

/** Opens the discount gift, in builds that have a single one. */
export class BtnFirstDiscountGift extends GiftButton {
  protected readonly event = GD.OnMessage.RefreshFirstDiscount;

  protected gifts(): GiftProgress[] {
    return discountGifts().length === 1 ? [discountProgress(0)] : [];
  }

  override onClick(): void {
    GViewTop.loadView(AD.CptName.ViewFirstDiscountGift);
  }
}
