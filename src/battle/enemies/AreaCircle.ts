import { Component, type Sprite } from '../../engine/index.ts';

/** The radius of the prefab at scale 1. */
export const AREA_RADIUS = 50;

/** A warning in the shape of a sector. Its fill spreads to the rim; when the time is over it destroys itself. */
export class AreaCircle extends Component {
  spOut!: Sprite;
  spIn!: Sprite;
  time = 0;
  curTime = 0;

  /** The sector of `angle` degrees is centred on the direction of the node. */
  init(radius: number, angle: number, seconds: number): void {
    this.node.scale = radius / AREA_RADIUS;
    for (const sprite of [this.spOut, this.spIn]) {
      sprite.fillStart = -angle / 720;
      sprite.fillRange = angle / 360;
    }
    this.spIn.node.scale = 0;
    this.curTime = 0;
    this.time = seconds;
  }

  updateArea(seconds: number): void {
    this.curTime += seconds;
    if (this.curTime >= this.time) this.node.destroy();
    else this.spIn.node.scale = this.curTime / this.time;
  }

  protected override update(seconds: number): void {
    this.updateArea(seconds);
  }
}
