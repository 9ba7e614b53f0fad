import { AD } from '../../base/define/AD.ts';
import { CptButton } from '../../screens/buttons/CptButton.ts';
import { GViewTop } from '../../screens/GViewTop.ts';

/** A plain entry to the main shop, without a dot. */
export class CptCumulate extends CptButton {
  override onClick(): void {
    GViewTop.loadView(AD.CptName.ViewShop);
  }
}
