import { GMusic } from '../../base/audio/GMusic.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { WorkPlaceData } from '../../base/tables/town.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { HeroAnim } from '../../battle/heroes/HeroAnim.ts';
import { visualRandom, visualRandomInt } from '../../battle/particles/visualRandom.ts';
import {
  Animation,
  Component,
  instantiate,
  type Label,
  type Node,
  type Prefab,
  type Sprite,
  stopTweens,
  tween,
} from '../../engine/index.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import type { WorkPlaceState } from '../../record/shapes.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { createPart, type Part } from '../../screens/kit/index.ts';
import { CourierState } from './CptPostman.ts';
import type { CptWorkPlaceDetail } from './CptWorkPlaceDetail.ts';
import type { CptWorkshop } from './CptWorkshop.ts';
import type { Coins } from './glooCoin.ts';
import { PLACE_COUNT, placeRow, placeState, strikesPerUnit, upgradePriceOf } from './rules.ts';

/** The second of the worker's clip at which the blow lands. */
const BLOW_SECOND = 0.5;
/** The longest side of a product on its place, and of one that is carried. */
const PRODUCT_SIZE = { made: 76, carried: 52 };
/** Couriers set out so far in front of the place. */
const COURIER_OFFSET = 50;

/** Shows a product, centred on its node. They are weapons, whose pictures differ in size and hang on their grip. */
function showProduct(sprite: Sprite, { pdSf }: WorkPlaceData, size: number): void {
  const { node } = sprite;
  sprite.frame = AD.Path.GameHero + pdSf;
  node.setAnchor(0.5, 0.5);
  node.scale = size / Math.max(node.width, node.height);
}

/** A work place: its worker makes one product after the other and hands each to a courier. */
export class CptWorkPlace extends Component {
  picture!: Sprite;
  /** By workshop and grade. */
  pictures: readonly (readonly string[])[] = [];
  /** The product fills up over its silhouette. */
  weapon!: Sprite;
  weaponbg!: Sprite;
  bang!: Node;
  pow!: Node;
  /** The sparks of a strike. */
  fire!: Animation;
  workerSpot!: Node;
  lbLevel!: Label;
  upgradeEffect!: Prefab;
  advanceEffect!: Prefab;
  detailPanel!: Part<CptWorkPlaceDetail>;

  // Set before it starts. `data` is the record's own entry.
  declare workshop: CptWorkshop;
  declare data: WorkPlaceState;

  declare ownDBdata: WorkPlaceData;
  upgradePrice: Coins = [0, 0];

  /** Seconds and strikes of the running cycle. */
  private timer = 0;
  private strikesDone = 0;
  private worker: Animation | null = null;
  private detail: CptWorkPlaceDetail | null = null;

  private get strikeSeconds(): number {
    return this.data.unitTime / strikesPerUnit(this.ownDBdata);
  }

  protected override start(): void {
    this.ownDBdata = placeRow(this.data.index);
    for (const sprite of [this.weapon, this.weaponbg]) showProduct(sprite, this.ownDBdata, PRODUCT_SIZE.made);
    const model = this.ownDBdata.worker;
    const worker = MainHeroManager.createHeroMod({ model, modelPS: model }, this.workerSpot, 'ui');
    this.worker = worker?.getComponentInChildren(Animation) ?? null;
    this.dataRenew();
    this.swing();
  }

  protected override onDestroy(): void {
    CCTools.destroyNode(this.detail?.node);
  }

  // --- production

  protected override update(seconds: number): void {
    const strikes = strikesPerUnit(this.ownDBdata);
    this.timer += seconds;
    const due = Math.min(strikes, Math.floor(this.timer / this.strikeSeconds));
    if (due > this.strikesDone) {
      this.strikesDone = due;
      this.weapon.fillRange = due / strikes;
      this.strike();
    }
    if (this.timer < this.data.unitTime) return;
    this.timer = this.strikesDone = this.weapon.fillRange = 0;
    this.dispatch();
  }

  /** Plays the worker's clip from one blow to the next. */
  private swing(): void {
    const { worker } = this;
    if (!worker) return;
    worker.speed = worker.clips[HeroAnim.COLLECT2].seconds / this.strikeSeconds;
    worker.play(HeroAnim.COLLECT2, true, BLOW_SECOND);
  }

  private strike(): void {
    this.swing();
    this.fire.play('sparks');
    const isBang = visualRandom() < 0.5;
    const bubble = isBang ? this.bang : this.pow;
    const seconds = Math.min(0.5, this.strikeSeconds / 2);
    bubble.angle = isBang ? visualRandomInt(-30, 0) : visualRandomInt(-15, 15);
    stopTweens(bubble);
    tween(bubble).to(seconds, { scale: 1 }, 'quintOut').to(seconds, { scale: 0 }, 'quintIn').start();
  }

  /** Sends the finished product off. While all couriers are out, it is paid for at once. */
  private dispatch(): void {
    const { workshop, data, node } = this;
    const courier = workshop.postmanPool.find(({ state }) => state === CourierState.Idle);
    if (!courier) {
      workshop.BoxGet(data.unitPrice);
      return;
    }
    courier.node.setPosition(node.x, node.y - COURIER_OFFSET);
    courier.price = data.unitPrice;
    showProduct(courier.post, this.ownDBdata, PRODUCT_SIZE.carried);
    courier.startMove(GD.postPath[data.index % PLACE_COUNT]);
  }

  // --- levels and grades

  onClick(): void {
    CCTools.destroyNode(this.detail?.node);
    const layer = GViewTop.instance?.gameUI;
    if (!layer) return;
    this.detail = createPart(this.detailPanel, layer);
    this.detail.workPlace = this;
    this.detail.renew();
  }

  upgrade(): void {
    if (!this.workshop.canPay(this.upgradePrice)) {
      GViewTop.showDictToast('toast_workshop_coins');
      return;
    }
    this.workshop.glooCoinChange(this.upgradePrice, true);
    this.data.level++;
    this.dataRenew();
    this.celebrate(this.upgradeEffect, GD.SoundName.PutRes);
  }

  /** Starts the next grade at level 1, for free. */
  advance(): void {
    this.data.level = 1;
    this.data.grade++;
    this.dataRenew();
    this.celebrate(this.advanceEffect, GD.SoundName.LvUp);
  }

  private celebrate(effect: Prefab, sound: GD.SoundName): void {
    this.node.addChild(instantiate(effect)).y = this.weapon.node.y;
    GMusic.playSE(sound);
  }

  /** Brings prices, time and look up to the level and grade, and the workshop's income with them. */
  dataRenew(): void {
    const { data, ownDBdata, workshop } = this;
    Object.assign(data, placeState(ownDBdata, data, workshop.factoryLevel));
    this.upgradePrice = upgradePriceOf(ownDBdata, data, workshop.factoryLevel);
    this.picture.frame = this.pictures[workshop.bgIndex][data.grade];
    this.lbLevel.text = DictManager.getFormatString('lb_workshop_level', data.level);
    if (this.detail?.isValid) this.detail.renew();
    workshop.renewCoinPerSec();
  }
}
