import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { GMusic } from '../../base/audio/GMusic.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { CCD } from '../../base/define/CCD.ts';
import { CD } from '../../base/define/CD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { pauseWorld } from '../../base/events/worldPause.ts';
import { VeskJsb } from '../../base/host/VeskJsb.ts';
import type { DbChannel } from '../../base/tables/index.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { error, log } from '../../base/utils/log.ts';
import { isWebAddress } from '../../base/utils/webAddress.ts';
import { engine, resetOnRestart } from '../../engine/index.ts';
import { Statist } from '../analytics/Statist.ts';
import { Channel, type ShareObject } from './Channel.ts';
import { type ChannelMode, fetchChannelMode } from './channelMode.ts';
import { channelSettings } from './channelSettings.ts';
import { onRewardAdComplete, showRewardAd } from './rewardAds.ts';

const { MessageKey, PlatformType } = CD;
const { OnMessage } = GD;

/** Platforms whose builds run inside an app. */
const NATIVE: readonly CD.PlatformType[] = [
  PlatformType.TapTap,
  PlatformType.Hykb,
  PlatformType.Google,
  PlatformType.Qoo,
  PlatformType.Bramor,
];

const CustomAd = { Icon: 0, Roll: 1 } as const;
const DEFAULT_INTERSTITIAL_CHANCE = 10;
const YUAN = 1;

/** Keeps the queue of `whenReady` small in runs that never set up a channel. */
const MAX_WAITING = 50;

/** The keys under which full-screen ads stand in the view track. */
const INTERSTITIAL = Symbol('interstitial');
const GAME_PORTAL = Symbol('game portal');

/** Everything the game asks about its distribution channel: platform, prices, ads, links and the remote mode record. */
export class ChannelConfig {
  static system: CD.System = CD.System.Null;
  static language: string = CD.Language.ZhCn;
  static showPay = true;
  /** The class that `initChannelConfig` builds; `loadChannelAdapter` sets it. */
  static adapterClass: new () => Channel = Channel;

  private static s_iChannel: CCD.ChannelId = CCD.ChannelId.Unknown;
  private static s_chConfig: DbChannel = CCD.NullConfig;
  private static s_objChMode: ChannelMode = CCD.DefaultCloseMode;
  private static s_bSkipAd = false;
  private static s_bRemoveBanner = false;
  private static sceneCovered = false;
  private static s_arrShareObject: ShareObject[] = [];
  private static s_sShareQuery: string | null = null;
  /** Null once the channel is known. */
  private static waiting: (() => void)[] | null = [];

  static readonly showRewardAd = showRewardAd;

  // --- start-up

  /** Creates the adapter. Runs once, when the design tables are loaded. */
  static initChannelConfig(): void {
    const row = DBManager.getDbChannel(ChannelConfig.channel);
    const adapter = row ? new ChannelConfig.adapterClass() : new Channel();
    if (row) {
      ChannelConfig.s_chConfig = { ...row, ...channelSettings.addresses };
      adapter.initAdConfig(ChannelConfig.config);
      ChannelConfig.system = adapter.system;
      DictManager.prefix = row.dictKeyPrefix;
    } else {
      error('not found adConfig');
    }
    if (adapter.system === CD.System.Devtools) GConfig.permission = GD.Permission.Test;

    GConfig.onEvent(OnMessage.OpenView, ChannelConfig.onOpenView);
    GConfig.onEvent(OnMessage.ChangeView, ChannelConfig.onChangeView);
    Channel.registerMessage(MessageKey.ShowRewardAdComplete, onRewardAdComplete);
    Channel.registerMessage(MessageKey.ShowGamePortalComplete, () => uncoverGame(GAME_PORTAL));
    Channel.registerMessage(MessageKey.ShowInterAdComplete, () => uncoverGame(INTERSTITIAL));

    const waiting = ChannelConfig.waiting;
    ChannelConfig.waiting = null;
    for (const action of waiting ?? []) action();
  }

