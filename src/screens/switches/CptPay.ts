import { Component } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';

/** Shows its node only in builds where the player can pay. */
export class CptPay extends Component {
  protected override onEnable(): void {
    this.node.active = ChannelConfig.showPay;
  }
}
