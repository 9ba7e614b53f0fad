import { Component, tween } from '../../engine/index.ts';

/** A long name still fits between the buttons on both sides. */
const SCALE = 0.85;
const STAY_SECONDS = 1.6;

/** Pops up, stays for a moment, floats away and destroys its node. */
export class Banner extends Component {
  protected override onLoad(): void {
    this.node.scale = 0;
  }

  protected override start(): void {
    const { node } = this;
    tween(node)
      .to(0.3, { scale: SCALE }, 'backOut')
      .delay(STAY_SECONDS)
      .to(0.4, { y: node.y + 40, opacity: 0 })
      .call(() => node.destroy())
      .start();
  }
}
