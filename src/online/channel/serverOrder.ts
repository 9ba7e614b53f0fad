import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { engine, resetOnRestart } from '../../engine/index.ts';
import type { PaidOrder } from '../server/protocol.ts';
import { ServerTool } from '../server/ServerTool.ts';
import type { OpenOrder, Payment } from './Payment.ts';

/** Milliseconds before the next questions to the server, which may hear of a payment later than the game. */
const CONFIRMATION_PAUSES = [1000, 2000, 4000];
/** The same for those that follow once the player has been told to wait, and how many there are. */
const LATE_PAUSE = 30_000;
const LATE_QUESTIONS = 20;

interface FollowedOrder {
  deliver(): void;
  /** Whether the host has called its "paid". */
  isAnswered: boolean;
}

/** The orders that this run has handed to the host and not delivered yet, by their ids. */
const followed = resetOnRestart(new Map<string, FollowedOrder>());

/** A paid order that the game server tracks. */
export const serverOrder = (id: string): OpenOrder => ({ id, finish: () => ServerTool.finishRecharge(id) });

/**
 * Delivers the orders of this run that the server lists as paid. Returns whether the host had not answered one of them
 * yet: its last answer then meant that one.
 */
export function answerPaid(orders: readonly PaidOrder[]): boolean {
  let foundUnanswered = false;
  for (const { orderId } of orders) {
    const order = followed.get(orderId);
    if (!order) continue;
    followed.delete(orderId);
    order.deliver();
    if (!order.isAnswered) foundUnanswered = true;
  }
  return foundUnanswered;
}

/**
 * Follows an order that is handed to the host, and returns what the host's "paid" calls. That answer names no order and
 * may belong to an older one, so it pays those that the server lists as paid.
 */
export function followOrder(payment: Payment, orderId: string, onDelivered = (): void => {}): () => void {
  const deliver = () => {
    if (payment.paid(serverOrder(orderId))) onDelivered();
  };
  const order: FollowedOrder = { deliver, isAnswered: false };
  followed.set(orderId, order);
  const deliverPaid = (done: (isPaid: boolean) => void) =>
    ServerTool.getPayedRecharge((orders) => done(answerPaid(orders ?? []) || !followed.has(orderId)));
  return () => {
    order.isAnswered = true;
    confirmPayment(payment, deliverPaid);
  };
}

/** Asks the server or the store until it knows of a payment. What it hears of still later arrives at the next start. */
export function confirmPayment(payment: Payment, ask: (done: (isPaid: boolean) => void) => void, attempt = 0): void {
  ask((isPaid) => {
    if (isPaid) return;
    if (attempt === CONFIRMATION_PAUSES.length) {
      payment.abandoned();
      GConfig.emitEvent(GD.OnMessage.ShowToast, DictManager.getString('toast_pay_arrives_later'));
    }
    if (attempt >= CONFIRMATION_PAUSES.length + LATE_QUESTIONS) return;
    const pause = CONFIRMATION_PAUSES[attempt] ?? LATE_PAUSE;
    engine.platform.setTimer(() => confirmPayment(payment, ask, attempt + 1), pause);
  });
}
