import { VeskJsb } from '../../../base/host/VeskJsb.ts';
import { log } from '../../../base/utils/log.ts';
import { ServerTool } from '../../server/ServerTool.ts';
import type { Payment } from '../Payment.ts';
import { qooOrder, readQooPurchases } from '../qooOrder.ts';
import { ChannelTopOn } from './ChannelTopOn.ts';

/** The adapter of the Qoo store, which lists a purchase until the game has consumed it. */
export class ChannelTopOnQoo extends ChannelTopOn {
  /** The payments of this run, by the order ids that the store got. */
  private readonly orders = new Map<string | undefined, Payment>();

  protected override startPayment(payment: Payment): void {
    const orderId = ServerTool.genOrderId();
    this.orders.set(orderId, payment);
    VeskJsb.payQoo(payment.productId, orderId, payment.subId, (...answer) => this.onPaid(...answer), payment.failed);
  }

  /** The answer can belong to an older payment than the last one. An order of an earlier run waits for the restore. */
  private onPaid(id: string, purchaseId: string, token: string): void {
    log('pay success! id:', id);
    const deliver = (orderId?: string) => this.orders.get(orderId)?.paid(qooOrder(purchaseId, token));
    if (this.orders.has(id)) {
      deliver(id);
      return;
    }
    const onListed = (text: string) =>
      deliver(readQooPurchases(text).find((purchase) => purchase.purchase_id === purchaseId)?.cpOrderId);
    VeskJsb.restoreQoo(onListed, () => log('restore failed!!'));
  }
}
