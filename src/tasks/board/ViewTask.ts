import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { type Label, type Node, type ProgressBar, stopTweens, tween } from '../../engine/index.ts';
import {
  BOARD_PAGES,
  type BoardPage,
  claimFinishedTasks,
  DAILY_PAGE,
  hasRewardWaiting,
  sortedTasksOf,
  WEEKLY_PAGE,
} from '../../record/tasks/boardPages.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { type Part, showParts, type TabBar } from '../../screens/kit/index.ts';
import type { List } from '../../screens/lists/List.tsx';
import { BOARD_EVENTS } from '../buttons/BtnTask.ts';
import type { CptTask } from './CptTask.ts';
import type { CptTaskReward } from './CptTaskReward.ts';

const { ItemId, OnMessage } = GD;

const PAGE_TEXTS = [
  { title: 'title_task_d', note: 'lb_refresh_daily' },
  { title: 'title_task_w', note: 'lb_refresh_weekly' },
];
const SECONDS_PER_POINT = 0.08;
const SCROLL_SECONDS = 0.1;
const FLYING_MEDALS = 10;

/** The task board: daily and weekly tasks, whose activity points open chests. */
export class ViewTask extends GameScreen {
  protected override readonly view = GD.View.ViewTask;

  title!: Label;
  resetNote!: Label;
  tabs!: TabBar;
  /** The part of the scene that belongs to each page. */
  pageScenery: Node[] = [];
  bar!: ProgressBar;
  pointsLabel!: Label;
  /** As wide as the bar, with its origin at the left end. */
  chestTrack!: Node;
  chestPart!: Part<CptTaskReward>;
  list!: List<CptTask>;

  private page: BoardPage | null = null;
  private barValue = 0;
  private barMaximum = 1;

  protected override get resBar(): readonly number[] {
    return [ItemId.Coin, ItemId.PassPoint];
  }

  /** The points that the bar shows, which follow those of the page. */
  get shownPoints(): number {
    return this.barValue;
  }

  set shownPoints(points: number) {
    this.barValue = points;
    this.pointsLabel.text = String(Math.floor(points));
    this.bar.progress = Math.min(points / this.barMaximum, 1);
  }

  protected override start(): void {
    this.tabs.onSelect = (index) => this.changePage(index);
    for (const event of BOARD_EVENTS) this.subscribe(event, this.refresh);
    this.subscribe(OnMessage.CompleteDailyTask, () => this.flyMedals(DAILY_PAGE));
    this.subscribe(OnMessage.CompleteWeeklyTask, () => this.flyMedals(WEEKLY_PAGE));
    this.subscribe(OnMessage.DayChange, this.showTasks);
    this.changePage(0);
  }

  protected override onDestroy(): void {
    stopTweens(this);
  }

  private changePage(index: number): void {
    const page = BOARD_PAGES[index];
    if (page === this.page) return;
    this.page = page;
    this.title.text = DictManager.getString(PAGE_TEXTS[index].title);
    this.resetNote.text = DictManager.getString(PAGE_TEXTS[index].note);
    for (const [each, node] of this.pageScenery.entries()) node.active = each === index;
    this.barMaximum = page.chests().at(-1)?.progress ?? 1;
    this.shownPoints = page.points();
    this.showTasks();
    this.refresh();
    this.list.scrollTo(0, SCROLL_SECONDS);
  }

  /** Lists the finished tasks first. */
  private showTasks(): void {
    const { page } = this;
    if (page) this.list.show(sortedTasksOf(page), (row, task) => row.initTask(page, task, () => this.claimAll()));
  }

  private refresh(): void {
    const { page } = this;
    if (!page) return;
    for (const [index, each] of BOARD_PAGES.entries()) this.tabs.setDot(index, hasRewardWaiting(each));
    this.list.refresh();

    const chests = page.chests();
    showParts(this.chestPart, this.chestTrack, chests, (chest, row) => {
      chest.initTaskReward(page, row, row.group === chests.length - 1);
      chest.node.x = ((row.group + 1) / chests.length) * this.chestTrack.width;
    });

    stopTweens(this);
    const points = page.points();
    // Points only fall when a new day or week begins.
    if (points <= this.shownPoints) this.shownPoints = points;
    else
      tween<ViewTask>(this)
        .to((points - this.shownPoints) * SECONDS_PER_POINT, { shownPoints: points })
        .start();
  }

  private claimAll(): void {
    claimFinishedTasks();
    this.showTasks();
    this.list.scrollTo(0, SCROLL_SECONDS);
    GConfig.emitEvent(OnMessage.RefreshBenifitRed);
  }

  private flyMedals(page: BoardPage): void {
    if (page !== this.page) return;
    GViewTop.playDropAnim(AD.Path.TaskProgress, FLYING_MEDALS, undefined, this.pointsLabel.node.worldPosition);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewTask: ViewTask;
  }
}
