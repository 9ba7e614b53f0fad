import { CD } from '../../base/define/CD.ts';
import { EngineEvent, engine, type Platform } from '../../engine/index.ts';
import type { UmaKit } from '../analytics/Uma.ts';
import type { ShareObject } from '../channel/Channel.ts';
import type {
  ByteRuntime,
  Overlay,
  Pelkit,
  RecorderManager,
  Request,
  WeChatRuntime,
} from '../channel/miniGame/runtime.ts';
import { deviceFunctions } from './deviceFunctions.ts';
import { readAccount } from './loginFunctions.ts';
import { showAdSheet, showPaySheet } from './sheets.ts';
import { hostTexts } from './texts.ts';

const SCREEN = { left: 0, top: 0, width: 360, height: 640 };
const MENU_BUTTON = { left: 266, right: 353, top: 6, bottom: 38, width: 87, height: 32 };

const nothing = (): void => {};

/** An event with one listener, which is all that the game attaches. */
function event<Value = void>() {
  let listener: (value: Value) => void = nothing;
  return {
    on(next: typeof listener) {
      listener = next;
    },
    off() {
      listener = nothing;
    },
    emit: (value: Value) => listener(value),
  };
}

/** Something of the runtime that a browser does not draw, such as a banner. */
const invisible = (): Overlay => ({
  style: { ...SCREEN },
  show: async () => {},
  destroy: async () => {},
  isShow: () => false,
  ...{ hide: nothing, load: nothing, onLoad: nothing, offLoad: nothing, onError: nothing, offError: nothing },
  ...{ onClose: nothing, offClose: nothing, onHide: nothing, onStateChange: nothing, onTap: nothing },
});

function fullScreenAd(platform: Platform): Overlay {
  const [loaded, closed] = [event(), event<{ isEnded: boolean }>()];
  const load = () => void platform.setTimer(loaded.emit, 0);
  load();
  return {
    ...invisible(),
    ...{ load, onLoad: loaded.on, offLoad: loaded.off, onClose: closed.on, offClose: closed.off },
    async show() {
      void showAdSheet(platform).then((isEnded) => platform.setTimer(() => closed.emit({ isEnded }), 0));
    },
  };
}

function recorder(platform: Platform): RecorderManager {
  const [started, paused, resumed, stopped] = [event(), event(), event(), event<{ videoPath: string }>()];
  return {
    ...{ onStart: started.on, onPause: paused.on, onResume: resumed.on, onStop: stopped.on },
    ...{ start: () => started.emit(), pause: paused.emit, resume: resumed.emit },
    stop: () => stopped.emit({ videoPath: `video_${platform.now()}` }),
    clipVideo: ({ path, success }) => success?.({ videoPath: `${path}_clip` }),
    recordClip: ({ success }) => success?.({ index: 0 }),
  };
}

