import type { ComponentOf } from '../base/assets/Components.ts';
import type { AD } from '../base/define/AD.ts';
import { CCD } from '../base/define/CCD.ts';
import { CD } from '../base/define/CD.ts';
import type { GD } from '../base/define/GD.ts';
import { ports as lowerPorts } from '../base/ports.ts';
import { JSTools } from '../base/utils/JSTools.ts';
import { engine, type Node } from '../engine/index.ts';

type Answer = (succeeded: boolean) => void;

/** A stored record, or nothing for a player without one; after a failure only the flag. */
type Downloaded = (savedata?: string | null, failed?: boolean) => void;

/** A record on its way to the server. */
export interface UploadBody {
  /** Its text, enciphered. */
  savedata: string;
  /** The device's clock, from which the server knows the initialisation vector. */
  timestamp: number;
  /** Proves that this account sends it. */
  auth: string;
  /** Ties the text to the account, and tells whether it was tampered with. */
  key: string;
  ver: number;
}

interface ServerTool {
  /** Without a server all requests are answered here. */
  readonly offline: boolean;
  /** The server's clock in milliseconds; all times of the record are taken from it. */
  readonly timestamp: number;
  readonly secTimeStamp: number;
  readonly nowDate: Date;
  readonly uid: number;
  readonly areaId: number;
  saveId: number;
  userLv: number;
  /** Whether a day, written yyyymmdd, is not over yet. */
  checkDateTag(day: string): boolean;
  /** Offline it needs no body. */
  checkCheat(body: UploadBody | null, done?: Answer, showErrors?: boolean): void;
  downloadData(done: Downloaded): void;
  downloadOtherData(uid: number, done: Downloaded): void;
  changeSaveid(slot: number, done?: Answer): void;
  cheatLog(kind: GD.CheatType, info: string): void;
  submitPower(power: number): void;
  submitLevel(level: number): void;
  inviteSuccess(done?: Answer): void;
}

/** Whether the build has a row of the design data tells `isAvailable`. */
interface ChannelConfig {
  readonly channel: CCD.ChannelId;
  readonly platform: CD.PlatformType;
  readonly gameVer: number;
  readonly hidePayInfo: boolean;
  readonly hideRiskHero: boolean;
  language: string;
  skipAd: boolean;
  removeBanner: boolean;
  isPV(): boolean;
  getPrice(product: string | number): number;
}

interface TDUtils {
  userSet(properties: Readonly<Record<string, unknown>>): void;
  /** `change` is 0 for a gain and 1 for what was spent. */
  resChange(path: GD.GainPath, item: number, change: 0 | 1, count: number, countAfter: number): void;
  heroUpgrade(hero: number, level: number): void;
  gacha(pool: 0 | 1, times: number, heroes: readonly number[], hero: number): void;
  mainTask(task: number): void;
  cheatCheck(kind: GD.CheatType): void;
}

interface GViewTop {
  /** Opens a screen by its name, later; `done` gets its component. */
  loadView<Name extends AD.CptName>(name: Name, parent?: Node | null, done?: (view: ComponentOf<Name>) => void): void;
  showToast(text: string): void;
  showDictToast(key: string): void;
  itemNotEnough(item: number, count?: number): void;
  heroPartNotEnough(hero: number): void;
  showRewardAd(ad: number, reward?: () => void): void;
  removeGameUI(name: string): void;
  readonly instance: { callTeachScript(event: string): void } | null;
}

interface HeroManager {
  /** The leader of the running battle. */
  readonly heroMgr: {
    showResBalloon(item: number): void;
    readonly heros: readonly { callScriptAttackGM(skill: number): void }[];
  } | null;
}

/** Everything the record asks of rooms above it and of services that stand beside it. */
interface Ports {
  ServerTool: ServerTool;
  ChannelConfig: ChannelConfig;
  TDUtils: TDUtils;
  GViewTop: GViewTop;
  HeroManager: HeroManager;
  EffectManager: { effSwitch: boolean };
  HitNumManager: { hitNumSwitch: boolean };
  /** Seconds between two chests on a map. */
  GameMap: { readonly CHEST_REFRESH_CD: number };
  /** The persistent flags of the event scripts. */
  VeskScript: { s_arrEventsTag: number[] };
}

const nothing = (): void => {};

const OFFLINE_ANSWER = 300;

/** A game without server, channel, screens and battle: it plays, and nobody hears of it. */
export const silentPorts = (): Ports => ({
  ServerTool: {
    offline: true,
    get timestamp() {
      return engine.platform.now();
    },
    get secTimeStamp() {
      return JSTools.getTimeStamp(this.timestamp);
    },
    get nowDate() {
      return new Date(this.timestamp);
    },
    uid: -1,
    areaId: 1,
    saveId: 1,
    userLv: 1,
    checkDateTag(day) {
      return JSTools.getTimeDateIntTag(this.timestamp) <= Number(day);
    },
    checkCheat: (_body, done) => void engine.platform.setTimer(() => done?.(true), OFFLINE_ANSWER),
    downloadData: (done) => done(null, true),
    downloadOtherData: (_uid, done) => done(null, true),
    changeSaveid: (_slot, done) => done?.(true),
    cheatLog: nothing,
    submitPower: nothing,
    submitLevel: nothing,
    inviteSuccess: (done) => done?.(true),
  },
  ChannelConfig: {
    channel: CCD.ChannelId.Null,
    platform: CD.PlatformType.Null,
    gameVer: 0,
    hidePayInfo: false,
    hideRiskHero: false,
    language: CD.Language.ZhCn,
    skipAd: false,
    removeBanner: false,
    isPV: () => false,
    getPrice: () => 0,
  },
  TDUtils: {
    userSet: nothing,
    resChange: nothing,
    heroUpgrade: nothing,
    gacha: nothing,
    mainTask: nothing,
    cheatCheck: nothing,
  },
  GViewTop: {
    loadView: nothing,
    showToast: nothing,
    showDictToast: nothing,
    itemNotEnough: nothing,
    heroPartNotEnough: nothing,
    showRewardAd: nothing,
    removeGameUI: nothing,
    instance: null,
  },
  HeroManager: { heroMgr: null },
  EffectManager: { effSwitch: true },
  HitNumManager: { hitNumSwitch: true },
  GameMap: { CHEST_REFRESH_CD: 300 },
  VeskScript: { s_arrEventsTag: [] },
});

/** Each slot has the name of the class that fills it at start: `ports.GViewTop = GViewTop`. */
export const ports = Object.assign(lowerPorts, silentPorts());
