import { EngineEvent, engine } from '../core/Engine.ts';
import type { Node } from '../core/Node.ts';
import { NodeEvent } from '../core/Transform.ts';
import { tracked } from '../core/tracked.ts';
import { Arranger, Turn } from './arrangement.ts';

/**
 * Keeps its node at fixed distances from the edges or the middle of its parent. A distance that is null is not kept; two
 * opposite ones stretch the node between them.
 */
export class Align extends Arranger {
  declare left: number | null;
  declare right: number | null;
  declare top: number | null;
  declare bottom: number | null;
  /** How far its middle lies to the right of the parent's. */
  declare middleX: number | null;
  /** How far its middle lies above the parent's. */
  declare middleY: number | null;
  /** Counts from where the device's notches and rounded corners end; for parents that fill the screen. */
  declare safe: boolean;

  static {
    tracked(Align, {
      left: null,
      right: null,
      top: null,
      bottom: null,
      middleX: null,
      middleY: null,
      safe: false,
    });
  }

  readonly turn = Turn.Edges;
  private around: Node | null = null;

  protected override onEnable(): void {
    const { node } = this;
    for (const event of [NodeEvent.Resized, NodeEvent.AnchorMoved]) node.on(event, this.change, this);
    node.on(NodeEvent.Adopted, this.lookAround, this);
    engine.events.on(EngineEvent.Resized, this.change, this);
    this.lookAround();
  }

  protected override onDisable(): void {
    this.node.events.clearTarget(this);
    this.around?.events.clearTarget(this);
    this.around = null;
    engine.events.off(EngineEvent.Resized, this.change, this);
  }

  /** Places the node at once; it happens by itself before each picture if something has changed. */
  arrange(): void {
    const { node, around, middleX, middleY } = this;
    if (!around) return;
    const outer = around.rect;
    const { left, right, top, bottom } = this.edges();
    if (left !== null && right !== null) node.width = outer.width - left - right;
    if (top !== null && bottom !== null) node.height = outer.height - top - bottom;

    const { width, height, anchorX, anchorY } = node;
    if (left !== null) node.x = outer.x + left + anchorX * width;
    else if (right !== null) node.x = outer.x + outer.width - right - (1 - anchorX) * width;
    else if (middleX !== null) node.x = outer.x + outer.width / 2 + middleX + (anchorX - 0.5) * width;
    if (bottom !== null) node.y = outer.y + bottom + anchorY * height;
    else if (top !== null) node.y = outer.y + outer.height - top - (1 - anchorY) * height;
    else if (middleY !== null) node.y = outer.y + outer.height / 2 + middleY + (anchorY - 0.5) * height;
  }

  private edges() {
    const { left, right, top, bottom, safe } = this;
    const covered = engine.safeArea;
    const from = (edge: number | null, inset: number) => (edge === null || !safe ? edge : edge + inset);
    return {
      left: from(left, covered.left),
      right: from(right, covered.right),
      top: from(top, covered.top),
      bottom: from(bottom, covered.bottom),
    };
  }

  private lookAround(): void {
    this.around?.events.clearTarget(this);
    this.around = this.node.parent;
    for (const event of [NodeEvent.Resized, NodeEvent.AnchorMoved]) this.around?.on(event, this.change, this);
    this.change();
  }
}
