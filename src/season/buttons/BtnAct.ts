import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { Node } from '../../engine/index.ts';
import { CptButton } from '../../screens/buttons/CptButton.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { MgrActivity } from '../activity/MgrActivity.ts';

/** Opens the festival. Which one runs is decided when this button loads. */
export class BtnAct extends CptButton {
  dot!: Node;

  protected override onLoad(): void {
    MgrActivity.checkActActive();
  }

  protected override onEnable(): void {
    this.node.active = MgrActivity.getCurActivity() !== null;
  }

  protected override start(): void {
    this.subscribe(GD.OnMessage.ChangeView, this.refreshTagRed);
    // Foes drop what the next card costs.
    this.schedule(this.refreshTagRed, 1);
    this.refreshTagRed();
  }

  private refreshTagRed(): void {
    this.dot.active = MgrActivity.checkActFreeGift() || MgrActivity.checkActGameCost() || MgrActivity.isDrawRewardDue();
  }

  override onClick(): void {
    GViewTop.loadView(AD.CptName.ViewActivity);
  }
}
