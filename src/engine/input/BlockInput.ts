import { Component } from '../core/Component.ts';
import { type Touch, TouchPhase } from './Touch.ts';

const stop = (touch: Touch): void => touch.stop();

/** Keeps touches on its node from everything behind and above it. Below an inverted mask it has a hole. */
export class BlockInput extends Component {
  protected override onEnable(): void {
    this.node.on(TouchPhase.Start, stop, this);
  }

  protected override onDisable(): void {
    this.node.off(TouchPhase.Start, stop, this);
  }
}
