import { CD } from '../../base/define/CD.ts';
import { VeskJsb } from '../../base/host/VeskJsb.ts';
import { log } from '../../base/utils/log.ts';
import { engine, resetOnRestart } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { qooOrder, readQooPurchases, type StorePurchase } from '../../online/channel/qooOrder.ts';
import { serverOrder } from '../../online/channel/serverOrder.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { showGains } from '../../record/resources/showGains.ts';
import { deliverPurchases, type Purchase } from '../../record/shop/delivery.ts';

const { PlatformType } = CD;

/** Platforms whose orders the game server tracks. */
const WITH_SERVER_ORDERS: readonly CD.PlatformType[] = [
  PlatformType.TapTap,
  PlatformType.Hykb,
  PlatformType.Pelvar,
  PlatformType.Bramor,
];

/** Delivers, when the game starts, the purchases that were paid for but never finished. */
export class RestoreManager {
  /** The timer of the next scheduled restore. */
  private static interval: number | null = null;

  static restore(): void {
    if (WITH_SERVER_ORDERS.includes(ChannelConfig.platform)) RestoreManager.restoreRecharge();
    else if (ChannelConfig.platform === PlatformType.Qoo) RestoreManager.restoreQoo();
  }

  static restoreRecharge(): void {
    ServerTool.getPayedRecharge((orders) => {
      if (!Array.isArray(orders) || orders.length === 0) return;
      RestoreManager.clearScheduler();
      deliver(
        orders.map(({ orderId, prodId, subId }) => ({ prodId, subId: Number(subId), order: serverOrder(orderId) })),
      );
    });
  }

  static restoreQoo(): void {
    const onListed = (text: string) => {
      const purchases = readQooPurchases(text);
      for (const { purchase_id, token } of purchases.filter(({ cpOrderId }) => !cpOrderId)) {
        log('A purchase that was not made in this game is consumed without delivery', purchase_id);
        qooOrder(purchase_id, token).finish();
      }
      deliver(purchases.filter(({ cpOrderId }) => cpOrderId).map(fromStore));
    };
    VeskJsb.restoreQoo(onListed, () => log('restore failed!!'));
  }

  /** Restores every so many seconds, until a server order was delivered or it has run so many times. */
  static startScheduler(seconds: number, runs: number): void {
    RestoreManager.clearScheduler();
    if (runs <= 0) return;
    RestoreManager.interval = engine.platform.setTimer(() => {
      RestoreManager.startScheduler(seconds, runs - 1);
      RestoreManager.restore();
    }, 1000 * seconds);
  }

  static clearScheduler(): void {
    if (RestoreManager.interval !== null) engine.platform.clearTimer(RestoreManager.interval);
    RestoreManager.interval = null;
  }

  static {
    resetOnRestart(this);
  }
}

function deliver(purchases: readonly Purchase[]): void {
  showGains(deliverPurchases(purchases));
}

const fromStore = (purchase: StorePurchase): Purchase => ({
  prodId: purchase.product_id,
  subId: Number(purchase.developerPayload),
  order: qooOrder(purchase.purchase_id, purchase.token),
});
