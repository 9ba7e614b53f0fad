import { type Component, type ListItem, type Node, NodeEvent, type Point, RowPool } from '../../engine/index.ts';
import { createPart, type Part } from '../../screens/kit/parts.ts';

/** Covers a badge with its arrow and tag. */
const SIZE = 180;

/** Copies of a part at given points of a scroll view, of which only the visible ones exist. */
export class VirtualRows<Row extends Component> {
  private readonly items: ListItem<Row>[];

  constructor(
    part: Part<Row>,
    parent: Node,
    view: Node,
    points: readonly Point[],
    fill: (row: Row, index: number) => void,
  ) {
    this.items = points.map(({ x, y }) => ({
      rect: { x: x - SIZE / 2, y: y - SIZE / 2, width: SIZE, height: SIZE },
      cpt: null,
      show: false,
    }));
    const pool = new RowPool(parent, view, () => createPart(part, parent), fill);
    const refresh = () => pool.refresh(this.items);
    for (const event of [NodeEvent.Scrolling, NodeEvent.Resized]) view.on(event, refresh, this);
    refresh();
  }

  /** The row at an index, while it is visible. */
  at(index: number): Row | null {
    return this.items[index]?.cpt ?? null;
  }
}
