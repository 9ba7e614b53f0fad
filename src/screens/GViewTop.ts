import { GMusic } from '../base/audio/GMusic.ts';
import { DictManager } from '../base/data/DictManager.ts';
import type { AD } from '../base/define/AD.ts';
import { CCD } from '../base/define/CCD.ts';
import { CD } from '../base/define/CD.ts';
import { GD } from '../base/define/GD.ts';
import { GConfig } from '../base/events/GConfig.ts';
import { CCTools } from '../base/utils/CCTools.ts';
import { EngineEvent, engine, Node, reportError, resetOnRestart, stopTweens, tween } from '../engine/index.ts';
import { Statist } from '../online/analytics/Statist.ts';
import { Channel } from '../online/channel/Channel.ts';
import { ChannelConfig } from '../online/channel/ChannelConfig.ts';
import { ServerTool } from '../online/server/ServerTool.ts';
import { GRecord } from '../record/GRecord.ts';
import { MainHeroManager } from '../record/heroes/MainHeroManager.ts';
import { GameScreen } from './GameScreen.ts';
import { ports, type ScriptRunner } from './ports.ts';
import * as accounts from './top/accounts.ts';
import { showRewardAd } from './top/ads.ts';
import { checkEqpLimit, forceCheckCheat } from './top/checks.ts';
import { playDropAnim, playDropAnimByIcon } from './top/drops.ts';
import * as hints from './top/hints.ts';
import { loadScene } from './top/loadScene.ts';
import { createTopBars } from './top/resBars.ts';
import { showPaySelect } from './top/showPaySelect.ts';
import { onBanPermission, onCheatTip, onLoginErrorExit } from './top/systemDialogs.ts';
import { ViewToasts } from './top/ViewToasts.ts';

const { OnMessage, ScriptCallTag } = GD;

/** The UI root. It is created with the load scene and stays on top of every later scene. */
export class GViewTop extends ViewToasts {
  /** The build's channel, set by whoever creates the root. */
  m_iChannel: CCD.ChannelId = CCD.ChannelId.Null;
  /** Seconds of the running minute. */
  m_iTimeCount = 0;
  /** Up to where the engine's real seconds are counted, and those of them that are not online time yet. */
  private countedTo = 0;
  private uncounted = 0;
  /** Whether the clock sync that confirms a day change is in flight. */
  m_bSyncTime = false;

  private static s_bIsChangeScene = false;
  private static s_scrTeach: ScriptRunner | null = null;
  private static didInitResBar = false;

  static override get instance(): GViewTop | null {
    return ViewToasts.s_instance as GViewTop | null;
  }

  static readonly playDropAnim = playDropAnim;
  static readonly playDropAnimByIcon = playDropAnimByIcon;

  static readonly onBanPermission = onBanPermission;
  static readonly onCheatTip = onCheatTip;
  static readonly onLoginErrorExit = onLoginErrorExit;
  static readonly checkEqpLimit = checkEqpLimit;
  static readonly forceCheckCheat = forceCheckCheat;
  static readonly showBindTip = accounts.showBindTip;
  static readonly bindAccount = accounts.bindAccount;
  static readonly bindAccountTap = accounts.bindAccountTap;
  static readonly bindAccountGG = accounts.bindAccountGG;
  static readonly bindAccountQoo = accounts.bindAccountQoo;
  static readonly bindAccountHykb = accounts.bindAccountHykb;
  static readonly showRewardAd = showRewardAd;

  static readonly itemNotEnough = hints.itemNotEnough;
  static readonly heroPartNotEnough = hints.heroPartNotEnough;
  static readonly itemGetLimit = hints.itemGetLimit;
  static readonly showViewInfo = hints.showViewInfo;
  static readonly showViewItemInfo = hints.showViewItemInfo;
  static readonly showViewItemInfoHero = hints.showViewItemInfoHero;
  static readonly showViewTimeItemInfo = hints.showViewTimeItemInfo;
  static readonly showViewChestInfo = hints.showViewChestInfo;

