import { VeskJsb } from '../../../base/host/VeskJsb.ts';
import { type Payment, Payments } from '../Payment.ts';
import { ChannelTopOn } from './ChannelTopOn.ts';

/** The store's code for a payment that the player has cancelled. After any other failure it may still be paid. */
const CANCELLED = '1';

/**
 * The adapter of the Google store, where the game server knows nothing of orders. The store reports a purchase without
 * saying which. The game takes it for the latest payment that was not cancelled, and begins a new one only after the
 * last was answered.
 */
export class ChannelTopOnGoogle extends ChannelTopOn {
  override readonly payments = new Payments(Number.POSITIVE_INFINITY);
  /** The payments that the store may still report as paid, the latest last. */
  private payable: Payment[] = [];
  /** The purchases that it has reported. */
  private readonly purchases = new Set<string>();

  protected override startPayment(payment: Payment): void {
    this.payable.push(payment);
    const onPaid = (purchaseId: string) => {
      if (purchaseId && this.purchases.has(purchaseId)) return;
      this.purchases.add(purchaseId);
      this.payable.pop()?.paid();
    };
    const onFailed = (code: string | number) => {
      if (String(code) === CANCELLED) this.payable = this.payable.filter((other) => other !== payment);
      payment.failed(code);
    };
    VeskJsb.payGoogle(payment.productId, onPaid, onFailed);
  }
}
