import { Button, Sprite } from '../../engine/index.ts';

/** The colours of buttons, by their meaning. */
export const JellyColour = {
  /** The main action of a screen, and offers. */
  Honey: 'honey',
  /** Any other action. */
  Sky: 'sky',
  /** Something that cannot be undone. */
  Coral: 'coral',
  /** Goods and progress. */
  Teal: 'teal',
  Violet: 'violet',
  /** One of several that is not chosen. */
  Off: 'off',
  /** It cannot be used now. */
  Disabled: 'disabled',
} as const;
export type JellyColour = (typeof JellyColour)[keyof typeof JellyColour];

/** A button whose colour can change, and which can be disabled. */
export class JellyButton extends Button {
  private own: JellyColour = JellyColour.Honey;
  private usable = true;

  get colour(): JellyColour {
    return this.own;
  }

  set colour(value: JellyColour) {
    this.own = value;
    this.show();
  }

  /** Greys the button out and ignores taps. A button that explains its refusal uses the colour `Disabled` instead. */
  get disabled(): boolean {
    return !this.usable;
  }

  set disabled(value: boolean) {
    this.usable = !value;
    this.interactable = !value;
    this.show();
  }

  protected override onLoad(): void {
    this.show();
  }

  private show(): void {
    const sprite = this.node?.getComponent(Sprite);
    if (sprite) sprite.frame = `texture/ui/button_${this.usable ? this.own : JellyColour.Disabled}`;
  }
}
