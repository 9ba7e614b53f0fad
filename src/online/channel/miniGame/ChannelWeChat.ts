import { CD } from '../../../base/define/CD.ts';
import type { DbChannel, Placement } from '../../../base/tables/system.ts';
import { error } from '../../../base/utils/log.ts';
import type { Payment } from '../Payment.ts';
import { acceptedIn, ChannelInWeChat } from './ChannelInWeChat.ts';
import { unitOf } from './ChannelMiniGame.ts';
import { guard, type Overlay, UNAVAILABLE } from './runtime.ts';

/** The adapter of the WeChat mini-game: all ads and the payment come from the runtime. */
export class ChannelWeChat extends ChannelInWeChat {
  constructor() {
    super();
    this.runtime.onShareAppMessage(() => this.getShareObject());
  }

  override initAdConfig(config: DbChannel): void {
    super.initAdConfig(config);
    this.offerRuntimeLogin();
    this.initRewardAd({ since: '2.8.0', isSingleton: false });
    if (!this.checkVerError('2.0.4', 'createBannerAd')) {
      this.initBannerAd((banner) => ({ ...this.getWxStyle(banner, true), width: banner.width, height: banner.height }));
    }
    if (!this.checkVerError('2.6.0', 'createInterstitialAd'))
      this.initInterAd({ onShow: [2001, 2002, 2003], onLoad: [] });
    for (const [slot, placement] of config.custom.entries()) this.fillCustomSlot(slot, placement);
    this.initGamePortal();
    this.initGameClub('image/gameClub.png');
  }

  createCustomAd(placement: Placement | undefined, inSafeArea = true): Overlay | undefined {
    const adUnitId = unitOf(placement);
    if (!placement || !adUnitId || this.checkVerError('2.11.1', 'createCustomAd')) return undefined;
    const style = this.getWxStyle(placement, inSafeArea);
    return guard(this.runtime.createCustomAd({ adUnitId, adIntervals: placement.interval, style }));
  }

  /** An ad that the player closes is replaced by a new one. */
  private fillCustomSlot(slot: number, placement: Placement): void {
    const ad = this.createCustomAd(placement);
    this.m_arrCustomAd[slot] = ad;
    ad?.onError(error);
    ad?.onClose(() => {
      this.fillCustomSlot(slot, placement);
      void ad.destroy();
    });
  }

  override showCustomAd(index: number): void {
    if (!this.m_arrCustomAd[index]?.isShow()) super.showCustomAd(index);
  }

  private initGamePortal(): void {
    if (this.checkVerError('2.14.4', 'game portal')) return;
    this.gamePortal = this.createCustomAd(this.adConfig.gamePortal, false);
    this.gamePortal?.onHide(() => this.gamePortalComplete());
  }

  protected override startPayment({ price, sandbox, paid, failed }: Payment): void {
    if (this.system !== CD.System.Android && this.system !== CD.System.Windows) {
      failed(String(CD.PayError.Ios));
      return;
    }
    this.runtime.requestMidasPayment({
      mode: 'game',
      env: sandbox ? 1 : 0,
      offerId: this.adConfig.offerId,
      currencyType: CD.CurrencyType.CNY,
      platform: 'android',
      zoneId: '1',
      buyQuantity: price,
      success: () => paid(),
      fail: ({ errCode = UNAVAILABLE }) => failed(errCode),
    });
  }

  override requestSubscribeMessage(tmplIds: readonly string[], done?: (accepted: readonly string[]) => void): void {
    if (this.checkVerError('2.10.3', 'requestSubscribeMessage')) return;
    this.runtime.requestSubscribeMessage({ tmplIds, success: (result) => done?.(acceptedIn(result)), fail: error });
  }

  override openCustomerService(options: object = {}): boolean {
    if (this.checkVerError('2.0.3', 'openCustomerServiceConversation')) return false;
    this.runtime.openCustomerServiceConversation(options);
    return true;
  }
}
