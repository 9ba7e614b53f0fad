import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { type Node, tween } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { CptButton } from '../../screens/buttons/CptButton.ts';
import { checkFundRecruitActive } from '../rules/benefits.ts';
import { canGet, RECRUIT_FUND } from '../rules/rewardTracks.ts';

/** The pub's shortcut to the recruit fund. */
export class BtnFundRecruitPub extends CptButton {
  dot!: Node;
  icon!: Node;

  protected override start(): void {
    this.node.active = !ChannelConfig.hidePayInfo && checkFundRecruitActive();
    if (!this.node.active) return;
    this.dot.active = canGet(RECRUIT_FUND);
    tween(this.icon)
      .to(0.1, { angle: 8 })
      .to(0.2, { angle: -8 })
      .to(0.2, { angle: 8 })
      .to(0.2, { angle: -8 })
      .to(0.1, { angle: 0 })
      .delay(2)
      .repeatForever()
      .start();
  }

  override onClick(): void {
    GConfig.emitEvent(GD.OnMessage.PubToFundRecruit);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    BtnFundRecruitPub: BtnFundRecruitPub;
  }
}
