import { VeskJsb } from '../../base/host/VeskJsb.ts';
import { PayFailure, type Payment } from '../../online/channel/Payment.ts';
import { followOrder } from '../../online/channel/serverOrder.ts';
import type { OrderAnswer } from '../../online/server/orders.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GameScreen } from '../GameScreen.ts';
import { GViewTop } from '../GViewTop.ts';
import { ports } from '../ports.ts';

/** Seconds for which input stays blocked while the payment app opens. */
const OPENING_TIME = 2;

type HandOver<Order> = (order: Order, paid: () => void, failed: (code: string | number) => void) => void;

/** Lets the player of the TapTap and Hykb builds choose how to pay, and carries the payment through. */
export class ViewPaySelect extends GameScreen {
  private payment!: Payment;
  private releaseWait = (): void => {};
  /** Whether the server is being asked for an order. */
  private isAsking = false;
  /** Whether the host has got an order. */
  private isOrdered = false;

  init(payment: Payment): void {
    this.payment = payment;
  }

  protected override onDestroy(): void {
    this.releaseWait();
    // The host may still answer an order that it got.
    if (this.isOrdered) this.payment.abandoned();
    else this.payment.cancelled();
  }

  onClickAliPay(): void {
    this.pay(ServerTool.createAliPayOrder, ({ order_str }, paid, failed) => VeskJsb.payAlipay(order_str, paid, failed));
  }

  onClickWechatPay(): void {
    this.pay(ServerTool.createWeChatOrder, ({ prepay_id, ts, nonce, sign }, paid, failed) =>
      VeskJsb.payWechat(prepay_id, String(ts), nonce, sign, paid, failed),
    );
  }

  private pay<Order extends { order_id: string }>(
    createOrder: (productId: string, subId: number, done: OrderAnswer<Order>) => void,
    handOver: HandOver<Order>,
  ): void {
    const { payment, node } = this;
    this.releaseWait();
    this.releaseWait = GViewTop.holdInputAndWait();
    this.scheduleOnce(this.releaseWait, OPENING_TIME);
    // A slow server may take longer than that. Another order would be paid as well.
    if (this.isAsking) return;
    this.isAsking = true;
    const failed = (code: string | number) => {
      payment.failed(code);
      node.destroy();
    };
    const onDelivered = () => {
      node.destroy();
      GViewTop.forceCheckCheat(() => {});
    };
    const onOrdered = (order: Order | 'test' | null) => {
      this.isAsking = false;
      if (!node.isValid) return;
      if (typeof order !== 'object' || !order?.order_id) return failed(PayFailure.NoOrder);
      this.isOrdered = true;
      const deliver = followOrder(payment, order.order_id, onDelivered);
      const paid = () => {
        node.destroy();
        deliver();
      };
      handOver(order, paid, failed);
    };
    const placeOrder = () => createOrder(payment.productId, payment.subId, onOrdered);
    if (!this.isOrdered) {
      placeOrder();
      return;
    }
    // The last order may have been paid although no answer came. Then its delivery closes this screen.
    ports.RestoreManager.restore((isAnswered) => {
      if (!node.isValid) return;
      if (isAnswered) placeOrder();
      else failed(PayFailure.NoOrder);
    });
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewPaySelect: ViewPaySelect;
  }
}
