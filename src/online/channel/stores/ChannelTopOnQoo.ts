import { VeskJsb } from '../../../base/host/VeskJsb.ts';
import { log } from '../../../base/utils/log.ts';
import { ServerTool } from '../../server/ServerTool.ts';
import type { Payment } from '../Payment.ts';
import { listQooPurchases, qooOrder } from '../qooOrder.ts';
import { confirmPayment } from '../serverOrder.ts';
import { ChannelTopOn } from './ChannelTopOn.ts';

/** The adapter of the Qoo store, which lists a purchase until the game has consumed it. */
export class ChannelTopOnQoo extends ChannelTopOn {
  /** The payments of this run, by the order ids that the store got. */
  private readonly orders = new Map<string | undefined, Payment>();

  protected override startPayment(payment: Payment): void {
    const orderId = ServerTool.genOrderId();
    this.orders.set(orderId, payment);
    // The answer can belong to an older payment. An order of an earlier run waits for the restore.
    const onPaid = (id: string, purchaseId: string, token: string) => {
      log('pay success! id:', id);
      const deliver = (paidId?: string) => this.orders.get(paidId)?.paid(qooOrder(purchaseId, token));
      if (this.orders.has(id)) {
        deliver(id);
        return;
      }
      const deliverListed = (done: (isListed: boolean) => void) =>
        listQooPurchases((purchases) => {
          const purchase = purchases?.find(({ purchase_id }) => purchase_id === purchaseId);
          deliver(purchase?.cpOrderId);
          done(purchase !== undefined);
        });
      confirmPayment(payment, deliverListed);
    };
    VeskJsb.payQoo(payment.productId, orderId, payment.subId, onPaid, payment.failed);
  }
}
