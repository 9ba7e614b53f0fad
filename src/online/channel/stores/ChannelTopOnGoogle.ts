import { VeskJsb } from '../../../base/host/VeskJsb.ts';
import { type Payment, Payments } from '../Payment.ts';
import { ChannelTopOn } from './ChannelTopOn.ts';

/**
 * The adapter of the Google store, where the game server knows nothing of orders. The store reports a purchase without
 * saying which, so the next payment waits for the answer to the last one, until a restart.
 */
export class ChannelTopOnGoogle extends ChannelTopOn {
  override readonly payments = new Payments(Number.POSITIVE_INFINITY);
  /** Those that have failed. They may have been pending, and be paid later. */
  private readonly failed = new Set<Payment>();
  /** The purchases that the store has reported. */
  private readonly purchases = new Set<string>();

  protected override startPayment(payment: Payment): void {
    const onPaid = (purchaseId: string) => {
      if (purchaseId && this.purchases.has(purchaseId)) return;
      this.purchases.add(purchaseId);
      this.findPaid()?.paid();
    };
    const onFailed = (code: string | number) => {
      if (payment.failed(code)) this.failed.add(payment);
    };
    VeskJsb.payGoogle(payment.productId, onPaid, onFailed);
  }

  /**
   * The open payment, because the store answers each: a player who cancels one and makes another must get what he paid
   * for. Without an open one it is the cheapest that has failed.
   */
  private findPaid(): Payment | undefined {
    const [open] = this.payments.unanswered;
    if (open) return open;
    const [cheapest] = [...this.failed].sort((a, b) => a.price - b.price);
    this.failed.delete(cheapest);
    return cheapest;
  }
}
