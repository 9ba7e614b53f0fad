import { GD } from '../../../base/define/GD.ts';
import { GConfig } from '../../../base/events/GConfig.ts';
import { ChannelWithHostAds } from '../ChannelWithHostAds.ts';
import type { Payment } from '../Payment.ts';

/** The adapter of the TapTap and Hykb stores. The player chooses how to pay, on the screen `ViewPaySelect`. */
export class ChannelTopOnTap extends ChannelWithHostAds {
  override readonly hasServerOrders = true;

  protected override startPayment(payment: Payment): void {
    GConfig.emitEvent(GD.OnMessage.ShowPaySelect, payment);
  }
}

declare module '../../../base/events/GameEvents.ts' {
  interface GameEvents {
    [GD.OnMessage.ShowPaySelect]: [payment: Payment];
  }
}
