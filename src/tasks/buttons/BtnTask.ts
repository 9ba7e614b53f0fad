import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { Node } from '../../engine/index.ts';
import { BOARD_PAGES, hasRewardWaiting } from '../../record/tasks/boardPages.ts';
import { CptButton } from '../../screens/buttons/CptButton.ts';
import { GViewTop } from '../../screens/GViewTop.ts';

const { OnMessage } = GD;

/** The events after which a task or a chest may be in another state. */
export const BOARD_EVENTS = [
  OnMessage.RefreshDailyTask,
  OnMessage.RefreshWeeklyTask,
  OnMessage.CompleteDailyTask,
  OnMessage.CompleteWeeklyTask,
  OnMessage.RefreshTaskGift,
  OnMessage.CompleteGiftDaily,
  OnMessage.CompleteGiftWeekly,
  OnMessage.DayChange,
] as const;

/** Opens the task board. It is marked while a task or a chest waits there. */
export class BtnTask extends CptButton {
  dot!: Node;

  protected override start(): void {
    for (const event of BOARD_EVENTS) this.subscribe(event, this.refreshRed);
    this.refreshRed();
  }

  private refreshRed(): void {
    this.dot.active = BOARD_PAGES.some(hasRewardWaiting);
  }

  override onClick(): void {
    GViewTop.loadView(AD.CptName.ViewTask);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    BtnTask: BtnTask;
  }
}
