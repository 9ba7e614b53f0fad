import { CD } from '../../base/define/CD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { log } from '../../base/utils/log.ts';
import { engine, resetOnRestart } from '../../engine/index.ts';
import { Channel } from '../../online/channel/Channel.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { listQooPurchases, qooOrder, type StorePurchase } from '../../online/channel/qooOrder.ts';
import { answerPaid, serverOrder } from '../../online/channel/serverOrder.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { showGains } from '../../record/resources/showGains.ts';
import { isOtherPlayerHere } from '../../record/saving/players.ts';
import { deliverPurchases, type Purchase } from '../../record/shop/delivery.ts';

/** Seconds until a question without an answer is repeated. */
const RETRY_PAUSE = 30;

type Done = (isAnswered: boolean) => void;

/**
 * Delivers the purchases that were paid for but never finished: when the game starts, before it sells what a player can
 * buy only once, and before he pays again for an order without an answer.
 */
export class RestoreManager {
  /** The timer of the next scheduled restore. */
  private static interval: number | null = null;

  /** `done` gets false if it remains unknown whether there are such purchases. The question is then repeated later. */
  static restore(done: Done = () => {}): void {
    const end: Done = (isAnswered) => {
      if (!isAnswered && RestoreManager.interval === null) RestoreManager.startScheduler(RETRY_PAUSE, 1);
      done(isAnswered);
    };
    if (ChannelConfig.platform === CD.PlatformType.Qoo) RestoreManager.restoreQoo(end);
    else if (Channel.instance.hasServerOrders) RestoreManager.restoreRecharge(end);
    else end(true);
  }

  static restoreRecharge(done?: Done): void {
    ServerTool.getPayedRecharge((orders) => {
      if (orders?.length) {
        RestoreManager.clearScheduler();
        // Payments of this run deliver their own orders. Those then count as delivered, and grant nothing again below.
        answerPaid(orders);
        deliver(
          orders.map(({ orderId, prodId, subId }) => ({ prodId, subId: Number(subId), order: serverOrder(orderId) })),
        );
      }
      done?.(orders !== null);
    });
  }

  static restoreQoo(done?: Done): void {
    listQooPurchases((purchases) => {
      if (!purchases) {
        done?.(false);
        return;
      }
      for (const { purchase_id, token } of purchases.filter(({ cpOrderId }) => !cpOrderId)) {
        log('A purchase that was not made in this game is consumed without delivery', purchase_id);
        qooOrder(purchase_id, token).finish();
      }
      // The store lists what anybody has bought on this device. What belongs to another player whose record is here waits
      // until he plays again.
      const isOwn = ({ cpOrderId }: StorePurchase) => cpOrderId && !isOtherPlayerHere(ServerTool.buyerOf(cpOrderId));
      deliver(purchases.filter(isOwn).map(fromStore));
      done?.(true);
    });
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
  GConfig.emitEvent(GD.OnMessage.RefreshView);
}

const fromStore = (purchase: StorePurchase): Purchase => ({
  prodId: purchase.product_id,
  subId: Number(purchase.developerPayload),
  order: qooOrder(purchase.purchase_id, purchase.token),
});
