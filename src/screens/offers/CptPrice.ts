import { Component, Label } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';

/** A price in money on the label of its node. It stays hidden where the channel allows no prices. */
export class CptPrice extends Component {
  /** Shows a row of `ChargeGiftPrice`; null hides the node. */
  show(priceId: number | null): void {
    this.node.active = priceId !== null && !ChannelConfig.hidePayInfo;
    const label = this.getComponent(Label);
    if (label && priceId !== null) label.text = ChannelConfig.getPriceString(priceId);
  }
}
