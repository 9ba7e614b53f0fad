import { Component } from '../../engine/index.ts';
import { ports } from '../ports.ts';

/** Shows its node only in builds where the player can pay. */
export class CptPay extends Component {
  protected override onEnable(): void {
    this.node.active = ports.ChannelConfig.showPay;
  }
}
