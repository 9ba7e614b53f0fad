import { engine, resetOnRestart } from '../../engine/index.ts';
import { GMusic } from '../audio/GMusic.ts';
import { DBManager } from '../data/DBManager.ts';
import { CD } from '../define/CD.ts';
import { GD } from '../define/GD.ts';
import { VeskJsb } from '../host/VeskJsb.ts';
import { ports } from '../ports.ts';
import { CCTools } from '../utils/CCTools.ts';
import { JSTools } from '../utils/JSTools.ts';
import { addMapValue, addResInfoByParam, initItemArray, initItemIterator, mergeRes } from '../utils/rewardLists.ts';
import type { EventHandler, EventName, EventValues } from './GameEvents.ts';

/** Only `pauseWorld` emits these, so that whoever pauses also resumes. */
type PauseEvent = typeof GD.OnMessage.GamePause | typeof GD.OnMessage.GameResume;

/** A screen that is open over the scene. */
interface ViewTrack {
  readonly view: GD.View;
  /** Who opened it, usually the screen's component. */
  readonly key: unknown;
  /** The items that the resource bars show while it is on top. */
  readonly resBar: readonly number[];
}

/** How a battle went. */
interface BattleInfo {
  stage: number;
  lv: number;
  buff: number;
  debuff: number;
  liveTime: number;
  killBoss: number;
  killMon: number;
  freeReset: number;
  adReset: number;
}

function newBattle(stage: number, lv: number, buff: number, debuff: number): BattleInfo {
  return { stage, lv, buff, debuff, liveTime: 0, killBoss: 0, killMon: 0, freeReset: 0, adReset: 0 };
}

/** The game's events, what holds for this run only, and the screens that are open, the last one on top. */
export class GConfig {
  private static s_iCurScene: GD.View = GD.View.SceneLoading;
  private static s_arrSceneResBar: readonly number[] = [];
  private static s_arrViewTrack: ViewTrack[] = [];
  private static s_iPermission: number = GD.Permission.Normal;
  private static s_bInGame = true;
  private static s_iGameSpeed = 1;
  static s_oBattleInfo = newBattle(0, 0, -1, -1);

  static readonly addResInfoByParam = addResInfoByParam;
  static readonly mergeRes = mergeRes;
  static readonly initItemArray = initItemArray;
  static readonly initItemIterator = initItemIterator;
  static readonly addMapValue = addMapValue;

  // --- events

  /** Subscribes until `CCTools.clearEventByTarget(target)`. A `GameComponent` uses `subscribe`, which ends by itself. */
  static onEvent<Name extends EventName>(name: Name, handler: EventHandler<Name>, target?: unknown): void {
    CCTools.onEvent(name, handler, target);
  }

  static onOnceEvent<Name extends EventName>(name: Name, handler: EventHandler<Name>, target?: unknown): void {
    CCTools.onOnceEvent(name, handler, target);
  }

  static offEvent<Name extends EventName>(name: Name, handler: EventHandler<Name>, target?: unknown): void {
    CCTools.offEvent(name, handler, target);
  }

  /** Calls the subscribers before it returns. */
  static emitEvent<Name extends Exclude<EventName, PauseEvent>>(name: Name, ...values: EventValues<Name>): void {
    CCTools.emitEvent(name, ...values);
  }

  // --- this run

  /** What the account may do; a negative level is a banned one. */
  static get permission(): number {
    return GConfig.s_iPermission;
  }

  static set permission(level: number) {
    GConfig.s_iPermission = level;
  }

  /** Writes to the console for accounts of at least this level. */
  static log(level: number = GD.Permission.Normal, ...values: unknown[]): void {
    if (GConfig.s_iPermission >= level) CCTools.log(...values);
  }

  static get gameSpeed(): number {
    return GConfig.s_iGameSpeed;
  }

  static set gameSpeed(speed: number) {
    if (speed === GConfig.s_iGameSpeed) return;
    GConfig.s_iGameSpeed = speed;
    if (GConfig.s_bInGame) engine.timeScale = speed;
  }

