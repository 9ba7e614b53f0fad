import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { CptChest } from '../../battle/chests/CptChest.ts';
import { Component, type Label } from '../../engine/index.ts';
import { showGains } from '../../record/resources/showGains.ts';
import { type BoardChest, type BoardPage, chestStateOf, openReadyChests } from '../../record/tasks/boardPages.ts';
import { GViewTop } from '../../screens/GViewTop.ts';

const SCALE = 0.875;
const LAST_SCALE = 1;

/** A chest on the activity bar. */
export class CptTaskReward extends Component {
  chest!: CptChest;
  threshold!: Label;

  private shown: { page: BoardPage; row: BoardChest } | null = null;

  initTaskReward(page: BoardPage, row: BoardChest, isLast: boolean): void {
    this.shown = { page, row };
    this.node.name = `reward${row.group}`;
    this.threshold.text = String(row.progress);
    this.chest.node.scale = isLast ? LAST_SCALE : SCALE;
    this.chest.state = chestStateOf(page, row);
  }

  onClick(): void {
    if (!this.shown) return;
    const { page, row } = this.shown;
    if (chestStateOf(page, row) === GD.ChestState.CanOpen) showGains(openReadyChests());
    else GViewTop.showViewChestInfo(this.node, row.reward);
    GConfig.emitEvent(GD.OnMessage.RefreshTaskGift);
  }
}
