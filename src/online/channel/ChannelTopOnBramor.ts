import { DBManager } from '../../base/data/DBManager.ts';
import { CD } from '../../base/define/CD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { VeskJsb } from '../../base/host/VeskJsb.ts';
import { log } from '../../base/utils/log.ts';
import { TDUtils } from '../analytics/TDUtils.ts';
import { ServerTool } from '../server/ServerTool.ts';
import { Channel, PayFailure, type Payment } from './Channel.ts';
import { serverOrder } from './serverOrder.ts';

const AdResult = { Watched: 0, ClosedEarly: 1 } as const;

/** The order that the host's payment screen gets, as JSON. */
interface NativePayOrder {
  prodId: string;
  prodName: string;
  orderId: string;
  amount: number;
  giftId: number;
  uid: number;
  name: string;
  lv: number;
  area: number;
  areaName: string;
}

/** The adapter of the Bramor app, whose host shows the ads and takes the payments. */
export class ChannelTopOnBramor extends Channel {
  protected override m_sSystem = CD.System.Android;

  override showRewardedAd(): void {
    TDUtils.adShow();
    let isAnswered = false;
    VeskJsb.showRewardedAd((result) => {
      if (isAnswered) return;
      isAnswered = true;
      this.reportAd(result);
    });
  }

  private reportAd(result: number): void {
    if (result === AdResult.Watched) {
      this.rewardSuccess();
      TDUtils.adClose(true);
      this.rewardComplete();
    } else if (result === AdResult.ClosedEarly) {
      this.rewardFail();
      this.rewardComplete();
    } else {
      this.rewardShowFail();
    }
  }

  protected override startPayment(payment: Payment): void {
    GConfig.emitEvent(GD.OnMessage.ShowWaitBlock, true);
    ServerTool.createRechargeOrder(payment.productId, payment.subId, (order) => {
      GConfig.emitEvent(GD.OnMessage.ShowWaitBlock, false);
      if (typeof order === 'object' && order?.order_id) payThroughHost(payment, order.order_id);
      else payment.failed(PayFailure.NoOrder);
    });
  }

  override setClipboardData(text: string, done?: () => void): void {
    VeskJsb.setClipboardData(text);
    done?.();
  }
}

function payThroughHost({ productId, subId, price, paid, failed }: Payment, orderId: string): void {
  const { uid } = ServerTool;
  const order: NativePayOrder = {
    prodId: productId,
    prodName: DBManager.getShopGoodsList(productId)?.name ?? '',
    orderId,
    amount: price,
    giftId: subId,
    uid,
    name: ServerTool.nickname || `uid:${uid}`,
    lv: ServerTool.userLv,
    area: ServerTool.areaId,
    areaName: ServerTool.areaName || '1区',
  };
  const report = [orderId, 'USD', price, order.prodName, productId] as const;
  const onPaid = () => {
    if (paid(serverOrder(orderId))) TDUtils.paySuccess(...report);
  };
  const onFailed = (code: string | number) => {
    log('pay fail! code:', code);
    if (failed(code)) TDUtils.payFail(...report);
  };
  VeskJsb.payBramor(JSON.stringify(order), onPaid, onFailed);
  TDUtils.payTrigger(...report);
}
