import { Box, Circle, Polygon, type Shape, Vec2 } from 'planck';
import { Component } from '../core/Component.ts';
import type { Point } from '../core/geometry.ts';
import { tracked } from '../core/tracked.ts';
import { RigidBody } from './RigidBody.ts';

/** What components of a colliding node may have; they are called after the step in which it happened. */
export interface ContactListener {
  onBeginContact?(other: Collider, own: Collider): void;
  onEndContact?(other: Collider, own: Collider): void;
}

/** A shape that touches others, on a node with a `RigidBody`. Switching it on touches anew whatever it overlaps. */
export abstract class Collider extends Component {
  /** Free for the game, to tell several colliders of a node apart. */
  tag = 0;

  /** Reports contacts but lets everything pass. */
  declare sensor: boolean;
  /** Weight per area: how little the body gives way to others. */
  declare density: number;
  declare friction: number;
  /** The middle of the shape, from the node's origin. */
  declare offset: Readonly<Point>;

  static {
    tracked(Collider, { sensor: false, density: 1, friction: 0, offset: { x: 0, y: 0 } });
  }

  /** @internal The shape in physics space, with the node's scale but never mirrored. */
  abstract shape(scaleX: number, scaleY: number): Shape;

  /** Has the body take the shape anew before its next step. */
  change(): void {
    const body = this.node?.getComponent(RigidBody);
    if (body) body.reshaped = true;
  }

  protected override onEnable(): void {
    this.change();
  }

  protected override onDisable(): void {
    this.change();
  }
}

/** A round shape; it stays round where its node is stretched. */
export class CircleCollider extends Collider {
  declare radius: number;

  static {
    tracked(CircleCollider, { radius: 50 });
  }

  shape(scaleX: number, scaleY: number): Shape {
    const { x, y } = this.offset;
    return new Circle(new Vec2(x * scaleX, y * scaleY), this.radius * Math.max(scaleX, scaleY));
  }
}

/** A rectangle. */
export class BoxCollider extends Collider {
  declare width: number;
  declare height: number;

  static {
    tracked(BoxCollider, { width: 100, height: 100 });
  }

  shape(scaleX: number, scaleY: number): Shape {
    const { x, y } = this.offset;
    return new Box((this.width * scaleX) / 2, (this.height * scaleY) / 2, new Vec2(x * scaleX, y * scaleY));
  }
}

/** A convex shape of at most twelve corners, counted from the offset. */
export class PolygonCollider extends Collider {
  declare points: readonly Point[];

  static {
    tracked(PolygonCollider, { points: [] });
  }

  shape(scaleX: number, scaleY: number): Shape {
    const { x, y } = this.offset;
    return new Polygon(this.points.map((corner) => new Vec2((corner.x + x) * scaleX, (corner.y + y) * scaleY)));
  }
}