  /** Outside the game, time passes at its usual speed. */
  static set inGame(inGame: boolean) {
    if (inGame === GConfig.s_bInGame) return;
    GConfig.s_bInGame = inGame;
    engine.timeScale = inGame ? GConfig.s_iGameSpeed : 1;
  }

  static createBattleInfo(stage: number, lv: number, buff = -1, debuff = -1): void {
    GConfig.s_oBattleInfo = { ...newBattle(stage, lv, buff, debuff), adReset: 3 };
  }

  // --- open screens

  static get curScene(): GD.View {
    return GConfig.s_iCurScene;
  }

  static get curViewTrack(): ViewTrack | undefined {
    return GConfig.s_arrViewTrack.at(-1);
  }

  /** The screen on top, `ViewNull` when none is open. */
  static get curView(): GD.View {
    return GConfig.curViewTrack?.view ?? GD.View.ViewNull;
  }

  static hasView(view: GD.View): boolean {
    return GConfig.s_arrViewTrack.some((entry) => entry.view === view);
  }

  private static get top(): GD.View {
    return GConfig.curViewTrack?.view ?? GConfig.s_iCurScene;
  }

  private static copyResBar(): readonly number[] {
    return [...(GConfig.curViewTrack?.resBar ?? GConfig.s_arrSceneResBar)];
  }

  /** A scene begins: no screen is open any more. */
  static sceneOnStart(scene: GD.View, resBar: readonly number[]): void {
    const before = GConfig.top;
    GConfig.s_iCurScene = scene;
    GConfig.s_arrViewTrack = [];
    GConfig.s_arrSceneResBar = [...resBar];
    GConfig.emitEvent(GD.OnMessage.OpenView, scene, before);
    GConfig.emitEvent(GD.OnMessage.ShowResBar, resBar);
  }

  /**
   * A screen begins. Without a list of its own it leaves the resource bars as they are. A page of a screen that others
   * cover gives the key of that screen as its `host`, and comes right above it.
   */
  static viewOnStart(key: unknown, view: GD.View, resBar?: readonly number[], host?: unknown): void {
    const track = GConfig.s_arrViewTrack;
    const before = GConfig.top;
    const place = host ? track.findLastIndex((entry) => entry.key === host) + 1 : track.length;
    const shown = resBar ?? [...(track[place - 1]?.resBar ?? GConfig.s_arrSceneResBar)];
    track.splice(place, 0, { view, key, resBar: shown });
    GConfig.emitEvent(GD.OnMessage.OpenView, view, before);
    if (place === track.length - 1) GConfig.emitEvent(GD.OnMessage.ShowResBar, shown);
    VeskJsb.tdPageBegin(String(view));
  }

  /** The last screen that was opened with this key ends. Events tell of it if it was on top, unless `notify` is off. */
  static viewOnClose(key: unknown, notify = true): void {
    const track = GConfig.s_arrViewTrack;
    const index = track.findLastIndex((entry) => entry.key === key);
    if (index < 0) return;
    const wasTop = index === track.length - 1;
    const [{ view: closed }] = track.splice(index, 1);
    if (!notify || !wasTop) return;
    // A subscriber of the first event may open another screen.
    const { top } = GConfig;
    GConfig.emitEvent(GD.OnMessage.ShowResBar, GConfig.copyResBar());
    GConfig.emitEvent(GD.OnMessage.ChangeView, top, closed);
    VeskJsb.tdPageEnd(String(closed));
  }

  // --- spoken effects

  /** Plays the effect of a key in the game's language, if it has one. */
  static playMSE(key: string): void {
    const row = JSTools.isNullStr(key) ? null : DBManager.getMultilingualSoundEffects(key);
    if (!row) return;
    const { language } = ports.ChannelConfig;
    if (language === CD.Language.EnUs) GMusic.playSE(row.en);
    else if (language === CD.Language.ZhCn || language === CD.Language.ZhHk) GMusic.playSE(row.zh);
  }

  static {
    resetOnRestart(this);
  }
}
