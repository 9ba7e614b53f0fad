import { Component, tween } from '../../engine/index.ts';

/** Lets an arrow bob sideways. */
export class CptArrow extends Component {
  /** How far it goes, and the seconds there and back. */
  x = 10;
  time = 0.5;
  toLeft = true;

  protected override start(): void {
    const distance = this.toLeft ? -this.x : this.x;
    tween(this.node)
      .by(this.time / 2, { x: distance })
      .by(this.time / 2, { x: -distance })
      .repeatForever()
      .start();
  }
}
