import { log } from '../../base/utils/log.ts';
import { engine } from '../../engine/index.ts';

/** A paid order that the server or the store keeps listing until it is finished. */
export interface OpenOrder {
  id: string;
  /** Reports the order as delivered. Call it only when the goods are safely stored. */
  finish(): void;
}

/** What a payment is for. */
interface Sale {
  productId: string;
  /** The pack inside the product; 0 when it has none. */
  subId: number;
  price: number;
  sandbox: boolean;
}

/** A purchase on its way to the platform. */
export interface Payment extends Sale {
  /**
   * The money was taken. Only the first call for each order counts, and returns true. It may come late, and after a
   * failure: that is how stores report a payment that was pending. Platforms that can list their undelivered orders pass
   * the order.
   */
  paid(order?: OpenOrder): boolean;
  /** Only the first call before `paid` counts, and returns true. */
  failed(code: string | number): boolean;
  /** Nobody waits for the answer any more, so the next payment may begin. */
  abandoned(): void;
  /** Nothing was ordered, so no answer will come. */
  cancelled(): void;
}

/** Failure codes of the game itself; all others come from the platform. */
export const PayFailure = { NoOrder: '-1', UnderReview: '-2', Busy: '-5', NoStore: '-6' } as const;

/** An unanswered payment stops blocking new ones after this many milliseconds. */
const PAYMENT_TIMEOUT = 120_000;

/** The payments of this run. They begin one at a time, but each may be answered at any time. */
export class Payments {
  /** Those that were neither paid nor failed. */
  readonly unanswered = new Set<Payment>();
  /** The one that blocks the next, and when it began by the device clock. */
  private latest: Payment | null = null;
  private begunAt = 0;

  constructor(private readonly timeout = PAYMENT_TIMEOUT) {}

  /** Begins a payment. Returns null while another one blocks it. */
  begin(sale: Sale, success?: (order?: OpenOrder) => void, fail?: (code: string | number) => void): Payment | null {
    const now = engine.platform.now();
    // The player may have set the clock back since.
    if (this.latest && Math.abs(now - this.begunAt) < this.timeout) return null;
    /** Where the platform passes no order, it holds `undefined`. */
    const paidOrders = new Set<string | undefined>();
    let hasFailed = false;
    const abandoned = () => {
      if (this.latest === payment) this.latest = null;
    };
    const end = () => {
      this.unanswered.delete(payment);
      abandoned();
    };
    const payment: Payment = {
      ...sale,
      paid(order) {
        if (paidOrders.has(order?.id)) return false;
        paidOrders.add(order?.id);
        end();
        success?.(order);
        return true;
      },
      failed(code) {
        log('pay fail! code:', code);
        if (paidOrders.size > 0 || hasFailed) return false;
        hasFailed = true;
        end();
        fail?.(code);
        return true;
      },
      abandoned,
      cancelled: end,
    };
    this.latest = payment;
    this.begunAt = now;
    this.unanswered.add(payment);
    return payment;
  }
}
