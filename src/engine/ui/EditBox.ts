import { Component } from '../core/Component.ts';
import { engine } from '../core/Engine.ts';
import { stopTouch, TouchPhase } from '../input/Touch.ts';
import type { Label } from '../text/Label.ts';
import { cssFont } from '../text/textWidth.ts';
import { layOver } from './overlay.ts';

const HINT_OPACITY = 140;
const COMPOSING = 229;

/** A line of text that the player writes. It is typed into a field of the page itself, laid over the node meanwhile. */
export class EditBox extends Component {
  /** Shows the text, or the placeholder. It should have a width of its own, which the field takes over. */
  label: Label | null = null;

  private written = '';
  private hint = '';
  private close: (() => void) | null = null;

  /** What stands in it, as it was typed. */
  get text(): string {
    return this.written;
  }

  set text(value: string) {
    this.written = value;
    this.show();
  }

  /** Stands there while there is no text. */
  get placeholder(): string {
    return this.hint;
  }

  set placeholder(value: string) {
    this.hint = value;
    this.show();
  }

  protected override onLoad(): void {
    this.show();
  }

  protected override onEnable(): void {
    this.node.on(TouchPhase.Start, stopTouch, this);
    this.node.on(TouchPhase.End, this.edit, this);
  }

  protected override onDisable(): void {
    this.node.events.clearTarget(this);
    this.commit();
  }

  private show(): void {
    const { label, written, hint } = this;
    if (!label) return;
    label.text = written || hint;
    label.node.opacity = written ? 255 : HINT_OPACITY;
  }

  private edit(): void {
    if (this.close) return;
    let field: HTMLInputElement | undefined;
    const remove = layOver(this.node, (document) => {
      field = this.makeField(document);
      return field;
    });
    if (!field) return;
    this.close = remove;
    if (this.label) this.label.node.active = false;
    field.focus();
  }

  private makeField(document: Document): HTMLInputElement {
    const { node, label } = this;
    const field = document.createElement('input');
    field.value = this.written;
    field.placeholder = this.hint;
    field.autocomplete = 'off';
    field.enterKeyHint = 'done';
    field.style.cssText = 'box-sizing:border-box;border:0;outline:0;background:none';
    if (label) {
      const inset = Math.max(0, label.node.boundingBox.x - node.rect.x);
      field.style.padding = `0 calc(${inset} * var(--unit))`;
      field.style.font = cssFont(label.font, label.size);
      field.style.fontSize = `calc(${label.size} * var(--unit))`;
      field.style.color = `#${label.color.toString(16).padStart(6, '0')}`;
      field.style.textAlign = label.align;
    }
    field.oninput = () => {
      this.written = field.value;
    };
    field.onkeydown = ({ key, isComposing, keyCode }) => {
      // While characters are composed, these keys choose among them; some browsers tell that by the code alone.
      if (isComposing || keyCode === COMPOSING) return;
      if (key === 'Enter' || key === 'Escape') this.commit();
    };
    field.onblur = () => this.commit();
    return field;
  }

  private commit(): void {
    const { close } = this;
    if (!close) return;
    this.close = null;
    close();
    // Some phones leave the page where they have moved it to make room for the keyboard.
    engine.platform.canvas?.ownerDocument.defaultView?.scrollTo(0, 0);
    if (this.label) this.label.node.active = true;
    this.show();
  }
}
