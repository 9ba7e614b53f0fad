import { Component, Layout, NodeEvent } from '../../engine/index.ts';

/** Makes its node fill the width that is left in its row. */
export class FillRow extends Component {
  protected override onEnable(): void {
    const row = this.node.parent;
    for (const event of [NodeEvent.Resized, NodeEvent.Children]) row?.on(event, this.fill, this);
    this.fill();
  }

  protected override onDisable(): void {
    this.node.parent?.events.clearTarget(this);
  }

  private fill(): void {
    const { node } = this;
    const row = node.parent;
    const layout = row?.getComponent(Layout);
    if (!row || !layout) return;
    const others = row.children.filter((child) => child !== node && child.active && child.isValid);
    const taken = others.reduce((sum, { width }) => sum + width + layout.spacingX, 0);
    node.width = Math.max(0, row.width - taken - layout.paddingLeft - layout.paddingRight);
  }
}
