import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { type Label, type Node, type ProgressBar, type ScrollView, stopTweens, tween } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { showGains } from '../../record/resources/showGains.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { claimBounties, latestBountyDay, openBountyChests } from '../../record/season/newServerRewards.ts';
import { TaskManager } from '../../record/tasks/TaskManager.ts';
import { type Part, showParts } from '../../screens/kit/index.ts';
import type { List } from '../../screens/lists/List.tsx';
import { UNCOUNTED_BOUNTY_EVENTS } from '../buttons/BtnNewServerActivity.ts';
import { barFill, bountiesOfDay } from './bountyRules.ts';
import type { CptNewServerBounty } from './CptNewServerBounty.ts';
import type { CptNewServerBountyReward } from './CptNewServerBountyReward.ts';
import type { CptNewServerDay } from './CptNewServerDay.ts';
import { NewServerScreen } from './NewServerScreen.ts';

const { OnMessage } = GD;

const SECONDS_PER_POINT = 0.08;
const SCROLL_SECONDS = 0.1;
/** The tabs scroll by this many days. */
const HIDDEN_TABS = 3;

/** Seven days of bounties, whose points open the chests on a bar. */
export class ViewNewServerBounty extends NewServerScreen {
  protected override readonly view = GD.View.ViewTask;

  dayTabs: CptNewServerDay[] = [];
  tabScroller!: ScrollView;
  bar!: ProgressBar;
  pointsLabel!: Label;
  /** As wide as the bar, with its origin at the left end. */
  chestTrack!: Node;
  chestPart!: Part<CptNewServerBountyReward>;
  list!: List<CptNewServerBounty>;

  private day = -1;
  private shownPoints = 0;

  /** The points that the bar shows, which follow those of the record. */
  get progress(): number {
    return this.shownPoints;
  }

  set progress(points: number) {
    this.shownPoints = points;
    this.pointsLabel.text = String(Math.floor(points));
    const thresholds = rowsOf('NewServerBountyReward').map((chest) => chest.progress);
    this.bar.progress = barFill(points, thresholds);
  }

  protected override start(): void {
    for (const event of [OnMessage.RefreshNewServerBounty, ...UNCOUNTED_BOUNTY_EVENTS]) {
      this.subscribe(event, this.refresh);
    }
    GRecord.refreshNewServerBountyCount();
    const today = latestBountyDay();
    if (today < 0) return;
    this.tabScroller.scrollToPercent({ x: Math.max(0, today - HIDDEN_TABS) / HIDDEN_TABS });
    this.changeDay(today);
  }

  protected override onDestroy(): void {
    stopTweens(this);
  }

  changeDay(day: number): void {
    if (day === this.day) return;
    this.day = day;
    this.progress = TaskManager.getNewServerBountyProgress();
    this.showBounties();
    this.refresh();
    this.list.scrollTo(0, SCROLL_SECONDS);
  }

  /** Lists the finished bounties first. */
  private showBounties(): void {
    this.list.show(bountiesOfDay(this.day), (row, bounty) => row.initBounty(bounty, () => this.onClickGetAll()));
  }

  protected override refresh(): void {
    for (const tab of this.dayTabs) tab.refresh(this.day);
    this.list.refresh();
    const chests = rowsOf('NewServerBountyReward');
    showParts(this.chestPart, this.chestTrack, chests, (chest, row, index) => {
      chest.initReward(row, index === chests.length - 1, () => this.onClickGetAllReward());
      chest.node.x = ((index + 1) / chests.length) * this.chestTrack.width;
    });
    const progress = TaskManager.getNewServerBountyProgress();
    stopTweens(this);
    tween<ViewNewServerBounty>(this)
      .to((progress - this.progress) * SECONDS_PER_POINT, { progress })
      .start();
  }

  onClickDay(_toggle: unknown, day: string): void {
    this.changeDay(Number(day));
  }

  onClickGetAll(): void {
    this.showClaimed(claimBounties());
    this.list.scrollTo(0, SCROLL_SECONDS);
  }

  onClickGetAllReward(): void {
    this.showClaimed(openBountyChests());
  }

  private showClaimed(gains: readonly ResInfo[]): void {
    showGains(gains);
    this.showBounties();
    this.refresh();
    GConfig.emitEvent(OnMessage.RefreshNewServerBountyBtn);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewNewServerBounty: ViewNewServerBounty;
  }
}
