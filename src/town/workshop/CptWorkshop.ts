import { GMusic } from '../../base/audio/GMusic.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GameComponent } from '../../base/events/GameComponent.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { EngineEvent, engine, type Label, type Node, type ScrollView } from '../../engine/index.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import type { WorkPlaceState, WorkshopCoinAmount } from '../../record/shapes.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { createPart, type Part } from '../../screens/kit/index.ts';
import type { CptLockLine, CptUpfactory, CptWorkPlaceLock } from './CptLock.ts';
import type { CptPostman } from './CptPostman.ts';
import type { CptWorkHouse } from './CptWorkHouse.ts';
import type { CptWorkPlace } from './CptWorkPlace.ts';
import { type Coins, glooCoinAdd, glooCoinCompare, glooCoinSub, glooCointoString } from './glooCoin.ts';
import {
  atFactoryLevel,
  ENTRY_WALLET,
  factoryPrice,
  incomeAway,
  incomeOf,
  LINE_COUNT,
  lineOf,
  lineRow,
  lineY,
  PLACE_COUNT,
  placeRow,
  placeState,
  sumOf,
  TOP_FACTORY_LEVEL,
  WORKSHOPS,
} from './rules.ts';

const COURIER_COUNT = 100;
const COLLECTED_ICONS = 8;
/** When the clock has moved on by more milliseconds than this between two ticks, the page was hidden. */
const LONGEST_TICK = 10_000;

/**
 * Runs the scene "workshop", an idle game with a currency of its own: wallet and box, unlocking, income and saving. One
 * of the three workshops is on screen and pays through its couriers; the others pay into the box every second.
 */
export class CptWorkshop extends GameComponent {
  box!: Label;
  showGlooCoin!: Label;
  showCoinPerSec!: Label;
  workHouseName!: Label;
  workHouseLv!: Label;
  btLeft!: Node;
  btRight!: Node;
  /** Collected coins fly from the box to this icon. */
  walletIcon!: Node;
  scrollView!: ScrollView;
  /** The hall of each workshop. */
  workhouse!: Part<CptWorkHouse>[];
  workplace!: Part<CptWorkPlace>;
  poster!: Part<CptPostman>;
  workpalcelock!: Part<CptWorkPlaceLock>;
  workline!: Part<CptLockLine>;
  upfactory!: Part<CptUpfactory>;

  /** The wallet. */
  glooCoin: WorkshopCoinAmount = [...ENTRY_WALLET];
  /** The workshop on screen. */
  bgIndex = 0;
  readonly postmanPool: CptPostman[] = [];

  private boxCoin: WorkshopCoinAmount = [0, 0];
  // By workshop.
  private coinPerSec: WorkshopCoinAmount[] = [];
  private level: number[] = [];
  private workLineNumArr: number[] = [];
  private workPlaceNumArr: number[] = [];
  /** By place number; null for a locked one. */
  private workPlaceDataArr: (WorkPlaceState | null)[] = [];

  private hall!: CptWorkHouse;
  private lockWorkPlace: CptWorkPlaceLock | null = null;
  private lockWorkLine: CptLockLine | null = null;
  private lockUpfactory: CptUpfactory | null = null;
  /** Seconds towards the next payment of the workshops off screen. */
  private timer = 0;
  private isSaveDue = false;
  /** Until when the box was paid, by the game's clock. */
  private paidUntil = 0;

  /** The level of the workshop on screen. */
  get factoryLevel(): number {
    return this.level[this.bgIndex];
  }

  private get lineCount(): number {
    return this.workLineNumArr[this.bgIndex];
  }

  private get placeCount(): number {
    return this.workPlaceNumArr[this.bgIndex];
  }

  /** The number of the first locked place of the workshop on screen. */
  private get nextPlace(): number {
    return PLACE_COUNT * this.bgIndex + this.placeCount;
  }

  private placesOf(workshop: number): WorkPlaceState[] {
    const first = PLACE_COUNT * workshop;
    return this.workPlaceDataArr.slice(first, first + PLACE_COUNT).filter((state) => state !== null);
  }

  protected override start(): void {
    this.boxCoin = GRecord.getBoxCoin();
    this.level = GRecord.getWorkshopLv();
    this.workLineNumArr = GRecord.getWorklineNumArr();
    this.workPlaceNumArr = GRecord.getWorkplaceNumArr();
    this.workPlaceDataArr = GRecord.getWorkplaceDataArr();
    // Screens outlive a scene, and those that are still open belong to the battle.
    GViewTop.removeAllGameUI();
    GConfig.sceneOnStart(GD.View.ViewHeroList, []);

    this.buildHall();
    for (let count = 0; count < COURIER_COUNT; count++) {
      const courier = createPart(this.poster, this.hall.poster);
      courier.workshop = this;
      this.postmanPool.push(courier);
    }
    this.renewCoinPerSec();
    this.paidUntil = GRecord.getTimeTag();
    this.payTimeAway();
    this.showWallet();
    // A hidden page gets no more frames, and may be closed.
    engine.events.on(EngineEvent.Hidden, this.save, this);
  }

