import { GMusic } from '../../base/audio/GMusic.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GameComponent } from '../../base/events/GameComponent.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { InteractData } from '../../base/tables/world.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { type Label, type Node, stopTweens, toScreen, tween } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { CptCost, ITEM_EVENTS } from '../../screens/resources/CptCost.ts';
import { Hero } from '../heroes/Hero.ts';
import { awayFromDisplay } from '../hud/awayFromDisplay.ts';
import { game } from '../running.ts';
import { runAction } from './actions.ts';
import { throwItem } from './flights.ts';
import type { InteractObj } from './InteractObj.ts';
import { AfterOpening, ObjectAction, ObjectId } from './ids.ts';
import { type Flight, owedFor, planPutIn } from './putIn.ts';
import { watchTip } from './tips.ts';

/** Objects of this `type` never ask for a put-in. */
const ALWAYS_READY = 2;
const PUT_SOUND_DELAY = 0.5;
/** The lower edge of the panel stays this far below the top of the screen. */
const TOP_CLEARANCE = 340;
/** It leaves its object by no more than this, also while a script shows another part of the map. */
const LONGEST_SHIFT = 270;

function useTextOf({ iaId, iaParams }: InteractData): string {
  if (iaId !== ObjectAction.Screen) return 'btn_ia_enter';
  return iaParams[0] === GD.View.ViewChest ? 'btn_ia_open' : 'btn_ia_visit';
}

/** The panel above an interactive object: what is still owed and the put-in button, or else the use button. */
export class InteractInfo extends GameComponent {
  /** The put-in button and the use button; each has the children "light" and "dark". */
  nOk!: Node;
  nOk2!: Node;
  nResInfo!: Node;
  nInteract!: Node;
  nRes!: Node;
  nFinger!: Node;
  nFinger2!: Node;
  useLabel!: Label;

  id = -1;
  obj!: InteractObj;
  /** Whether the buttons are lit. */
  isOK = false;
  cptCost: CptCost | null = null;
  /** Flights that have not arrived yet. */
  putCount = 0;
  /** False for a panel that never shows again. */
  valid = true;
  /** Whether the heroes were invincible before the running put-in; null outside one. */
  invincible: boolean | null = null;

  /** The first requirement that the running put-in cannot pay in full. */
  private lacking: ResInfo | null = null;

  init(object: InteractObj): void {
    this.obj = object;
    this.id = object.id;
    const { type, resRequire, iaStatus } = object.dbData;
    const isOpen = GRecord.isIaOpen(this.id) === 1;
    const asksForPutIn = type !== ALWAYS_READY && !isOpen && resRequire.length > 0;
    this.updateOk(true);
    this.valid = !(isOpen && iaStatus === AfterOpening.Rests);
    this.nResInfo.active = asksForPutIn;
    this.nInteract.active = !asksForPutIn;
    this.nFinger.active = false;
    this.nFinger2.active = this.isTutorial;
    if (this.id === ObjectId.TalentHall || this.id === ObjectId.Pub) {
      watchTip(this.id, this, (isDue) => {
        this.nFinger2.active = isDue;
      });
    }
    this.updateUseText();
    this.subscribe(GD.OnMessage.LanguageChange, this.updateUseText);
    if (!asksForPutIn) return;
    this.cptCost = this.nRes.getComponent(CptCost);
    this.updateRes();
    for (const event of ITEM_EVENTS) this.subscribe(event, this.updateFinger);
  }

  private get isTutorial(): boolean {
    return this.id >= ObjectId.FirstTutorial && this.id <= ObjectId.LastTutorial;
  }

  /** Keeps the panel from slipping under the heads-up display or off the screen. */
  protected override lateUpdate(): void {
    const { node: object } = this.obj;
    const { zoom } = game.camera;
    const { x, y } = toScreen(object, 0, object.height);
    const width = Math.max(this.nOk.width, this.nRes.width * this.nRes.scale) * zoom;
    const height = (this.nResInfo.active ? this.nRes.y + this.nRes.height / 2 : this.nOk2.height) * zoom;
    const shift = awayFromDisplay({ x: x - width / 2, y, width, height }, TOP_CLEARANCE, LONGEST_SHIFT);
    this.node.setPosition(object.x + shift.x / zoom, object.y + object.height + shift.y / zoom);
  }

