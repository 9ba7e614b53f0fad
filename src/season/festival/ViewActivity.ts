import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { ActBingoData, ActivityData } from '../../base/tables/season.ts';
import { error } from '../../base/utils/log.ts';
import { type Label, type Node, resetOnRestart } from '../../engine/index.ts';
import { countDays } from '../../record/calendar/countDays.ts';
import { GRecord } from '../../record/GRecord.ts';
import { RewardAdScreen } from '../../screens/ads/RewardAdScreen.ts';
import type { TabBar } from '../../screens/kit/index.ts';
import { endDayText, splitDay } from '../../screens/offers/seasonEnd.ts';
import { tell } from '../../screens/top/tell.ts';
import { MgrActivity } from '../activity/MgrActivity.ts';
import type { CptActGift } from './CptActGift.ts';
import type { CptGameBingo } from './CptGameBingo.ts';

const { ItemId, OnMessage } = GD;

const Tab = { Bingo: 0, Gift: 1 } as const;

/** The running festival: its bingo game and its gift. */
export class ViewActivity extends RewardAdScreen {
  /** Whether the player has been told, since the game started, that the festival ends soon. */
  static isChecked = false;

  protected override readonly view = GD.View.ViewActivity;

  tabs!: TabBar;
  pages: Node[] = [];
  dateLabel!: Label;
  dropLabel!: Label;
  bingo!: CptGameBingo;
  gift!: CptActGift;

  private shown: { activity: ActivityData; game: ActBingoData } | null = null;

  protected override get resBar(): readonly number[] | undefined {
    const activity = MgrActivity.getCurActivity();
    return activity ? [ItemId.Diamond, activity.itemId] : undefined;
  }

  protected override start(): void {
    const activity = MgrActivity.getCurActivity();
    if (!activity) {
      error('ActivityData is null!!!!!!!!!');
      this.node.destroy();
      return;
    }
    const game = DBManager.getActBingoData(activity.gameId);
    if (!game) {
      error('ActBingoData is null!!!!!!!!!', activity);
      return;
    }
    this.shown = { activity, game };
    this.tabs.onSelect = (tab) => this.onClickLabel(tab);
    this.subscribe(OnMessage.RefreshActRedTag, this.refreshTagRed);
    this.subscribe(OnMessage.DayChange, this.showToday);
    this.schedule(this.closeIfOver, 1);
    this.onClickLabel(Tab.Bingo);
    this.showToday();
  }

  private showToday(): void {
    if (!this.shown) return;
    const { activity, game } = this.shown;
    const today = GRecord.getDateTag();
    const isClosing = today >= activity.lastDay;
    this.dateLabel.text = endDayText(activity.endDay);
    this.dropLabel.text = DictManager.getFormatString('lb_act0_drop', GRecord.getActDropCount(), activity.dropCount);
    this.bingo.initGameBingo(game, activity.itemId, isClosing);
    const [gift] = activity.gift();
    if (gift) this.gift.initCptActGift(gift, 0);
    this.refreshTagRed();

    if (!isClosing || ViewActivity.isChecked) return;
    ViewActivity.isChecked = true;
    // A game that runs past the last day keeps its festival.
    const daysLeft = Math.max(1, countDays(today, activity.endDay) + 1);
    tell('lb_act_time_tip', DictManager.getFormatString('lb_act_time_content', daysLeft));
  }

  private refreshTagRed(): void {
    this.tabs.setDot(Tab.Bingo, MgrActivity.checkActGameCost() || MgrActivity.isDrawRewardDue());
    this.tabs.setDot(Tab.Gift, MgrActivity.checkActFreeGift());
  }

  private closeIfOver(): void {
    if (!MgrActivity.getCurActivity()) this.node.destroy();
  }

  onClickLabel(tab: number): void {
    this.tabs.selected = tab;
    for (const [index, page] of this.pages.entries()) page.active = index === tab;
  }

  onClickTip(): void {
    if (!this.shown) return;
    const { activity, game } = this.shown;
    const values = [...splitDay(activity.endDay), activity.dropCount, game.countGap, game.resetCount];
    tell('title_activity_tip_0', DictManager.getFormatString('lb_act0_info', ...values));
  }

  static {
    resetOnRestart(this);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewActivity: ViewActivity;
  }
}
