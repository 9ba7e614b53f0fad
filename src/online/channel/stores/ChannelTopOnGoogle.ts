import { VeskJsb } from '../../../base/host/VeskJsb.ts';
import type { Payment } from '../Payment.ts';
import { ChannelTopOn } from './ChannelTopOn.ts';

/** The adapter of the Google store, where the game server knows nothing of orders. */
export class ChannelTopOnGoogle extends ChannelTopOn {
  protected override startPayment({ productId, paid, failed }: Payment): void {
    VeskJsb.payGoogle(productId, () => paid(), failed);
  }
}
