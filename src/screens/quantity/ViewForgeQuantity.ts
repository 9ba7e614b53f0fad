import { GD } from '../../base/define/GD.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import type { Label, ProgressBar } from '../../engine/index.ts';
import { DialogScreen } from '../DialogScreen.ts';
import type { CptCost } from '../resources/CptCost.ts';

/** Asks how many of something the player wants. It spends nothing: the caller does that in `confirmFunc`. */
export class ViewForgeQuantity extends DialogScreen {
  protected override readonly view: GD.View = GD.View.ViewForgeQuantity;
  protected readonly titleKey = 'lb_forge_quantity';

  cptCost!: CptCost;
  m_lbNum!: Label;
  /** Shows the count as a share of the maximum. */
  bar!: ProgressBar;
  barText!: Label;

  maxNum = 0;
  curNum = 1;
  /** The price of one. */
  cost: readonly ResInfo[] = [];
  /** The items that the resource bars show meanwhile. */
  resInfo: readonly number[] = [];
  confirmFunc: (count: number) => void = JSTools.nullFunction;
  cancelFunc: () => void = JSTools.nullFunction;

  protected override get resBar(): readonly number[] {
    return this.resInfo;
  }

  protected override start(): void {
    this.updateNum();
  }

  onClickSub(): void {
    this.choose(this.curNum - 1);
  }

  onClickAdd(): void {
    this.choose(this.curNum + 1);
  }

  onClickMax(): void {
    this.choose(this.maxNum);
  }

  onClickConfirm(): void {
    this.closeThen(() => this.confirmFunc(this.curNum));
  }

  onClickCancel(): void {
    this.closeThen(this.cancelFunc);
  }

  private closeThen(action: () => void): void {
    if (!this.isValid) return;
    this.node.destroy();
    action();
  }

  private choose(count: number): void {
    this.curNum = Math.max(1, Math.min(count, this.maxNum));
    this.updateNum();
  }

  protected updateNum(): void {
    const { curNum, maxNum, cost, cptCost } = this;
    this.m_lbNum.text = String(curNum);
    this.bar.progress = curNum / Math.max(1, maxNum);
    this.barText.text = `${curNum}/${maxNum}`;
    cptCost.node.active = cost.length > 0;
    cptCost.cost = cost.map(({ type, id, count }) => ({ type, id, count: count * curNum }));
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewForgeQuantity: ViewForgeQuantity;
  }
}
