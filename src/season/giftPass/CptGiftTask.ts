import type { Label, Node } from '../../engine/index.ts';
import { CptTask } from '../../tasks/board/CptTask.ts';
import { claimGiftTask, type GiftTask, type GiftTaskList } from '../rules/giftTasks.ts';

/** A task of the gift pass. It pays pass points, and some also diamonds. */
export class CptGiftTask extends CptTask {
  diamonds!: Node;
  m_lbReward1!: Label;

  initGiftTask(list: GiftTaskList, task: GiftTask): void {
    this.initTask(list, task, () => claimGiftTask(list, task));
    this.diamonds.active = task.diamond > 0;
    this.m_lbReward1.text = String(task.diamond);
  }
}