  protected override onLoad(): void {
    super.onLoad();
    engine.keep(this.node);
    ChannelConfig.channel = this.m_iChannel;
    this.subscribeToEvents();
  }

  protected override onDestroy(): void {
    super.onDestroy();
    CCTools.clearEventByTarget(this);
    CCTools.clearEventByTarget(GViewTop);
  }

  private subscribeToEvents(): void {
    engine.events.on(EngineEvent.Clicked, GMusic.playClick, this);
    GConfig.onEvent(OnMessage.ShowToast, (text: string) => GViewTop.showToast(text), GViewTop);
    GConfig.onEvent(OnMessage.ShowBlock, GViewTop.showBlock, GViewTop);
    GConfig.onEvent(OnMessage.ShowWaitBlock, GViewTop.showWaitBlock, GViewTop);
    GConfig.onEvent(OnMessage.ShowPaySelect, showPaySelect, GViewTop);
    GConfig.onEvent(OnMessage.LoginErrorExit, GViewTop.onLoginErrorExit, GViewTop);
    GConfig.onOnceEvent(OnMessage.BanPermission, GViewTop.onBanPermission, GViewTop);
    GConfig.onOnceEvent(OnMessage.CheatTip, GViewTop.onCheatTip, GViewTop);
    GConfig.onEvent(OnMessage.AddTopItemAnim, this.onAddTopItem, this);
    GConfig.onEvent(OnMessage.ShowGetResToast, this.showGetResToast, this);
    GConfig.onEvent(OnMessage.PowerChange, this.onPowerChange, this);
    GConfig.onEvent(OnMessage.WatchRewardAdSuccess, this.showRewardAdSuccess, this);
  }

  /** Closes all screens, because "Go" leads elsewhere. Refuses, with a word, while the player has to finish one of them. */
  static clearTheWay(): boolean {
    const screens = GViewTop.instance?.gameUI.getComponentsInChildren(GameScreen) ?? [];
    if (screens.some(({ isUnfinished }) => isUnfinished)) {
      GViewTop.showDictToast('toast_finish_first');
      return false;
    }
    GViewTop.removeAllGameUI();
    return true;
  }

  // --- start of the game

  /** Sets up what needs the design database. */
  initAfterLoadDatabase(): void {
    this.initChannel();
    MainHeroManager.initHeroProp();
    ChannelConfig.refreshLanguage();
  }

  initChannel(): void {
    ChannelConfig.initChannelConfig();
    Channel.registerMessage(CD.MessageKey.OnShow, () => ServerTool.syncTime());
    new Statist();
    const address = ChannelConfig.config.serverAddress;
    ServerTool.offline = address === 'null';
    // Without a server, relative addresses lie beside the page.
    ServerTool.init(ServerTool.offline ? '' : address);
    CCTools.log('server address', address, 'offline', ServerTool.offline);
    if (ChannelConfig.channel !== CCD.ChannelId.WeChatToken) return;
    Channel.registerMessage(CD.MessageKey.OnShow, () => {
      if (!ChannelConfig.removeBanner) ChannelConfig.showGamePortal();
    });
  }

  /** Creates the level badge and the top resource bars, once. */
  static initResBar(): void {
    const { instance } = GViewTop;
    if (!instance || GViewTop.didInitResBar) return;
    createTopBars(instance.m_ndTopBar);
    GViewTop.didInitResBar = true;
  }

  /** Changes the language and refreshes all visible texts. */
  static setLanguage(language: string, save = true): void {
    GRecord.setLangSetting(language, save);
    ChannelConfig.refreshLanguage();
  }

  // --- scenes

  /**
   * Fades to the cover, loads a scene and runs it. `launched` is called before the cover fades out. Calls during a
   * change are ignored. If the scene does not load, the current one stays.
   */
  static changeScene(name: AD.SceneName, launched?: () => void): void {
    const { instance } = GViewTop;
    if (!instance || GViewTop.s_bIsChangeScene) return;
    GViewTop.s_bIsChangeScene = true;
    instance.runScene(name, launched).catch(reportError);
  }

