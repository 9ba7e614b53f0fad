import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import type { Button, Font, Label, Layout, Node, RichText } from '../../engine/index.ts';
import { GameScreen } from '../GameScreen.ts';

/** A dialog with a title, a text and one or two buttons. The caller sets its texts and the buttons' actions. */
export class ViewConfirm extends GameScreen {
  protected override readonly view = GD.View.ViewConfirm;

  m_lbTitle!: Label;
  m_ndTips!: Node;
  m_rtTips!: RichText;
  m_ndSV!: Node;
  m_ndContent!: Node;
  m_rtTips2!: RichText;
  m_lyButton!: Layout;
  m_lbConfirm!: Label;
  m_ndBtnCancel!: Node;
  m_lbCancel!: Label;
  m_ndAd!: Node;
  m_ndPanel!: Node;
  m_btnBlank!: Button;

  private m_bCloseView = true;
  private m_funcConfirm: () => void = JSTools.nullFunction;
  private m_funcConfirmBind: unknown = null;
  private m_funcCancel: () => void = JSTools.nullFunction;
  private m_textMaxHeight = 600;

  protected override onLoad(): void {
    this.title = DictManager.getString('lb_title_tip');
    this.confirmString = DictManager.getString('btn_ok');
    this.cancelString = DictManager.getString('btn_cancel');
  }

  // --- content

  set title(text: string) {
    this.m_lbTitle.text = text;
  }

  /** Null selects the system font. */
  set titleFont(font: Font | null) {
    this.m_lbTitle.font = font;
  }

  /** Rich text. */
  set tips(text: string) {
    this.m_rtTips.text = text;
    this.resize();
  }

  set tipsFont(font: Font | null) {
    this.m_rtTips.font = font;
    this.resize();
  }

  set tipsSize(size: number) {
    this.m_rtTips.size = size;
    this.resize();
  }

  set tipsHeight(lineHeight: number) {
    this.m_rtTips.lineHeight = lineHeight;
    this.resize();
  }

  set tipsAlign(align: RichText['align']) {
    this.m_rtTips.align = align;
  }

  get rtTips(): RichText {
    return this.m_rtTips;
  }

  set confirmString(text: string) {
    this.m_lbConfirm.text = text;
  }

  set cancelString(text: string) {
    this.m_lbCancel.text = text;
  }

  /** Without it there is only the confirm button. */
  set showCancel(shows: boolean) {
    this.m_ndBtnCancel.active = shows;
  }

  /** Marks the confirm button as one that shows an ad, for players who see any. */
  set ad(isAd: boolean) {
    if (isAd) this.m_ndAd.active = true;
  }

  /** Longer texts are scrolled. */
  set textMaxHeight(height: number) {
    this.m_textMaxHeight = height;
    this.resize();
  }

  // --- behaviour

  /** Whether a tap beside the panel acts as a button: cancel if there is one, otherwise confirm. */
  set canClickBlank(can: boolean) {
    this.m_btnBlank.interactable = can;
  }

  /** Whether it closes when the player confirms. */
  set closeView(closes: boolean) {
    this.m_bCloseView = closes;
  }

  set confirmFunc(action: () => void) {
    this.setConfirmFunc(action);
  }

  set cancelFunc(action: () => void) {
    this.m_funcCancel = action;
  }

  /** Sets the confirm action and its `this`. */
  setConfirmFunc(action: () => void, bind: unknown = null): void {
    this.m_funcConfirm = action;
    this.m_funcConfirmBind = bind;
  }

  /** Swaps the two buttons. */
  changeBtnPos(): void {
    this.m_lyButton.reversed = !this.m_lyButton.reversed;
  }

  /** Moves a text that is too long into the scroll view. The panel's height follows by its layout. */
  resize(): void {
    const scrolls = this.m_ndTips.height > this.m_textMaxHeight;
    this.m_ndTips.active = !scrolls;
    this.m_ndSV.active = scrolls;
    if (!scrolls) return;
    this.m_ndSV.height = this.m_textMaxHeight;
    this.m_rtTips2.text = this.m_rtTips.text;
  }

  // --- button handlers

  onClickConfirm(): void {
    if (this.m_bCloseView) this.node.destroy();
    this.m_funcConfirm.call(this.m_funcConfirmBind);
  }

  onClickCancel(): void {
    this.node.destroy();
    this.m_funcCancel();
  }

  onClickBlank(): void {
    if (this.m_ndBtnCancel.active) this.onClickCancel();
    else this.onClickConfirm();
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewConfirm: ViewConfirm;
  }
}
