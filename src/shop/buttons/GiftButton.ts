import { GD } from '../../base/define/GD.ts';
import type { Node } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { CptButton } from '../../screens/buttons/CptButton.ts';
import { type GiftProgress, isFinished, isWaiting } from './offerProgress.ts';

/** Base class of the first-purchase buttons. One shows until all its gifts are claimed, and is marked while one waits. */
export abstract class GiftButton extends CptButton {
  dot!: Node;

  protected abstract readonly event: (typeof GD.OnMessage)[
    | 'RefreshFirstDiscount'
    | 'RefreshFirstDisExtra'
    | 'RefreshFirstPay'];

  protected abstract gifts(): GiftProgress[];

  protected override onLoad(): void {
    this.subscribe(this.event, this.refresh);
    this.subscribe(GD.OnMessage.DayChange, this.refresh);
  }

  protected override onEnable(): void {
    this.refresh();
  }

  refresh(): void {
    const gifts = ChannelConfig.hidePayInfo ? [] : this.gifts();
    this.dot.active = gifts.some(isWaiting);
    this.node.active = !gifts.every(isFinished);
  }
}