function createRuntime(platform: Platform): WeChatRuntime & ByteRuntime {
  const { page } = platform;
  const texts = hostTexts(platform.language);
  const userInfo = () => ({ nickName: readAccount(platform).name, avatarUrl: '' });
  const finish = <Result>({ success, complete }: Request<object, Result>, result: Result) =>
    void platform.setTimer(() => {
      success?.(result);
      complete?.();
    }, 0);
  const succeed = (request: Request) => finish(request, undefined);
  const sell = async (request: Request<{ buyQuantity: number }>) => {
    const code = await showPaySheet(platform, { price: `¥${request.buyQuantity}` });
    if (code === null) request.success?.();
    else request.fail?.({ errCode: code, errNo: code });
  };
  const consentButton = (): Overlay => {
    const tapped = event<{ userInfo?: ReturnType<typeof userInfo> }>();
    const show = async () => {
      const button = await page.ask({ title: '', text: texts.consent, buttons: [texts.allow, texts.refuse] });
      tapped.emit(button === 0 ? { userInfo: userInfo() } : {});
    };
    void show();
    return { ...invisible(), show, onTap: tapped.on };
  };
  return {
    getSystemInfoSync: () => ({
      ...{ platform: CD.System.Android, SDKVersion: '3.0.0', appName: 'Douyin' },
      ...{ screenWidth: SCREEN.width, screenHeight: SCREEN.height, safeArea: SCREEN },
    }),
    getMenuButtonBoundingClientRect: () => MENU_BUTTON,
    getMenuButtonLayout: () => MENU_BUTTON,
    getLaunchOptionsSync: () => ({ scene: 1001, query: {} }),
    getNetworkType: (request) => finish(request, { networkType: 'wifi' }),
    onShow: (listener) => engine.events.on(EngineEvent.Shown, () => listener({ query: {} })),
    onHide: (listener) => engine.events.on(EngineEvent.Hidden, listener),
    exitMiniProgram: deviceFunctions({ platform, texts }).jsExitGame,

    login: (request) => finish(request, { code: `mini_${readAccount(platform).id}` }),
    getUserInfo: (request) => finish(request, { userInfo: userInfo() }),
    createUserInfoButton: consentButton,
    getSetting: (request) => finish(request, {}),
    requestSubscribeMessage: (request) => finish(request, {}),

    createRewardedVideoAd: () => fullScreenAd(platform),
    createInterstitialAd: () => fullScreenAd(platform),
    ...{ requestMidasPayment: sell, requestGamePayment: sell, openAwemeCustomerService: sell },
    shareAppMessage(request) {
      void page.share(request.title ?? '').then((isShared) => {
        if (isShared) request.success?.();
        else request.fail?.({});
        request.complete?.();
      });
    },
    setClipboardData: ({ data, success, fail }) =>
      void page.copyText(data).then((isCopied) => (isCopied ? success?.() : fail?.({}))),
    getGameRecorderManager: () => recorder(platform),
    checkScene: (request) => finish(request, { isExist: true }),
    checkShortcut: (request) => finish(request, { status: { exist: false } }),
    openAwemeUserProfile: (request) => finish(request, { hasFollowed: false }),

    // What a browser has nothing for succeeds without a trace.
    ...{ createBannerAd: invisible, createCustomAd: invisible, createGridGamePanel: invisible },
    ...{ createGameClubButton: invisible, createContactButton: invisible },
    ...{ requirePrivacyAuthorize: succeed, openPrivacyContract: succeed, openCustomerServiceConversation: succeed },
    ...{ addShortcut: succeed, navigateToScene: succeed, loadSubpackage: succeed },
    ...{ showShareMenu: nothing, onShareAppMessage: nothing, setKeepScreenOn: nothing, vibrateShort: nothing },
    ...{ navigateToMiniProgram: nothing, openSetting: nothing, onTouchEnd: nothing, offTouchEnd: nothing },
    connectSocket: ({ fail }) => void fail?.({}),
  };
}

function createPelkit(platform: Platform): Pelkit {
  return {
    login: async () => ({ uid: `pelvar_${readAccount(platform).id}`, sign: 'unsigned' }),
    showRewardedVideoAd: async () => ({ isEnded: await showAdSheet(platform) }),
    async pay({ productName, amount, attach }) {
      const errcode = await showPaySheet(platform, { title: productName, price: `¥${amount / 100}`, orderId: attach });
      if (errcode !== null) throw { errcode };
    },
    getShareConf: async (): Promise<ShareObject> => ({ title: 'Gloobs' }),
    requestSubscribeMessage: async () => {},
    ...{ roleCreate: nothing, enterGame: nothing, roleUp: nothing, onShare: nothing, openCustomerService: nothing },
  };
}

/** Stands in a browser for the mini-game runtimes, the publisher's kit and the runtimes' analytics. */
export function createMiniGameHost(platform: Platform) {
  const uma: UmaKit = { trackEvent: nothing, stage: { onStart: nothing, onEnd: nothing } };
  return { miniGame: createRuntime(platform), pelkit: createPelkit(platform), uma };
}
