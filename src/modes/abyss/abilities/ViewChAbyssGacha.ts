import { GMusic } from '../../../base/audio/GMusic.ts';
import { DBManager } from '../../../base/data/DBManager.ts';
import { DictManager } from '../../../base/data/DictManager.ts';
import { GD } from '../../../base/define/GD.ts';
import { GConfig } from '../../../base/events/GConfig.ts';
import { JSTools } from '../../../base/utils/JSTools.ts';
import type { ResInfo } from '../../../base/utils/rewardLists.ts';
import { game } from '../../../battle/running.ts';
import { instantiate, type Node, type Prefab } from '../../../engine/index.ts';
import { GRecord } from '../../../record/GRecord.ts';
import { GameScreen } from '../../../screens/GameScreen.ts';
import { GViewTop } from '../../../screens/GViewTop.ts';
import { createPart, type Part } from '../../../screens/kit/parts.ts';
import type { CptCost } from '../../../screens/resources/CptCost.ts';
import { ask } from '../../../screens/top/systemDialogs.ts';
import type { AbilityTotals } from '../AbilityTotals.ts';
import { isCleared } from '../floors.ts';
import { abilityOf, calcProp, rollAbility } from '../heldAbilities.ts';
import type { CptChAbilityItem } from './CptChAbilityItem.ts';
import { CARD_PITCH, Reel } from './Reel.ts';

const { ItemId, ResType, SoundName } = GD;

const CARDS = 4;
const WINDOW_CARD = 1;
/** What everybody gets on the first floor. */
const FIRST_ABILITY = 0;

/** Draws the ability of a floor on a reel: the first one for free, later ones for coins or a ticket. */
export class ViewChAbyssGacha extends GameScreen {
  protected override readonly view = GD.View.ViewChAbyssGacha;

  card!: Part<CptChAbilityItem>;
  strip!: Node;
  curAbility!: CptChAbilityItem;
  /** Stands in the current card before the floor's first draw. */
  unknown!: Node;
  totals!: AbilityTotals;
  cost!: CptCost;
  drawButton!: Node;
  skipButton!: Node;
  closeButton!: Node;
  pcEffect!: Prefab;
  effectPlace!: Node;

  private floor = 0;
  private paysWithTicket = false;
  private coinPrice = 0;
  /** From top to bottom. */
  private cards: CptChAbilityItem[] = [];
  /** Null while it stands still. */
  private reel: Reel | null = null;

  protected override get resBar(): readonly number[] {
    return [ItemId.AbGachaTicket, ItemId.AbGachaCoin];
  }

  override get isUnfinished(): boolean {
    return game.isMaze;
  }

  protected override get canClose(): boolean {
    return !this.reel;
  }

  private get price(): ResInfo {
    const [id, count] = this.paysWithTicket ? [ItemId.AbGachaTicket, 1] : [ItemId.AbGachaCoin, this.coinPrice];
    return { type: ResType.Item, id, count };
  }

  init(floor: number, paysWithTicket = false): void {
    this.floor = floor;
    this.paysWithTicket = paysWithTicket;
    this.coinPrice = DBManager.getChAbyssData(floor)?.coinBase ?? 0;
    const held = GRecord.getChAbility(floor);
    this.cards = Array.from({ length: CARDS }, (_, index) => {
      const card = createPart(this.card, this.strip);
      card.init(index === WINDOW_CARD && held >= 0 ? held : rollAbility());
      return card;
    });
    this.placeCards();
    this.showHeldAbility();
    if (held < 0 && this.checkFloor()) this.startGacha(floor === 0 ? FIRST_ABILITY : rollAbility());
  }

  /** A new week may have taken the floor while a screen was open. Then there is nothing to draw, and this one closes. */
  private checkFloor(): boolean {
    GRecord.changeDay();
    if (isCleared(this.floor)) return true;
    GViewTop.showDictToast('toast_abyss_new_week');
    this.onClickClose();
    return false;
  }

  private placeCards(): void {
    for (const [index, { node }] of this.cards.entries()) node.y = -CARD_PITCH * (index + 0.5);
  }

  private showHeldAbility(): void {
    const held = GRecord.getChAbility(this.floor);
    this.curAbility.init(held);
    this.unknown.active = held < 0;
    this.totals.refresh();
    this.cost.cost = [this.price];
    this.showButtons();
  }

  private showButtons(): void {
    this.drawButton.active = !this.reel;
    this.closeButton.active = !this.reel;
    this.skipButton.active = this.reel?.canSkip === true;
  }

  onClickGacha(): void {
    const { id, count } = this.price;
    if (!GRecord.checkResItem(id, count)) {
      GViewTop.itemNotEnough(id, count);
    } else if (abilityOf(this.floor)?.rare === GD.Rare.Orange) {
      ask((view) => {
        view.tips = DictManager.getString('lb_refresh_sure');
        view.isLoss = true;
        view.confirmFunc = () => this.redraw();
      });
    } else {
      this.redraw();
    }
  }

  private redraw(): void {
    if (this.reel || !this.isValid || !this.checkFloor()) return;
    const { id, count } = this.price;
    GRecord.savingOnce(() => {
      if (!GRecord.reduceResItem(id, count, false)) return;
      this.startGacha(rollAbility());
      this.coinPrice *= 2;
    });
  }

  /** The result is stored before the reel shows it, so closing the game changes nothing. */
  private startGacha(result: number): void {
    GRecord.setChAbility(this.floor, result);
    calcProp();
    GRecord.saveGameRecord();
    GConfig.emitEvent(GD.OnMessage.AbyssAbilityChange);
    this.reel = new Reel(JSTools.randomInt(200, 300) / 100, (isResult) => {
      GMusic.playSeWithProtect(SoundName.Slots);
      const [first, ...others] = this.cards;
      first.init(isResult ? result : rollAbility());
      this.cards = [...others, first];
      this.placeCards();
    });
    this.showButtons();
  }

  protected override update(seconds: number): void {
    const { reel } = this;
    if (!reel) return;
    reel.step(seconds);
    this.strip.y = reel.height;
    this.skipButton.active = reel.canSkip;
    if (!reel.hasStopped) return;
    this.reel = null;
    this.showHeldAbility();
    this.effectPlace.addChild(instantiate(this.pcEffect));
    GMusic.playSE(SoundName.Win);
  }

  onClickSkip(): void {
    this.reel?.skip();
  }

  onClickClose(): void {
    this.onClickBack();
  }

  /** After a won floor, the draw stands between its settlement and the way back. */
  protected override onClosed(): void {
    if (game.isMaze) game.exitMazeMap();
  }
}

declare module '../../../base/assets/Components.ts' {
  interface Components {
    ViewChAbyssGacha: ViewChAbyssGacha;
  }
}
