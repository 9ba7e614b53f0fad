import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import type { Button, Font, Label, Layout, Node, ProgressBar } from '../../engine/index.ts';
import { GameScreen } from '../GameScreen.ts';
import type { CptCost } from '../resources/CptCost.ts';

/** Asks how many of something the player wants. It spends nothing: the caller does that in `confirmFunc`. */
export class ViewForgeQuantity extends GameScreen {
  protected override readonly view: GD.View = GD.View.ViewForgeQuantity;

  cptCost!: CptCost;
  m_ndBtnCancel!: Node;
  m_lbTitle!: Label;
  m_lbNum!: Label;
  m_lbConfirm!: Label;
  m_lbCancel!: Label;
  m_lyButton!: Layout;
  backdrop!: Button;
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

  set title(text: string) {
    this.m_lbTitle.text = text;
  }

  set titleFont(font: Font | null) {
    this.m_lbTitle.font = font;
  }

  set confirmString(text: string) {
    this.m_lbConfirm.text = text;
  }

  set cancelString(text: string) {
    this.m_lbCancel.text = text;
  }

  set showCancel(shows: boolean) {
    this.m_ndBtnCancel.active = shows;
  }

  set canClickBlank(can: boolean) {
    this.backdrop.interactable = can;
  }

  /** Swaps the two buttons. */
  changeBtnPos(): void {
    this.m_lyButton.reversed = !this.m_lyButton.reversed;
  }

  protected override onLoad(): void {
    this.title = DictManager.getString('lb_forge_quantity');
    this.confirmString = DictManager.getString('btn_ok');
    this.cancelString = DictManager.getString('btn_cancel');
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

  onClickBlank(): void {
    if (this.m_ndBtnCancel.active) this.onClickCancel();
    else this.onClickConfirm();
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
