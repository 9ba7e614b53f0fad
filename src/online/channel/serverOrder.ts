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

/** What delivers the orders that this run has handed to the host, by their ids. */
const deliveries = resetOnRestart(new Map<string, () => void>());
/** The ids of those whose own "paid" was heard. */
const answered = resetOnRestart(new Set<string>());

/** A paid order that the game server tracks. */
export const serverOrder = (id: string): OpenOrder => ({ id, finish: () => ServerTool.finishRecharge(id) });

/**
 * Answers the payments of this run whose orders the server lists as paid. Returns whether one of them has heard no
 * "paid" of its own: then it is the one that the host's last answer meant.
 */
export function answerPaid(orders: readonly PaidOrder[]): boolean {
  const paid = orders.filter(({ orderId }) => deliveries.has(orderId));
  for (const { orderId } of paid) {
    const deliver = deliveries.get(orderId);
    deliveries.delete(orderId);
    deliver?.();
  }
  return paid.some(({ orderId }) => !answered.has(orderId));
}

/**
 * Follows an order that is handed to the host, and returns what the host's "paid" calls. That answer names no order and
 * may belong to an older one, so it pays those that the server lists as paid.
 */
export function followOrder(payment: Payment, orderId: string, onDelivered = (): void => {}): () => void {
  deliveries.set(orderId, () => {
    if (payment.paid(serverOrder(orderId))) onDelivered();
  });
  const deliverPaid = (done: (isPaid: boolean) => void) =>
    ServerTool.getPayedRecharge((orders) => done(answerPaid(orders ?? []) || !deliveries.has(orderId)));
  return () => {
    answered.add(orderId);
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