  protected override update(seconds: number): void {
    this.timer += seconds;
    if (this.timer < 1) return;
    this.timer -= 1;
    if (ServerTool.timestamp - this.paidUntil > LONGEST_TICK) this.payTimeAway();
    else this.paidUntil = ServerTool.timestamp;
    this.BoxGet(sumOf(this.coinPerSec.filter((_, workshop) => workshop !== this.bgIndex)));
  }

  protected override lateUpdate(): void {
    if (this.isSaveDue) this.save();
  }

  protected override onDestroy(): void {
    if (this.isSaveDue) this.save();
  }

  // --- coins

  private payTimeAway(): void {
    const { timestamp } = ServerTool;
    this.BoxGet(incomeAway(this.coinPerSec[0], timestamp - this.paidUntil));
    this.paidUntil = timestamp;
  }

  /** Adds to the box. */
  BoxGet(amount: Coins): void {
    this.setBox(glooCoinAdd(this.boxCoin, amount));
  }

  private setBox(amount: WorkshopCoinAmount): void {
    this.boxCoin = amount;
    this.box.text = glooCointoString(amount);
  }

  /** A courier has brought a product to the belt, at this x. */
  deliver(amount: Coins, x: number): void {
    this.BoxGet(amount);
    this.hall.showDelivery(x);
  }

  canPay(price: Coins): boolean {
    return glooCoinCompare(this.glooCoin, price);
  }

  /** Adds to the wallet, or takes from it. */
  glooCoinChange(amount: Coins, spend = false): void {
    this.glooCoin = (spend ? glooCoinSub : glooCoinAdd)(this.glooCoin, amount);
    this.showWallet();
    this.refreshLocks();
  }

  private showWallet(): void {
    this.showGlooCoin.text = glooCointoString(this.glooCoin);
  }

  /** Computes the income anew after a place has changed, and saves. */
  renewCoinPerSec(): void {
    this.coinPerSec = WORKSHOPS.map((workshop) => incomeOf(this.placesOf(workshop)));
    const income = glooCointoString(sumOf(this.coinPerSec));
    this.showCoinPerSec.text = DictManager.getFormatString('lb_workshop_income', income);
    this.saveAllWorkShop();
  }

  onClickCollect(): void {
    if (this.boxCoin[0] === 0) return;
    this.glooCoinChange(this.boxCoin);
    this.setBox([0, 0]);
    this.saveAllWorkShop();
    GMusic.playSE(GD.SoundName.GetRes);
    GViewTop.playDropAnimByIcon(
      'gloo_coin',
      COLLECTED_ICONS,
      this.box.node.worldPosition,
      this.walletIcon.worldPosition,
    );
  }

  // --- the workshop on screen

  onClickleft(): void {
    this.bgIndex--;
    this.buildHall();
  }

  onClickright(): void {
    this.bgIndex++;
    this.buildHall();
  }

  private buildHall(): void {
    const before = this.scrollView.content;
    this.workHouseName.text = DictManager.getString(`title_workshop_${this.bgIndex}`);
    this.workHouseLv.text = DictManager.getFormatString('lb_workshop_level', this.factoryLevel);
    this.hall = createPart(this.workhouse[this.bgIndex], this.scrollView.view);
    for (const courier of this.postmanPool) {
      courier.rest();
      courier.node.parent = this.hall.poster;
    }
    before?.destroy();
    this.lockWorkPlace = this.lockWorkLine = this.lockUpfactory = null;
    for (const state of this.placesOf(this.bgIndex)) this.addPlace(state);
    this.showProgress();
    this.scrollView.content = this.hall.node;
    this.scrollView.scrollToPercent({ y: 0 });
  }

  private addPlace(state: WorkPlaceState): void {
    const place = createPart(this.workplace, this.hall.workplace);
    place.node.position = GD.WorkPlacePos[state.index];
    place.workshop = this;
    place.data = state;
  }

