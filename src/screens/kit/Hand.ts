import { Component, resetOnRestart } from '../../engine/index.ts';
import { ViewLayers } from '../top/ViewLayers.ts';

/**
 * Shows its node only when the player can follow it: not behind a screen or while somebody speaks, and not beside a
 * hand that has come later.
 */
export class Hand extends Component {
  /** All hands that point at something, the latest last. */
  private static pointing: Hand[] = [];

  protected override onEnable(): void {
    Hand.pointing.push(this);
    this.node.opacity = 0;
  }

  protected override onDisable(): void {
    Hand.pointing = Hand.pointing.filter((hand) => hand !== this);
  }

  protected override lateUpdate(): void {
    this.node.opacity = Hand.pointing.findLast((hand) => hand.isFree) === this ? 255 : 0;
  }

  private get isFree(): boolean {
    const layers = ViewLayers.instance?.node;
    return !layers || this.node.isBelow(layers) || !ViewLayers.coversScene;
  }

  static {
    resetOnRestart(this);
  }
}
