import { CCTools } from '../../base/utils/CCTools.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import type { HostTools } from './createBrowserHost.ts';
import { PaymentFailure, type Sale, showPaySheet } from './sheets.ts';

const PURCHASES = 'browser_host_purchases';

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
export function payFunctions({ platform, answer }: HostTools) {
  const pay = (sale: Sale, paid: () => void, failed: string) =>
    void showPaySheet(platform, sale).then((code) => (code === null ? paid() : answer(failed, String(code))));
  const payOrder = (sale: Sale, store: string) => pay(sale, () => answer(`jsCbPay${store}`), `jsFailPay${store}`);
  const readPurchases = () => (CCTools.loadRecord<Purchase[]>(PURCHASES) as Purchase[] | null) ?? [];
  return {
    jsPayGoogle(productId: string) {
      pay({ title: productId }, () => answer('jsCbPayGoogle', JSTools.generateUUID()), 'jsFailPayGoogle');
    },
    jsPayBramor(order: string) {
      const { orderId, prodId = '', prodName, amount } = readOrder(order);
      const price = amount === undefined ? '' : `$${Number.isInteger(amount) ? amount : amount.toFixed(2)}`;
      payOrder({ orderId, title: prodName || prodId, price }, 'Bramor');
    },
    jsPayAliPay(order: string) {
      payOrder({ orderId: order }, 'AliPay');
    },
    jsPayWeChat(prepayId: string) {
      payOrder({ orderId: prepayId }, 'WeChat');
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
      pay({ title: productId }, paid, 'jsFailPayQoo');
    },
    jsConsumeQoo(purchaseId: string, token: string) {
      const purchases = readPurchases();
      const left = purchases.filter((entry) => entry.purchase_id !== purchaseId || entry.token !== token);
      if (left.length === purchases.length) {
        answer('jsFailConsumeQoo', String(PaymentFailure.Unknown));
        return;
      }
      CCTools.saveRecord(left, PURCHASES);
      answer('jsCbConsumeQoo');
    },
    jsRestoreQoo: () => answer('jsCbRestoreQoo', JSON.stringify(readPurchases())),
  };
}
