import { DictManager } from '../base/data/DictManager.ts';
import type { Button, Font, Label, Layout, Node } from '../engine/index.ts';
import { GameScreen } from './GameScreen.ts';

/** A dialog with a title and one or two buttons, whose texts the caller may change. */
export abstract class DialogScreen extends GameScreen {
  m_lbTitle!: Label;
  m_lyButton!: Layout;
  m_lbConfirm!: Label;
  m_ndBtnCancel!: Node;
  m_lbCancel!: Label;
  m_btnBlank!: Button;

  /** The key of the title that it opens with. */
  protected abstract readonly titleKey: string;

  protected override onLoad(): void {
    this.title = DictManager.getString(this.titleKey);
    this.confirmString = DictManager.getString('btn_ok');
    this.cancelString = DictManager.getString('btn_cancel');
  }

  set title(text: string) {
    this.m_lbTitle.text = text;
  }

  /** Null selects the system font. */
  set titleFont(font: Font | null) {
    this.m_lbTitle.font = font;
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

  /** Whether a tap beside the panel acts as a button: cancel if there is one, otherwise confirm. */
  set canClickBlank(can: boolean) {
    this.m_btnBlank.interactable = can;
  }

  /** Swaps the two buttons. */
  changeBtnPos(): void {
    this.m_lyButton.reversed = !this.m_lyButton.reversed;
  }

  abstract onClickConfirm(): void;
  abstract onClickCancel(): void;

  onClickBlank(): void {
    if (this.m_ndBtnCancel.active) this.onClickCancel();
    else this.onClickConfirm();
  }
}
