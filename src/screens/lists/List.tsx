import { GD } from '../../base/define/GD.ts';
import {
  at,
  type Child,
  Component,
  type ListItem,
  type Node,
  NodeEvent,
  type NodeProps,
  RowPool,
  ScrollView,
} from '../../engine/index.ts';
import { ScrollArea } from '../kit/layout.tsx';
import { createPart, type Part } from '../kit/parts.ts';
import { GAP } from '../kit/style.ts';
import { layOutList, type VirtualLayoutConfig } from './layOutList.ts';

/** A scrolled list or grid of any length, of which only the visible rows exist. `listOf` puts one into a prefab. */
export class List<Row extends Component> extends Component {
  row!: Part<Row>;
  layout!: VirtualLayoutConfig;
  content!: Node;

  private items: ListItem<Row>[] = [];
  private fill: (row: Row, index: number) => void = () => {};
  private pool: RowPool<Row> | null = null;

  /**
   * Shows these entries and keeps the scroll position. Rows are reused, so `fill` must set everything that differs
   * between two entries; it runs whenever an entry comes into view.
   */
  show<Entry>(entries: readonly Entry[], fill: (row: Row, entry: Entry, index: number) => void): void {
    this.pool ??= new RowPool(
      this.content,
      this.node,
      () => createPart(this.row, this.content),
      (row, index) => this.fill(row, index),
    );
    this.fill = (row, index) => fill(row, entries[index], index);
    for (const surplus of this.items.slice(entries.length)) this.pool.release(surplus);
    const { size, rects } = layOutList(entries.length, this.layout);
    this.items = rects.map((rect, index) => ({ rect, cpt: this.items[index]?.cpt ?? null, show: false }));
    this.content.size = size;
    this.showVisibleRows();
  }

  /** Fills the visible rows anew. Each keeps its entry, so that none moves under the player's finger. */
  refresh(): void {
    for (const item of this.items) item.show = false;
    this.showVisibleRows();
  }

  /** Brings an entry to the start of the view, as far as the list can scroll. */
  scrollTo(index: number, seconds = 0): void {
    const [first, wanted] = [this.items[0]?.rect, this.items[index]?.rect];
    if (!first || !wanted) return;
    const offset = { x: wanted.x - first.x, y: first.y - wanted.y };
    this.getComponent(ScrollView)?.scrollToOffset(offset, seconds);
  }

  protected override onLoad(): void {
    this.node.on(NodeEvent.Scrolling, this.showVisibleRows, this);
    this.node.on(NodeEvent.Resized, this.showVisibleRows, this);
  }

  private showVisibleRows(): void {
    this.pool?.refresh(this.items);
  }
}

interface ListAreaProps extends NodeProps {
  width: number;
  height: number;
  grows?: 'down' | 'right';
  /** Rows side by side, across the direction in which the list grows. */
  across?: number;
  gap?: number;
  /** More components for the node of the scroll view. */
  beside?: Child;
}

/**
 * Declares a list for a screen's prefab. The rows are as large as the root of their prefab, which loads with the screen:
 *
 *     const tasks = listOf(taskRow);
 *     <ViewTask list={tasks.ref} /> … <tasks.Area width={620} height={700} />
 */
export function listOf<Row extends Component>(row: Part<Row>, name = 'list') {
  const Area = ({ grows = 'down', across = 1, gap = GAP.near, beside, ...place }: ListAreaProps) => {
    const { width, height } = row.prefab.root.props;
    if (typeof width !== 'number' || typeof height !== 'number') {
      throw new Error(`The root of "${row.prefab.path}" needs a width and a height to be the row of a list`);
    }
    const dir = grows === 'down' ? GD.Dir.Down : GD.Dir.Right;
    const layout = { dir, width, height, fixedRow: across, spacingX: gap, spacingY: gap };
    return (
      <ScrollArea
        name={name}
        content={`${name}_content`}
        grows={grows}
        {...place}
        beside={
          <>
            <List row={row} layout={layout} content={at(`${name}_content`)} />
            {beside}
          </>
        }
      />
    );
  };
  return { Area, ref: at<List<Row>>(name, List) };
}
