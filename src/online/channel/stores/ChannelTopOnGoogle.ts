import { VeskJsb } from '../../../base/host/VeskJsb.ts';
import { type Payment, Payments } from '../Payment.ts';
import { ChannelTopOn } from './ChannelTopOn.ts';

/** The store's code for a payment that the player has cancelled. After any other failure it may still be paid. */
const CANCELLED = '1';

/**
 * The adapter of the Google store, where the game server knows nothing of orders. The store reports a purchase without
 * saying which, so the next payment waits for the answer to the last one, until a restart.
 */
export class ChannelTopOnGoogle extends ChannelTopOn {
  override readonly payments = new Payments(Number.POSITIVE_INFINITY);
  /** Those that the store may report as paid. */
  private readonly payable = new Set<Payment>();
  /** The purchases that it has reported. */
  private readonly purchases = new Set<string>();

  protected override startPayment(payment: Payment): void {
    this.payable.add(payment);
    const onPaid = (purchaseId: string) => {
      if (purchaseId && this.purchases.has(purchaseId)) return;
      this.purchases.add(purchaseId);
      payment.abandoned();
      this.payCheapest();
    };
    const onFailed = (code: string | number) => {
      if (String(code) === CANCELLED) this.payable.delete(payment);
      payment.failed(code);
    };
    VeskJsb.payGoogle(payment.productId, onPaid, onFailed);
  }

  /** Nobody gets more than was paid for. */
  private payCheapest(): void {
    const [cheapest] = [...this.payable].sort((a, b) => a.price - b.price);
    if (!cheapest) return;
    this.payable.delete(cheapest);
    cheapest.paid();
  }
}
