import { GMusic } from '../../base/audio/GMusic.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { OfflineAfkData } from '../../base/tables/town.ts';
import { ChestGroup } from '../../battle/chests/chestRoll.ts';
import { showHero } from '../../battle/heroes/showHero.ts';
import { Component, type Label, type Node, type Sprite } from '../../engine/index.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { OFFLINE_TIME } from '../../record/town/dispatch.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import type { CptCost } from '../../screens/resources/CptCost.ts';
import { buy, checkPrice } from '../../screens/resources/prices.ts';
import { ask } from '../../screens/top/systemDialogs.ts';
import { showEffect } from '../house/showEffect.ts';

export const CptOfflineAfkState = { empty: 0, working: 1, worked: 2, canUnlock: 3, locked: 4 } as const;
export type CptOfflineAfkState = (typeof CptOfflineAfkState)[keyof typeof CptOfflineAfkState];

const { empty, working, worked, canUnlock, locked } = CptOfflineAfkState;

const BALLOON_COLOURS = 5;
/** By `costType`. */
const CURRENCIES = [GD.ItemId.Coin, GD.ItemId.Diamond];
const EMPTY_OPACITY = 150;

const priceOf = ({ costType, newCost }: OfflineAfkData) => [
  { type: GD.ResType.Item, id: CURRENCIES[costType], count: newCost },
];

const announceChange = (): void => GConfig.emitEvent(GD.OnMessage.RefreshOfflineAfk);

/** The last minute counts as a whole one. */
function timeLeftText(seconds: number): string {
  const minutes = Math.max(1, Math.floor(seconds / 60));
  return DictManager.getFormatString('lb_hour_min', Math.floor(minutes / 60), minutes % 60);
}

/** One slot of the dispatch: a balloon that takes a hero on a trip and comes back with a chest. */
export class CptOfflineAfk extends Component {
  bgNode!: Node;
  heroParent!: Node;
  boxNode!: Node;
  addSpNode!: Node;
  waitLb!: Label;
  timeLb!: Label;
  addLb!: Label;
  price!: CptCost;
  /** The envelope and the basket, behind and in front of the hero. */
  envelope!: Sprite;
  basket!: Node;

  private index = 0;
  private row: OfflineAfkData | null = null;
  private heroId = -1;
  private state: CptOfflineAfkState = locked;

  get getState(): CptOfflineAfkState {
    return this.state;
  }

  /** Shows a slot as the record has it. */
  setCpt(index: number, row: OfflineAfkData): void {
    this.index = index;
    this.row = row;
    this.node.name = `slot${index}`;
    this.envelope.frame = `texture/ui/house/balloon_${index % BALLOON_COLOURS}`;
    this.showRider(GRecord.getOfflineAfkId(index));

    const state = this.readState();
    this.state = state;
    const hasBalloon = state === empty || state === working;
    for (const node of [this.envelope.node, this.basket]) node.active = hasBalloon;
    this.envelope.node.opacity = state === empty ? EMPTY_OPACITY : 255;
    this.bgNode.active = state !== locked && state !== working;
    this.boxNode.active = state === worked;
    this.waitLb.node.active = state === empty;
    this.timeLb.node.active = state === working;
    this.timeLb.text = timeLeftText(this.secondsLeft);

    const hasLevel = GRecord.getUserLv() >= row.level;
    this.addSpNode.active = state === canUnlock;
    this.addLb.node.active = state === canUnlock && !hasLevel;
    this.addLb.text = DictManager.getFormatString('lb_user_lv', row.level);
    this.price.node.active = state === canUnlock && hasLevel;
    this.price.cost = priceOf(row);
  }

  protected override onEnable(): void {
    this.schedule(this.checkTime, 1);
  }

  protected override onDisable(): void {
    this.unschedule(this.checkTime);
  }

  private get secondsLeft(): number {
    return Math.floor((GRecord.getOfflineAfkTime(this.index) + OFFLINE_TIME - ServerTool.timestamp) / 1000);
  }

  private readState(): CptOfflineAfkState {
    const lastOpen = GRecord.getOfflineAfkIndexMax();
    if (this.index > lastOpen) return this.index === lastOpen + 1 ? canUnlock : locked;
    if (this.heroId < 0) return empty;
    return this.secondsLeft > 0 ? working : worked;
  }

  private showRider(id: number): void {
    if (id === this.heroId) return;
    this.heroId = id;
    const hero = DBManager.getHeroData(id);
    if (hero) showHero(this.heroParent, hero);
    else this.heroParent.destroyChildren();
  }

  private checkTime(): void {
    this.timeLb.text = timeLeftText(this.secondsLeft);
    if (this.readState() !== this.state) announceChange();
  }

  onBtnClicked(): void {
    if (this.state === worked) {
      GMusic.playClick();
      this.openChest();
    } else if (this.state === canUnlock && this.row) {
      GMusic.playClick();
      this.offerUnlock(this.row);
    }
  }

  /**
   * The slot is emptied in the save that grants the chest, so neither a failed download nor closing the game loses it.
   * Either `taken` or `failed` is called, unless the screens are closed before it opens.
   */
  openChest(taken?: () => void, failed?: () => void): void {
    const { heroId } = this;
    GViewTop.loadView(
      AD.CptName.ViewChest,
      null,
      (chest) => {
        chest.initViewChest(ChestGroup.Dispatch);
        chest.spend = () => GRecord.removeHeroOfflineAfk(heroId);
        chest.onTaken = () => {
          announceChange();
          taken?.();
        };
      },
      failed,
    );
  }

  private offerUnlock(row: OfflineAfkData): void {
    const price = priceOf(row);
    const unlock = () => {
      if (!buy(price, GRecord.unlockNewOfflineAfk)) return;
      showEffect('eft_confetti', this.node);
      announceChange();
    };
    if (GRecord.getUserLv() < row.level) GViewTop.showDictToast('toast_user_lv_not_enough');
    else if (price[0].id === GD.ItemId.Coin) unlock();
    else if (checkPrice(price)) {
      ask((dialog) => {
        dialog.title = DictManager.getString('title_offline_unlock');
        dialog.tips = DictManager.getFormatString('lb_offline_unlock', row.newCost);
        dialog.setConfirmFunc(unlock);
      });
    }
  }
}
