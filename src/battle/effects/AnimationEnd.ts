import { Animation, CLIP_FINISHED, Component } from '../../engine/index.ts';
import { EffectManager } from './EffectManager.ts';

/** Plays the first clip of its node's `Animation` each time it is enabled, and ends the effect with it. */
export class AnimationEnd extends Component {
  /** Returns the node to the effect pool, under the node's name. */
  hideOnEnd = false;
  destroyOnEnd = true;

  private animation: Animation | null = null;
  private clip = '';

  protected override onLoad(): void {
    this.animation = this.getComponent(Animation);
    this.clip = Object.keys(this.animation?.clips ?? {})[0] ?? '';
    this.node.on(CLIP_FINISHED, this.onFinished, this);
  }

  protected override onEnable(): void {
    this.animation?.play(this.clip);
  }

  private onFinished(): void {
    const { node } = this;
    if (this.hideOnEnd) EffectManager.putToPool(node.name, node);
    else if (this.destroyOnEnd) node.destroy();
  }
}
