import { DBManager } from '../../base/data/DBManager.ts';
import type { NewServerBountyData } from '../../base/tables/season.ts';
import { Component, type Label } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { TaskState } from '../../record/tasks/boardPages.ts';
import { TaskManager } from '../../record/tasks/TaskManager.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { showWay, stageOf } from '../../tasks/mainTask/showWay.ts';
import type { CptGoalRow } from '../goals/CptGoalRow.ts';
import { bountyStateOf } from './bountyRules.ts';

/** One bounty of the new-server event. */
export class CptNewServerBounty extends Component {
  row!: CptGoalRow;
  points!: Label;

  private bounty: NewServerBountyData | null = null;
  private claimAll = () => {};

  initBounty(bounty: NewServerBountyData, claimAll: () => void): void {
    this.bounty = bounty;
    this.claimAll = claimAll;
    const { id, taskId, count, param, progress, reward } = bounty;
    const kind = DBManager.getTaskData(taskId);
    const state = bountyStateOf(bounty);
    this.node.name = `bounty${id}`;
    this.points.text = `+${progress}`;
    this.row.show({
      text: kind ? TaskManager.getFormatTaskDesc(kind, count, param) : '',
      rewards: [reward],
      state,
      progress: { value: state === TaskState.Claimed ? count : GRecord.getNewServerBountyCount(id), goal: count },
    });
  }

  /** Opens the screen where the bounty is done, or else goes back to the map and looks at the place or the way. */
  onClickMove(): void {
    if (!this.bounty) return;
    const { jumpId } = this.bounty;
    const isUnlocked = GRecord.checkJump(jumpId);
    // Whoever has no burrow map is led to the free burrow, because the burrow screen has nothing to enter then.
    if (isUnlocked && stageOf(this.bounty).length === 0 && GRecord.JumpTo(jumpId)) return;
    if (!GViewTop.clearTheWay()) return;
    showWay(this.bounty);
    const hint = isUnlocked || jumpId < 0 ? null : DBManager.getJumpFunc(jumpId)?.toast;
    if (hint) GViewTop.showDictToast(hint);
  }

  onClickGet(): void {
    this.claimAll();
  }
}
