import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GameComponent } from '../../base/events/GameComponent.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { InteractData } from '../../base/tables/world.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import {
  Animation,
  CLIP_FINISHED,
  Label,
  type Node,
  type Point,
  resetOnRestart,
  toScreen,
} from '../../engine/index.ts';
import { TDUtils } from '../../online/analytics/TDUtils.ts';
import { GRecord } from '../../record/GRecord.ts';
import { CptVeskScript } from '../../scripts/CptVeskScript.ts';
import { holdBattleFor } from '../director/holds.ts';
import { HOME_GATE, nextOnTutorialRoute } from '../director/tutorialMaps.ts';
import { EffectManager } from '../effects/EffectManager.ts';
import { distance } from '../fighters/geometry.ts';
import { isThreatened } from '../heroes/targets.ts';
import { FlagType } from '../hud/FlagType.ts';
import { game, heroMgr, isBattleRunning } from '../running.ts';
import { placeObject } from '../world/population.ts';
import { TOP_ORDER } from './flights.ts';
import { InteractInfo } from './InteractInfo.ts';
import { AfterOpening, ObjectAction, PRODUCERS } from './ids.ts';
import { recordOpening } from './opening.ts';
import { collectProduce } from './producers.ts';
import { watchTip } from './tips.ts';

const { OnMessage } = GD;

/** An object shows its name and the level that it needs from this many levels before. */
const PREVIEW_LEVELS = 10;
const NAME_BELOW = 60;
const FOCUS = { zoom: 1.5, seconds: 0.5 };
/** A new building's panel waits so long, so that it does not hide the entrance. */
const ENTRANCE_SECONDS = 1;
const UNBUILT_LOOKS = ['build_lock', 'tree_lock'];
/** The tutorial's objects that are steps of the analytics funnel. */
const FUNNEL_STEPS: Readonly<Record<number, number | undefined>> = { 2290: 9, 2291: 10, 2292: 11 };

/** Whether the main task asks to open this object, and that is still to do. */
function isWanted(object: number): boolean {
  const goal = GRecord.getMainGoal();
  return goal?.taskId === GD.TaskId.CompleteIa && goal.param === object && !GRecord.getMainTaskProgress();
}

/** Something on a map that the player walks up to and uses: a portal, a building, a chest. */
export class InteractObj extends GameComponent {
  /** The panel shows while the leader is nearer than this. A team in its camp uses nothing. */
  static INTERACT_SHOW_R = 300;

  id = -1;
  dbData!: InteractData;
  info: InteractInfo | null = null;
  lbName: Label | null = null;
  isLock = false;
  isInR = false;
  hasEnemy = false;
  /** False from the start of the opening. */
  isCheck = true;
  veskScript: CptVeskScript | null = null;

  private endHold: (() => void) | null = null;

  static initConst(): void {
    InteractObj.INTERACT_SHOW_R = DbHelper.getConstNumber('INTERACT_SHOW_R');
  }

  get centerPos(): Point {
    return { x: this.node.x, y: this.node.y + this.node.height / 2 };
  }

  init(id: number): void {
    this.id = id;
    const row = DBManager.getInteractData(id);
    if (!row) {
      CCTools.error(`can not find interact data ${id}`);
      this.enabled = false;
      return;
    }
    this.dbData = row;
    this.updateLock();
    for (const event of [OnMessage.CompleteMainTask, OnMessage.RefreshFunc, OnMessage.ExitMaze]) {
      this.subscribe(event, this.updateLock);
    }
    // The team may have grown on its run.
    for (const event of [OnMessage.CompleteMainTask, OnMessage.OpenIa, OnMessage.ExitMaze]) {
      this.subscribe(event, this.initFlag);
    }
    for (const event of [OnMessage.CompleteMainTask, OnMessage.ExitMaze, OnMessage.LanguageChange]) {
      this.subscribe(event, this.showNeeds);
    }
    this.subscribe(OnMessage.LanguageChange, this.updateName);
    this.showNeeds();
    this.initScript();
    this.initTip();
    this.initFlag();
  }

