import { CD } from '../../../base/define/CD.ts';
import type { Placement } from '../../../base/tables/system.ts';
import { JSTools } from '../../../base/utils/JSTools.ts';
import { error, log } from '../../../base/utils/log.ts';
import { engine } from '../../../engine/index.ts';
import { loginPorts } from '../../server/login/ports.ts';
import { Channel, type UserInfo } from '../Channel.ts';
import { Interstitial } from './Interstitial.ts';
import { ReconnectingSocket } from './ReconnectingSocket.ts';
import { RewardedVideo } from './RewardedVideo.ts';
import {
  guard,
  hostObject,
  type MenuButtonRect,
  type Overlay,
  promised,
  type Runtime,
  type Style,
  type SystemInfo,
} from './runtime.ts';

const { MessageKey } = CD;

/** Stands for the menu button of a runtime that is too old to tell; it never cuts the safe area. */
export const NO_MENU_BUTTON: MenuButtonRect = { width: 0, height: 0, top: 0, right: 0, bottom: -50, left: -50 };

/** The id of a placement as text; null when the placement or its id is missing. */
export const unitOf = (placement?: Placement | null): string | null =>
  JSTools.isNullStr(String(placement?.id ?? '')) ? null : String(placement?.id);

/** What the adapters of all mini-game runtimes share: the life cycle, ads drawn by the runtime, sharing and sockets. */
export abstract class ChannelMiniGame<R extends Runtime> extends Channel {
  protected readonly runtime = hostObject<R>('miniGame');
  readonly systemInfo: SystemInfo;

  protected bannerAd: Overlay | undefined;
  protected rewardAd: RewardedVideo | undefined;
  protected interAd: Interstitial | undefined;
  /** Slot 0 is the icon ad, slot 1 the rolling ad. */
  protected m_arrCustomAd: (Overlay | undefined)[] = [];
  protected gamePortal: Overlay | undefined;
  private socket: ReconnectingSocket | undefined;

  constructor() {
    super();
    const { runtime } = this;
    const { width, height } = this.m_sizeCanvas;
    this.systemInfo = runtime.getSystemInfoSync() ?? {
      ...{ platform: CD.System.Null, SDKVersion: '0.0.0', screenWidth: width, screenHeight: height },
      safeArea: { left: 0, top: 0, width, height },
    };
    this.m_scaleScreen = { x: this.systemInfo.screenWidth / width, y: this.systemInfo.screenHeight / height };
    this.m_sSystem = this.systemInfo.platform;
    runtime.onShow((launch) => {
      Channel.sendMessage(MessageKey.OnShow, launch);
      this.setKeepScreenOn(true);
    });
    runtime.onHide(() => Channel.sendMessage(MessageKey.OnHide));
  }

  override get sdkVersion(): string {
    return this.systemInfo.SDKVersion;
  }

  /** Lets the server client log in with the runtime's one-time code. */
  protected offerRuntimeLogin(): void {
    const { runtime } = this;
    loginPorts.miniGame = {
      appId: this.adConfig.appId ?? '',
      login: (options) =>
        new Promise((resolve, fail) => runtime.login({ ...options, success: (result) => resolve(result ?? {}), fail })),
      launchQuery: () => runtime.getLaunchOptionsSync()?.query ?? null,
      onShow: (handler) => runtime.onShow((launch) => handler(launch?.query ?? null)),
    };
  }

  // --- placement

  /** Where a placement lies within a part of the screen; all of it unless given. */
  protected styleIn(placement: Placement, area?: Required<Style>): Style {
    const { screenWidth, screenHeight } = this.systemInfo;
    const { left, top, width } = this.getStyle(placement, area?.width ?? screenWidth, area?.height ?? screenHeight);
    return { left: left + (area?.left ?? 0), top: top + (area?.top ?? 0), width };
  }

  /** The same for a button, whose size is given in design units. */
  protected buttonStyle(placement: Placement): Required<Style> {
    const size = { width: placement.width * this.m_scaleScreen.x, height: placement.height * this.m_scaleScreen.y };
    return { ...this.styleIn({ ...placement, ...size }), ...size };
  }

  // --- ads

