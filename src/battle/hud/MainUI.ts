import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { GMusic } from '../../base/audio/GMusic.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { CCD } from '../../base/define/CCD.ts';
import { GD } from '../../base/define/GD.ts';
import { GameComponent } from '../../base/events/GameComponent.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { engine, Label, type Node, type NumberLabel, resetOnRestart, type Sprite } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { VeskScript } from '../../scripts/VeskScript.ts';
import { unlockByLevel } from '../director/unlocks.ts';
import { CAMP_MAX_TIME, game } from '../running.ts';
import { SuspendTag } from '../scripting/GScriptDefine.ts';
import { GameMap } from '../world/GameMap.ts';
import { writeAccountMarks } from './accountMarks.ts';
import type { ChBossUI } from './ChBossUI.ts';
import { askToExitMaze } from './exitMaze.ts';

const { ChallengeType, FuncId, ItemId, OnMessage } = GD;

const { WeChat, WeChatTest, WeChatToken } = CCD.ChannelId;
const GAME_CLUB_CHANNELS: readonly CCD.ChannelId[] = [WeChat, WeChatTest, WeChatToken];

const GATE_COOLDOWN = 1;
/** The world chest's indicator shows after this main task of the first world. */
const CHEST_TASK = 15;
/** From the top of the safe area: right below the main task, as far from the fight as there is room. */
const BANNER_TOP = 476;

/** Functions that come with another one. */
const COMPANIONS = [
  [FuncId.Map, [FuncId.Mail, FuncId.Activity, FuncId.NewServer]],
  [FuncId.Shop, [FuncId.DiscountGift]],
] as const;

/** The heads-up display. It switches its groups of buttons between the town, field maps, maze runs and the camp. */
export class MainUI extends GameComponent {
  ndRes!: Node;
  ndTask!: Node;
  ndWorldFlag!: Node;
  /** The stage timer: a ring and its seconds. */
  spTime!: Sprite;
  lbTime!: NumberLabel;
  /** The groups of buttons: left top, right top, left bottom, right bottom, and right bottom in a maze. */
  ltBtn!: Node;
  rtBtn!: Node;
  lbBtn!: Node;
  rbBtn!: Node;
  rbBtn2!: Node;
  pauseBtn!: Node;
  magicBtn!: Node;
  buildingBtnNode!: Node;
  ndGuard!: Node;
  bossUI!: ChBossUI;
  campUI!: Node;
  lbCamp!: Label;
  lbCampTime!: NumberLabel;
  effCampBtn!: Node;
  /** The world chest's indicator, its countdown, and the label that says that the chest is out. */
  ndChest!: Node;
  lbChestTime!: NumberLabel;
  ndHasChest!: Node;
  timer!: Node;
  playerId!: Node;

  /** The map name that was shown last. */
  mapName: string | null = null;
  /** Seconds until the gate button works again. */
  gateCd = 0;

  private banner: Node | null = null;

  /** Kept across scenes. The developer panel changes it. */
  static opacity = 255;

  // Not in `start`: the first map may be there before the next frame.
  protected override onLoad(): void {
    writeAccountMarks();
    this.subscribe(OnMessage.MapChange, this.onMapChange);
    this.subscribe(OnMessage.EnterMaze, this.onEnterMaze);
    this.subscribe(OnMessage.ExitMaze, this.onExitMaze);
    this.subscribe(OnMessage.ShowMapName, this.showMapName);
    this.subscribe(OnMessage.TeamLevelUp, this.teamLevelUp);
    this.subscribe(OnMessage.CampStart, this.onCampStart);
    this.subscribe(OnMessage.CampEnd, this.onCampEnd);
    this.subscribe(OnMessage.EfficientCampStart, this.showCampMode);
    this.subscribe(OnMessage.EfficientCampEnd, this.showCampMode);
    this.subscribe(OnMessage.LanguageChange, this.showCampMode);
    this.subscribe(OnMessage.MainUIOpacity, this.setOpacity);
  }

  protected override start(): void {
    for (const item of [ItemId.Meat, ItemId.Wood, ItemId.Crystal]) {
      VeskAssetManager.getAndCreateCpt(AD.CptName.CptResBar2, this.ndRes)?.initCptResBar(item, true, false);
    }
    GConfig.sceneOnStart(GD.View.SceneStage, [ItemId.Exp, ItemId.Coin, ItemId.Diamond]);
    catchUpOnUnlocks();
    if (GAME_CLUB_CHANNELS.includes(ChannelConfig.channel)) ChannelConfig.showGameClub();
    this.playerId.active = ServerTool.uid >= 0;
    this.node.opacity = MainUI.opacity;
  }

  setOpacity(value: number): void {
    this.node.opacity = value;
    MainUI.opacity = value;
  }

  // --- layout by place

  onMapChange(): void {
    this.showGroups(game.isMaze ? 'maze' : game.isCamp ? 'camp' : 'field');
    this.node.active = !game.isTestMap;
  }

  onEnterMaze(): void {
    this.showGroups('maze');
    if (game.run?.curChallenge === ChallengeType.Boss) this.bossUI.init(game.run);
  }

  onExitMaze(): void {
    this.showGroups('field');
  }

