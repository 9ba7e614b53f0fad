import { Component, Layout, LayoutType, NodeEvent } from '../../engine/index.ts';

/** Makes a row as high as its highest child, or a column as wide as its widest one. */
export class FitAcross extends Component {
  protected override onEnable(): void {
    this.node.on(NodeEvent.Children, this.fit, this);
    this.fit();
  }

  protected override onDisable(): void {
    this.node.off(NodeEvent.Children, this.fit, this);
  }

  private fit(): void {
    const { node } = this;
    const shown = node.children.filter((child) => child.active && child.isValid);
    if (this.getComponent(Layout)?.type === LayoutType.Vertical) {
      node.width = Math.max(0, ...shown.map(({ width }) => width));
    } else {
      node.height = Math.max(0, ...shown.map(({ height }) => height));
    }
  }
}