  /** Creates the banner, and replaces it at the placement's interval. */
  protected initBannerAd(styleOf: (placement: Placement) => Style): void {
    const adUnitId = unitOf(this.adConfig.banner);
    const placement = this.m_oBannerStyle;
    if (!adUnitId || !placement) return;
    const banner = guard(this.runtime.createBannerAd({ adUnitId, style: styleOf(placement) }));
    this.bannerAd = banner;
    banner?.onError(error);
    const replace = () => {
      void banner?.destroy();
      this.initBannerAd(styleOf);
    };
    if (placement.interval) engine.platform.setTimer(replace, placement.interval * 1000);
    this.onBannerCreated();
  }

  protected onBannerCreated(): void {
    if (this.bannerActive) this.showBanner();
  }

  protected override showBanner(): void {
    if (!this.bannerAd) return;
    promised(this.bannerAd.show()).then(() => !this.bannerActive && this.hideBanner(), error);
  }

  protected override hideBanner(): void {
    this.bannerAd?.hide();
  }

  protected initRewardAd({ since, isSingleton }: { since: string; isSingleton: boolean }): void {
    this.rewardAd = new RewardedVideo(this, {
      units: this.adConfig.reward,
      startsAnywhere: !this.checkVerError(since),
      isSingleton,
      create: (adUnitId) =>
        guard(this.runtime.createRewardedVideoAd({ adUnitId, ...(!isSingleton && { multiton: true }) })),
    });
  }

  override showRewardedAd(): void {
    this.rewardAd?.show();
  }

  override rewardComplete(): void {
    this.rewardAd?.reset();
    super.rewardComplete();
  }

  protected initInterAd(limits: ConstructorParameters<typeof Interstitial>[2]): void {
    const { inter } = this.adConfig;
    const ad = JSTools.isNullStr(inter) ? undefined : guard(this.runtime.createInterstitialAd({ adUnitId: inter }));
    this.interAd = ad && new Interstitial(this, ad, limits);
  }

  override get hasInterAd(): boolean {
    return this.interAd?.isReady ?? false;
  }

  override showInterAd(): void {
    if (this.interAd?.isReady) this.interAd.show();
    else this.interComplete();
  }

  override showCustomAd(index: number): void {
    const ad = this.m_arrCustomAd[index];
    if (ad) promised(ad.show()).catch(error);
    else log(`custom ad not exist!!! index:::${index}`);
  }

  override hideCustomAd(index: number): void {
    this.m_arrCustomAd[index]?.hide();
  }

  override get hasGamePortal(): boolean {
    return this.gamePortal !== undefined;
  }

  override showGamePortal(): void {
    if (this.gamePortal) promised(this.gamePortal.show()).catch(() => this.gamePortalComplete());
    else this.gamePortalComplete();
  }

  // --- sharing

  /** The runtime never tells whether the player shared; having been away long enough counts as that. */
  override share(): void {
    const leftAt = engine.platform.now();
    Channel.registerOnceMessage(MessageKey.OnShow, () => {
      if (engine.platform.now() - leftAt > CD.shareSuccessTime) this.shareSuccess();
      else this.shareFail();
      this.shareComplete();
    });
    this.openShare();
  }

  protected openShare(): void {
    this.runtime.shareAppMessage({ ...this.getShareObject() });
  }

  // --- the device

  setKeepScreenOn(keepScreenOn: boolean): void {
    this.runtime.setKeepScreenOn({ keepScreenOn });
  }

  override getEnterScene(): string {
    return String(this.runtime.getLaunchOptionsSync()?.scene);
  }

  override getUserInfo(done: (info: UserInfo) => void, fail?: () => void): void {
    this.runtime.getUserInfo({
      success: ({ userInfo }) => done(userInfo),
      fail(failure) {
        error('getUserInfo', failure);
        fail?.();
      },
    });
  }

  /** Leaves through the runtime if it is at least of that version. */
  protected exitFrom(version: string): void {
    if (this.checkVerError(version, 'exitMiniProgram')) super.exitGame();
    else this.runtime.exitMiniProgram();
  }

  connectSocket(url: string): void {
    if (!this.socket?.isAlive) this.socket = new ReconnectingSocket(this.runtime, url);
  }

  closeSocket(): void {
    this.socket?.close();
  }
}