  /** Runs something that depends on the platform: now if that is known, otherwise as soon as it is. */
  static whenReady(action: () => void): void {
    const { waiting } = ChannelConfig;
    if (!waiting) action();
    else if (waiting.length < MAX_WAITING) waiting.push(action);
  }

  /** Fetches the remote mode record and tells whether it admits this version. Without a record every version passes. */
  static async initChMode(): Promise<boolean> {
    const { address } = ChannelConfig.config;
    if (JSTools.isNullStr(address)) return true;
    const mode = await fetchChannelMode(address);
    if (!mode) return true;
    ChannelConfig.s_objChMode = mode;
    return mode.gv !== undefined && ChannelConfig.checkGameVersion(mode.gv);
  }

  // --- the build

  static get channel(): CCD.ChannelId {
    return ChannelConfig.s_iChannel;
  }

  static set channel(id: CCD.ChannelId) {
    ChannelConfig.s_iChannel = id;
    GConfig.emitEvent(OnMessage.RefreshCptShow);
  }

  static get config(): DbChannel {
    return ChannelConfig.s_chConfig;
  }

  static get chMode(): ChannelMode {
    return ChannelConfig.s_objChMode;
  }

  static get platform(): CD.PlatformType {
    return ChannelConfig.config.channel;
  }

  static get gameVer(): number {
    return ChannelConfig.config.gameVer;
  }

  static get isIap(): boolean {
    return ChannelConfig.config.isIAPOn !== 0;
  }

  static checkGameVersion(version: number): boolean {
    return ChannelConfig.gameVer >= version;
  }

  static getVersionName(): string {
    return ChannelConfig.config.version;
  }

  /** Whether this version is under the platform's review. */
  static isPV(): boolean {
    return ChannelConfig.chMode.pv === ChannelConfig.gameVer;
  }

  static get hideRiskHero(): boolean {
    return ChannelConfig.platform === PlatformType.Pelvar && ChannelConfig.isPV();
  }

  static get hidePayInfo(): boolean {
    return ChannelConfig.hideRiskHero && ChannelConfig.system === CD.System.Ios;
  }

  /** Whether offers may open by themselves. */
  static get mayPushOffers(): boolean {
    return !ChannelConfig.hidePayInfo && Channel.instance.canSell;
  }

  /** Makes texts and fonts follow `language`. */
  static refreshLanguage(): void {
    DictManager.initDictManager(ChannelConfig.language);
    VeskAssetManager.setLanguageFont(ChannelConfig.language);
    GConfig.emitEvent(OnMessage.LanguageChange);
  }

  // --- prices

  /** The price of a row of `ChargeGiftPrice` in the channel's currency; 0 when there is none. */
  static getPrice(priceId: number | string): number {
    const row = DBManager.getChargeGiftPrice(Number(priceId));
    return (row && ChannelConfig.inCurrency(row)) ?? 0;
  }

  /** The amount of a row in the channel's currency, if it has one there. */
  static inCurrency({ price_1, price_2 }: { price_1: number; price_2: number }): number | undefined {
    return [undefined, price_1, price_2][ChannelConfig.config.priceId];
  }

  static getPriceSymbol(): string {
    return ChannelConfig.config.priceId === YUAN ? '¥' : '$';
  }

  static getPriceString(priceId: number | string): string {
    return ChannelConfig.getPriceSymbol() + ChannelConfig.getPrice(priceId);
  }

  /** A sum of payments in the channel's currency: "¥6", "$0.99", "$9.50". */
  static formatMoney(amount: number): string {
    return ChannelConfig.getPriceSymbol() + (Number.isInteger(amount) ? amount : amount.toFixed(2));
  }

  // --- ads

  /** Rewards come without watching an ad. */
  static get skipAd(): boolean {
    return ChannelConfig.s_bSkipAd;
  }

