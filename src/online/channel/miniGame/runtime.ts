// The mini-game runtimes and the publisher's kit, as far as the game uses them. The page that starts the game in one of
// them offers them on the host object, as `miniGame` and `pelkit`.
import type { CD } from '../../../base/define/CD.ts';
import { error } from '../../../base/utils/log.ts';
import { engine } from '../../../engine/index.ts';
import type { LaunchQuery, PublisherLogin } from '../../server/login/ports.ts';
import type { ShareObject, UserInfo } from '../Channel.ts';

export interface RuntimeError {
  errCode?: number;
  errNo?: number;
}

/** The options of a call that answers through callbacks. */
export type Request<Options = object, Result = void> = Options & {
  success?(result: Result): void;
  fail?(failure: RuntimeError): void;
  complete?(): void;
};

type Subscribe<Value = void> = (listener: (value: Value) => void) => void;

/** A position and size in screen points, from the upper left corner. */
export interface Style {
  left: number;
  top: number;
  width: number;
  height?: number;
}

export interface SystemInfo {
  platform: CD.System;
  SDKVersion: string;
  screenWidth: number;
  screenHeight: number;
  safeArea: Required<Style>;
  /** The host app; only the Byte runtime names it. */
  appName?: string;
}

export type MenuButtonRect = Required<Style> & { right: number; bottom: number };

/** Something that the runtime draws over the game: an ad, a panel or a button. Each kind has some of these members. */
export interface Overlay {
  style: Style;
  show(): Promise<void> | undefined;
  hide(): void;
  load(): void;
  isShow(): boolean;
  /** The Byte runtime completes this later. */
  destroy(): Promise<void> | undefined;
  onLoad: Subscribe;
  offLoad(): void;
  onError: Subscribe<RuntimeError>;
  offError(): void;
  onClose: Subscribe<{ isEnded?: boolean } | undefined>;
  offClose(): void;
  onHide: Subscribe;
  onStateChange: Subscribe<{ state: string }>;
  onTap: Subscribe<{ userInfo?: UserInfo }>;
}

export interface SocketTask {
  readyState: number;
  onOpen: Subscribe;
  onClose: Subscribe<{ code: number; reason: string }>;
  onError: Subscribe<unknown>;
  onMessage: Subscribe<{ data?: unknown }>;
  close(): void;
}

export interface RecorderManager {
  onStart: Subscribe;
  onPause: Subscribe;
  onResume: Subscribe;
  onStop: Subscribe<{ videoPath: string }>;
  start(options: { duration: number }): void;
  pause(): void;
  resume(): void;
  stop(): void;
  clipVideo(request: Request<{ path: string; timeRange: number[] }, { videoPath: string }>): void;
  recordClip(request: Request<{ timeRange: number[] }, { index: number }>): void;
}

type Create<Options> = (options: Options) => Overlay | undefined;
type ImageButton = { type: 'image'; image: string; style: Style & Record<string, unknown> };
type Launch = { scene?: number | string; query?: LaunchQuery };

/** What both runtimes have. */
export interface Runtime {
  getSystemInfoSync(): SystemInfo | undefined;
  getLaunchOptionsSync(): Launch | undefined;
  login(request: Request<{ timeout?: number }, { code?: string; anonymousCode?: string }>): void;
  onShow: Subscribe<Launch>;
  onHide: Subscribe;
  onShareAppMessage(content: ShareObject | (() => ShareObject | null)): void;
  shareAppMessage(request: Request<ShareObject & { channel?: string; extra?: object }>): void;
  createBannerAd: Create<{ adUnitId: string; style: Style }>;
  createRewardedVideoAd: Create<{ adUnitId: string; multiton?: boolean }>;
  createInterstitialAd: Create<{ adUnitId: string }>;
  connectSocket(request: Request<{ url: string }>): SocketTask | undefined;
  getUserInfo(request: Request<object, { userInfo: UserInfo }>): void;
  openCustomerServiceConversation(request: Request): void;
  setClipboardData(request: Request<{ data: string }>): void;
  setKeepScreenOn(options: { keepScreenOn: boolean }): void;
  vibrateShort(options: { type?: string }): void;
  exitMiniProgram(): void;
}

type GamePayment = { mode: 'game'; env: number; currencyType: string; platform: string; buyQuantity: number };
type Subscriptions = { subscriptionsSetting?: { mainSwitch: boolean; itemSettings?: Record<string, string> } };

