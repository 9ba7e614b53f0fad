import { Box, Circle, Polygon, type Shape, Vec2 } from 'planck';
import { Component } from '../core/Component.ts';
import type { Point } from '../core/geometry.ts';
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

  private onlySenses = false;
  private thickness = 1;
  private grip = 0;
  private left = 0;
  private bottom = 0;

  /** Reports contacts but lets everything pass. */
  get sensor(): boolean {
    return this.onlySenses;
  }

  set sensor(value: boolean) {
    this.onlySenses = value;
    this.reshape();
  }

  /** Weight per area: how little the body gives way to others. */
  get density(): number {
    return this.thickness;
  }

  set density(value: number) {
    this.thickness = value;
    this.reshape();
  }

  get friction(): number {
    return this.grip;
  }

  set friction(value: number) {
    this.grip = value;
    this.reshape();
  }

  /** The middle of the shape, from the node's origin. */
  get offset(): Point {
    return { x: this.left, y: this.bottom };
  }

  set offset({ x, y }: Point) {
    this.left = x;
    this.bottom = y;
    this.reshape();
  }

  /** @internal The shape in physics space, with the node's scale but never mirrored. */
  abstract shape(scaleX: number, scaleY: number): Shape;

  protected override onEnable(): void {
    this.reshape();
  }

  protected override onDisable(): void {
    this.reshape();
  }

  protected reshape(): void {
    const body = this.node?.getComponent(RigidBody);
    if (body) body.reshaped = true;
  }
}

export class CircleCollider extends Collider {
  private reach = 50;

  get radius(): number {
    return this.reach;
  }

  set radius(value: number) {
    this.reach = value;
    this.reshape();
  }

  shape(scaleX: number, scaleY: number): Shape {
    const { x, y } = this.offset;
    return new Circle(new Vec2(x * scaleX, y * scaleY), this.reach * Math.max(scaleX, scaleY));
  }
}

export class BoxCollider extends Collider {
  private wide = 100;
  private high = 100;

  get width(): number {
    return this.wide;
  }

  set width(value: number) {
    this.wide = value;
    this.reshape();
  }

  get height(): number {
    return this.high;
  }

  set height(value: number) {
    this.high = value;
    this.reshape();
  }

  shape(scaleX: number, scaleY: number): Shape {
    const { x, y } = this.offset;
    return new Box((this.wide * scaleX) / 2, (this.high * scaleY) / 2, new Vec2(x * scaleX, y * scaleY));
  }
}

/** A convex shape of at most twelve corners, counted from the offset. */
export class PolygonCollider extends Collider {
  private corners: readonly Point[] = [];

  get points(): readonly Point[] {
    return this.corners;
  }

  set points(value: readonly Point[]) {
    this.corners = value;
    this.reshape();
  }

  shape(scaleX: number, scaleY: number): Shape {
    const { x, y } = this.offset;
    return new Polygon(this.corners.map((corner) => new Vec2((corner.x + x) * scaleX, (corner.y + y) * scaleY)));
  }
}
