import { log } from '../../base/utils/log.ts';
import { engine } from '../../engine/index.ts';

/** A paid order that the server or the store keeps listing until it is finished. */
export interface OpenOrder {
  id: string;
  /** Reports the order as delivered. Call it only when the goods are safely stored. */
  finish(): void;
}

/** A purchase on its way to the platform. Only the first call of `paid` or `failed` counts, and returns true. */
export interface Payment {
  productId: string;
  /** The pack inside the product; 0 when it has none. */
  subId: number;
  price: number;
  sandbox: boolean;
  /** Platforms that can list their undelivered orders pass the order. */
  paid(order?: OpenOrder): boolean;
  failed(code: string | number): boolean;
  /** Nobody waits for an answer any more, so the next payment may begin. A late `paid` still counts. */
  abandoned(): void;
}

/** Failure codes of the game itself; all others come from the platform. */
export const PayFailure = { NoOrder: '-1', UnderReview: '-2', Busy: '-5', NoStore: '-6' } as const;

/** An unanswered payment stops blocking new ones after this many milliseconds. */
const PAYMENT_TIMEOUT = 120_000;

/** How a payment can end. */
type Outcomes = Pick<Payment, 'paid' | 'failed' | 'abandoned'>;

/** Allows one payment at a time, and one answer to each. */
export class PaymentLock {
  /** When the open payment began, by the device clock. */
  private payingSince: number | null = null;

  /** Begins a payment. Returns null while another one is open. */
  acquire(success?: (order?: OpenOrder) => void, fail?: (code: string | number) => void): Outcomes | null {
    const now = engine.platform.now();
    if (this.payingSince !== null && now - this.payingSince < PAYMENT_TIMEOUT) return null;
    this.payingSince = now;
    let isOpen = true;
    const abandoned = () => {
      if (this.payingSince === now) this.payingSince = null;
    };
    const close = (report: () => void) => {
      if (!isOpen) return false;
      isOpen = false;
      abandoned();
      report();
      return true;
    };
    const paid = (order?: OpenOrder) => close(() => success?.(order));
    const failed = (code: string | number) => {
      log('pay fail! code:', code);
      return close(() => fail?.(code));
    };
    return { paid, failed, abandoned };
  }
}
