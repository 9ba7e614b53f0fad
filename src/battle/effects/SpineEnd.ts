import { CLIP_FINISHED, Component, Skeleton } from '../../engine/index.ts';

/** Ends an effect when the skeleton on its node, or the first one below it, has played its default clip. */
export class SpineEnd extends Component {
  defaultAnimation = 'play';
  hideOnEnd = false;
  destroyOnEnd = true;

  protected override onEnable(): void {
    this.getComponent(Skeleton)?.setAnimation(this.defaultAnimation);
  }

  protected override start(): void {
    this.node.getComponentInChildren(Skeleton)?.node.on(CLIP_FINISHED, this.onFinished, this);
  }

  private onFinished(clip: string): void {
    if (clip !== this.defaultAnimation) return;
    if (this.hideOnEnd) this.node.active = false;
    if (this.destroyOnEnd) this.node.destroy();
  }
}
