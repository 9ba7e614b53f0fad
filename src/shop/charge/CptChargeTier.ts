import { Component, type Label, type Node } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import type { ChargeTier } from '../../record/shop/chargeShop.ts';
import { showGoods } from '../../screens/offers/showGoods.ts';

/** One tier of the charge ladder, with its rewards and a button to claim or to go shopping. */
export class CptChargeTier extends Component {
  level!: Label;
  threshold!: Label;
  goods!: Node;
  claimButton!: Node;
  goButton!: Node;
  claimedMark!: Node;

  private onPress: () => void = () => {};

  show({ id, threshold, res, state }: ChargeTier, onPress: () => void): void {
    this.node.name = `tier${id}`;
    this.level.text = String(id);
    this.threshold.text = ChannelConfig.formatMoney(threshold);
    for (const box of showGoods(this.goods, res)) box.complete = state === 'claimed';
    this.claimButton.active = state === 'reached';
    this.goButton.active = state === 'ahead';
    this.claimedMark.active = state === 'claimed';
    this.onPress = onPress;
  }

  onClick(): void {
    this.onPress();
  }
}
