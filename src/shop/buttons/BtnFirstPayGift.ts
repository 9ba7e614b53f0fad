import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { GiftButton } from './GiftButton.ts';
import { FIRST_PAY_PAGES, firstPayProgress, type GiftProgress } from './offerProgress.ts';

/** Opens the gifts that payments earn. */
export class BtnFirstPayGift extends GiftButton {
  protected readonly event = GD.OnMessage.RefreshFirstPay;

  protected gifts(): GiftProgress[] {
    return FIRST_PAY_PAGES.map((_, page) => firstPayProgress(page));
  }

  override onClick(): void {
    GViewTop.loadView(AD.CptName.ViewFirstPayGift);
  }
}
