import { Component } from '../core/Component.ts';
import { stopTouch, TouchPhase } from './Touch.ts';

/** Keeps touches on its node from everything behind and above it. Below an inverted mask it has a hole. */
export class BlockInput extends Component {
  protected override onEnable(): void {
    this.node.on(TouchPhase.Start, stopTouch, this);
  }

  protected override onDisable(): void {
    this.node.off(TouchPhase.Start, stopTouch, this);
  }
}