  private async runScene(name: AD.SceneName, launched?: () => void): Promise<void> {
    const release = GViewTop.holdInput();
    ports.VeskScript.pause = true;
    const mask = this.m_ndMask;
    mask.active = true;
    mask.opacity = 0;
    stopTweens(mask);
    tween(mask).to(0.2, { opacity: 255 }).start();

    const { scene, missing } = await loadScene(name);
    const uncover = () => {
      if (missing.length > 0) {
        GViewTop.showToast(DictManager.getFormatString('toast_load_missing', missing.join(', ')), GD.ToastTime.Long);
      }
      stopTweens(mask);
      tween(mask)
        .to(0.3, { opacity: 0 })
        .call(() => {
          mask.active = false;
          release();
          GViewTop.s_bIsChangeScene = false;
          ports.VeskScript.pause = false;
        })
        .start();
    };
    if (!scene) {
      missing.push(name);
      uncover();
      return;
    }
    CCTools.assert(!ports.VeskScript.clearAllSuspend(), 'warning ! find nullptr in the script front ! ');
    this.clearToast();
    engine.runScene(scene, () => {
      uncover();
      launched?.();
    });
  }

  // --- the tutorial

  /** Starts the tutorial script, once, and forwards screen changes and level-ups to it. */
  addTeachScript(): void {
    const script = ports.VeskScript.getScriptData(GD.ScriptName.Teach);
    if (GViewTop.s_scrTeach || !script) return;
    const runner = this.node.addChild(new Node('lessons')).addComponent(ports.CptVeskScript);
    GViewTop.s_scrTeach = runner;
    runner.initCptVeskScript(script);
    CCTools.log('TeachData:', script);
    runner.setStartRun(true);
    GConfig.onEvent(OnMessage.OpenView, (view) => this.callTeachScript(ScriptCallTag.OpenView + view), this);
    GConfig.onEvent(
      OnMessage.ChangeView,
      (_now, closed) => this.callTeachScript(ScriptCallTag.CloseView + closed),
      this,
    );
    GConfig.onEvent(OnMessage.TeamLevelUp, (level) => this.callTeachScript(ScriptCallTag.LevelUp + level), this);
  }

  /**
   * Lessons stand still while the team is down, so that they cover neither the offer to revive nor the way home. They also
   * wait for a screen that is on its way, or they would cover it.
   */
  protected override update(): void {
    super.update();
    const isDown = ports.Battle.isTeamDown();
    this.m_ndScriptUI.active = !isDown;
    if (GViewTop.s_scrTeach) GViewTop.s_scrTeach.node.active = !isDown && !GViewTop.isOpening;
  }

  callTeachScript(name: string): void {
    GViewTop.s_scrTeach?.callEvent(name);
  }

  // --- every second

  startCountOnlineTime(): void {
    this.countedTo = engine.secondsPlayed;
    this.schedule(this.countTime, 1);
  }

  /** Runs once a second of the game, which is a shorter time at double speed and a longer one on a slow phone. */
  countTime(): void {
    const passed = engine.secondsPlayed - this.countedTo;
    this.countedTo = engine.secondsPlayed;
    ServerTool.addSecTimeStamp(passed);
    this.m_iTimeCount = (this.m_iTimeCount + 1) % 60;
    for (this.uncounted += passed; this.uncounted >= 0.5; this.uncounted--) GRecord.addOnlineSec();
    if (!GRecord.checkDayChange() || this.m_bSyncTime) return;
    this.m_bSyncTime = true;
    ServerTool.syncTime(() => {
      this.m_bSyncTime = false;
      GRecord.changeDay();
    });
  }

  /** The only place that counts a rewarded ad for tasks, including one that the ad-free time skips. */
  showRewardAdSuccess(): void {
    GRecord.completeWatchAd();
  }

  static {
    resetOnRestart(this);
  }
}
