import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { ChCoinData } from '../../base/tables/challenges.ts';
import { Run, type RunContext } from '../../battle/director/Run.ts';
import { game } from '../../battle/running.ts';
import type { Label, Node } from '../../engine/index.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { pickTeam } from '../common/modeRoad.ts';
import { powerAdvice } from '../common/powerAdvice.ts';
import { showRewardBoxes } from '../common/rewardBoxes.ts';
import { checkTicket, ticketText } from '../common/tickets.ts';

type Level = Pick<ChCoinData, 'mazeId' | 'awards'>;

/** A ladder of levels that cost a ticket when won. A cleared level can be swept, which pays it without a run. */
export abstract class LadderScreen extends GameScreen {
  protected override readonly view = GD.View.ViewChCoin;
  protected abstract readonly mode: GD.ChallengeType;
  /** The key of the text that names a level. */
  protected abstract readonly levelText: string;

  levelLabel!: Label;
  power!: Label;
  tickets!: Label;
  awards!: Node;
  leftButton!: Node;
  rightButton!: Node;
  sweepButton!: Node;

  /** The level shown. */
  curId = 0;

  /** The number of cleared levels, which is also the id of the next. */
  protected abstract get cleared(): number;
  protected abstract levelOf(id: number): Level | null;

  /** The level that a run plays. */
  protected get playedId(): number {
    return this.curId;
  }

  protected override start(): void {
    this.curId = this.cleared;
    while (this.curId > 0 && !this.levelOf(this.curId)) this.curId--;
    this.subscribe(GD.OnMessage.RefreshItem, this.refreshTickets);
    this.subscribe(GD.OnMessage.DayChange, this.refreshTickets);
    this.refresh();
  }

  protected refresh(): void {
    const { curId } = this;
    const level = this.levelOf(curId);
    const isCleared = this.cleared > curId;
    this.levelLabel.text = DictManager.getFormatString(this.levelText, curId + 1);
    this.power.text = level ? powerAdvice(level.mazeId) : '';
    showRewardBoxes(this.awards, level?.awards ?? []);
    this.leftButton.active = curId > 0;
    this.rightButton.active = isCleared && this.levelOf(curId + 1) !== null;
    this.sweepButton.active = isCleared;
    this.refreshTickets();
  }

  private refreshTickets(): void {
    const challenge = DBManager.getChallengeData(this.mode);
    if (challenge) this.tickets.text = ticketText(challenge);
  }

  private checkTicket(): boolean {
    const challenge = DBManager.getChallengeData(this.mode);
    return challenge !== null && checkTicket(challenge);
  }

  onClickLeft(): void {
    this.curId--;
    this.refresh();
  }

  onClickRight(): void {
    this.curId++;
    this.refresh();
  }

  onClickStart(): void {
    const { playedId } = this;
    const level = this.levelOf(playedId);
    if (!level || !this.checkTicket()) return;
    pickTeam(this, GD.TeamId.All, () => {
      // A sweep may have taken the last ticket meanwhile.
      if (this.checkTicket()) game.enterMazeMap(level.mazeId, this.contextOf(playedId));
    });
  }

  private contextOf(level: number): RunContext {
    const ticket = DBManager.getChallengeData(this.mode)?.cid ?? -1;
    return {
      curChallenge: this.mode,
      curChId: level,
      ticket: { type: GD.ResType.Item, id: ticket, isForVictory: true },
    };
  }

  onClickSweep(): void {
    const { curId } = this;
    const level = this.levelOf(curId);
    if (level && curId < this.cleared && this.checkTicket()) {
      this.sweep(new Run(level.mazeId, { ...this.contextOf(curId), isSweep: true }));
    }
  }

  /** The settlement takes the ticket and pays. */
  protected sweep(run: Run): void {
    GViewTop.loadView(AD.CptName.ViewMazeWin, null, (settlement) => settlement.initViewMazeWin(0, run));
  }

  protected override onBack(): void {
    GViewTop.loadView(AD.CptName.ViewChallenge);
  }
}
