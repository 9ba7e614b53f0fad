import { GMusic } from '../../../base/audio/GMusic.ts';
import { DBManager } from '../../../base/data/DBManager.ts';
import { CCD } from '../../../base/define/CCD.ts';
import { CD } from '../../../base/define/CD.ts';
import { GD } from '../../../base/define/GD.ts';
import { GConfig } from '../../../base/events/GConfig.ts';
import type { DbChannel } from '../../../base/tables/system.ts';
import { JSTools } from '../../../base/utils/JSTools.ts';
import { error, log } from '../../../base/utils/log.ts';
import { addressOn, withQuery } from '../../../base/utils/webAddress.ts';
import { engine, type Sprite } from '../../../engine/index.ts';
import { TDUtils } from '../../analytics/TDUtils.ts';
import { loginPorts } from '../../server/login/ports.ts';
import { ServerTool } from '../../server/ServerTool.ts';
import { ChannelConfig } from '../ChannelConfig.ts';
import { PayFailure, type Payment } from '../Payment.ts';
import { playerRole } from '../playerRole.ts';
import { confirmPayment } from '../serverOrder.ts';
import { BLANK_IMAGE, ChannelInWeChat } from './ChannelInWeChat.ts';
import { hostObject, type Pelkit, type PelkitOrder, promised, UNAVAILABLE } from './runtime.ts';

/** Milliseconds for which input stays blocked while the kit opens its payment sheet. */
const SHEET_DELAY = 2000;

const { PAYED, FINISHED } = CCD.OrderStatus;

const showWaitBlock = (isShown: boolean) => GConfig.emitEvent(GD.OnMessage.ShowWaitBlock, isShown);

/** The adapter of the Pelvar publisher's mini-game: the WeChat runtime, with ads and payment from the publisher's kit. */
export class ChannelPelvar extends ChannelInWeChat {
  override readonly hasServerOrders = true;
  private readonly kit = hostObject<Pelkit>('pelkit');

  constructor() {
    super();
    const { kit } = this;
    this.runtime.onShow(GMusic.resumeBGM);
    kit.onShare((content) => content);
    const login = async () => {
      const account = await promised(kit.login());
      if (!account?.uid) throw new Error('The kit names no account');
      return account;
    };
    loginPorts.publisher = { login, roleCreate: (role) => kit.roleCreate(role) };
  }

  override initAdConfig(config: DbChannel): void {
    super.initAdConfig(config);
    this.initGameClub(BLANK_IMAGE);
  }

  override reportEnterGame(): void {
    this.kit.enterGame(playerRole());
  }

  override reportRoleUp(roleLevel: number): void {
    this.kit.roleUp({ ...playerRole(), roleLevel });
  }

  override showRewardedAd(): void {
    TDUtils.adTrigger();
    const onFailed = (failure?: unknown) => {
      error('rewarded video', failure);
      this.rewardShowFail();
    };
    promised(this.kit.showRewardedVideoAd({ name: 'ad' })).then((result) => {
      if (!result) return onFailed();
      if (result.isEnded) this.rewardSuccess();
      else this.rewardFail();
      this.rewardComplete();
      TDUtils.adClose(result.isEnded === true);
    }, onFailed);
  }

  // --- payment

  protected override startPayment(payment: Payment): void {
    if (ChannelConfig.isPV() && engine.platform.system === 'ios') {
      payment.failed(PayFailure.UnderReview);
      return;
    }
    showWaitBlock(true);
    ServerTool.createRechargeOrder(payment.productId, payment.subId, (order) => {
      if (typeof order === 'object' && order?.order_id) {
        engine.platform.setTimer(() => showWaitBlock(false), SHEET_DELAY);
        this.payThroughKit(payment, order.order_id);
      } else {
        payment.failed(PayFailure.NoOrder);
        showWaitBlock(false);
      }
    });
  }

  private payThroughKit(payment: Payment, orderId: string): void {
    const { productId, price } = payment;
    const { name = '', good_id: goodId } = DBManager.getShopGoodsList(productId) ?? {};
    const order: PelkitOrder = {
      amount: Math.round(price * 100),
      cburl: addressOn(this.adConfig.serverAddress, 'pay/result_pvr'),
      // The kit takes only text, and a server may number its orders.
      attach: String(orderId),
      productId,
      productName: name,
      productDesc: name,
      ...playerRole(),
      roleLevel: ServerTool.userLv,
      vipLevel: 0,
      ...(!JSTools.isNullStr(goodId) && { goodId }),
    };
    const report = [orderId, CD.CurrencyType.CNY, price, name, productId] as const;
    const askServer = (done: (isPaid: boolean) => void) =>
      ServerTool.getRechargeOrder(orderId, (reply) => {
        // It is finished if a restore has delivered it meanwhile.
        const isPaid = reply?.status === PAYED || reply?.status === FINISHED;
        const isFirst = isPaid && payment.paid({ id: orderId, finish: () => ServerTool.finishOrder(orderId) });
        if (isFirst) TDUtils.paySuccess(...report);
        done(isPaid);
      });
    promised(this.kit.pay(order)).then(
      () => confirmPayment(payment, askServer),
      (failure?: { errcode?: number }) => payment.failed(failure?.errcode ?? UNAVAILABLE) && TDUtils.payFail(...report),
    );
    TDUtils.payTrigger(...report);
  }

  // --- other services

  /** The player shares through the host's menu, which gets the kit's content. */
  protected override openShare(): void {
    promised(this.kit.getShareConf()).then((content) => this.runtime.onShareAppMessage(content), error);
  }

  /** The runtime allows this question only within a touch, so it waits for the next one. */
  override requestSubscribeMessage(tmplIds: readonly string[]): void {
    const ask = () => {
      this.runtime.offTouchEnd(ask);
      promised(this.kit.requestSubscribeMessage({ tmplIds })).then(
        () => log('SubscribeId success'),
        (failure) => error('SubscribeId error', failure),
      );
    };
    this.runtime.onTouchEnd(ask);
  }

  override openCustomerService(): boolean {
    this.kit.openCustomerService();
    return true;
  }

  override openPrivacy(): void {
    this.runtime.openPrivacyContract({ fail: error });
  }

  override setClipboardData(data: string, success?: () => void, fail?: () => void): void {
    this.runtime.setClipboardData({ data, success, fail });
  }

  /** The runtime tells pictures by the end of their address. */
  override loadRemoteSprite(sprite: Sprite | null | undefined, url: string | null | undefined): void {
    if (!JSTools.isNullStr(url)) super.loadRemoteSprite(sprite, withQuery(url, { aaa: 'aa.jpg' }));
  }

  override navigateToMiniProgram(appId: string, path?: string): void {
    this.runtime.navigateToMiniProgram({ appId, path });
  }
}
