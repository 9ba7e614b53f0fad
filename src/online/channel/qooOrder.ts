import { VeskJsb } from '../../base/host/VeskJsb.ts';
import { error, log } from '../../base/utils/log.ts';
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

/** Lists the purchases that were not consumed yet; null if the store doesn't answer. */
export function listQooPurchases(done: (purchases: StorePurchase[] | null) => void): void {
  const onFailed = () => {
    log('restore failed!!');
    done(null);
  };
  VeskJsb.restoreQoo((text) => done(readPurchases(text)), onFailed);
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
