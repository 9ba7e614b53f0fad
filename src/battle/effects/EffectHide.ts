import { Component } from '../../engine/index.ts';
import { EffectManager } from './EffectManager.ts';

/** Hides its decorative node while effects are off. */
export class EffectHide extends Component {
  protected override onEnable(): void {
    this.applySwitch();
  }

  protected override start(): void {
    this.applySwitch();
  }

  private applySwitch(): void {
    if (!EffectManager.effSwitch) this.node.active = false;
  }
}
