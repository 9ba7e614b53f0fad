import { Component } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';

/** Keeps its node only on channels whose purchases are fully on. */
export class IAPSwitch extends Component {
  protected override start(): void {
    this.node.active = ChannelConfig.config.isIAPOn === 1;
  }
}
