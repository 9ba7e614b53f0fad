import { Component } from '../../engine/index.ts';

/** Spins its node without end, clockwise unless reversed. */
export class RotationAnim extends Component {
  /** Seconds for one turn. */
  speed = 5;
  reverse = false;

  protected override update(seconds: number): void {
    this.node.angle += ((this.reverse ? 360 : -360) * seconds) / this.speed;
  }
}
