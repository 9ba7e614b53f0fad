import { CCD } from '../../base/define/CCD.ts';
import { CD } from '../../base/define/CD.ts';
import type { DbChannel } from '../../base/tables/index.ts';
import type { Placement } from '../../base/tables/system.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { error, log } from '../../base/utils/log.ts';
import { engine, type Handler, isValid, type Rect, resetOnRestart, type Sprite } from '../../engine/index.ts';
import { hostTexts } from '../platform/texts.ts';
import { session } from '../server/session.ts';
import { type OpenOrder, PayFailure, type Payment, Payments } from './Payment.ts';

const { MessageKey } = CD;

/** What the host's share menu offers. */
export interface ShareObject {
  title?: string;
  imageUrl?: string;
  imageUrlId?: string;
  query?: string;
}

/** The player's name and picture on the platform. */
export interface UserInfo {
  nickName: string;
  avatarUrl: string;
}

/**
 * The adapter between the game and a platform's services: payment, ads, sharing, clipboard. Each platform family has a
 * subclass (see adapters.ts). The defaults here let the game run where a service is missing.
 */
export class Channel {
  private static s_instance: Channel | null = null;

  running = false;
  protected m_sSystem: CD.System = CD.System.Devtools;
  protected m_sizeCanvas = engine.visibleSize;
  /** Screen points per canvas unit. */
  protected m_scaleScreen = { x: 1, y: 1 };
  protected m_oAdConfig: DbChannel = CCD.NullConfig;
  protected m_oBannerStyle: Placement | null = null;
  protected m_bBannerActive = false;
  protected m_bHasRewardAd = false;
  /** Null until the host has been asked. */
  protected m_bHasShortcut: boolean | null = null;
  protected m_setShareObject: ShareObject[] = [];
  protected m_arrNativeItem: unknown[] = [];
  protected m_arrSubscribeTemplate: string[] = [];
  readonly payments = new Payments();
  /** Whether the game server makes this platform's orders, and so knows which of them were paid. */
  readonly hasServerOrders: boolean = false;

  /** The adapter built last is the current one. */
  constructor() {
    Channel.s_instance = this;
  }

  static get instance(): Channel {
    if (!Channel.s_instance) error('The channel adapter was used before it was created');
    return Channel.s_instance ?? new Channel();
  }

  static get PlatformType(): CD.PlatformType {
    return Channel.s_instance?.adConfig.channel ?? CD.PlatformType.Null;
  }

  /** Whether the game runs inside an app. */
  static get isAndroid(): boolean {
    return engine.platform.host !== null;
  }

  static vibrateShort(level: number): void {
    Channel.s_instance?.vibrateShort(level);
  }

  // --- messages of the platform

  static registerMessage(key: CD.MessageKey, handler: Handler, target?: unknown): void {
    engine.events.on(key, handler, target);
  }

  static registerOnceMessage(key: CD.MessageKey, handler: Handler, target?: unknown): void {
    engine.events.once(key, handler, target);
  }

  static removeMessage(key: CD.MessageKey, handler: Handler, target?: unknown): void {
    engine.events.off(key, handler, target);
  }

  static sendMessage(key: CD.MessageKey, ...values: unknown[]): void {
    engine.events.emit(key, ...values);
  }

  // --- set-up

  get system(): CD.System {
    return this.m_sSystem;
  }

  get adConfig(): DbChannel {
    return this.m_oAdConfig;
  }

  get sdkVersion(): string {
    return '1.0.0';
  }

  /** Subclasses call this first, then start their ads. */
  initAdConfig(config: DbChannel): void {
    this.m_oAdConfig = config;
    this.m_oBannerStyle = config.banner ?? null;
    // The row itself holds the ad service's key, so it stays out of the log.
    log('channel', config.id, 'platform', config.channel);
  }

  /** Whether the host is older than `minimum`. */
  checkVerError(minimum: string, message?: string): boolean {
    const isTooOld = JSTools.compareVersion(this.sdkVersion, minimum) < 0;
    if (isTooOld && message) log(`SDKVersion:::${this.sdkVersion}:::${message}`);
    return isTooOld;
  }

  runStart(): void {
    this.running = true;
  }

  runEnd(): void {
    this.running = false;
  }

  /** The first map is playable. For publishers that track players; the others ignore it. */
  reportEnterGame(): void {}

