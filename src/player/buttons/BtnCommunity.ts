import { AD } from '../../base/define/AD.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { CptButton } from '../../screens/buttons/CptButton.ts';
import { GViewTop } from '../../screens/GViewTop.ts';

/** Opens the community pages. It is hidden while Pelvar reviews the build. */
export class BtnCommunity extends CptButton {
  protected override start(): void {
    this.node.active = !ChannelConfig.hideRiskHero;
  }

  override onClick(): void {
    GViewTop.loadView(AD.CptName.ViewCommunity);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    BtnCommunity: BtnCommunity;
  }
}
