import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { VeskJsb } from '../../base/host/VeskJsb.ts';
import { TDUtils } from '../analytics/TDUtils.ts';
import { ServerTool } from '../server/ServerTool.ts';
import { ChannelWithHostAds } from './ChannelWithHostAds.ts';
import { PayFailure, type Payment } from './Payment.ts';
import { playerRole } from './playerRole.ts';
import { followOrder } from './serverOrder.ts';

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
export class ChannelTopOnBramor extends ChannelWithHostAds {
  override readonly hasServerOrders = true;

  override showRewardedAd(): void {
    TDUtils.adShow();
    super.showRewardedAd();
  }

  override rewardSuccess(): void {
    super.rewardSuccess();
    TDUtils.adClose(true);
  }

  protected override startPayment(payment: Payment): void {
    GConfig.emitEvent(GD.OnMessage.ShowWaitBlock, true);
    ServerTool.createRechargeOrder(payment.productId, payment.subId, (order) => {
      GConfig.emitEvent(GD.OnMessage.ShowWaitBlock, false);
      if (typeof order === 'object' && order?.order_id) payThroughHost(payment, order.order_id);
      else payment.failed(PayFailure.NoOrder);
    });
  }
}

function payThroughHost(payment: Payment, orderId: string): void {
  const { productId, subId, price } = payment;
  const { roleName, serverName } = playerRole();
  const order: NativePayOrder = {
    prodId: productId,
    prodName: DBManager.getShopGoodsList(productId)?.name ?? '',
    orderId,
    amount: price,
    giftId: subId,
    uid: ServerTool.uid,
    name: roleName,
    lv: ServerTool.userLv,
    area: ServerTool.areaId,
    areaName: serverName,
  };
  const report = [orderId, 'USD', price, order.prodName, productId] as const;
  const onPaid = followOrder(payment, orderId, () => TDUtils.paySuccess(...report));
  const onFailed = (code: string | number) => {
    if (payment.failed(code)) TDUtils.payFail(...report);
  };
  VeskJsb.payBramor(JSON.stringify(order), onPaid, onFailed);
  TDUtils.payTrigger(...report);
}
