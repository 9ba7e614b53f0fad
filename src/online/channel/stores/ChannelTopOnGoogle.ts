import { VeskJsb } from '../../../base/host/VeskJsb.ts';
import { type Payment, Payments } from '../Payment.ts';
import { ChannelTopOn } from './ChannelTopOn.ts';

/**
 * The adapter of the Google store, where the game server knows nothing of orders. The store reports a purchase without
 * saying which, so the next payment waits for the answer to the last one, until a restart.
 */
export class ChannelTopOnGoogle extends ChannelTopOn {
  override readonly payments = new Payments(Number.POSITIVE_INFINITY);
  /** Those that the store may still report as paid; a failed one can have been pending. */
  private readonly unpaid = new Set<Payment>();
  /** The purchases that it has reported. */
  private readonly purchases = new Set<string>();

  protected override startPayment(payment: Payment): void {
    this.unpaid.add(payment);
    const onPaid = (purchaseId: string) => {
      if (purchaseId && this.purchases.has(purchaseId)) return;
      this.purchases.add(purchaseId);
      payment.abandoned();
      this.payCheapest();
    };
    VeskJsb.payGoogle(payment.productId, onPaid, payment.failed);
  }

  /** Nobody gets more than was paid for. */
  private payCheapest(): void {
    const [cheapest] = [...this.unpaid].sort((a, b) => a.price - b.price);
    if (!cheapest) return;
    this.unpaid.delete(cheapest);
    cheapest.paid();
  }
}