  onCampStart(): void {
    this.showGroups('camp');
    this.showCampMode();
  }

  onCampEnd(): void {
    this.showGroups('field');
  }

  private showGroups(place: 'field' | 'maze' | 'camp'): void {
    const { isTown, curChallenge } = game;
    const [isField, isMaze] = [place === 'field', place === 'maze'];
    for (const node of [this.ndRes, this.ndTask, this.ndWorldFlag]) node.active = !isMaze;
    for (const node of [this.ltBtn, this.rtBtn, this.rbBtn]) node.active = isField;
    this.lbBtn.active = isField && isTown;
    this.buildingBtnNode.active = isTown;
    for (const gray of this.rbBtn.children.flatMap((slot) => slot.find('gray') ?? [])) gray.active = isTown;
    this.rbBtn2.active = isMaze && curChallenge !== ChallengeType.Story;
    this.pauseBtn.active = isMaze;
    this.ndGuard.active = isMaze && curChallenge === ChallengeType.Guard;
    if (!isMaze || curChallenge !== ChallengeType.Boss) this.bossUI.hide();
    this.campUI.active = place === 'camp';
    this.magicBtn.active = place !== 'camp';
  }

  private showCampMode(): void {
    this.lbCamp.text = DictManager.getString(game.isEfficientCamp ? 'lb_camping2' : 'lb_camping');
    this.effCampBtn.active = !game.isEfficientCamp;
  }

  // --- banners

  showMapName(name: string): void {
    if (name === this.mapName) return;
    this.mapName = name;
    const label = this.showBanner('map_name')?.getComponentInChildren(Label);
    if (label) label.text = name;
  }

  teamLevelUp(): void {
    GMusic.playSE(GD.SoundName.LvUp);
    this.showBanner('team_lv_up');
  }

  /** A banner replaces the one before it and ends by itself. */
  private showBanner(name: string): Node | null {
    this.banner?.destroy();
    // On the hidden display it would never end.
    if (game.isTestMap) return null;
    this.banner = VeskAssetManager.getAndCreatePf(AD.Path.PrefabGameUI + name, this.node);
    this.banner?.setPosition(0, engine.visibleSize.height / 2 - engine.safeArea.top - BANNER_TOP);
    return this.banner;
  }

  // --- clocks

  protected override update(seconds: number): void {
    this.gateCd = Math.max(this.gateCd - seconds, 0);
    if (game.isCamp) this.lbCampTime.text = JSTools.secondToMC(CAMP_MAX_TIME - GRecord.getCampToday());
    this.showStageTime();
    this.showChest();
  }

  private showStageTime(): void {
    const map = game.mazeMap;
    this.timer.active = map !== null && map.mapCD >= 1 && game.curChallenge !== ChallengeType.Boss;
    if (!map) return;
    this.lbTime.text = String(Math.floor(map.mapCD));
    this.spTime.fillRange = map.mapCD / map.mapCDMax;
  }

  private showChest(): void {
    const [task] = GRecord.getMainTask(0, 0);
    this.ndChest.active = task > CHEST_TASK && !this.pauseBtn.active && GameMap.hasChestsLeftToday;
    const isOut = GameMap.chestMap >= 0;
    this.ndHasChest.active = isOut;
    this.lbChestTime.node.active = !isOut;
    this.lbChestTime.text = String(Math.ceil(GameMap.chestCD));
  }

  // --- buttons

  onClickSetting(): void {
    GViewTop.loadView(AD.CptName.ViewSetting);
  }

  onClickBag(): void {
    GViewTop.loadView(AD.CptName.ViewBag, null, (view) => view.initViewBag(GD.ResType.Item));
  }

  onClickRank(): void {
    GViewTop.loadView(AD.CptName.ViewRank, null, (view) => view.init(GD.RankType.Power));
  }

  onStatisticsBtnClicked(): void {
    GViewTop.loadView(AD.CptName.ViewStatistics);
  }

  onClickGate(): void {
    if (this.gateCd > 0) return;
    GMusic.playSE(GD.SoundName.Portal);
    game.putGate();
    this.gateCd = GATE_COOLDOWN;
    GRecord.saveGameRecord();
    VeskScript.endSuspend(SuspendTag.TeachStep);
  }

  onClickCamp(): void {
    game.startCamp();
  }

  onClickCampEnd(): void {
    game.endCamp();
  }

  onClickEfficientCamp(): void {
    GViewTop.loadView(AD.CptName.ViewEfficientCamp);
  }

  onClickExitMaze(): void {
    askToExitMaze();
  }

  static {
    resetOnRestart(this);
  }
}

/** Unlocks what a record has earned but lacks, because it is older than the function. */
function catchUpOnUnlocks(): void {
  unlockByLevel(GRecord.getUserLv());
  // The gates have loaded by now.
  GConfig.emitEvent(OnMessage.RefreshFunc);
  for (const [leader, others] of COMPANIONS) {
    if (GRecord.funcIsUnlock(leader)) for (const other of others) GRecord.unlockFunc(other);
  }
}

declare module '../../base/events/GameEvents.ts' {
  interface GameEvents {
    [GD.OnMessage.MainUIOpacity]: [opacity: number];
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    CptMainUI: MainUI;
  }
}
