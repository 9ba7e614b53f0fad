import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { Component, type Label, type RichText, type Sprite } from '../../engine/index.ts';
import type { Trait } from './traits.ts';

/** Explains one property or skill of an exclusive weapon. */
export class TraitCard extends Component {
  icon!: Sprite;
  title!: Label;
  effect!: RichText;

  show({ icon, title, effect }: Trait): void {
    VeskAssetManager.setSpriteFrameR(this.icon, icon);
    this.title.text = title;
    this.effect.text = effect;
  }
}
