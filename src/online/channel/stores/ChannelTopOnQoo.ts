import { VeskJsb } from '../../../base/host/VeskJsb.ts';
import { log } from '../../../base/utils/log.ts';
import { ServerTool } from '../../server/ServerTool.ts';
import type { Payment } from '../Payment.ts';
import { qooOrder } from '../qooOrder.ts';
import { ChannelTopOn } from './ChannelTopOn.ts';

/** The adapter of the Qoo store, which lists a purchase until the game has consumed it. */
export class ChannelTopOnQoo extends ChannelTopOn {
  protected override startPayment({ productId, subId, paid, failed }: Payment): void {
    const onPaid = (id: string, purchaseId: string, token: string) => {
      log('pay success! id:', id);
      paid(qooOrder(purchaseId, token));
    };
    VeskJsb.payQoo(productId, ServerTool.genOrderId(), subId, onPaid, failed);
  }
}
