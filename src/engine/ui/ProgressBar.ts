import { Component } from '../core/Component.ts';
import { type Sprite, SpriteType } from '../render/Sprite.ts';

/** Shows a share of something: `bar` is filled, or becomes as wide, by as much. */
export class ProgressBar extends Component {
  /** The coloured part, as it looks when the bar is full. */
  bar: Sprite | null = null;

  private share = 1;
  private full = 0;

  /** From 0 to 1. */
  get progress(): number {
    return this.share;
  }

  set progress(value: number) {
    this.share = Math.min(1, Math.max(0, value));
    this.show();
  }

  protected override onLoad(): void {
    this.full = this.bar?.node.width ?? 0;
    this.show();
  }

  private show(): void {
    const { bar, share, full } = this;
    if (!bar || full === 0) return;
    if (bar.type === SpriteType.Filled) bar.fillRange = share;
    else bar.node.width = full * share;
  }
}
