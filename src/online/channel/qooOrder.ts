import { VeskJsb } from '../../base/host/VeskJsb.ts';
import { error, log } from '../../base/utils/log.ts';
import { resetOnRestart } from '../../engine/index.ts';
import type { OpenOrder } from './Payment.ts';

/** An unconsumed purchase as the Qoo store lists it. */
export interface StorePurchase {
  purchase_id: string;
  token: string;
  product_id: string;
  /** Missing if it was not bought in this game. */
  cpOrderId?: string;
  /** The sub id. */
  developerPayload: string;
}

function readPurchases(text: string): StorePurchase[] {
  try {
    const purchases: (StorePurchase | null)[] = JSON.parse(text);
    return purchases.filter((purchase) => purchase !== null);
  } catch (failure) {
    error('The store sent no list of purchases', failure);
    return [];
  }
}

type Listed = (purchases: StorePurchase[] | null) => void;

/** Who waits for the store's list. */
const waiting = resetOnRestart<Listed[]>([]);

/**
 * Lists the purchases that were not consumed yet; null if the store doesn't answer. A newer question takes the answer
 * away from an older one, so each answer goes to all who wait.
 */
export function listQooPurchases(done: Listed): void {
  const answer: Listed = (purchases) => {
    for (const tell of waiting.splice(0)) tell(purchases);
  };
  const onFailed = () => {
    log('restore failed!!');
    answer(null);
  };
  waiting.push(done);
  VeskJsb.restoreQoo((text) => answer(readPurchases(text)), onFailed);
}

/** A purchase in the Qoo store, which is finished by consuming it. */
export const qooOrder = (id: string, token: string): OpenOrder => ({
  id,
  finish: () =>
    VeskJsb.consumeQoo(
      id,
      token,
      () => log('consume success!', id),
      (code) => log('consume fail! code:', code, id),
    ),
});
