import { Component } from '../../engine/index.ts';
import { EffectManager } from './EffectManager.ts';

/** Hides its decorative node while effects are off. */
export class EffectHide extends Component {
  /** The node stays active, because effects can be switched on while it is there or before it is used again. */
  protected override update(): void {
    this.node.opacity = EffectManager.effSwitch ? 255 : 0;
  }
}
