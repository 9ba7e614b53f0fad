import { Component, tween } from '../../engine/index.ts';

/** Pops up, stays for a moment, floats away and destroys its node. */
export class Banner extends Component {
  seconds = 1.6;

  protected override onLoad(): void {
    this.node.scale = 0;
  }

  protected override start(): void {
    const { node } = this;
    tween(node)
      .to(0.3, { scale: 1 }, 'backOut')
      .delay(this.seconds)
      .to(0.4, { y: node.y + 40, opacity: 0 })
      .call(() => node.destroy())
      .start();
  }
}
