import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { Component, type Label, type Node, type ProgressBar } from '../../engine/index.ts';
import type { TaskState } from '../../record/tasks/boardPages.ts';
import { showGoods } from '../../screens/offers/showGoods.ts';

export interface Goal {
  text: string;
  rewards: readonly ResInfo[];
  state: TaskState | 'locked';
  /** Without it there is no bar. */
  progress?: { value: number; goal: number; format?: (amount: number) => string };
}

const TEXT_Y_ABOVE_BAR = 26;

/** A row with something to reach, its rewards, and the one control that fits its state. */
export class CptGoalRow extends Component {
  text!: Label;
  goods!: Node;
  bar!: ProgressBar;
  barLabel!: Label;
  /** The claim button, the go button and the claimed mark, by `TaskState`. */
  controls: Node[] = [];
  lock!: Node;

  show({ text, rewards, state, progress }: Goal): void {
    this.text.text = text;
    this.text.node.y = progress ? TEXT_Y_ABOVE_BAR : 0;
    showGoods(this.goods, rewards);
    for (const [index, control] of this.controls.entries()) control.active = index === state;
    this.lock.active = state === 'locked';
    this.bar.node.active = progress !== undefined;
    if (!progress) return;
    const reached = Math.min(progress.value, progress.goal);
    this.bar.progress = progress.goal > 0 ? reached / progress.goal : 1;
    this.barLabel.text = [reached, progress.goal].map(progress.format ?? String).join('/');
  }
}
