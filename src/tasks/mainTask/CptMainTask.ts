import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { GMusic } from '../../base/audio/GMusic.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { TakeDataKey } from '../../base/host/TakeDataKey.ts';
import { VeskJsb } from '../../base/host/VeskJsb.ts';
import type { MainTaskData, MainTaskDetailData } from '../../base/tables/tasks.ts';
import { FIRST_TUTORIAL_MAP } from '../../battle/director/tutorialMaps.ts';
import { game } from '../../battle/running.ts';
import { type Label, type Node, type ProgressBar, type Sprite, tween } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { TaskManager } from '../../record/tasks/TaskManager.ts';
import { CptButton } from '../../screens/buttons/CptButton.ts';
import type { CptResBox } from '../../screens/resources/CptResBox.ts';
import { showWay } from './showWay.ts';

const { ItemId, OnMessage } = GD;

const FILL_SECONDS = 1;
/** The finger points at a reward that has waited this long. */
const FINGER_DELAY = 2.5;
const LEFT_BAR_ITEMS: readonly number[] = [ItemId.Meat, ItemId.Wood, ItemId.Crystal];

interface Progress {
  task: MainTaskData;
  goal: MainTaskDetailData;
  value: number;
}

/** Null when the current world and difficulty have no main task. */
function currentProgress(): Progress | null {
  const task = DBManager.getMainTaskData(GRecord.getMainTask()[0]);
  const goal = GRecord.getMainGoal();
  return task && goal ? { task, goal, value: GRecord.getMainTaskProgress() } : null;
}

/** The tracker of the main task on the heads-up display. A press claims the reward, or shows where to go. */
export class CptMainTask extends CptButton {
  text!: Label;
  icon!: Sprite;
  progressArea!: Node;
  bar!: ProgressBar;
  barLabel!: Label;
  rewardArea!: Node;
  rewardHolder!: Node;
  pointer!: Node;

  private shownGoal: MainTaskDetailData | null = null;
  private rewardBox: CptResBox | null = null;
  private needsRefresh = false;
  private isAnimating = false;

  protected override start(): void {
    const { RefreshMainTask, RefreshItem, AddLeftItemAnim, AddTopItemAnim, LanguageChange, MapChange } = OnMessage;
    for (const event of [RefreshMainTask, RefreshItem, AddLeftItemAnim, AddTopItemAnim, LanguageChange, MapChange]) {
      this.subscribe(event, this.requestRefresh);
    }
    this.refresh();
  }

  private requestRefresh(): void {
    if (game.curMap?.id === FIRST_TUTORIAL_MAP) return;
    if (this.node.active) this.needsRefresh = true;
    else this.refresh();
  }

  protected override update(): void {
    if (this.needsRefresh && !this.isAnimating) this.refresh();
  }

  private refresh(): void {
    this.needsRefresh = false;
    const progress = currentProgress();
    this.node.active = progress !== null;
    if (!progress) return;

    const { task, goal, value } = progress;
    const isNext = this.shownGoal !== null && this.shownGoal !== goal;
    const isJustReached = this.shownGoal === goal && value >= goal.count && !this.rewardArea.active;
    // Behind a screen the chime would only clash with that screen's own sounds.
    if (isJustReached && GConfig.curView === GD.View.ViewNull) GMusic.playSE(GD.SoundName.ResG);
    if (this.shownGoal !== goal) VeskAssetManager.setMainTaskIcon(this.icon, goal.icon);
    this.shownGoal = goal;
    this.text.text = TaskManager.getMainTaskDesc(goal);

    if (isNext && value > 0) this.fillUp(Math.min(value, goal.count), goal.count);
    else if (value >= goal.count) this.showReward(task);
    else this.showProgress(value, goal.count);
  }

  private showProgress(value: number, count: number): void {
    this.barLabel.text = `${value} /${count}`;
    this.bar.progress = value / count;
    this.progressArea.active = true;
    this.rewardArea.active = false;
  }

  /** A new task that has a head start shows it by filling its bar. */
  private fillUp(value: number, count: number): void {
    this.showProgress(value, count);
    this.bar.progress = 0;
    this.isAnimating = true;
    tween(this.bar)
      .to(FILL_SECONDS, { progress: value / count })
      .call(() => {
        this.isAnimating = false;
        this.refresh();
      })
      .start();
  }

  private showReward({ reward }: MainTaskData): void {
    this.progressArea.active = false;
    if (!this.rewardArea.active) {
      this.rewardArea.active = true;
      this.pointer.active = false;
      this.unschedule(this.showFinger);
      this.scheduleOnce(this.showFinger, FINGER_DELAY);
    }
    this.rewardBox ??= VeskAssetManager.getAndCreateCpt(AD.CptName.CptResBox, this.rewardHolder);
    if (!this.rewardBox) return;
    this.rewardBox.initRes(reward);
    this.rewardBox.canClick = false;
  }

  private showFinger(): void {
    this.pointer.active = true;
  }

  override onClick(): void {
    const progress = currentProgress();
    if (this.isAnimating || !progress) return;
    const { task, goal, value } = progress;
    if (value >= goal.count) this.claim(task);
    else showWay(goal);
  }

  private claim({ id, reward }: MainTaskData): void {
    const gains = GRecord.savingOnce(() => {
      // Items fly to their bars, and a new hero is introduced.
      const credited = GRecord.grant([reward], { save: false, toast: reward.type === GD.ResType.Hero });
      GRecord.completeMainTask();
      return credited;
    });
    for (const gain of gains.filter(({ type }) => type === GD.ResType.Item)) {
      if (LEFT_BAR_ITEMS.includes(gain.id)) GConfig.emitEvent(OnMessage.AddLeftItemAnim, gain.id);
      GConfig.emitEvent(OnMessage.AddTopItemAnim, gain.id, gain.count, this.node.worldPosition);
    }
    VeskJsb.takeDataStr(TakeDataKey.main_task2, String(id));
    this.refresh();
  }
}