  /** The team has reached a level. For the same publishers. */
  reportRoleUp(_level: number): void {}

  // --- payment

  /** Whether anybody can buy here. Where the game server makes the orders, nobody can in a game without one. */
  get canSell(): boolean {
    return !this.hasServerOrders || !session.offline;
  }

  /**
   * Buys a product, one at a time. On `success` the caller grants the goods and finishes the order; `fail` gets a code
   * for "toast_pay_fail". Screens use `buyProduct`, which does all of that.
   */
  pay(
    productId: string,
    subId: number,
    price: number,
    sandbox = false,
    success?: (order?: OpenOrder) => void,
    fail?: (code: string | number) => void,
  ): void {
    const payment = this.payments.begin({ productId, subId, price, sandbox }, success, fail);
    if (payment) this.startPayment(payment);
    else fail?.(PayFailure.Busy);
  }

  /** Hands a payment to the platform. Only builds without any platform give goods away. */
  protected startPayment(payment: Payment): void {
    if (this.adConfig.channel === CD.PlatformType.Null) payment.paid();
    else payment.failed(PayFailure.NoStore);
  }

  // --- rewarded ads: one outcome (success, fail or show fail), then the completion

  get hasRewardAd(): boolean {
    return this.m_bHasRewardAd;
  }

  showRewardedAd(): void {
    this.rewardShowFail();
  }

  rewardLoadSuccess(): void {
    Channel.sendMessage(MessageKey.LoadRewardAdSuccess);
  }

  rewardShowSuccess(): void {
    Channel.sendMessage(MessageKey.ShowRewardAdSuccess);
  }

  rewardSuccess(): void {
    Channel.sendMessage(MessageKey.WatchRewardAdSuccess);
  }

  rewardFail(): void {
    Channel.sendMessage(MessageKey.WatchRewardAdFail);
  }

  /** Includes the completion. */
  rewardShowFail(): void {
    Channel.sendMessage(MessageKey.ShowRewardAdFail);
    this.rewardComplete();
  }

  rewardComplete(): void {
    Channel.sendMessage(MessageKey.ShowRewardAdComplete);
    for (const outcome of [
      MessageKey.ShowRewardAdFail,
      MessageKey.WatchRewardAdSuccess,
      MessageKey.WatchRewardAdFail,
    ]) {
      engine.events.clear(outcome);
    }
  }

  // --- other ads

  get bannerActive(): boolean {
    return this.m_bBannerActive;
  }

  set bannerActive(active: boolean) {
    this.showBannerAd(active);
  }

  showBannerAd(active = true): void {
    if (active === this.m_bBannerActive) return;
    this.m_bBannerActive = active;
    if (active) this.showBanner();
    else this.hideBanner();
  }

  hideBannerAd(): void {
    this.showBannerAd(false);
  }

  protected showBanner(): void {}
  protected hideBanner(): void {}

  /** Index 0 is the icon ad, 1 the rolling ad. */
  showCustomAd(_index: number): void {}
  hideCustomAd(_index: number): void {}
  showGameClub(): void {}
  hideGameClub(): void {}
  showContactButton(): void {}
  hideContactButton(): void {}

  get hasInterAd(): boolean {
    return false;
  }

  showInterAd(): void {
    this.interComplete();
  }

  interShowSuccess(): void {
    Channel.sendMessage(MessageKey.ShowInterAdSuccess);
  }

  interComplete(): void {
    Channel.sendMessage(MessageKey.ShowInterAdComplete);
  }

  get hasGamePortal(): boolean {
    return false;
  }

  showGamePortal(): void {
    this.gamePortalComplete();
  }

  gamePortalComplete(): void {
    Channel.sendMessage(MessageKey.ShowGamePortalComplete);
  }

  getNativeItem(index: number): unknown {
    return this.m_arrNativeItem[index] ?? null;
  }

  nativeLoadSuccess(item: unknown): void {
    Channel.sendMessage(MessageKey.LoadNativeAdSuccess, item);
  }

  /** Where the host draws an ad or a button over the canvas, in screen points. */
  getStyle(style: Placement, screenWidth = 1280, screenHeight = 720): { left: number; top: number; width: number } {
    const width = Math.min(style.width, screenWidth);
    const height = style.width > screenWidth ? (style.height * screenWidth) / style.width : style.height;
    const { x, y } = this.m_scaleScreen;
    return {
      left: style.originX * screenWidth + style.offsetX * x - style.anchorX * width,
      top: screenHeight - (style.originY * screenHeight + style.offsetY * y + (1 - style.anchorY) * height),
      width,
    };
  }

