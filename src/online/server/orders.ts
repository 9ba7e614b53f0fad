import { CCD } from '../../base/define/CCD.ts';
import { now } from './clock.ts';
import type { AliPayOrder, PaidOrder, PayInfo, RechargeOrder, TokenInfo, TokenOrder, WeChatOrder } from './protocol.ts';
import { type Answer, command, query, request } from './request.ts';
import { session } from './session.ts';

/** A new order; null when the server made none, and "test" offline, which is no order either. */
export type OrderAnswer<Order> = Answer<Order | 'test' | null>;

const NEW_ORDER = { failed: null, offline: 'test' } as const;

/** The order number for stores that the server does not track: yymmddhhmmss, then the player's id. */
export function genOrderId(): string {
  const date = new Date(now());
  const day = [date.getFullYear() % 100, date.getMonth() + 1, date.getDate()];
  const time = [date.getHours(), date.getMinutes(), date.getSeconds()];
  return [...day, ...time].map((part) => String(part).padStart(2, '0')).join('') + session.uid;
}

/** The id of the player who has made the order with this number; -1 if that was without a server. */
export const buyerOf = (orderId: string): number => Number(orderId.slice('yymmddhhmmss'.length));

const goods = (prodId: string, subId: number | string) => ({ prod_id: prodId, sub_id: String(subId) });

export function createRechargeOrder(prodId: string, subId: number | string, done?: OrderAnswer<RechargeOrder>): void {
  query('pay/create_recharge', goods(prodId, subId), done, NEW_ORDER);
}

export function createAliPayOrder(prodId: string, subId: number | string, done?: OrderAnswer<AliPayOrder>): void {
  query('pay/alipay_order', goods(prodId, subId), done, NEW_ORDER);
}

export function createWeChatOrder(prodId: string, subId: number | string, done?: OrderAnswer<WeChatOrder>): void {
  query('pay/wechat_order', goods(prodId, subId), done, NEW_ORDER);
}

export function getRechargeOrder(orderId: string, done?: Answer<{ status: CCD.OrderStatus } | null>): void {
  query('pay/recharge_order', { order_id: orderId }, done, { failed: null });
}

/** Lists the orders that are paid and not yet delivered. */
export function getPayedRecharge(done?: Answer<PaidOrder[] | null>): void {
  query('pay/recharge_orders', {}, done, { failed: null, offline: [] });
}

/** Reports that the goods of an order were granted. */
export function finishRecharge(orderId: string, done?: Answer): void {
  command('pay/finish_recharge', { order_id: orderId }, done);
}

export function finishOrder(orderId: string, done?: Answer): void {
  command('pay/finish', { order_id: orderId }, done);
}

// Direct payments and the token wallet. The game's own shops use neither.

function offlinePayment(payId: number, price: number, orderId = 'testOfflineOrderId'): PayInfo {
  return { payId, orderId, status: CCD.OrderStatus.PAYED, price };
}

export function pay(payId: number, price: number, done?: Answer<PayInfo | null>, orderId?: string): void {
  const offline = offlinePayment(payId, price, orderId);
  query('pay', { pay_id: payId, price, order_id: orderId }, done, { failed: null, offline });
}

export function queryPayInfo(done?: Answer<PayInfo[] | null>): void {
  query('pay/orders', {}, done, { failed: null, offline: [] });
}

export function createOrder(payId: number, price: number, repeat: boolean, done?: Answer<PayInfo | null>): void {
  query('pay/create', { pay_id: payId, price, repeat }, done, { failed: null, offline: offlinePayment(payId, price) });
}

export function cancelOrder(orderId: string, done?: Answer): void {
  command('pay/cancel', { order_id: orderId }, done);
}

export function createTokenOrder(tokenId: number, done?: Answer<PayInfo | null>): void {
  const offline = { ...offlinePayment(-1, 10), tokenId };
  query('pay/create_token', { token_id: tokenId }, done, { failed: null, offline });
}

export function getTokenInfo(done?: Answer<TokenInfo | null>): void {
  const charges = { tokenCharge: 200, totalCharge: 200, activityCharge: 200 };
  const offline = { uid: 0, ...charges, token: 20_000, totalToken: 20_000, tokenLv: 1 };
  query('game-token/info', {}, done, { failed: null, offline });
}

export function queryTokenOrder(orderId: string, done?: Answer<TokenOrder | null>): void {
  const offline = { uid: 0, tokenId: 0, tokenAdd: 100, tokenEx: 80, curToken: 100 };
  query('game-token/query_order', { order_id: orderId }, done, { failed: null, offline });
}

export function tokenCost(
  id: number,
  done?: ((failure: { errCode: number } | undefined, balance: number) => void) | null,
): void {
  request(
    'game-token/cost',
    { id },
    {
      success: (balance) => done?.(undefined, balance),
      failure: (errCode) => done?.({ errCode }, 1000),
      offline: () => done?.(undefined, 1000),
    },
  );
}

/** Lists the goods bought with tokens. After a failure all of them count as bought. */
export function tokenBuyed(done?: Answer<number[]>): void {
  query('game-token/buyed', {}, done, { failed: [0, 1, 2, 3, 4, 5, 6, 7], offline: [] });
}

export function isChargedToday(done?: Answer): void {
  query('game-token/charged_today', {}, done, { failed: false });
}
