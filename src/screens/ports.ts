import { VeskAssetManager } from '../base/assets/VeskAssetManager.ts';
import { DictManager } from '../base/data/DictManager.ts';
import { CCD } from '../base/define/CCD.ts';
import { CD } from '../base/define/CD.ts';
import { GD } from '../base/define/GD.ts';
import { GConfig } from '../base/events/GConfig.ts';
import { VeskJsb } from '../base/host/VeskJsb.ts';
import { type Component, engine, type Handler } from '../engine/index.ts';
import { hostTexts } from '../online/platform/texts.ts';
import { ports as recordPorts } from '../record/ports.ts';

type Answer = (succeeded: boolean) => void;

interface ServerTool {
  offline: boolean;
  readonly isLogin: boolean;
  /** Lets the server's clock go on between two answers. */
  addSecTimeStamp(seconds: number): void;
  /** Sets the clock by the server's; `done` gets -1 when no answer came. */
  syncTime(done?: (timestamp: number) => void): void;
  addShareUid(uid: number): void;
  /** Ties a platform's account to the player; offline nobody answers. */
  bindOpenid(token: string, done: Answer): void;
  updateUserInfo(name: string, avatar?: string, done?: Answer): void;
}

/** What a channel may change while the game is out; a text that is empty or missing is not used. */
interface RemoteMode {
  /** The latest version of the game, and the one under review. */
  readonly gv?: number;
  readonly pv?: number;
  readonly gg?: string;
  readonly gg_hk?: string;
  readonly gg_en?: string;
  readonly ggImg1?: string;
  readonly ggImg2?: string;
  readonly url?: string;
  readonly [field: string]: unknown;
}

interface ChannelConfig {
  channel: CCD.ChannelId;
  readonly config: { readonly serverAddress: string; readonly gameVer: number };
  readonly chMode: RemoteMode;
  readonly system: CD.System;
  readonly showPay: boolean;
  readonly isIap: boolean;
  initChannelConfig(): void;
  /** Has texts and fonts follow the language. */
  refreshLanguage(): void;
  checkGameVersion(version: number): boolean;
  /** The price of a product with its currency. */
  getPriceString(product: string | number): string;
  showRewardAd(ad: number | string, reward?: () => void, fail?: () => void, showFail?: () => void): void;
  showGamePortal(): void;
  openUrl(address: string): void;
  exitGame(): void;
}

/** Runs an event script on the node it is added to. */
export interface ScriptRunner extends Component {
  initCptVeskScript(script: object): void;
  setStartRun(runs: boolean): void;
  /** A script without such an event does nothing. */
  callEvent(name: string): void;
}

interface VeskScript {
  pause: boolean;
  getScriptData(name: string): object | null;
  /** Lets go of every held step; whether there was any. */
  clearAllSuspend(): boolean;
  endSuspend(key: string, tag?: number): void;
}

/** What only screens ask. */
interface OwnPorts {
  ServerTool: ServerTool;
  ChannelConfig: ChannelConfig;
  /** Messages of the platform around the game, by the names of `CD.MessageKey`. */
  Channel: { registerMessage(key: CD.MessageKey, handler: Handler): void };
  /** Analytics begin when one is made. */
  Statist: new () => object;
  VeskScript: VeskScript;
  /** Without scripts there is no tutorial. */
  CptVeskScript: (new () => ScriptRunner) | null;
  /** Whether the player has no account of a platform yet. */
  FirstScene: { isVisitor: boolean };
  /** Tells the settings that an account was bound in this run. */
  ViewSetting: { newBind: boolean };
  /** The workshop opens all its chests one after the other; the reward reveal that follows ends that. */
  ViewOfflineAfk: { isAutoGathering: boolean };
}

/** The slots of the record with everything that screens ask of the same services, and slots that only screens need. */
export type Ports = typeof recordPorts & OwnPorts;

const nothing = (): void => {};

const quietAnswers = (): { [Name in keyof OwnPorts]: OwnPorts[Name] | Partial<OwnPorts[Name]> } => ({
  ServerTool: {
    isLogin: false,
    addSecTimeStamp: nothing,
    syncTime: (done) => done?.(engine.platform.now()),
    addShareUid: nothing,
    bindOpenid: nothing,
    updateUserInfo: nothing,
  },
  ChannelConfig: {
    config: CCD.NullConfig,
    chMode: {},
    system: CD.System.Web,
    showPay: true,
    isIap: false,
    initChannelConfig: nothing,
    refreshLanguage() {
      const { language } = ports.ChannelConfig;
      DictManager.initDictManager(language);
      VeskAssetManager.setLanguageFont(language);
      GConfig.emitEvent(GD.OnMessage.LanguageChange);
    },
    checkGameVersion: (version) => ports.ChannelConfig.config.gameVer >= version,
    getPriceString: (product) => `$${ports.ChannelConfig.getPrice(product)}`,
    showRewardAd(_ad, reward) {
      GConfig.emitEvent(GD.OnMessage.WatchRewardAdSuccess);
      reward?.();
    },
    showGamePortal: nothing,
    openUrl: (address) => engine.platform.page.openUrl(address),
    exitGame() {
      const { page, language } = engine.platform;
      const { left, again } = hostTexts(language);
      if (VeskJsb.callFunction('jsExitGame') === null) page.showEnd(left, again);
    },
  },
  Channel: { registerMessage: (key, handler) => engine.events.on(key, handler) },
  Statist: class {},
  VeskScript: { pause: false, getScriptData: () => null, clearAllSuspend: () => false, endSuspend: nothing },
  CptVeskScript: null,
  FirstScene: { isVisitor: false },
  ViewSetting: { newBind: false },
  ViewOfflineAfk: { isAutoGathering: false },
});

/** Has the slots that the record left quiet answer what screens ask, too. */
export function extendPorts(): Ports {
  const slots = recordPorts as unknown as Record<string, unknown>;
  for (const [name, quiet] of Object.entries(quietAnswers())) {
    const slot = slots[name];
    if (typeof slot === 'object' && slot) Object.assign(slot, quiet);
    else slots[name] = quiet;
  }
  return recordPorts as Ports;
}

/** One set of slots for the whole game: `ports.ServerTool = ServerTool` fills it for the record and for screens. */
export const ports: Ports = extendPorts();
