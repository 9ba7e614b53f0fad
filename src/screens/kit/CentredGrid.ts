import { Layout, LayoutType } from '../../engine/index.ts';

/** A layout whose last row stands in the middle when it is not full. */
export class CentredGrid extends Layout {
  override arrange(): void {
    super.arrange();
    const { node, columns, spacingX } = this;
    const items = node.children.filter((child) => child.active && child.isValid);
    const rest = items.length % columns;
    if (this.type !== LayoutType.Grid || items.length < columns || !rest) return;
    const gap = items.slice(rest, columns).reduce((sum, { width }) => sum + width + spacingX, 0);
    for (const item of items.slice(-rest)) item.x += gap / 2;
  }
}
