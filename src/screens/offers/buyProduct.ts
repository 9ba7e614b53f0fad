import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { error } from '../../base/utils/log.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { getTimeDateIntTag } from '../../base/utils/tools/dates.ts';
import { type Component, engine } from '../../engine/index.ts';
import { Channel } from '../../online/channel/Channel.ts';
import { type OpenOrder, PayFailure } from '../../online/channel/Payment.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { showGains } from '../../record/resources/showGains.ts';
import { deliverPurchases, failedSales } from '../../record/shop/delivery.ts';
import { findProduct, isOwned, type Product, sharesUnique } from '../../record/shop/products.ts';
import { GViewTop } from '../GViewTop.ts';
import { ports } from '../ports.ts';
import { pauseForPlatform } from '../top/pauseForPlatform.ts';
import { LONGEST_QUESTION, waitForServer } from '../top/systemDialogs.ts';

interface BuyOptions {
  /** The id of a limited pack. */
  subId?: number;
  /** Shows the goods as toasts instead of on the reward screen. */
  asToasts?: boolean;
  /** Runs after the delivery, unless the seller has been destroyed meanwhile. */
  onDelivered?: () => void;
}

/**
 * Sells a product of `record/shop/products.ts` for money: payment, booking, counter, goods, save and the reward screen.
 * The goods arrive even if the selling screen or cell is gone by then.
 */
export function buyProduct(seller: Component, prodId: string, options: BuyOptions = {}): void {
  const { subId = 0, asToasts = false, onDelivered } = options;
  const product = findProduct(prodId, subId);
  if (!product) {
    error(`This build does not sell ${prodId}/${subId}`);
    showFailure(PayFailure.NoStore);
    return;
  }
  const deliver = (order?: OpenOrder) => {
    const gains = deliverPurchases([{ prodId, subId, order }]);
    if (asToasts) showToasts(gains);
    else showGains(gains);
    // The screen that sold it may have been closed and opened again since.
    GConfig.emitEvent(GD.OnMessage.RefreshView);
    if (seller.isValid) onDelivered?.();
  };
  const onPaid = (order?: OpenOrder) => withTime(() => deliver(order));
  const onFailed = (code: string | number) => {
    failedSales.add(prodId);
    showFailure(code);
  };
  const pay = () => {
    const thenGoOn = pauseForPlatform();
    Channel.instance.pay(prodId, subId, product.price, false, thenGoOn(onPaid), thenGoOn(onFailed));
  };
  const isRepeatable = product.unique.length === 0;
  if (isRepeatable && !failedSales.has(prodId)) {
    pay();
    return;
  }
  // An earlier order may have been paid although its answer was late, lost or a failure.
  const onRestored = (isAnswered: boolean) => {
    if (!seller.isValid) return;
    if (isOwned(product)) onDelivered?.();
    else if (!isAnswered) showFailure(PayFailure.NoOrder);
    else if (isOrdered(product)) showFailure(PayFailure.Busy);
    // What has just been delivered is no longer among the failed ones, and not sold once more.
    else if (failedSales.delete(prodId) || !isRepeatable) pay();
  };
  waitForServer(ports.RestoreManager.restore, onRestored, LONGEST_QUESTION);
}

/** Whether a payment without an answer is for something of the product that can be bought only once. */
const isOrdered = (product: Product): boolean =>
  [...Channel.instance.payments.unanswered].some(({ productId, subId }) =>
    sharesUnique(product, findProduct(productId, subId)),
  );

/**
 * An app that was halted behind its pay sheet may have missed a midnight, which only the server knows for sure. The goods
 * do not wait long for it, since some stores never list a payment again.
 */
function withTime(deliver: () => void): void {
  if (getTimeDateIntTag(engine.platform.now()) === GRecord.getDateTag()) deliver();
  else waitForServer((answered) => ServerTool.syncTime(() => answered(true)), deliver);
}

function showFailure(code: string | number): void {
  if (code === PayFailure.Busy) GViewTop.showDictToast('toast_pay_open');
  else if (code === PayFailure.NoOrder && ServerTool.offline) GViewTop.showDictToast('toast_pay_offline');
  else GViewTop.showToast(DictManager.getFormatString('toast_pay_fail', code));
}

function showToasts(gains: readonly ResInfo[]): void {
  for (const { type, id, count } of gains) {
    if (type === GD.ResType.Item) GConfig.emitEvent(GD.OnMessage.RefreshItem, id);
    GConfig.emitEvent(GD.OnMessage.ShowGetResToast, type, id, count);
  }
}
