import { Component } from '../core/Component.ts';
import { engine, type System } from '../core/Engine.ts';
import {
  apply,
  applyInverse,
  boundsOf,
  combine,
  invert,
  type Matrix,
  type Point,
  type Rect,
  radians,
} from '../core/geometry.ts';
import type { Node } from '../core/Node.ts';
import { screen } from './Screen.ts';

/** Has what is seen follow the cameras' nodes when these have come to rest in each frame. */
class Cameras implements System {
  readonly running = new Set<Camera>();
  /** What is drawn only as far as it is in sight. */
  readonly scenery = new Set<{ look(): void }>();

  arrange(): void {
    this.aim();
    for (const one of this.scenery) one.look();
  }

  aim(): void {
    for (const camera of this.running) camera.aim();
  }
}

/** @internal The cameras of the running game. */
export const cameras = (): Cameras => engine.system(Cameras);

/**
 * Shows the scene from where its own node stands: that place comes to the middle of the screen, turned and enlarged.
 * It changes how `target` and everything below it is seen, never where it is. What lies elsewhere in the scene, such as
 * the interface, is not moved.
 */
export class Camera extends Component {
  /** What it shows; the parent of its node unless set. */
  target: Node | null = null;

  /** How large things look; 2 is twice their size. */
  zoom = 1;

  /** Where on the screen a point of the world is seen, from the lower left corner of the visible part. */
  toScreen({ x, y }: Point): Point {
    return apply(this.sight, x, y);
  }

  /** The point of the world that is seen at a place of the screen. */
  toWorld({ x, y }: Point): Point {
    return applyInverse(this.sight, x, y);
  }

  /** The upright rectangle around the part of the world that is seen. */
  get view(): Rect {
    const { width, height } = engine.visibleSize;
    return boundsOf(invert(this.sight), 0, 0, width, height);
  }

  /** @internal Moves the picture; whole pixels keep neighbouring tiles together. */
  aim(): void {
    const { subject, sight } = this;
    if (!subject?.isValid) return;
    const density = screen?.density ?? 1;
    if (this.node.angle === 0) {
      sight.tx = Math.round(sight.tx * density) / density;
      sight.ty = Math.round(sight.ty * density) / density;
    }
    const above = subject.parent?.worldMatrix();
    subject.lens = above ? combine(invert(above), combine(sight, above)) : sight;
  }

  protected override onEnable(): void {
    cameras().running.add(this);
  }

  protected override onDisable(): void {
    cameras().running.delete(this);
  }

  private get subject(): Node | null {
    return this.target ?? this.node.parent;
  }

  /** The transform from the world to the screen. */
  private get sight(): Matrix {
    const { node, zoom } = this;
    const { width, height } = engine.visibleSize;
    const angle = radians(node.angle);
    const a = Math.cos(angle) * zoom;
    const b = -Math.sin(angle) * zoom;
    const { x, y } = node.worldPosition;
    return { a, b, c: -b, d: a, tx: width / 2 - a * x + b * y, ty: height / 2 - b * x - a * y };
  }
}
