import { GMusic } from '../../../base/audio/GMusic.ts';
import { CD } from '../../../base/define/CD.ts';
import type { DbChannel, Placement } from '../../../base/tables/system.ts';
import { error } from '../../../base/utils/log.ts';
import { engine } from '../../../engine/index.ts';
import type { Payment } from '../Payment.ts';
import { ChannelMiniGame, NO_MENU_BUTTON, unitOf } from './ChannelMiniGame.ts';
import { RollingRecorder } from './RollingRecorder.ts';
import { type ByteRuntime, guard, type MenuButtonRect, type Overlay, type Style, UNAVAILABLE } from './runtime.ts';

/** The host apps, by the runtime's `appName`. */
export const SystemInfoAppName = {
  Devtools: 'devtools',
  TouTiao: 'Toutiao',
  TouTiaoS: 'news_article_lite',
  DouYin: 'Douyin',
  HuoShan: 'live_stream',
  XiGua: 'XiGua',
  PiPiXia: 'PPX',
  DouYinLite: 'douyin_lite',
  HuoShanLite: 'live_stream_lite',
  NovelFm: 'novel_fm',
  NovelApp: 'novelapp',
  Reading: 'reading',
} as const;

const { Devtools, DouYin, DouYinLite } = SystemInfoAppName;

const MENU_SHARE = { title: '爽到飞起的怪物割草游戏，快来秀一把！', imageUrl: 'image/share.jpg' };
/** Milliseconds that the runtime needs after a return before it can play music. */
const MUSIC_DELAY = 200;
const TOO_OFTEN = 2002;
const NO_BORDER = { borderWidth: 0, borderRadius: 0 };

/** The adapter of the Byte mini-game, which also has a screen recorder, a shortcut and a side bar. */
export class ChannelByte extends ChannelMiniGame<ByteRuntime> {
  private recorder: RollingRecorder | undefined;
  private contactBtn: Overlay | undefined;
  /** Counts the questions for the shortcut; only the answer to the latest counts. */
  private shortcutQueries = 0;

  constructor() {
    super();
    this.runtime.onShareAppMessage(() => MENU_SHARE);
    this.runtime.onShow(() => engine.platform.setTimer(GMusic.resumeBGM, MUSIC_DELAY));
    if (this.checkApp(Devtools)) this.m_sSystem = CD.System.Devtools;
  }

  override initAdConfig(config: DbChannel): void {
    super.initAdConfig(config);
    this.offerRuntimeLogin();
    if (!this.checkVerError('1.0.3', 'createBannerAd')) this.initBannerAd((banner) => this.getByteStyle(banner));
    this.initRewardAd({ since: '1.0.3', isSingleton: true });
    if (this.isDouYinSince('1.71.0', 'createInterstitialAd'))
      this.initInterAd({ onShow: [TOO_OFTEN], onLoad: [TOO_OFTEN] });
    this.m_arrCustomAd = config.custom.map((placement) => this.createCustomAd(placement));
    for (const [slot, panel] of this.m_arrCustomAd.entries()) if (panel) this.showCustomAd(slot);
    this.gamePortal = this.createCustomAd(config.gamePortal, false);
    this.gamePortal?.onStateChange(({ state }) => state === 'close' && this.gamePortalComplete());
    this.initGameRecorder();
    this.initContactButton();
  }

  /** Whether the game runs in one of these host apps. */
  checkApp(...names: string[]): boolean {
    return names.includes(this.systemInfo.appName ?? '');
  }

  private isDouYinSince(version: string, feature: string): boolean {
    return this.checkApp(DouYin, DouYinLite) && !this.checkVerError(version, feature);
  }

  // --- ads

  getByteStyle(placement: Placement, inSafeArea = false): Style {
    return this.styleIn(placement, inSafeArea ? this.systemInfo.safeArea : undefined);
  }

  getMenuButtonBoundingClientRect(): MenuButtonRect {
    return (!this.checkVerError('1.4.0') && this.runtime.getMenuButtonLayout()) || NO_MENU_BUTTON;
  }

  /** This runtime shows a new banner by itself. */
  protected override onBannerCreated(): void {
    if (!this.bannerActive) this.hideBanner();
  }

  override showRewardedAd(): void {
    if (this.adConfig.reward.length === 0) this.rewardShowFail();
    else super.showRewardedAd();
  }

  /** A panel of other games; the placement's id is the number of its cells. */
  createCustomAd(placement: Placement | undefined, inSafeArea = true): Overlay | undefined {
    if (!placement?.id || !unitOf(placement) || this.checkVerError('2.82.0', 'createGridGamePanel')) return undefined;
    const position = this.getByteStyle(placement, inSafeArea);
    return guard(this.runtime.createGridGamePanel({ gridCount: placement.id, position }));
  }

  // --- payment

  protected override startPayment({ productId, price, paid, failed, cancelled }: Payment): void {
    const order = { currencyType: CD.CurrencyType.CNY, buyQuantity: price, customId: productId, success: () => paid() };
    if (this.checkVerError('1.55.0', 'requestGamePayment')) {
      cancelled();
    } else if (this.system !== CD.System.Ios) {
      const store = { mode: 'game', env: 0, platform: 'android' } as const;
      this.runtime.requestGamePayment({ ...store, ...order, fail: ({ errCode = UNAVAILABLE }) => failed(errCode) });
    } else if (this.checkApp(DouYin) && !this.checkVerError('2.64.0', 'openAwemeCustomerService')) {
      this.runtime.openAwemeCustomerService({ ...order, zoneId: '1', fail: ({ errNo }) => failed(String(errNo)) });
    } else {
      failed(String(CD.PayError.Ios));
    }
  }