  // --- sharing

  /** One of the share objects, picked at random. */
  getShareObject(): ShareObject | null {
    return JSTools.getRandomSingle(this.m_setShareObject);
  }

  setShareObject(...objects: ShareObject[]): void {
    this.m_setShareObject = objects;
  }

  addShareObject(...objects: ShareObject[]): void {
    this.m_setShareObject.push(...objects);
  }

  share(): void {
    this.shareComplete();
  }

  shareSuccess(): void {
    Channel.sendMessage(MessageKey.ShareSuccess);
  }

  shareFail(): void {
    Channel.sendMessage(MessageKey.ShareFail);
  }

  shareComplete(): void {
    Channel.sendMessage(MessageKey.ShareComplete);
  }

  startGameRecorder(): void {}
  stopGameRecorder(): void {}

  hasGameRecorder(): boolean {
    return false;
  }

  /** `complete` follows every other callback. */
  shareGameRecorder(
    _title: string | undefined,
    _topics: string | readonly string[] | undefined,
    success?: () => void,
    complete?: () => void,
    _fail?: () => void,
    _error?: (code: CD.GameRecordShareErrorCode) => void,
  ): void {
    success?.();
    complete?.();
  }

  // --- the device and the player's account

  hasShortcutInstalled(known?: (installed: boolean) => void, unknown?: () => void): void {
    if (this.m_bHasShortcut === null) unknown?.();
    else known?.(this.m_bHasShortcut);
  }

  shortcutSuccess(): void {
    Channel.sendMessage(MessageKey.CreateShortcutSuccess);
  }

  shortcutComplete(): void {
    Channel.sendMessage(MessageKey.CreateShortcutComplete);
  }

  /** Level 1 is light, 2 medium, 3 heavy. */
  vibrateShort(_level: number): void {}

  getEnterScene(): string {
    return 'null';
  }

  getNetworkType(done: (result: { networkType: string }) => void): void {
    done({ networkType: 'none' });
  }

  checkSubscribe(templateId: string): boolean {
    return this.m_arrSubscribeTemplate.includes(templateId);
  }

  /** Reports the message templates that the player has accepted. */
  getSetting(done?: (accepted: readonly string[]) => void): void {
    done?.([]);
  }

  requestSubscribeMessage(_templateIds: readonly string[], done?: (accepted: readonly string[]) => void): void {
    done?.([]);
  }

  /** Returns false where the platform has none. */
  openCustomerService(_options?: object): boolean {
    return false;
  }

  getUserInfo(_done: (info: UserInfo) => void, fail?: () => void): void {
    fail?.();
  }

  requirePrivacyAuthorize(agreed: () => void, _refused: () => void): void {
    agreed();
  }

  /** Lays the host's consent button over a rectangle of the canvas. A refusal is answered without `userInfo`. */
  createUserInfoButton(_area: Rect, _onTap: (answer: { userInfo?: UserInfo }) => void): void {}
  hideUserInfoBtn(): void {}
  destroyUserInfoButton(): void {}
  /** Opens the host's page of permissions. */
  openSetting(): void {}
  openPrivacy(): void {}

  setClipboardData(_text: string, _done?: () => void, _fail?: () => void): void {}

  loadRemoteSprite(sprite: Sprite | null | undefined, url: string | null | undefined): void {
    if (!sprite) return;
    CCTools.getSpriteFrameRemote(url, (frame) => {
      if (isValid(sprite)) sprite.frame = frame;
    });
  }

  /** Reports whether the host has a side bar from which the game can be entered. */
  checkSideBar(done: (exists: boolean) => void): void {
    done(false);
  }

  /** Opens a scene of the host, such as "sidebar". */
  navigateToScene(_scene: string): void {}

  navigateToMiniProgram(_appId: string, _path?: string): void {}

  restartGame(): void {
    engine.platform.page.reload();
  }

  exitGame(): void {
    const { platform } = engine;
    const { left, again } = hostTexts(platform.language);
    // The button press that leads here has to finish first.
    platform.setTimer(() => {
      engine.stop();
      platform.page.showEnd(left, again);
    }, 0);
  }

  static {
    resetOnRestart(this);
  }
}
