import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';

/** Tells the player that the ad-free time has run out, and leads to the shop. */
export class ViewAdCardTips extends GameScreen {
  protected override readonly closeSound = GD.SoundName.Click;

  protected override onBack(): void {
    if (GRecord.funcIsUnlock(GD.FuncId.Shop)) GViewTop.loadView(AD.CptName.ViewShop);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewAdCardTips: ViewAdCardTips;
  }
}
