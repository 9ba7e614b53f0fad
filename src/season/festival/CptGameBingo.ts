import { GMusic } from '../../base/audio/GMusic.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GameComponent } from '../../base/events/GameComponent.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { ActBingoData } from '../../base/tables/season.ts';
import { error } from '../../base/utils/log.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import {
  Animation,
  instantiate,
  type Label,
  type Node,
  type Prefab,
  type ProgressBar,
  stopTweens,
  tween,
} from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { showGains } from '../../record/resources/showGains.ts';
import {
  CARD_COUNT,
  cardReward,
  type Draw,
  drawCard,
  getCurLotteryCount,
  isGet,
  LINES,
  lineReward,
  nextCost,
  PROGRESS_CLAIMED,
  refreshGameBingoData,
} from '../../record/season/bingo.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { type Part, showParts } from '../../screens/kit/index.ts';
import type { CptCost } from '../../screens/resources/CptCost.ts';
import { ask } from '../../screens/top/systemDialogs.ts';
import type { CptRewardSlot } from '../tracks/CptRewardSlot.ts';
import type { CptBingoGrid } from './CptBingoGrid.ts';

const { ItemId, OnMessage, ResType, SoundName } = GD;

const itemsOf = (id: number, count: number): ResInfo => ({ type: ResType.Item, id, count });

/** Deals a board unless the record has one that can be played on. */
function prepareBoard(game: ActBingoData): void {
  const [cards, tags] = [GRecord.getActBingoGrid(), GRecord.getActBingoReward()];
  const isWhole = cards.length === CARD_COUNT && tags.length === LINES.length;
  if (!isWhole && cards.length > 0) error('Bingo game data error!!!!!!!!!!', cards, tags);
  // A board stays full when the game is closed while its last card is shown.
  if (!isWhole || getCurLotteryCount() === CARD_COUNT) refreshGameBingoData(game);
}

/** The festival's bingo game. Every draw is saved before it is shown. */
export class CptGameBingo extends GameComponent {
  board!: Node;
  cardPart!: Part<CptBingoGrid>;
  effects!: Node;
  flipEffect!: Prefab;
  /** One of each for every entry of `LINES`. */
  lineSlots: CptRewardSlot[] = [];
  lineMarkers: Node[] = [];
  bar!: ProgressBar;
  barLabel!: Label;
  progressSlot!: CptRewardSlot;
  drawCost!: CptCost;
  freeReset!: Node;
  freeResetsLeft!: Label;
  paidReset!: Node;
  resetCost!: CptCost;

  private game!: ActBingoData;
  private itemId = 0;
  private isClosing = false;
  private cards: CptBingoGrid[] = [];
  /** Set while a draw is shown. */
  private releaseInput: (() => void) | null = null;

  /** On the closing days diamonds pay for a draw when the festival's item runs short. */
  initGameBingo(game: ActBingoData, itemId: number, isClosing: boolean): void {
    this.game = game;
    this.itemId = itemId;
    this.isClosing = isClosing;
    if (this.releaseInput) return;
    prepareBoard(game);
    this.refreshGameBingoUI();
  }

  protected override start(): void {
    this.subscribe(OnMessage.RefreshActRedTag, this.refreshBtnLottery);
    this.subscribe(OnMessage.RefreshItem, this.refreshBtnLottery);
  }

  protected override onDestroy(): void {
    stopTweens(this);
    this.releaseInput?.();
  }

  // --- what it shows

  private refreshGameBingoUI(): void {
    showParts(this.cardPart, this.board, GRecord.getActBingoGrid(), (card, value, cell) => {
      this.cards[cell] = card;
      card.initBingoGrid(cardReward(value), this.itemId, isGet(value));
    });
    this.refreshStanding();
  }

  /** Everything but the cards. */
  private refreshStanding(): void {
    for (const [line, tag] of GRecord.getActBingoReward().entries()) {
      this.lineSlots[line].show(lineReward(this.game, line), { isClaimed: isGet(tag) });
      this.lineMarkers[line].active = isGet(tag);
    }
    this.refreshBar();
    this.refreshBtnLottery();
    this.refreshBtnReset();
  }

  private refreshBar(): void {
    const { progress: needed, rewardSpe } = this.game;
    const draws = GRecord.getActProgress();
    const isClaimed = draws === PROGRESS_CLAIMED;
    const isClaimable = draws >= needed;
    const reached = isClaimed ? needed : Math.min(draws, needed);
    this.bar.progress = reached / needed;
    this.barLabel.text = `${reached} / ${needed}`;
    const onTap = isClaimable ? () => this.claimProgressReward() : undefined;
    this.progressSlot.show(rewardSpe, { isClaimed, isClaimable, onTap });
  }