  protected override update(): void {
    if (!isBattleRunning()) return;
    this.checkR();
    this.checkEnemy();
  }

  protected override onDestroy(): void {
    this.info?.node.destroy();
    this.lbName?.node.destroy();
    this.releaseBattle();
    for (const kind of [FlagType.BATTLE, FlagType.BUILDABLE]) {
      GConfig.emitEvent(OnMessage.ChestFlag, this.node, kind, false);
    }
  }

  // --- panel, name, dot and edge flag

  initInfo(): void {
    this.info = this.createSibling('info', this.node.height, TOP_ORDER)?.getComponent(InteractInfo) ?? null;
    this.info?.init(this);
    this.info?.hide();
  }

  initNameLabel(): void {
    if (!this.isPreviewed) return;
    // Heroes who stand in front of the object also stand in front of its name.
    this.lbName = this.createSibling('lb_name', -NAME_BELOW, -this.node.y)?.getComponent(Label) ?? null;
    this.updateName();
  }

  updateName(): void {
    if (this.lbName) this.lbName.text = DictManager.getString(this.dbData.name);
  }

  private get isPreviewed(): boolean {
    return GRecord.getUserLv() >= this.dbData.level - PREVIEW_LEVELS;
  }

  private createSibling(name: string, above: number, zIndex: number): Node | null {
    const sibling = VeskAssetManager.getAndCreatePf(AD.Path.PrefabInteract + name, this.node.parent ?? undefined);
    if (!sibling) return null;
    sibling.setPosition(this.node.x, this.node.y + above);
    sibling.zIndex = zIndex;
    return sibling;
  }

  /** A site tells the level that it waits for, or else how many main tasks come before it. */
  private showNeeds(): void {
    const { level, taskId } = this.dbData;
    const needsLevel = GRecord.getUserLv() < level;
    const tasks = GRecord.countTasksUntil(taskId);
    this.showSign('level', needsLevel && this.isPreviewed, DictManager.getFormatString('lb_ia_level', level));
    this.showSign('tasks', !needsLevel && tasks > 0, DictManager.getFormatString('lb_ia_tasks', tasks));
  }

  private showSign(name: string, isShown: boolean, text: string): void {
    const sign = this.node.child(name);
    const label = sign?.getComponentInChildren(Label);
    if (!sign || !label) return;
    sign.active = isShown;
    label.text = text;
  }

  initTip(): void {
    if (this.node.child('tip')) watchTip(this.id, this, (isDue) => this.updateTip(isDue));
  }

  updateTip(isOn: boolean): void {
    const tip = this.node.child('tip');
    if (tip) tip.active = isOn;
  }

  /**
   * Arrows point at the town's portal, at the portal or gate that the main task asks for, at what can be built, and on
   * the tutorial's maps at one thing after the other.
   */
  initFlag(): void {
    const { iaId, iaParams } = this.dbData;
    const flag = (kind: FlagType, isShown: boolean) => GConfig.emitEvent(OnMessage.ChestFlag, this.node, kind, isShown);
    if (iaId === ObjectAction.Screen && UNBUILT_LOOKS.includes(this.node.name)) {
      flag(FlagType.BUILDABLE, !this.isLock);
      return;
    }
    const isTownPortal = iaId === ObjectAction.WorldPortal && [0, 1].includes(iaParams[0]);
    const next = nextOnTutorialRoute(this.id);
    const isNext = next === null ? isWanted(this.id) : next === this.id;
    flag(FlagType.BATTLE, this.hasFunction && (isTownPortal || isNext));
  }

  private get hasFunction(): boolean {
    const { funcId } = this.dbData;
    return funcId === -1 || GRecord.funcIsUnlock(funcId);
  }

  // --- every frame

