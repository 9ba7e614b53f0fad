import { Component, type Node } from '../../engine/index.ts';

/** A warning in the shape of a rectangle. Its fill grows along it; when the time is over it destroys itself. */
export class AreaRect extends Component {
  nOut!: Node;
  nIn!: Node;
  time = 0;
  curTime = 0;

  init(width: number, height: number, seconds: number): void {
    this.nOut.setSize(width, height);
    this.nIn.setSize(0, height);
    this.curTime = 0;
    this.time = seconds;
  }

  updateArea(seconds: number): void {
    this.curTime += seconds;
    if (this.curTime >= this.time) this.node.destroy();
    else this.nIn.width = (this.curTime / this.time) * this.nOut.width;
  }

  protected override update(seconds: number): void {
    this.updateArea(seconds);
  }
}