  private get drawPrice(): ResInfo {
    const items = nextCost(this.game.costItem);
    const paysDiamonds = this.isClosing && !GRecord.checkResItem(this.itemId, items);
    return paysDiamonds ? itemsOf(ItemId.Diamond, nextCost(this.game.costDiamond)) : itemsOf(this.itemId, items);
  }

  private refreshBtnLottery(): void {
    this.drawCost.cost = [this.drawPrice];
  }

  private get freeResets(): number {
    return this.game.resetCount - GRecord.getActResetCount();
  }

  private refreshBtnReset(): void {
    this.freeReset.active = this.freeResets > 0;
    this.paidReset.active = !this.freeReset.active;
    this.freeResetsLeft.text = DictManager.getFormatString('lb_act0_reset_less', this.freeResets);
    this.resetCost.cost = [itemsOf(ItemId.Diamond, this.game.resetDiamond)];
  }

  // --- drawing

  onClickBtnLottery(): void {
    if (this.releaseInput) return;
    const { id, count } = this.drawPrice;
    const draw = GRecord.savingOnce(() => GRecord.reduceResItem(id, count, false) && drawCard(this.game));
    if (draw) this.runBingo(draw);
    else GViewTop.itemNotEnough(this.itemId);
  }

  private runBingo(draw: Draw): void {
    this.releaseInput = GViewTop.holdInput();
    this.cards[draw.cell].setStatus('card_flip');
    tween(this)
      .delay(0.2)
      .call(() => GMusic.playSE(SoundName.Buy))
      .delay(0.2)
      .call(() => this.revealCard(draw))
      .delay(0.1)
      .call(() => this.markLines(draw))
      .delay(draw.lines.length > 0 ? 0.6 : 0.1)
      .call(() => this.finishDraw(draw))
      .start();
  }

  private revealCard({ cell, prize }: Draw): void {
    const card = this.cards[cell];
    GConfig.emitEvent(OnMessage.AddTopItemAnim, prize.id, prize.count, this.board.worldPosition);
    // The late answer of an ad may have dealt a new board meanwhile.
    if (!isGet(GRecord.getActBingoGrid()[cell])) return;
    card.setStatus('card_open');
    this.effects.addChild(instantiate(this.flipEffect)).worldPosition = card.node.worldPosition;
  }

  private markLines({ lines }: Draw): void {
    for (const line of lines) {
      this.lineMarkers[line].active = true;
      this.lineMarkers[line].getComponent(Animation)?.play('line_show');
    }
    if (lines.length > 0) GMusic.playSE(SoundName.ResG);
  }

  private finishDraw({ lineGains }: Draw): void {
    this.releaseInput?.();
    this.releaseInput = null;
    showGains(lineGains);
    if (getCurLotteryCount() === CARD_COUNT) {
      this.resetBingo();
      return;
    }
    this.refreshStanding();
    GConfig.emitEvent(OnMessage.RefreshActRedTag);
  }

  private claimProgressReward(): void {
    GMusic.playClick();
    const gains = GRecord.savingOnce(() => {
      GRecord.setActProgress(PROGRESS_CLAIMED);
      return GRecord.grant([this.game.rewardSpe], { toast: false });
    });
    showGains(gains);
    this.refreshBar();
    GConfig.emitEvent(OnMessage.RefreshActRedTag);
  }

  // --- dealing again

  onClickBtnResetFree(): void {
    const spendFreeReset = () => {
      if (this.freeResets < 1) return false;
      GRecord.setActResetCount(GRecord.getActResetCount() + 1);
      return true;
    };
    this.confirmReset(() => GViewTop.showRewardAd(0, () => this.resetBingo(spendFreeReset)), { isAd: true });
  }

  onClickBtnReset(): void {
    const price = this.game.resetDiamond;
    // biome-ignore lint/plugin: `resetBingo` pays and deals in one save.
    const spendDiamonds = () => GRecord.reduceResItem(ItemId.Diamond, price, false);
    if (GRecord.checkResItem(ItemId.Diamond, price)) this.confirmReset(() => this.resetBingo(spendDiamonds));
    else GViewTop.itemNotEnough(ItemId.Diamond);
  }

  private confirmReset(reset: () => void, { isAd = false } = {}): void {
    ask((view) => {
      view.title = DictManager.getString('lb_act0_reset_title');
      view.tips = DictManager.getString('lb_act0_reset_tips');
      view.ad = isAd;
      view.confirmFunc = reset;
    });
  }

  /** Deals a new board if `pay` succeeds, and saves both at once. */
  private resetBingo(pay = () => true): void {
    if (!this.isValid) return;
    const isDealt = GRecord.savingOnce(() => {
      if (!pay()) return false;
      refreshGameBingoData(this.game);
      return true;
    });
    if (!isDealt) return;
    this.refreshGameBingoUI();
    GViewTop.showDictToast('lb_act0_reset_title');
    GConfig.emitEvent(OnMessage.RefreshActRedTag);
  }
}
