import type { Point } from '../core/geometry.ts';
import type { Collider, Outline } from './Collider.ts';
import type { Contact } from './Contacts.ts';
import type { GroupFilter } from './groups.ts';
import type { SimulatedBody } from './SimulatedBody.ts';

/** A corner of a polygon, with the outward normal of the side that begins there. */
export interface Side extends Point {
  normalX: number;
  normalY: number;
}

/** The part of the world that one collider covers: a circle or a convex polygon. */
export class Area {
  // The upright rectangle around it.
  left = 0;
  right = 0;
  bottom = 0;
  top = 0;

  /** The centre of a circle, or the point from which the sides of a polygon are counted. */
  x = 0;
  y = 0;
  /** 0 for a polygon. */
  radius = 0;
  /** Counter-clockwise; none for a circle. */
  sides: readonly Side[] = [];

  isSensor = false;
  category = 0;
  mask = 0;
  /** Its collider was switched off, or has left the world. */
  isGone = false;
  /** Its contacts with older areas. */
  readonly contacts: Contact[] = [];

  private outline!: Outline;
  private angle = 0;
  // The point above, counted from the body's origin, and the rectangle, counted from that point.
  private offsetX = 0;
  private offsetY = 0;
  private reachLeft = 0;
  private reachRight = 0;
  private reachDown = 0;
  private reachUp = 0;

  /** Newer areas have higher ids. */
  constructor(
    readonly id: number,
    readonly collider: Collider,
    readonly body: SimulatedBody,
  ) {}

  reshape(outline: Outline, { category, mask }: GroupFilter): void {
    this.outline = outline;
    this.radius = outline.radius;
    this.isSensor = this.collider.sensor;
    this.category = category;
    this.mask = mask;
    this.turn(this.angle);
  }

  /** Puts it where its body is. */
  place(): void {
    const { body } = this;
    if (body.rotation !== this.angle) this.turn(body.rotation);
    const x = body.worldX + this.offsetX;
    const y = body.worldY + this.offsetY;
    this.x = x;
    this.y = y;
    this.left = x + this.reachLeft;
    this.right = x + this.reachRight;
    this.bottom = y + this.reachDown;
    this.top = y + this.reachUp;
  }

  /** Whether the two bodies can meet. A sensor needs one that is not static, and two solids need one that gives way. */
  canMeet({ body, isSensor }: Area): boolean {
    if (body === this.body) return false;
    if (this.isSensor || isSensor) return this.body.type !== 'static' || body.type !== 'static';
    return this.body.type === 'dynamic' || body.type === 'dynamic';
  }

  private turn(angle: number): void {
    const { offset, radius, corners } = this.outline;
    const cos = Math.cos(angle);
    const sin = Math.sin(angle);
    const turned = ({ x, y }: Point): Point => ({ x: x * cos - y * sin, y: x * sin + y * cos });
    this.angle = angle;
    ({ x: this.offsetX, y: this.offsetY } = turned(offset));
    this.sides = sidesOf(corners.map(turned));
    this.reachLeft = this.reachDown = corners.length > 0 ? Number.POSITIVE_INFINITY : -radius;
    this.reachRight = this.reachUp = -this.reachLeft;
    for (const { x, y } of this.sides) {
      this.reachLeft = Math.min(this.reachLeft, x);
      this.reachRight = Math.max(this.reachRight, x);
      this.reachDown = Math.min(this.reachDown, y);
      this.reachUp = Math.max(this.reachUp, y);
    }
  }
}

const sidesOf = (corners: readonly Point[]): Side[] =>
  corners.map(({ x, y }, i) => {
    const next = corners[(i + 1) % corners.length];
    const length = Math.sqrt((next.x - x) ** 2 + (next.y - y) ** 2);
    return { x, y, normalX: (next.y - y) / length, normalY: (x - next.x) / length };
  });
