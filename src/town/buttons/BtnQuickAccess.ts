import { AD } from '../../base/define/AD.ts';
import { CptButton } from '../../screens/buttons/CptButton.ts';
import { GViewTop } from '../../screens/GViewTop.ts';

/** The button of the heads-up display that opens the shortcuts to the buildings. */
export class BtnQuickAccess extends CptButton {
  override onClick(): void {
    GViewTop.loadView(AD.CptName.ViewQuickAccess);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    BtnQuickAccess: BtnQuickAccess;
  }
}
