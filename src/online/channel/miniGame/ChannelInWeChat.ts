import { CD } from '../../../base/define/CD.ts';
import type { Placement } from '../../../base/tables/system.ts';
import { error } from '../../../base/utils/log.ts';
import { engine, type Rect } from '../../../engine/index.ts';
import type { UserInfo } from '../Channel.ts';
import { ChannelMiniGame, NO_MENU_BUTTON } from './ChannelMiniGame.ts';
import { guard, type MenuButtonRect, type Overlay, type Style, type WeChatRuntime } from './runtime.ts';

export const BLANK_IMAGE = 'image/sp_null_wx.png';

/** The ids of the message templates that the player has accepted. */
export const acceptedIn = (settings: Readonly<Record<string, string>>): string[] =>
  Object.keys(settings).filter((id) => id !== 'errMsg' && settings[id] === 'accept');

/** What the two adapters that run in the WeChat runtime share: the host's buttons, consent and device services. */
export abstract class ChannelInWeChat extends ChannelMiniGame<WeChatRuntime> {
  private readonly m_menuBtnRect = this.getMenuButtonBoundingClientRect();
  private gameClubBtn: Overlay | undefined;
  private m_userInfoBtn: Overlay | undefined;
  private onUserInfoTap: (result: { userInfo?: UserInfo }) => void = () => {};

  constructor() {
    super();
    this.runtime.showShareMenu();
  }

  getMenuButtonBoundingClientRect(): MenuButtonRect {
    return (!this.checkVerError('2.1.0') && this.runtime.getMenuButtonBoundingClientRect()) || NO_MENU_BUTTON;
  }

  /** The safe area begins below the host's menu button. */
  getWxStyle(placement: Placement, inSafeArea = false): Style {
    if (!inSafeArea) return this.styleIn(placement);
    const area = this.systemInfo.safeArea;
    const covered = Math.max(0, this.m_menuBtnRect.bottom - area.top);
    return this.styleIn(placement, { ...area, top: area.top + covered, height: area.height - covered });
  }

  setBannerStyle(placement: Placement): void {
    this.m_oBannerStyle = placement;
    const { left, top } = this.getWxStyle(placement, true);
    if (this.bannerAd) Object.assign(this.bannerAd.style, { left, top });
  }

  // --- the game club

  protected initGameClub(image: string): void {
    const { gameClub } = this.adConfig;
    if (!gameClub || this.checkVerError('2.0.3', 'createGameClubButton')) return;
    const style = this.buttonStyle(gameClub);
    this.gameClubBtn = guard(this.runtime.createGameClubButton({ type: 'image', image, style, icon: 'green' }));
    this.hideGameClub();
  }

  override showGameClub(): void {
    void this.gameClubBtn?.show();
  }

  override hideGameClub(): void {
    this.gameClubBtn?.hide();
  }

  // --- the player's name and consent

  override getUserInfo(done: (info: UserInfo) => void, fail?: () => void): void {
    if (this.checkVerError('1.2.0', 'getUserInfo')) fail?.();
    else super.getUserInfo(done, fail);
  }

  override requirePrivacyAuthorize(success: () => void, fail?: () => void): void {
    this.runtime.requirePrivacyAuthorize({ success, fail });
  }

  override createUserInfoButton({ x, y, width, height }: Rect, onTap: (result: { userInfo?: UserInfo }) => void): void {
    if (this.checkVerError('2.0.1', 'createUserInfoButton')) return;
    this.onUserInfoTap = onTap;
    if (this.m_userInfoBtn) {
      this.showUserInfoBtn();
      return;
    }
    const { visibleSize } = engine;
    const across = this.systemInfo.screenWidth / visibleSize.width;
    const down = this.systemInfo.screenHeight / visibleSize.height;
    const style = {
      ...{
        left: x * across,
        top: (visibleSize.height - y - height) * down,
        width: width * across,
        height: height * down,
      },
      ...{ borderWidth: 0, borderRadius: 0, color: '#FFFFFF' },
    };
    this.m_userInfoBtn = guard(this.runtime.createUserInfoButton({ type: 'image', image: BLANK_IMAGE, style }));
    this.m_userInfoBtn?.onTap((result) => this.onUserInfoTap(result));
  }

  showUserInfoBtn(): void {
    void this.m_userInfoBtn?.show();
  }

  override hideUserInfoBtn(): void {
    this.m_userInfoBtn?.hide();
  }

  override destroyUserInfoButton(): void {
    void this.m_userInfoBtn?.destroy();
    this.m_userInfoBtn = undefined;
  }

  override getSetting(done?: (accepted: readonly string[]) => void): void {
    if (this.checkVerError('2.10.3', 'getSetting')) return;
    this.runtime.getSetting({
      withSubscriptions: true,
      success: ({ subscriptionsSetting: setting }) =>
        done?.(setting?.mainSwitch ? acceptedIn(setting.itemSettings ?? {}) : []),
      fail: error,
    });
  }

  // --- the device

  /** Returns the function that downloads a sub-package. */
  getSubPackageFunc() {
    return (name: string, success: () => void, fail: () => void, onProgress: (progress: unknown) => void): void =>
      this.runtime.loadSubpackage({ name, success, fail })?.onProgressUpdate(onProgress);
  }

  override vibrateShort(level: number): void {
    if (level < 1 || this.system === CD.System.Windows || this.checkVerError('1.2.0', 'vibrateShort')) return;
    this.runtime.vibrateShort({ type: ['light', 'medium'][level - 1] ?? 'heavy' });
  }

  override getNetworkType(done: (result: { networkType: string }) => void): void {
    this.runtime.getNetworkType({ success: done, fail: () => super.getNetworkType(done) });
  }

  override setKeepScreenOn(keepScreenOn: boolean): void {
    if (!this.checkVerError('1.4.0', 'setKeepScreenOn')) super.setKeepScreenOn(keepScreenOn);
  }

  override exitGame(): void {
    this.exitFrom('2.17.3');
  }
}
