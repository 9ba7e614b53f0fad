import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { type Label, type Node, type ProgressBar, resetOnRestart } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GIFT_LEVEL_POINTS } from '../../record/season/giftLevels.ts';
import { sortedTasksOf } from '../../record/tasks/boardPages.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import type { TabBar } from '../../screens/kit/index.ts';
import type { List } from '../../screens/lists/List.tsx';
import { endDayText, splitDay } from '../../screens/offers/seasonEnd.ts';
import { tell } from '../../screens/top/tell.ts';
import { showEffect } from '../../town/house/showEffect.ts';
import { canGetTaskReward, GIFT_TASK_LISTS, hasFinishedTask } from '../rules/giftTasks.ts';
import { canGet, GIFT_PASS } from '../rules/rewardTracks.ts';
import { TrackPage } from '../tracks/TrackPage.ts';
import type { CptGiftTask } from './CptGiftTask.ts';
import { LEVEL_PRICE } from './ViewGiftQuantity.ts';

const { OnMessage } = GD;

const BOARD_EVENTS = [OnMessage.RefreshWeeklyTask, OnMessage.CompleteDailyTask, OnMessage.CompleteWeeklyTask] as const;
const CLAIM_EVENTS = [OnMessage.CompleteGiftDaily, OnMessage.CompleteGiftWeekly] as const;

/** The gift pass of a season: its levels, and the tasks whose points raise them. */
export class ViewGift extends TrackPage {
  protected override readonly view = GD.View.ViewGift;
  protected readonly tracks = GIFT_PASS;
  protected readonly unreachedToast = 'toast_gift_level';
  protected readonly redTagEvent = OnMessage.RefreshGiftRedTag;

  dateLabel!: Label;
  levelLabel!: Label;
  pointsBar!: ProgressBar;
  pointsLabel!: Label;
  levelArea!: Node;
  taskArea!: Node;
  taskTabs!: TabBar;
  taskList!: List<CptGiftTask>;
  switchLabel!: Label;
  switchDot!: Node;
  host!: Node;

  private showsTasks = false;

  /** Whether the warning of the season's end was considered in this run. */
  private static isChecked = false;

  protected override start(): void {
    const season = GRecord.getCurGiftDate();
    if (!season) {
      this.node.destroy();
      return;
    }
    super.start();
    this.dateLabel.text = endDayText(season.endDay);
    this.taskTabs.onSelect = () => {
      this.showTasks();
      this.taskList.scrollTo(0);
    };
    for (const event of CLAIM_EVENTS) this.subscribe(event, this.showTasks);
    for (const event of [...BOARD_EVENTS, ...CLAIM_EVENTS]) this.subscribe(event, this.refresh);
    for (const event of CLAIM_EVENTS) this.subscribe(event, () => showEffect('eft_confetti', this.host));
    this.subscribe(OnMessage.RefreshGiftRedTag, this.refreshDots);
    // The season may have just begun.
    GConfig.emitEvent(OnMessage.RefreshGiftRedTag);
    if (!ViewGift.isChecked) this.warnOfEnd(season.endDay, 'lb_gift_tip');
    ViewGift.isChecked = true;
  }

  override refresh(): void {
    const lastLevel = GIFT_PASS.levels().length;
    const level = GRecord.getGiftLevel();
    const points = level >= lastLevel ? GIFT_LEVEL_POINTS : GRecord.getGiftValue() % GIFT_LEVEL_POINTS;
    this.levelLabel.text = DictManager.getFormatString('hero_level', Math.min(level, lastLevel));
    this.pointsBar.progress = points / GIFT_LEVEL_POINTS;
    this.pointsLabel.text = `${points}/${GIFT_LEVEL_POINTS}`;

    this.levelArea.active = !this.showsTasks;
    this.taskArea.active = this.showsTasks;
    this.switchLabel.text = DictManager.getString(this.showsTasks ? 'title_reward' : 'title_task');
    if (this.showsTasks) this.taskList.refresh();
    else super.refresh();
    this.refreshDots();
  }

  /** Lists the finished tasks first. */
  private showTasks(): void {
    const list = GIFT_TASK_LISTS[this.taskTabs.selected];
    this.taskList.show(sortedTasksOf(list), (row, task) => row.initGiftTask(list, task));
  }

  private refreshDots(): void {
    this.switchDot.active = this.showsTasks ? canGet(GIFT_PASS) : canGetTaskReward();
    if (!this.showsTasks) return;
    for (const [tab, list] of GIFT_TASK_LISTS.entries()) this.taskTabs.setDot(tab, hasFinishedTask(list));
  }

  onSwitchBtnClicked(): void {
    this.showsTasks = !this.showsTasks;
    this.showTasks();
    this.refresh();
  }

  onBuyBtnClicked(): void {
    const level = GRecord.getGiftLevel();
    const remaining = GIFT_PASS.levels().length - level;
    if (remaining <= 0) {
      GViewTop.showDictToast('lb_level_max');
      return;
    }
    const affordable = Math.floor(GRecord.getResItemCount(GD.ItemId.Diamond) / LEVEL_PRICE);
    GViewTop.loadView(AD.CptName.ViewGiftQuantity, null, (view) =>
      view.initView(level, Math.min(affordable, remaining)),
    );
  }

  protected offerTrack(paidTrack: number): void {
    const season = GRecord.getCurGiftDate();
    if (!season) return;
    GViewTop.loadView(AD.CptName.ViewFundBuy, null, (view) => view.initViewFundBuyWithGiftData(season, paidTrack));
  }

  onTipBtnClicked(): void {
    const season = GRecord.getCurGiftDate();
    const levels = GIFT_PASS.levels().length;
    const text = season ? DictManager.getFormatString('lb_gift_info', ...splitDay(season.endDay), levels) : '';
    tell('title_gift_tip', text);
  }

  static {
    resetOnRestart(this);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewGift: ViewGift;
  }
}