export interface WeChatRuntime extends Runtime {
  getMenuButtonBoundingClientRect(): MenuButtonRect | undefined;
  showShareMenu(): void;
  createCustomAd: Create<{ adUnitId: string; adIntervals?: number; style: Style }>;
  createGameClubButton: Create<ImageButton & { icon: string }>;
  createUserInfoButton: Create<ImageButton>;
  requirePrivacyAuthorize(request: Request): void;
  openPrivacyContract(request: Request): void;
  loadSubpackage(request: Request<{ name: string }>): { onProgressUpdate: Subscribe<unknown> } | undefined;
  requestMidasPayment(request: Request<GamePayment & { offerId?: string; zoneId: string }>): void;
  getSetting(request: Request<{ withSubscriptions: true }, Subscriptions>): void;
  requestSubscribeMessage(request: Request<{ tmplIds: readonly string[] }, Record<string, string>>): void;
  getNetworkType(request: Request<object, { networkType: string }>): void;
  navigateToMiniProgram(options: { appId: string; path?: string }): void;
  onTouchEnd: Subscribe;
  offTouchEnd: Subscribe;
}

export interface ByteRuntime extends Runtime {
  getMenuButtonLayout(): MenuButtonRect | undefined;
  createGridGamePanel: Create<{ gridCount: string | number; position: Style }>;
  createContactButton: Create<ImageButton>;
  getGameRecorderManager(): RecorderManager | undefined;
  checkShortcut(request: Request<object, { status: { exist: boolean } }>): void;
  addShortcut(request: Request): void;
  openAwemeUserProfile(request: Request<object, { hasFollowed: boolean }>): void;
  openAwemeCustomerService(
    request: Request<{ currencyType: string; buyQuantity: number; zoneId: string; customId: string }>,
  ): void;
  requestGamePayment(request: Request<GamePayment & { customId: string }>): void;
  openSetting(): void;
  checkScene(request: Request<{ scene: string }, { isExist: boolean }>): void;
  navigateToScene(request: Request<{ scene: string }>): void;
}

type PelkitRole = Parameters<PublisherLogin['roleCreate']>[0];

export interface PelkitOrder extends PelkitRole {
  /** In hundredths of a yuan. */
  amount: number;
  /** Where the publisher notifies the game server. */
  cburl: string;
  /** The game server's order id. */
  attach: string;
  productId: string;
  productName: string;
  productDesc: string;
  roleLevel: number;
  vipLevel: number;
  goodId?: string;
}

/** The Pelvar publisher's kit. */
export interface Pelkit {
  login(): ReturnType<PublisherLogin['login']> | undefined;
  roleCreate(role: PelkitRole): void;
  enterGame(role: PelkitRole): void;
  roleUp(role: PelkitRole & { roleLevel: number }): void;
  onShare(content: (offered: ShareObject) => ShareObject): void;
  showRewardedVideoAd(options: { name: string }): Promise<{ isEnded?: boolean } | undefined> | undefined;
  getShareConf(): Promise<ShareObject> | undefined;
  /** Rejects with an `errcode`. */
  pay(order: PelkitOrder): Promise<void> | undefined;
  openCustomerService(): void;
  requestSubscribeMessage(options: { tmplIds: readonly string[] }): Promise<unknown> | undefined;
}

/** The code with which a call fails that the runtime lacks, or that throws. */
export const UNAVAILABLE = -6;

const DATA_MEMBERS: readonly (string | symbol)[] = ['style', 'readyState', 'then'];

/**
 * Wraps an object of the runtime so that no call throws. A function that is missing or fails is logged and returns
 * nothing; the `fail` and `complete` callbacks of its request still run.
 */
export function guard<T extends object>(target: T | undefined): T | undefined {
  if (!target) return undefined;
  return new Proxy(target, {
    get(_, name) {
      if (DATA_MEMBERS.includes(name)) return Reflect.get(target, name);
      return (...values: [Request?]) => {
        try {
          return Reflect.apply(Reflect.get(target, name) as () => unknown, target, values);
        } catch (failure) {
          error(`${String(name)} failed`, failure);
          values[0]?.fail?.({ errCode: UNAVAILABLE, errNo: UNAVAILABLE });
          values[0]?.complete?.();
        }
      };
    },
  });
}

/** The promise of a guarded call; it rejects if the call could not be made. */
export const promised = <T>(result: Promise<T> | undefined): Promise<T> =>
  result ?? Promise.reject({ errCode: UNAVAILABLE, errcode: UNAVAILABLE });

/** An object of the host, guarded. Where the host has none, every call fails. */
export const hostObject = <T extends object>(name: 'miniGame' | 'pelkit'): T =>
  guard(Reflect.get(engine.platform.host ?? {}, name) ?? {});
