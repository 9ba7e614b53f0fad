import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { Node } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { checkDailyRed, checkTotalRed, checkWeeklyRed } from '../../record/shop/chargeShop.ts';
import { CptButton } from '../../screens/buttons/CptButton.ts';
import { GViewTop } from '../../screens/GViewTop.ts';

const { OnMessage } = GD;

/** Opens the charge shop. Its dot shows while a free gift or a tier of the ladder waits. */
export class BtnChargeShop extends CptButton {
  ndRed!: Node;

  protected override onEnable(): void {
    if (ChannelConfig.hidePayInfo) this.node.active = false;
  }

  protected override start(): void {
    this.refresh();
    // Every payment, wherever it is made, emits `RefreshFirstPay` and may reach a tier.
    const events = [OnMessage.RefreshChargeRed, OnMessage.RefreshFirstPay, OnMessage.DayChange, OnMessage.TeamLevelUp];
    for (const event of events) this.subscribe(event, this.refresh);
  }

  private refresh(): void {
    this.ndRed.active = checkDailyRed() || checkWeeklyRed() || checkTotalRed();
  }

  override onClick(): void {
    GViewTop.loadView(AD.CptName.ViewChargeShop);
  }
}