  protected override onDestroy(): void {
    this.restoreInvincibility();
  }

  show(): void {
    const { node } = this;
    if (!this.valid || node.active) return;
    node.active = true;
    this.updateRes();
    stopTweens(node);
    node.scale = 0.7;
    tween(node).to(0.18, { scale: 1 }, 'backOut').start();
  }

  hide(): void {
    this.node.active = false;
  }

  /** Hides the panel for good. */
  invalidate(): void {
    this.valid = false;
    this.hide();
  }

  updateOk(isLit: boolean): void {
    if (isLit === this.isOK) return;
    this.isOK = isLit;
    for (const face of [...this.nOk.children, ...this.nOk2.children]) {
      if (face.name === 'light') face.active = isLit;
      else if (face.name === 'dark') face.active = !isLit;
    }
  }

  updateRes(): void {
    if (this.cptCost) this.cptCost.cost = owedFor(this.obj.dbData);
    this.updateFinger();
  }

  /** A hand at a price that the player can't pay yet would only lead him to a refusal. */
  private updateFinger(): void {
    this.nFinger.active = this.isTutorial && this.cptCost?.isPayable === true;
  }

  private updateUseText(): void {
    this.useLabel.text = DictManager.getString(useTextOf(this.obj.dbData));
  }

  // --- putting in

  checkComplete(): boolean {
    return owedFor(this.obj.dbData).every(({ count }) => count <= 0);
  }

  onPutResClicked(): void {
    const { obj } = this;
    if (this.putCount > 0 || !this.isOK || !obj.isCheck) return;
    const { flights, lacking } = planPutIn(owedFor(obj.dbData), GRecord.getResItemCount);
    this.lacking = lacking;
    if (flights.length === 0) {
      if (this.checkComplete()) this.open();
      else this.showSupply();
      return;
    }
    this.putCount = flights.length;
    this.invincible = Hero.isInvincible;
    Hero.isInvincible = true;
    obj.holdBattle();
    // The object keeps the time, because a hidden panel's timers stand still.
    for (const flight of flights) obj.scheduleOnce(() => this.launch(flight), flight.delay);
    obj.scheduleOnce(() => GMusic.playSE(GD.SoundName.PutRes), PUT_SOUND_DELAY);
  }

  private launch({ requirement, amount }: Flight): void {
    const { dbData, centerPos } = this.obj;
    throwItem(dbData.resRequire[requirement].id, amount, centerPos, () => this.putRes(requirement, amount));
  }

  /** A flight has arrived. It pays towards its own requirement, and no more than the player still has. */
  putRes(requirement: number, amount: number): void {
    this.putCount--;
    const item = this.obj.dbData.resRequire[requirement].id;
    const taken = Math.min(amount, GRecord.getResItemCount(item));
    GRecord.deferringSaves(() => {
      if (taken <= 0 || !GRecord.reduceResItem(item, taken, false, true, false)) return;
      GRecord.addIaPut(this.id, requirement, taken);
      GConfig.emitEvent(GD.OnMessage.ChangeItem, item, -taken);
    });
    this.updateRes();
    if (this.putCount > 0) return;
    this.restoreInvincibility();
    if (this.checkComplete()) {
      this.open();
      return;
    }
    this.obj.releaseBattle();
    this.showSupply();
  }

  private open(): void {
    this.hide();
    this.obj.open();
  }

  private showSupply(): void {
    if (!this.lacking) return;
    const { type, id } = this.lacking;
    GViewTop.loadView(AD.CptName.ViewResSupply, null, (view) => view.initViewResSupply(type, id));
  }

  private restoreInvincibility(): void {
    if (this.invincible !== null) Hero.isInvincible = this.invincible;
    this.invincible = null;
  }

  // --- using

  onInteractClicked(): void {
    if (!this.isOK) return;
    this.interactFunc();
    if (!GRecord.isIaOpen(this.id)) {
      GRecord.setIaOpen(this.id, 1);
      GRecord.saveGameRecord();
      GConfig.emitEvent(GD.OnMessage.RefreshMainTask);
    }
    this.obj.interactEnd();
  }

  interactFunc(): void {
    runAction(this.obj.dbData, this.obj.node);
  }
}
