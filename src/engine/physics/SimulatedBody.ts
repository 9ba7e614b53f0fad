import { type Body, Vec2, type World } from 'planck';
import { apply, applyInverse, type Matrix, type Point, radians } from '../core/geometry.ts';
import { Collider } from './Collider.ts';
import type { GroupFilter } from './groups.ts';
import type { BodyType, RigidBody } from './RigidBody.ts';

const GROUPLESS: GroupFilter = { category: 0, mask: 0 };
const scratch = new Vec2();
const weight = { mass: 0, center: new Vec2(), I: 0 };

/** How much larger things are in the world than in a space; 0 where they are flattened. */
const stretchOf = (space: Matrix | null): number =>
  space ? Math.sqrt(Math.abs(space.a * space.d - space.b * space.c)) : 1;

// A place or speed that is no number, as after a division by a distance of 0, would spread to all that it meets.
const finite = (value: number): number => (Number.isFinite(value) ? value : 0);

/** Carries place and velocity between a node and its body in the physics world. */
export class SimulatedBody {
  private body: Body | null = null;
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

  /** Its component went, and gets another one if it comes back. */
  hasLeft = false;

  constructor(readonly component: RigidBody) {}

  get isRunning(): boolean {
    return this.component.isRunning && !this.isOver;
  }

  get isOver(): boolean {
    return this.hasLeft || !this.component.isValid;
  }

  get built(): boolean {
    return this.body !== null;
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

  rebuild(world: World, filter: GroupFilter = GROUPLESS, space: Matrix | null = null): void {
    const { component } = this;
    const { node } = component;
    component.reshaped = false;
    this.type = component.type;
    this.group = node.group;
    this.scaleX = Math.abs(node.scaleX);
    this.scaleY = Math.abs(node.scaleY);
    this.stretch = stretchOf(space);
    const colliders = node.components.filter(
      (one) => one instanceof Collider && one.isRunning && one.isValid,
    ) as Collider[];

    if (!this.body) {
      this.body = world.createBody({ fixedRotation: true });
      this.follow(space);
    }
    const { body } = this;
    for (let fixture = body.getFixtureList(); fixture; ) {
      const next = fixture.getNext();
      body.destroyFixture(fixture);
      fixture = next;
    }
    // Two bodies of which none is dynamic never touch, so pure sensors are dynamic: nothing pushes them anyway.
    const free = component.type === 'kinematic' && colliders.every((collider) => collider.sensor);
    body.setType(free ? 'dynamic' : component.type);
    for (const collider of colliders) {
      const shape = collider.shape(this.scaleX * this.stretch, this.scaleY * this.stretch);
      shape.computeMass(weight, 1);
      if (!(weight.mass > 0)) continue; // what is scaled to nothing touches nothing
      body.createFixture({
        shape,
        isSensor: collider.sensor,
        density: collider.density,
        friction: collider.friction,
        filterCategoryBits: filter.category,
        filterMaskBits: filter.mask,
        userData: collider,
      });
    }
    this.velocityX = Number.NaN; // a change of type may have stopped the body
  }

  /** Takes over what the game did to the node since the last step. */
  follow(space: Matrix | null): void {
    const { body, component } = this;
    if (!body) return;
    const { node } = component;
    if (node.x !== this.x || node.y !== this.y || node.angle !== this.angle || space !== this.space) {
      this.x = node.x;
      this.y = node.y;
      this.angle = node.angle;
      this.space = space;
      const { x, y } = space ? apply(space, node.x, node.y) : node;
      scratch.set(finite(x), finite(y));
      body.setTransform(scratch, finite(radians(this.angle) + (space ? Math.atan2(space.b, space.a) : 0)));
    }
    if (this.type === 'static') return;
    if (component.velocityX !== this.velocityX || component.velocityY !== this.velocityY) {
      this.velocityX = component.velocityX;
      this.velocityY = component.velocityY;
      scratch.set(finite(this.velocityX), finite(this.velocityY));
      body.setLinearVelocity(scratch);
    }
    body.setLinearDamping(component.linearDamping);
  }

  /** Puts the node where the step has brought the body. */
  lead(): void {
    const { body, component, space } = this;
    if (!body || this.type === 'static' || this.stretch === 0) return;
    const velocity = body.getLinearVelocity();
    this.velocityX = component.velocityX = velocity.x;
    this.velocityY = component.velocityY = velocity.y;
    const place = body.getPosition();
    const { x, y }: Point = space ? applyInverse(space, place.x, place.y) : place;
    if (x === this.x && y === this.y) return;
    component.node.setPosition(x, y);
    this.x = x;
    this.y = y;
  }

  leave(world: World): void {
    if (this.body) world.destroyBody(this.body);
    this.body = null;
  }
}
