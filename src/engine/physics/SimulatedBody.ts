import { type Body, type Shape, Vec2, type World } from 'planck';
import { apply, applyInverse, type Matrix, type Point, radians } from '../core/geometry.ts';
import type { Area } from './Area.ts';
import { Collider } from './Collider.ts';
import type { GroupFilter } from './groups.ts';
import type { BodyType, RigidBody } from './RigidBody.ts';
import type { Sensors } from './Sensors.ts';

const GROUPLESS: GroupFilter = { category: 0, mask: 0 };
const scratch = new Vec2();
const weight = { mass: 0, center: new Vec2(), I: 0 };

/** How much larger things are in the world than in a space; 0 where they are flattened. */
const stretchOf = (space: Matrix | null): number =>
  space ? Math.sqrt(Math.abs(space.a * space.d - space.b * space.c)) : 1;

// A place or speed that is no number, as after a division by a distance of 0, would spread to all that it meets.
const finite = (value: number): number => (Number.isFinite(value) ? value : 0);

/**
 * Carries place and velocity between a node and the physics world. Only a node with solid colliders has a body in the
 * solver; any other just moves by its velocity. Every collider has an area, by which sensors find it.
 */
export class SimulatedBody {
  private body: Body | null = null;
  private areas: Area[] = [];
  private type: BodyType = 'static';
  private group = '';
  private scaleX = 1;
  private scaleY = 1;
  private stretch = 1;

  // Where node and body agreed last; whoever differs has moved.
  private x = Number.NaN;
  private y = Number.NaN;
  private angle = 0;
  private velocityX = 0;
  private velocityY = 0;
  private space: Matrix | null = null;

  // The same place in the world, and its angle there in radians.
  private readonly position = new Vec2();
  private rotation = 0;

  /** Its component went, and gets another one if it comes back. */
  hasLeft = false;

  constructor(readonly component: RigidBody) {
    component.reshaped = true;
  }

  get isRunning(): boolean {
    return this.component.isRunning && !this.isOver;
  }

  get isOver(): boolean {
    return this.hasLeft || !this.component.isValid;
  }

  needsRebuild(space: Matrix | null): boolean {
    const { component } = this;
    const { node } = component;
    return (
      component.reshaped ||
      component.type !== this.type ||
      node.group !== this.group ||
      Math.abs(node.scaleX) !== this.scaleX ||
      Math.abs(node.scaleY) !== this.scaleY ||
      (space !== this.space && Math.abs(stretchOf(space) - this.stretch) > 1e-6)
    );
  }

  rebuild(world: World, sensors: Sensors, filter: GroupFilter = GROUPLESS, space: Matrix | null = null): void {
    const { component } = this;
    const { node } = component;
    component.reshaped = false;
    this.type = component.type;
    this.group = node.group;
    this.scaleX = Math.abs(node.scaleX);
    this.scaleY = Math.abs(node.scaleY);
    this.stretch = stretchOf(space);

    const before = this.areas;
    this.leave(world);
    this.locate(space);
    for (const collider of node.getComponents(Collider)) {
      if (!collider.isRunning || !collider.isValid) continue;
      const shape = collider.shape(this.scaleX * this.stretch, this.scaleY * this.stretch);
      shape.computeMass(weight, 1);
      if (!(weight.mass > 0)) continue; // what is scaled to nothing touches nothing
      // A collider keeps its area, and with it what it overlaps.
      const area = before.find((old) => old.collider === collider) ?? sensors.add(collider);
      area.isGone = false;
      area.reshape(shape, filter, this.type === 'static');
      this.areas.push(area);
      if (!collider.sensor) this.addFixture(world, collider, shape, filter);
    }
    this.placeAreas();
    this.velocityX = Number.NaN; // the new body does not have it yet
  }

  /** Takes over what the game did to the node since the last step. */
  follow(space: Matrix | null): void {
    const { body, component } = this;
    const { node } = component;
    if (node.x !== this.x || node.y !== this.y || node.angle !== this.angle || space !== this.space) {
      this.locate(space);
      body?.setTransform(this.position, this.rotation);
      this.placeAreas();
    }
    if (!body || this.type === 'static') return;
    if (component.velocityX !== this.velocityX || component.velocityY !== this.velocityY) {
      scratch.set(finite(component.velocityX), finite(component.velocityY));
      body.setLinearVelocity(scratch);
    }
    body.setLinearDamping(component.linearDamping);
  }

  /** Puts the node where a step of so many seconds has brought the body. */
  lead(seconds: number): void {
    const { body, component, position, space } = this;
    if (this.type === 'static' || this.stretch === 0) return;
    if (body) {
      const velocity = body.getLinearVelocity();
      this.velocityX = component.velocityX = velocity.x;
      this.velocityY = component.velocityY = velocity.y;
      const { x, y } = body.getPosition();
      if (x === position.x && y === position.y) return;
      position.x = x;
      position.y = y;
    } else {
      if (component.velocityX === 0 && component.velocityY === 0) return;
      const damping = 1 + component.linearDamping * seconds;
      component.setVelocity(finite(component.velocityX) / damping, finite(component.velocityY) / damping);
      position.x += component.velocityX * seconds;
      position.y += component.velocityY * seconds;
    }
    const { x, y }: Point = space ? applyInverse(space, position.x, position.y) : position;
    component.node.setPosition(x, y);
    this.x = x;
    this.y = y;
    this.placeAreas();
  }

  leave(world: World): void {
    if (this.body) world.destroyBody(this.body);
    this.body = null;
    for (const area of this.areas) area.isGone = true;
    this.areas = [];
  }

  private addFixture(world: World, collider: Collider, shape: Shape, filter: GroupFilter): void {
    const { type, position, rotation } = this;
    this.body ??= world.createBody({ type, position, angle: rotation, fixedRotation: true });
    this.body.createFixture({
      shape,
      density: collider.density,
      friction: collider.friction,
      filterCategoryBits: filter.category,
      filterMaskBits: filter.mask,
      userData: collider,
    });
  }

  /** Reads where the node is in the world. */
  private locate(space: Matrix | null): void {
    const { node } = this.component;
    this.x = node.x;
    this.y = node.y;
    this.angle = node.angle;
    this.space = space;
    const { x, y } = space ? apply(space, node.x, node.y) : node;
    this.position.x = finite(x);
    this.position.y = finite(y);
    this.rotation = finite(radians(this.angle) + (space ? Math.atan2(space.b, space.a) : 0));
  }

  private placeAreas(): void {
    for (const area of this.areas) area.place(this.position, this.rotation);
  }
}
