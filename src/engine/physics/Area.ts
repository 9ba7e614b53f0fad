import { AABB, Circle, type Shape, Transform, testOverlap } from 'planck';
import type { Point } from '../core/geometry.ts';
import type { Collider } from './Collider.ts';
import type { GroupFilter } from './groups.ts';

const box = new AABB();
const first = new Transform();
const second = new Transform();

/** The part of the world that one collider covers, as sensors see it. */
export class Area {
  // The upright rectangle around it.
  left = 0;
  right = 0;
  bottom = 0;
  top = 0;

  isSensor = false;
  isStatic = false;
  category = 0;
  mask = 0;
  /** Its collider was switched off, or has left the world. */
  isGone = false;

  private shape!: Shape;
  /** Of a circle; 0 for any other shape. */
  private radius = 0;
  private x = 0;
  private y = 0;
  private angle = 0;
  // The same rectangle, counted from the body's origin.
  private reachLeft = 0;
  private reachRight = 0;
  private reachDown = 0;
  private reachUp = 0;

  constructor(
    readonly id: number,
    readonly collider: Collider,
  ) {}

  reshape(shape: Shape, { category, mask }: GroupFilter, isStatic: boolean): void {
    this.shape = shape;
    this.radius = shape instanceof Circle ? shape.getRadius() : 0;
    this.isSensor = this.collider.sensor;
    this.isStatic = isStatic;
    this.category = category;
    this.mask = mask;
    this.turn(this.angle);
  }

  /** Puts it where its body is; the angle is in radians. */
  place({ x, y }: Point, angle: number): void {
    if (angle !== this.angle) this.turn(angle);
    this.x = x;
    this.y = y;
    this.left = x + this.reachLeft;
    this.right = x + this.reachRight;
    this.bottom = y + this.reachDown;
    this.top = y + this.reachUp;
  }

  /** Whether one of the two is a sensor that would report the other. */
  senses(other: Area): boolean {
    return (
      (this.mask & other.category) !== 0 &&
      (this.isSensor || other.isSensor) &&
      !(this.isStatic && other.isStatic) &&
      this.collider.node !== other.collider.node
    );
  }

  overlaps(other: Area): boolean {
    if (this.radius === 0 || other.radius === 0) {
      return testOverlap(this.shape, 0, other.shape, 0, this.pose(first), other.pose(second));
    }
    const x = this.left + this.radius - (other.left + other.radius);
    const y = this.bottom + this.radius - (other.bottom + other.radius);
    return x * x + y * y <= (this.radius + other.radius) ** 2;
  }

  private pose(out: Transform): Transform {
    out.p.setNum(this.x, this.y);
    out.q.setAngle(this.angle);
    return out;
  }

  private turn(angle: number): void {
    this.angle = angle;
    first.p.setZero();
    first.q.setAngle(angle);
    this.shape.computeAABB(box, first, 0);
    this.reachLeft = box.lowerBound.x;
    this.reachRight = box.upperBound.x;
    this.reachDown = box.lowerBound.y;
    this.reachUp = box.upperBound.y;
  }
}
