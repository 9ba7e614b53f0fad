import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { GiftButton } from './GiftButton.ts';
import { discountGifts, discountProgress, type GiftProgress } from './offerProgress.ts';

/** Opens the discount gifts, in builds that have pages of them. */
export class BtnFirstDisExtraGift extends GiftButton {
  protected readonly event = GD.OnMessage.RefreshFirstDisExtra;

  protected gifts(): GiftProgress[] {
    const pages = discountGifts();
    return pages.length > 1 ? pages.map((_, page) => discountProgress(page)) : [];
  }

  override onClick(): void {
    GViewTop.loadView(AD.CptName.ViewFirstDisExtraGift);
  }
}
