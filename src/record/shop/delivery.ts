import { error } from '../../base/utils/log.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { resetOnRestart } from '../../engine/index.ts';
import type { OpenOrder } from '../../online/channel/Payment.ts';
import { changeDay } from '../calendar/daily.ts';
import { gameRecord, run } from '../live.ts';
import { saveGameRecord, savingOnce } from '../saving/save.ts';
import { checkCheat } from '../saving/upload.ts';
import { findProduct } from './products.ts';

// A payment is never lost and never delivered twice. The goods and the order's id go into the record in one save, and
// the order is finished only when the server has accepted that record. Wherever this is cut off, the order is listed
// again at the next start: the record then either lacks both goods and id, or has both.

export interface Purchase {
  prodId: string;
  subId: number;
  /** Missing on platforms that keep no list of open orders. */
  order?: OpenOrder;
}

/** Each start finishes the open orders, so older ids are of no use. */
const REMEMBERED_ORDERS = 200;

/** The products whose payment has failed, until they are delivered after all: only its answer may have been lost. */
export const failedSales = resetOnRestart(new Set<string>());

/** Grants a purchase unless its order was delivered before. Returns false if it could not be granted. */
function grantOnce({ prodId, subId, order }: Purchase, gains: ResInfo[]): boolean {
  if (order && gameRecord.deliveredOrders.includes(order.id)) return true;
  const product = findProduct(prodId, subId);
  if (!product) {
    error(`The order ${order?.id} stays open: this game does not know the product ${prodId}/${subId}`);
    return false;
  }
  savingOnce(() => {
    product.book();
    product.grant(gains);
    if (order) gameRecord.deliveredOrders = [...gameRecord.deliveredOrders, order.id].slice(-REMEMBERED_ORDERS);
    saveGameRecord(false);
  });
  failedSales.delete(prodId);
  return true;
}

/**
 * Grants paid purchases, uploads the record and then finishes their orders. Returns what the player gained. Payment and
 * goods belong to the day and the season of the delivery, so a day that is over ends first.
 */
export function deliverPurchases(purchases: readonly Purchase[]): ResInfo[] {
  changeDay();
  const gains: ResInfo[] = [];
  const granted = purchases.filter((purchase) => grantOnce(purchase, gains));
  const finishOrders = (isStored: boolean) => {
    // The next start may go back to the record from before the tampering, which lacks the goods.
    const isFinal = isStored && run.cheatFlag === 0;
    if (isFinal) for (const { order } of granted) order?.finish();
  };
  if (granted.length > 0) checkCheat(finishOrders, false, true);
  return gains;
}
