import { Component } from '../../engine/index.ts';
import { afterNextTouch } from './afterNextTouch.ts';

/** A finger that points at its parent node until the next touch ends. */
export class CptFinger extends Component {
  private stopWaiting = () => {};

  protected override start(): void {
    const { node } = this;
    this.stopWaiting = afterNextTouch(() => node.destroy());
    if (!node.parent) return;
    const { x, y, width, height } = node.parent.rect;
    node.setSize(width, height);
    node.setPosition(x + width / 2, y + height / 2);
  }

  protected override onDestroy(): void {
    this.stopWaiting();
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    CptFinger: CptFinger;
  }
}
