import { CCTools } from '../../base/utils/CCTools.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { command } from '../server/request.ts';
import type { HostTools } from './createBrowserHost.ts';

const PURCHASES = 'browser_host_purchases';

/** What a payment that was not made is reported as. */
const Failure = { Refused: '-2', Failed: '-3', Unknown: '-4' } as const;

/** A purchase that the game has not yet reported as delivered. */
interface Purchase {
  purchase_id: string;
  token: string;
  product_id: string;
  cpOrderId: string;
  developerPayload: string;
}

/** The parts of a publisher's order that the payment sheet shows. */
interface Order {
  orderId?: string;
  prodId?: string;
  prodName?: string;
  amount?: number;
}

function readOrder(text: string): Order {
  try {
    return JSON.parse(text) ?? {};
  } catch {
    return {};
  }
}

/** Payment sheets of all stores: the player pays, refuses, or lets the payment fail. */
export function payFunctions({ platform, texts, answer }: HostTools) {
  const pay = async (title: string, price: string, paid: () => void, failed: string) => {
    const text = price ? `${price}\n${texts.trial}` : texts.trial;
    const button = await platform.page.ask({ title, text, buttons: [texts.pay, texts.refuse, texts.fail] });
    if (button === 0) paid();
    else answer(failed, button === 1 ? Failure.Refused : Failure.Failed);
  };
  /** Sells an order of the game server and, as a store would, tells the server before it tells the game. */
  const payOrder = (orderId: string | undefined, title: string, price: string, paid: string, failed: string) => {
    const onNoticed = (isNoticed: boolean) => (isNoticed ? answer(paid) : answer(failed, Failure.Failed));
    const notify = () => (orderId ? command('store/pay', { order_id: orderId }, onNoticed) : answer(paid));
    void pay(title, price, notify, failed);
  };
  const readPurchases = () => (CCTools.loadRecord<Purchase[]>(PURCHASES) as Purchase[] | null) ?? [];
  return {
    jsPayGoogle(productId: string) {
      void pay(productId, '', () => answer('jsCbPayGoogle', JSTools.generateUUID()), 'jsFailPayGoogle');
    },
    jsPayBramor(order: string) {
      const { orderId, prodId = '', prodName, amount } = readOrder(order);
      const price = amount === undefined ? '' : `$${amount}`;
      payOrder(orderId, prodName || prodId, price, 'jsCbPayBramor', 'jsFailPayBramor');
    },
    jsPayAliPay(order: string) {
      payOrder(order, '', '', 'jsCbPayAliPay', 'jsFailPayAliPay');
    },
    jsPayWeChat(prepayId: string) {
      payOrder(prepayId, '', '', 'jsCbPayWeChat', 'jsFailPayWeChat');
    },
    jsPayQoo(productId: string, orderId: string, giftId: string) {
      const paid = () => {
        const purchase: Purchase = {
          purchase_id: JSTools.generateUUID(),
          token: JSTools.generateUUID(),
          product_id: productId,
          cpOrderId: orderId,
          developerPayload: giftId,
        };
        CCTools.saveRecord([...readPurchases(), purchase], PURCHASES);
        answer('jsCbPayQoo', orderId, purchase.purchase_id, purchase.token);
      };
      void pay(productId, '', paid, 'jsFailPayQoo');
    },
    jsConsumeQoo(purchaseId: string, token: string) {
      const purchases = readPurchases();
      const left = purchases.filter((entry) => entry.purchase_id !== purchaseId || entry.token !== token);
      if (left.length === purchases.length) {
        answer('jsFailConsumeQoo', Failure.Unknown);
        return;
      }
      CCTools.saveRecord(left, PURCHASES);
      answer('jsCbConsumeQoo');
    },
    jsRestoreQoo: () => answer('jsCbRestoreQoo', JSON.stringify(readPurchases())),
  };
}