  // --- the screen recorder

  private initGameRecorder(): void {
    if (this.system === CD.System.Devtools || this.checkVerError('1.6.1', 'getGameRecorderManager')) return;
    const manager = guard(this.runtime.getGameRecorderManager());
    this.recorder = manager && new RollingRecorder(manager);
  }

  override startGameRecorder(): void {
    this.recorder?.start();
  }

  override stopGameRecorder(): void {
    this.recorder?.stop();
  }

  pauseGameRecorder(): void {
    this.recorder?.pause();
  }

  resumeGameRecorder(): void {
    this.recorder?.resume();
  }

  chipRecorder(end: number, start = 0): void {
    this.recorder?.markClip(end, start);
  }

  override hasGameRecorder(): boolean {
    return Boolean(this.recorder?.video);
  }

  override shareGameRecorder(
    title: string | undefined,
    topics: string | readonly string[] | undefined,
    success?: () => void,
    complete?: () => void,
    fail?: () => void,
    onError?: (code: CD.GameRecordShareErrorCode) => void,
  ): void {
    const videoPath = this.recorder?.video;
    if (!videoPath) {
      error('There is no recording to share');
      onError?.(CD.GameRecordShareErrorCode.NoRecord);
      complete?.();
      return;
    }
    const isTitled = this.checkApp(DouYin);
    const extra = { withVideoId: true, videoPath, ...(isTitled && { videoTopics: topics, hashtag_list: topics }) };
    this.runtime.shareAppMessage({ ...(isTitled && { title }), channel: 'video', extra, success, fail, complete });
  }

  // --- the shortcut on the home screen

  override hasShortcutInstalled(known?: (installed: boolean) => void, unknown?: () => void): void {
    if (this.system === CD.System.Ios || this.m_bHasShortcut !== null) {
      known?.(this.m_bHasShortcut ?? false);
      return;
    }
    const query = ++this.shortcutQueries;
    this.runtime.checkShortcut({
      success: ({ status }) => {
        if (query !== this.shortcutQueries) return unknown?.();
        this.m_bHasShortcut = Boolean(status.exist);
        known?.(this.m_bHasShortcut);
      },
      fail: () => unknown?.(),
    });
  }

  installShortcut(added?: () => void): void {
    const complete = () => this.shortcutComplete();
    const success = () => {
      this.m_bHasShortcut = true;
      added?.();
    };
    const install = (isInstalled: boolean) =>
      isInstalled ? complete() : this.runtime.addShortcut({ success, fail: error, complete });
    this.hasShortcutInstalled(install, complete);
  }

  // --- customer service

  private initContactButton(): void {
    const { service } = this.adConfig;
    if (!service || this.checkVerError('1.55.0', 'createContactButton')) return;
    const style = { ...this.buttonStyle(service), borderColor: '#FFFFFF', ...NO_BORDER };
    this.contactBtn = guard(this.runtime.createContactButton({ type: 'image', image: 'image/service.png', style }));
    this.hideContactButton();
  }

  override showContactButton(): void {
    void this.contactBtn?.show();
  }

  override hideContactButton(): void {
    this.contactBtn?.hide();
  }

  createFullContactButton(): void {
    const { screenWidth: width, screenHeight: height } = this.systemInfo;
    const style = { left: 0, top: 0, width, height, ...NO_BORDER, color: '#FFFFFF' };
    this.runtime.createContactButton({ type: 'image', image: 'image/sp_null.png', style });
  }

  override openCustomerService(): boolean {
    if (!this.isDouYinSince('2.66.1', 'openCustomerServiceConversation')) return false;
    const conversation = { type: 2, fail: error };
    this.runtime.openCustomerServiceConversation(conversation);
    return true;
  }

  // --- the host app

  openAwemeUserProfile(followed?: () => void): void {
    if (!this.isDouYinSince('1.84.0', 'openAwemeUserProfile')) return;
    this.runtime.openAwemeUserProfile({ success: ({ hasFollowed }) => hasFollowed && followed?.(), fail: error });
  }

  override checkSideBar(done: (exists: boolean) => void): void {
    this.runtime.checkScene({ scene: 'sidebar', success: ({ isExist }) => done(isExist), fail: () => done(false) });
  }

  override navigateToScene(scene: string): void {
    this.runtime.navigateToScene({ scene, fail: error });
  }

  override openSetting(): void {
    this.runtime.openSetting();
  }

  override vibrateShort(): void {
    this.runtime.vibrateShort({});
  }

  override getEnterScene(): string {
    return this.checkVerError('1.12.0', 'getLaunchOptionsSync') ? '000000' : super.getEnterScene();
  }

  override setClipboardData(data: string): void {
    this.runtime.setClipboardData({ data });
  }

  override exitGame(): void {
    this.exitFrom('1.12.0');
  }
}
