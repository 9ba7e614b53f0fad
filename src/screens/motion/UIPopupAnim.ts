import { Component, stopTweens, tween } from '../../engine/index.ts';

/** Bounces its node at the start, and on every `play`. */
export class UIPopupAnim extends Component {
  protected override start(): void {
    this.play();
  }

  play(): void {
    const { node } = this;
    stopTweens(node);
    node.scale = 0.98;
    tween(node).to(0.1, { scale: 1.02 }).to(0.1, { scale: 0.98 }).to(0.1, { scale: 1 }).start();
  }
}
