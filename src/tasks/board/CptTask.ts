import { DBManager } from '../../base/data/DBManager.ts';
import { Component, type Label, type Node, type ProgressBar } from '../../engine/index.ts';
import { type BoardTask, type TaskList, TaskState, taskStateOf } from '../../record/tasks/boardPages.ts';
import { TaskManager } from '../../record/tasks/TaskManager.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { showWay } from '../mainTask/showWay.ts';

/** A row of the task board. */
export class CptTask extends Component {
  text!: Label;
  points!: Label;
  bar!: ProgressBar;
  barLabel!: Label;
  /** The claim button, the go button and the claimed mark, by `TaskState`. */
  stateNodes: Node[] = [];

  private task: BoardTask | null = null;
  private claimAll = () => {};

  initTask(page: TaskList, task: BoardTask, claimAll: () => void): void {
    this.task = task;
    this.claimAll = claimAll;
    this.node.name = `task${task.id}`;
    const kind = DBManager.getTaskData(task.taskId);
    this.text.text = kind ? TaskManager.getFormatTaskDesc(kind, task.count, task.param) : '';
    this.points.text = `+${task.progress}`;

    const state = taskStateOf(page, task);
    const value = state === TaskState.Open ? page.counterOf(task) : task.count;
    this.bar.progress = value / task.count;
    this.barLabel.text = `${value}/${task.count}`;
    for (const [index, node] of this.stateNodes.entries()) node.active = index === state;
  }

  onClickGo(): void {
    if (!this.task) return;
    TaskManager.jumpTo(this.task.taskId);
    // The board may have been opened from another screen.
    if (GViewTop.clearTheWay()) showWay(this.task);
  }

  onClickClaim(): void {
    this.claimAll();
  }
}
