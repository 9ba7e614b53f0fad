import { Component } from '../../engine/index.ts';
import { visualRandomInt } from '../particles/visualRandom.ts';

/** Tilts its node by a new random angle each time it is enabled. */
export class RandomAngle extends Component {
  angleMin = -45;
  angleMax = 45;

  protected override onEnable(): void {
    this.node.angle = visualRandomInt(this.angleMin, this.angleMax);
  }
}
