import { DictManager } from '../../base/data/DictManager.ts';
import { Component, type Label, type Node } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import type { CptPrice } from './CptPrice.ts';

/** The button that buys an offer, for money or for an ad. It shows no price where the channel allows none. */
export class CptPriceButton extends Component {
  label!: Label;
  oldPrice!: CptPrice;
  adMark!: Node;

  /** Takes ids of `ChargeGiftPrice`; the old price is struck through above the button. */
  showPrice(priceId: number, oldPriceId: number | null = null): void {
    this.node.active = !ChannelConfig.hidePayInfo;
    this.label.text = ChannelConfig.getPriceString(priceId);
    this.oldPrice.show(oldPriceId);
    this.adMark.active = false;
  }

  showAd(): void {
    this.node.active = true;
    this.label.text = DictManager.getString('btn_offer_free');
    this.oldPrice.show(null);
    this.adMark.active = true;
  }

  hide(): void {
    this.node.active = false;
  }
}
