import { CCTools } from '../../base/utils/CCTools.ts';
import { Component, stopTweens } from '../../engine/index.ts';

/** Lets its node shrink and grow again while it is enabled. */
export class CptBreath extends Component {
  /** The share of its size that it shrinks to, and the seconds that takes. */
  scale = 0.9;
  time = 0.3;

  /** The node's scale when it was first enabled. */
  private m_iScale = 0;

  protected override onEnable(): void {
    this.m_iScale ||= this.node.scale;
    this.node.scale = this.m_iScale;
    CCTools.addActionBreathe(this.node, this.scale, this.time);
  }

  protected override onDisable(): void {
    stopTweens(this.node);
  }
}
