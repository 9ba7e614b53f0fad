import type { Node } from '../core/Node.ts';
import { NodeEvent } from '../core/Transform.ts';
import { tracked } from '../core/tracked.ts';
import { Arranger, Turn } from './arrangement.ts';

/** How a layout places its children. */
export const LayoutType = { Horizontal: 'horizontal', Vertical: 'vertical', Grid: 'grid' } as const;
export type LayoutType = (typeof LayoutType)[keyof typeof LayoutType];

/**
 * Puts the active children of its node one after the other, in drawing order: in a row, in a column from the top, or in
 * rows from the top. A row leaves their heights alone, a column their places across.
 */
export class Layout extends Arranger {
  declare type: LayoutType;
  /** From right to left, or from the bottom to the top in a column. */
  declare reversed: boolean;
  /** Gives the node the length of its contents. */
  declare fit: boolean;
  /** Children in one row of a grid; 0 for as many as the width holds. */
  declare columns: number;
  declare spacingX: number;
  declare spacingY: number;
  declare paddingLeft: number;
  declare paddingRight: number;
  declare paddingTop: number;
  declare paddingBottom: number;

  static {
    tracked(Layout, {
      type: LayoutType.Horizontal,
      reversed: false,
      fit: false,
      columns: 0,
      spacingX: 0,
      spacingY: 0,
      paddingLeft: 0,
      paddingRight: 0,
      paddingTop: 0,
      paddingBottom: 0,
    });
  }

  readonly turn = Turn.Contents;

  protected override onEnable(): void {
    for (const event of EVENTS) this.node.on(event, this.change, this);
    super.onEnable();
  }

  protected override onDisable(): void {
    for (const event of EVENTS) this.node.off(event, this.change, this);
  }

  /** Places the children at once; it happens by itself before each picture if something has changed. */
  arrange(): void {
    this.node.sortChildren();
    const items = this.node.children.filter((child) => child.active && child.isValid);
    const rows = this.type === LayoutType.Grid ? this.breakIntoRows(items) : [items];
    if (this.fit) this.fitTo(rows);
    if (this.type === LayoutType.Vertical) this.placeColumn(items);
    else this.placeRows(rows);
  }

  private breakIntoRows(items: readonly Node[]): Node[][] {
    const { columns, spacingX } = this;
    const room = this.node.width - this.paddingLeft - this.paddingRight + TOLERANCE;
    const rows: Node[][] = [];
    let row: Node[] = [];
    let taken = 0;
    for (const item of items) {
      const full = columns > 0 ? row.length >= columns : taken + item.width > room;
      if (full && row.length > 0) {
        rows.push(row);
        row = [];
        taken = 0;
      }
      row.push(item);
      taken += item.width + spacingX;
    }
    if (row.length > 0) rows.push(row);
    return rows;
  }

  private fitTo(rows: readonly (readonly Node[])[]): void {
    const { node, type, spacingX, spacingY } = this;
    const across = this.paddingLeft + this.paddingRight;
    const upright = this.paddingTop + this.paddingBottom;
    const widest = Math.max(0, ...rows.map((row) => lengthOf(row.map(widthOf), spacingX)));
    if (type === LayoutType.Horizontal) node.width = widest + across;
    else if (type === LayoutType.Vertical) node.height = lengthOf(rows[0].map(heightOf), spacingY) + upright;
    else {
      const width = this.columns > 0 ? widest + across : node.width;
      node.setSize(width, lengthOf(rows.map(highestOf), spacingY) + upright);
    }
  }

  private placeColumn(items: readonly Node[]): void {
    const { rect } = this.node;
    const { reversed } = this;
    let edge = reversed ? rect.y + this.paddingBottom : rect.y + rect.height - this.paddingTop;
    for (const item of items) {
      const bottom = reversed ? edge : edge - item.height;
      item.y = bottom + item.anchorY * item.height;
      edge += (item.height + this.spacingY) * (reversed ? 1 : -1);
    }
  }

  private placeRows(rows: readonly (readonly Node[])[]): void {
    const { rect } = this.node;
    let top = rect.y + rect.height - this.paddingTop;
    for (const row of rows) {
      let edge = this.reversed ? rect.x + rect.width - this.paddingRight : rect.x + this.paddingLeft;
      for (const item of row) {
        const left = this.reversed ? edge - item.width : edge;
        const x = left + item.anchorX * item.width;
        if (this.type === LayoutType.Grid) item.setPosition(x, top - (1 - item.anchorY) * item.height);
        else item.x = x;
        edge += (item.width + this.spacingX) * (this.reversed ? -1 : 1);
      }
      top -= highestOf(row) + this.spacingY;
    }
  }
}

const EVENTS = [NodeEvent.Children, NodeEvent.Resized, NodeEvent.AnchorMoved];

/** Sums of widths that were made to fit exactly may come out a hair too wide. */
const TOLERANCE = 0.01;

const widthOf = (node: Node): number => node.width;
const heightOf = (node: Node): number => node.height;
const highestOf = (row: readonly Node[]): number => Math.max(0, ...row.map(heightOf));
const lengthOf = (lengths: readonly number[], spacing: number): number =>
  lengths.reduce((sum, length) => sum + length, 0) + Math.max(0, lengths.length - 1) * spacing;
