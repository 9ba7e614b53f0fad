import type { Component } from '../core/Component.ts';
import { boundsOf, combine, intersects, invert, type Rect } from '../core/geometry.ts';
import type { Node } from '../core/Node.ts';

/** One entry of a long list. */
export interface ListItem<Row extends Component> {
  /** Where it lies in the content's space; nowhere yet if null. */
  rect: Rect | null;
  /** The row that shows it while it can be seen. */
  cpt: Row | null;
  /** Whether it could be seen at the last pass; false has it bound again when it can be seen. */
  show: boolean;
}

/**
 * Shows those entries of a long list that can be seen, with a few rows that go from one entry to the next. Call
 * `refresh` when the content has moved, the view has another size or the entries have changed.
 */
export class RowPool<Row extends Component> {
  private readonly free: Row[] = [];

  constructor(
    private readonly content: Node,
    private readonly view: Node,
    /** Makes a row as a child of the content. */
    private readonly make: () => Row | null,
    /** Fills a row with the entry at a position, each time that one comes into view. */
    private readonly bind: (row: Row, index: number) => void,
  ) {}

  refresh(items: readonly ListItem<Row>[]): void {
    const { content, view } = this;
    if (!content.isValid || !view.isValid) return;
    const toContent = combine(invert(content.worldMatrix()), view.worldMatrix());
    const { x, y, width, height } = view.rect;
    const seen = boundsOf(toContent, x, y, width, height);
    // Rows that leave come first, so that those that arrive can use them.
    const arriving: number[] = [];
    for (let index = 0; index < items.length; index++) {
      const item = items[index];
      if (!item.rect || !intersects(item.rect, seen)) this.release(item);
      else if (!item.show) arriving.push(index);
    }
    for (const index of arriving) this.show(items[index], index);
    for (const { node } of this.free) if (node.isValid) node.active = false;
  }

  /** Takes the row of an entry that is not seen any more, or that leaves the list. The next `refresh` hides it. */
  release(item: ListItem<Row>): void {
    const { cpt } = item;
    if (item.show) item.show = false;
    if (!cpt) return;
    item.cpt = null;
    this.free.push(cpt);
  }

  private show(item: ListItem<Row>, index: number): void {
    const { x, y, width, height } = item.rect as Rect;
    const row = item.cpt?.isValid ? item.cpt : this.take();
    if (!row) return;
    item.show = true;
    item.cpt = row;
    row.node.setPosition(x + width / 2, y + height / 2);
    row.node.active = true;
    this.bind(row, index);
  }

  private take(): Row | null {
    let row = this.free.pop();
    while (row && !row.isValid) row = this.free.pop();
    return row ?? this.make();
  }
}
