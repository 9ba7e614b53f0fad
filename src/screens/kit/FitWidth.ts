import { Component, NodeEvent } from '../../engine/index.ts';

/** Scales its node down whenever a layout makes it wider than `maxWidth`. */
export class FitWidth extends Component {
  maxWidth = Number.POSITIVE_INFINITY;

  protected override onLoad(): void {
    this.node.on(NodeEvent.Resized, this.fit, this);
    this.fit();
  }

  private fit(): void {
    this.node.scale = Math.min(1, this.maxWidth / this.node.width);
  }
}
