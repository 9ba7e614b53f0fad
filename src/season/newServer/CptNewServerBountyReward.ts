import { GD } from '../../base/define/GD.ts';
import type { NewServerBountyReward } from '../../base/tables/season.ts';
import type { CptChest } from '../../battle/chests/CptChest.ts';
import { Component, type Label } from '../../engine/index.ts';
import { bountyChestState } from '../../record/season/newServerRewards.ts';
import { GViewTop } from '../../screens/GViewTop.ts';

const ORDINARY_SCALE = 0.875;

/** A chest on the bar of bounty points. */
export class CptNewServerBountyReward extends Component {
  chest!: CptChest;
  points!: Label;

  private row: NewServerBountyReward | null = null;
  private openAll = () => {};

  initReward(row: NewServerBountyReward, isLast: boolean, openAll: () => void): void {
    this.row = row;
    this.openAll = openAll;
    this.node.name = `reward${row.id}`;
    this.chest.node.scale = isLast ? 1 : ORDINARY_SCALE;
    this.chest.state = bountyChestState(row);
    this.points.text = String(row.progress);
  }

  onClick(): void {
    if (!this.row) return;
    if (bountyChestState(this.row) === GD.ChestState.CanOpen) this.openAll();
    else GViewTop.showViewChestInfo(this.node, this.row.reward);
  }
}