  static set skipAd(skip: boolean) {
    if (skip === ChannelConfig.s_bSkipAd) return;
    ChannelConfig.s_bSkipAd = skip;
    GConfig.emitEvent(OnMessage.UpdateTagAdShow);
  }

  /** Banner, icon, rolling and interstitial ads stay hidden. */
  static get removeBanner(): boolean {
    return ChannelConfig.s_bRemoveBanner;
  }

  static set removeBanner(remove: boolean) {
    if (remove === ChannelConfig.s_bRemoveBanner) return;
    ChannelConfig.s_bRemoveBanner = remove;
    if (!remove) return;
    ChannelConfig.whenReady(() => {
      ChannelConfig.hideBannerAd();
      ChannelConfig.hideCustomIcon();
      ChannelConfig.hideCustomRoll();
    });
  }

  static showBannerAd(): void {
    if (!ChannelConfig.removeBanner) Channel.instance.showBannerAd();
  }

  static hideBannerAd(): void {
    Channel.instance.hideBannerAd();
  }

  static showCustomIcon(): void {
    if (!ChannelConfig.removeBanner) Channel.instance.showCustomAd(CustomAd.Icon);
  }

  static hideCustomIcon(): void {
    Channel.instance.hideCustomAd(CustomAd.Icon);
  }

  static showCustomRoll(): void {
    if (!ChannelConfig.removeBanner) Channel.instance.showCustomAd(CustomAd.Roll);
  }

  static hideCustomRoll(): void {
    Channel.instance.hideCustomAd(CustomAd.Roll);
  }

  /** Only adapters of platforms with a game club react. */
  static showGameClub(): void {
    Channel.instance.showGameClub();
  }

  static hideGameClub(): void {
    Channel.instance.hideGameClub();
  }

  /** Returns whether an interstitial is shown. */
  static showInterAd(): boolean {
    if (ChannelConfig.removeBanner || !Channel.instance.hasInterAd) return false;
    coverGame(INTERSTITIAL);
    Channel.instance.showInterAd();
    return true;
  }

  static showInterAdByMode(): boolean {
    return JSTools.canHappen(ChannelConfig.chMode.i ?? DEFAULT_INTERSTITIAL_CHANCE) && ChannelConfig.showInterAd();
  }

  static showGamePortal(): void {
    if (!Channel.instance.hasGamePortal) return;
    coverGame(GAME_PORTAL);
    Channel.instance.showGamePortal();
  }

  static checkBinary(bit: CCD.Ad, mode = 0): boolean {
    return (mode & bit) !== 0;
  }

  static onOpenView(view: GD.View, previous: GD.View): void {
    const mode = ChannelConfig.config.getViewAdMode()?.[view];
    if (ChannelConfig.checkBinary(CCD.Ad.Inter, mode) && ChannelConfig.showInterAdByMode()) return;
    ChannelConfig.onChangeView(view, previous);
  }

  /**
   * Whether a screen lies over the scene. Many have no view id, and the ads and buttons that the host shows over the
   * scene would stay in front of them.
   */
  static set isSceneCovered(isCovered: boolean) {
    if (isCovered === ChannelConfig.sceneCovered) return;
    ChannelConfig.sceneCovered = isCovered;
    ChannelConfig.whenReady(() => {
      if (GConfig.curView === GD.View.ViewNull) ChannelConfig.onChangeView(GConfig.curScene, GD.View.ViewNull);
    });
  }