  /** Shows what is open, and a lock on whatever can be opened next. */
  private showProgress(): void {
    const { bgIndex, factoryLevel, hall, lineCount, placeCount, nextPlace } = this;
    const hasAllPlaces = placeCount === PLACE_COUNT;
    hall.show(lineCount, placeCount);
    this.btLeft.active = bgIndex > 0;
    this.btRight.active = bgIndex < WORKSHOPS.length - 1 && (hasAllPlaces || factoryLevel > 1);

    if (!this.lockWorkLine && lineCount < LINE_COUNT) {
      this.lockWorkLine = createPart(this.workline, hall.workplace);
      const price = atFactoryLevel(lineRow(bgIndex, lineCount).ulCost, factoryLevel);
      this.lockWorkLine.init(this, price, { x: 0, y: lineY(lineCount) });
    }
    if (!this.lockWorkPlace && !hasAllPlaces && lineOf(placeRow(nextPlace)) < lineCount) {
      this.lockWorkPlace = createPart(this.workpalcelock, hall.workplace);
      const price = atFactoryLevel(placeRow(nextPlace).resStart, factoryLevel);
      this.lockWorkPlace.init(this, price, GD.WorkPlacePos[nextPlace]);
    }
    if (!this.lockUpfactory && hasAllPlaces) {
      this.lockUpfactory = createPart(this.upfactory, hall.workplace);
      this.lockUpfactory.init(this, factoryPrice(bgIndex, factoryLevel), { x: 0, y: lineY(LINE_COUNT) });
    }
    this.refreshLocks();
  }

  private refreshLocks(): void {
    const { bgIndex, lineCount, nextPlace } = this;
    const areLinesFull = lineCount === 0 || lineRow(bgIndex, lineCount - 1).workPlace.every((id) => id < nextPlace);
    this.lockWorkPlace?.refresh(true);
    this.lockWorkLine?.refresh(areLinesFull);
    this.lockUpfactory?.refresh(this.factoryLevel < TOP_FACTORY_LEVEL);
  }

  // --- unlocking; the locks' buttons are enabled only while the wallet covers their price

  onClickUnlockworkplace(): void {
    if (!this.lockWorkPlace) return;
    this.open(this.lockWorkPlace);
    this.lockWorkPlace = null;
    this.addPlace(this.openNextPlace());
    this.showProgress();
  }

  onClickUnlockLine(): void {
    if (!this.lockWorkLine) return;
    this.open(this.lockWorkLine);
    this.lockWorkLine = null;
    this.workLineNumArr[this.bgIndex]++;
    this.showProgress();
    this.scrollView.scrollToTop(0.5);
    this.saveAllWorkShop();
  }

  /** Starts the workshop over, one level higher. */
  onClickUpfactory(): void {
    if (!this.lockUpfactory) return;
    const { bgIndex } = this;
    this.glooCoinChange(this.lockUpfactory.price, true);
    this.level[bgIndex]++;
    this.workLineNumArr[bgIndex] = 1;
    this.workPlaceNumArr[bgIndex] = 0;
    this.workPlaceDataArr.fill(null, PLACE_COUNT * bgIndex, PLACE_COUNT * (bgIndex + 1));
    const { index } = this.openNextPlace();
    this.buildHall();
    this.hall.celebrate(GD.WorkPlacePos[index]);
    GMusic.playSE(GD.SoundName.Win);
  }

  private open({ price, node }: CptWorkPlaceLock | CptLockLine): void {
    this.glooCoinChange(price, true);
    this.hall.celebrate(node.position);
    GMusic.playSE(GD.SoundName.BuildUp);
    node.destroy();
  }

  private openNextPlace(): WorkPlaceState {
    const state = placeState(placeRow(this.nextPlace), { level: 1, grade: 0 }, this.factoryLevel);
    this.workPlaceDataArr[state.index] = state;
    this.workPlaceNumArr[this.bgIndex]++;
    return state;
  }

  // --- saving

  onClickQuit(): void {
    GMusic.playSE(GD.SoundName.Close);
    this.saveAllWorkShop();
    GViewTop.changeScene(AD.SceneName.Game);
  }

  /** Saves at the end of the frame, once: each of the twelve places of a hall asks for it when it starts. */
  private saveAllWorkShop(): void {
    this.isSaveDue = true;
  }

  private save(): void {
    this.isSaveDue = false;
    GRecord.setTimeTag();
    GRecord.setGlooCoin(this.glooCoin);
    GRecord.setCoinPerSec(this.coinPerSec);
    GRecord.setBoxCoin(this.boxCoin);
    GRecord.setWorkshopLv(this.level);
    GRecord.setWorklineNumArr(this.workLineNumArr);
    GRecord.setWorkplaceNumArr(this.workPlaceNumArr);
    GRecord.setWorkplaceDataArr(this.workPlaceDataArr);
    GRecord.saveGameRecord();
  }
}
