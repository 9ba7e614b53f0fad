import { Component } from '../core/Component.ts';
import type { Point } from '../core/geometry.ts';
import { tracked } from '../core/tracked.ts';
import { RigidBody } from './RigidBody.ts';

/** What components of a colliding node may have; they are called after the step in which it happened. */
export interface ContactListener {
  onBeginContact?(other: Collider, own: Collider): void;
  onEndContact?(other: Collider, own: Collider): void;
}

/** The form of a collider in the world's units: a circle around the offset, or a polygon counted from it. */
export interface Outline {
  offset: Point;
  /** 0 for a polygon. */
  radius: number;
  /** Counter-clockwise; none for a circle. */
  corners: readonly Point[];
  /** The surface that it covers. */
  size: number;
}

/** A shape that touches others, on a node with a `RigidBody`. Switching it on touches anew whatever it overlaps. */
export abstract class Collider extends Component {
  /** Free for the game, to tell several colliders of a node apart. */
  tag = 0;

  /** Reports contacts but lets everything pass. */
  declare sensor: boolean;
  /** Weight per area: how little the body gives way to others. */
  declare density: number;
  /** The middle of the shape, from the node's origin. */
  declare offset: Readonly<Point>;

  static {
    tracked(Collider, { sensor: false, density: 1, offset: { x: 0, y: 0 } });
  }

  /** @internal Its form at the node's scale, which is never negative here. */
  abstract outline(scaleX: number, scaleY: number): Outline;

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

  outline(scaleX: number, scaleY: number): Outline {
    const radius = this.radius * Math.max(scaleX, scaleY);
    return { offset: scaled(this.offset, scaleX, scaleY), radius, corners: [], size: Math.PI * radius ** 2 };
  }
}

/** A rectangle. */
export class BoxCollider extends Collider {
  declare width: number;
  declare height: number;

  static {
    tracked(BoxCollider, { width: 100, height: 100 });
  }

  outline(scaleX: number, scaleY: number): Outline {
    return polygon(
      scaled(this.offset, scaleX, scaleY),
      UNIT_SQUARE.map((corner) => scaled(corner, this.width * scaleX, this.height * scaleY)),
    );
  }
}

/** A convex shape whose corners go round it in either direction, counted from the offset. */
export class PolygonCollider extends Collider {
  declare points: readonly Point[];

  static {
    tracked(PolygonCollider, { points: [] });
  }

  outline(scaleX: number, scaleY: number): Outline {
    return polygon(
      scaled(this.offset, scaleX, scaleY),
      this.points.map((corner) => scaled(corner, scaleX, scaleY)),
    );
  }
}

const UNIT_SQUARE: readonly Point[] = [
  { x: -0.5, y: -0.5 },
  { x: 0.5, y: -0.5 },
  { x: 0.5, y: 0.5 },
  { x: -0.5, y: 0.5 },
];

const scaled = ({ x, y }: Point, scaleX: number, scaleY: number): Point => ({ x: x * scaleX, y: y * scaleY });

function polygon(offset: Point, corners: Point[]): Outline {
  // The sum is negative when the corners go round clockwise.
  const size = corners.reduce((sum, { x, y }, i) => {
    const next = corners[(i + 1) % corners.length];
    return sum + (x * next.y - next.x * y) / 2;
  }, 0);
  return { offset, radius: 0, corners: size < 0 ? corners.reverse() : corners, size: Math.abs(size) };
}
