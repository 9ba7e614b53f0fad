import { Component, type Node, radians } from '../../engine/index.ts';

/** An arrow at the edge of the screen. It turns toward its target and bobs in that direction. */
export class UIFlag extends Component {
  rotateTarget: Node[] = [];
  tweenTarget!: Node;
  amplitude = 15;
  speed = 8;

  private direction = 0;
  private time = 0;

  /** In degrees; `offset` makes up for the way the arrow is drawn. */
  updateRotate(direction: number, offset: number): void {
    this.direction = direction;
    for (const node of this.rotateTarget) node.angle = direction + offset;
  }

  protected override update(seconds: number): void {
    this.time += seconds;
    const angle = radians(this.tweenTarget.angle + this.direction);
    const swing = this.amplitude * Math.sin(this.time * this.speed);
    this.tweenTarget.setPosition(Math.cos(angle) * swing, Math.sin(angle) * swing);
  }
}
