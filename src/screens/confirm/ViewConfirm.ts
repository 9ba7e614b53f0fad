import { GD } from '../../base/define/GD.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import type { Font, Node, RichText } from '../../engine/index.ts';
import { DialogScreen } from '../DialogScreen.ts';
import { type JellyButton, JellyColour } from '../kit/JellyButton.ts';

/** A dialog with a title, a text and one or two buttons. The caller sets its texts and the buttons' actions. */
export class ViewConfirm extends DialogScreen {
  protected override readonly view = GD.View.ViewConfirm;
  protected readonly titleKey = 'lb_title_tip';

  m_ndTips!: Node;
  m_rtTips!: RichText;
  m_ndSV!: Node;
  m_ndContent!: Node;
  m_rtTips2!: RichText;
  m_ndAd!: Node;
  m_ndPanel!: Node;
  confirmButton!: JellyButton;

  private m_bCloseView = true;
  private m_funcConfirm: () => void = JSTools.nullFunction;
  private m_funcConfirmBind: unknown = null;
  private m_funcCancel: () => void = JSTools.nullFunction;
  private m_textMaxHeight = 600;

  // --- content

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

  /** Marks the confirm button as one that shows an ad, for players who see any. */
  set ad(isAd: boolean) {
    if (isAd) this.m_ndAd.active = true;
  }

  /** Whether the player loses something by confirming. The button is red then. */
  set isLoss(isLoss: boolean) {
    this.confirmButton.colour = isLoss ? JellyColour.Coral : JellyColour.Honey;
  }

  /** Longer texts are scrolled. */
  set textMaxHeight(height: number) {
    this.m_textMaxHeight = height;
    this.resize();
  }

  // --- behaviour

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
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewConfirm: ViewConfirm;
  }
}