  /** Shows the ads that belong to the view on top and hides all others. */
  static onChangeView(view: GD.View, previous: GD.View): void {
    const modes = ChannelConfig.config.getViewAdMode();
    if (view === previous || !modes) return;
    const mode = view === GConfig.curScene && ChannelConfig.sceneCovered ? 0 : modes[view];
    const apply = (bit: CCD.Ad, show: () => void, hide: () => void) =>
      ChannelConfig.checkBinary(bit, mode) ? show() : hide();
    const { platform } = ChannelConfig;
    apply(CCD.Ad.Banner, ChannelConfig.showBannerAd, ChannelConfig.hideBannerAd);
    if (platform !== PlatformType.WeChat && platform !== PlatformType.Byte) return;
    apply(CCD.Ad.Icon, ChannelConfig.showCustomIcon, ChannelConfig.hideCustomIcon);
    if (platform === PlatformType.WeChat) {
      apply(CCD.Ad.Roll, ChannelConfig.showCustomRoll, ChannelConfig.hideCustomRoll);
      apply(CCD.Ad.Club, ChannelConfig.showGameClub, ChannelConfig.hideGameClub);
    } else {
      const adapter = Channel.instance;
      apply(CCD.Ad.Service, adapter.showContactButton.bind(adapter), adapter.hideContactButton.bind(adapter));
    }
  }

  // --- other services

  static exitGame(): void {
    if (NATIVE.includes(ChannelConfig.platform)) VeskJsb.callFunction('jsExitGame');
    else Channel.instance.exitGame();
  }

  /** False in mini-games, which show no web pages. */
  static get canOpenUrl(): boolean {
    return ChannelConfig.platform === PlatformType.Null || NATIVE.includes(ChannelConfig.platform);
  }

  /** Opens a web page outside the game. Addresses other than http and https are refused. */
  static openUrl(address: string): void {
    if (!isWebAddress(address) || !ChannelConfig.canOpenUrl) return;
    if (ChannelConfig.platform === PlatformType.Null) engine.platform.page.openUrl(address);
    else VeskJsb.callFunction('jsOpenUrl', address);
  }

  static setShareObject(...objects: ShareObject[]): void {
    ChannelConfig.s_arrShareObject = objects;
    const offered: ShareObject[] = objects.length > 0 ? objects : [{}];
    const query = ChannelConfig.s_sShareQuery;
    if (query) for (const object of offered) object.query = query;
    Channel.instance.setShareObject(...offered);
  }

  /** The query travels with everything the player shares; it names the inviter. */
  static setShareQuery(query: string): void {
    ChannelConfig.s_sShareQuery = query;
    ChannelConfig.setShareObject(...ChannelConfig.s_arrShareObject);
  }

  static shareGameRecord(shared?: () => void, completed?: () => void): void {
    const { title, topic } = ChannelConfig.config.record ?? {};
    const complete = () => {
      GConfig.emitEvent(OnMessage.ShowWaitBlock, false);
      completed?.();
    };
    const complain = (key: string) => () => {
      log('share err');
      GConfig.emitEvent(OnMessage.ShowToast, DictManager.getString(key));
    };
    GConfig.emitEvent(OnMessage.ShowWaitBlock, true);
    const [fail, failWithError] = ['toast_share_record_fail', 'toast_share_record_error'].map(complain);
    Channel.instance.shareGameRecorder(title, topic, shared, complete, fail, failWithError);
  }

  static openCustomerService(): void {
    GMusic.playSE('se_click');
    Channel.instance.openCustomerService();
  }

  static sendEvent(name: string, parameters?: object): void {
    Statist.instance?.sendEvent(name, parameters);
  }

  static {
    resetOnRestart(this);
  }
}

/** The full-screen ads that are shown, each with what ends its pause of the world. */
const covers = resetOnRestart(new Map<symbol, () => void>());

/** A full-screen ad pauses the world, blocks input and counts as a view without ads of its own. */
function coverGame(key: symbol): void {
  // The portal is asked for whenever the player returns to the app, also while it is still open.
  if (covers.has(key)) return;
  covers.set(key, pauseWorld());
  GConfig.emitEvent(OnMessage.ShowBlock, true);
  GConfig.viewOnStart(key, GD.View.ViewNoAd);
}

function uncoverGame(key: symbol): void {
  const resume = covers.get(key);
  if (!resume) return;
  covers.delete(key);
  GConfig.viewOnClose(key);
  GConfig.emitEvent(OnMessage.ShowBlock, false);
  resume();
}