  updateLock(): void {
    const { level, taskId } = this.dbData;
    const [task] = GRecord.getMainTask(0, 0);
    this.isLock = GRecord.getUserLv() < level || task < taskId || !this.hasFunction;
  }

  checkR(): void {
    if (this.isLock || !this.isCheck) return;
    this.isInR = !game.isCamp && distance(this.node, heroMgr.node) < InteractObj.INTERACT_SHOW_R;
    if (this.isInR) {
      this.info?.show();
      this.checkAfk();
    } else {
      this.info?.hide();
    }
  }

  checkEnemy(): void {
    if (this.isLock) return;
    this.hasEnemy = isThreatened(this.node);
    this.info?.updateOk(!this.hasEnemy);
  }

  checkAfk(): void {
    const producer = PRODUCERS.indexOf(this.id);
    if (producer >= 0) collectProduce(producer, this.node);
  }

  // --- opening

  /** Halts the fight, which stays visible, and blocks input until `releaseBattle`. */
  holdBattle(): void {
    this.endHold ??= holdBattleFor(this.node);
  }

  releaseBattle(): void {
    this.endHold?.();
    this.endHold = null;
  }

  initScript(): void {
    const { script } = this.dbData;
    if (!JSTools.isNullStr(script)) this.veskScript = CptVeskScript.attach(this.node, script);
  }

  open(): void {
    this.isCheck = false;
    this.holdBattle();
    this.callScriptStart();
  }

  callScriptStart(): void {
    if (this.veskScript) this.veskScript.callEvent('start');
    else this.parseOrder_interactOver();
  }

  /** After an opening and after every use: the object vanishes, takes its opened look, or stays as it is. */
  interactEnd(): void {
    const { iaStatus, prefab, iaPf } = this.dbData;
    const step = FUNNEL_STEPS[this.id];
    if (step) TDUtils.funnelStart(step);
    if (iaStatus === AfterOpening.Rests) this.info?.invalidate();
    if (iaStatus === AfterOpening.Vanishes) this.node.destroy();
    else if (prefab !== iaPf && this.node.name !== iaPf) {
      if (iaPf !== 'null') placeObject(game.curMap, this.id, this.node.position)?.appear();
      this.node.destroy();
    }
  }

  /** Plays the entrance of a building that was just finished. */
  private appear(): void {
    const animation = this.getComponent(Animation);
    if (!animation?.play('appear')) return;
    GConfig.emitEvent(OnMessage.AddGameEffect, 'eft_confetti', this.centerPos);
    this.isCheck = false;
    this.scheduleOnce(() => {
      this.isCheck = true;
    }, ENTRANCE_SECONDS);
    this.node.once(CLIP_FINISHED, () => animation.play('idle', true));
  }

  // --- script orders

  parseOrder_interactOver(): void {
    const gains = recordOpening(this.dbData);
    // Before the action, which may pause the world for a map change.
    this.releaseBattle();
    const from = toScreen(this.node, 0, this.node.height / 2);
    for (const { type, id, count } of gains) {
      if (type === GD.ResType.Item) GConfig.emitEvent(OnMessage.AddTopItemAnim, id, count, from);
    }
    // Whoever has paid for the Home Gate also goes through it. It stays, for another try if the town does not load.
    if (this.dbData.iaStatus === AfterOpening.Vanishes || this.id === HOME_GATE) this.info?.interactFunc();
    this.interactEnd();
  }

  parseOrder_setAction(clip: string, loop = true): void {
    this.node.getComponentInChildren(Animation)?.play(clip, loop);
  }

  parseOrder_cameraFocus(isOn: boolean): void {
    game.cameraAimAt(this.node.position, isOn ? FOCUS.zoom : 1, FOCUS.seconds, !isOn);
  }

  parseOrder_addEffect(name: string, x: number, y: number): void {
    EffectManager.take(name, (effect) => {
      if (this.isValid) this.node.addChild(effect).setPosition(x, y);
      else EffectManager.putToPool(name, effect);
    });
  }

  static {
    resetOnRestart(this);
  }
}
