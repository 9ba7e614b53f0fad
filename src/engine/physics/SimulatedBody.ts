import { apply, applyInverse, type Matrix, radians } from '../core/geometry.ts';
import type { Area } from './Area.ts';
import { Collider } from './Collider.ts';
import type { Contacts } from './Contacts.ts';
import type { GroupFilter } from './groups.ts';
import type { BodyType, RigidBody } from './RigidBody.ts';

const GROUPLESS: GroupFilter = { category: 0, mask: 0 };

/** How much larger things are in the world than in a space; 0 where they are flattened. */
const stretchOf = (space: Matrix | null): number =>
  space ? Math.sqrt(Math.abs(space.a * space.d - space.b * space.c)) : 1;

// A place or speed that is no number, as after a division by a distance of 0, would spread to all that it meets.
const finite = (value: number): number => (Number.isFinite(value) ? value : 0);

/** What the physics world knows of a `RigidBody`. It carries place and velocity from the node into a step and back. */
export class SimulatedBody {
  type: BodyType = 'static';
  /** 0 for a body that never gives way. */
  inverseMass = 0;

  // Its place in the world, and its angle there in radians.
  worldX = 0;
  worldY = 0;
  rotation = 0;

  // Its velocity in this step, and how far that step takes it.
  velocityX = 0;
  velocityY = 0;
  moveX = 0;
  moveY = 0;

  private areas: Area[] = [];
  private group = '';
  private scaleX = 1;
  private scaleY = 1;
  private stretch = 1;

  // Where node and body agreed last; whoever differs has moved.
  private x = Number.NaN;
  private y = Number.NaN;
  private angle = 0;
  private space: Matrix | null = null;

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

  rebuild(contacts: Contacts, filter: GroupFilter = GROUPLESS, space: Matrix | null = null): void {
    const { component } = this;
    const { node } = component;
    component.reshaped = false;
    this.type = component.type;
    this.group = node.group;
    this.scaleX = Math.abs(node.scaleX);
    this.scaleY = Math.abs(node.scaleY);
    this.stretch = stretchOf(space);

    const before = this.areas;
    let mass = 0;
    this.leave();
    for (const collider of node.getComponents(Collider)) {
      if (!collider.isRunning || !collider.isValid) continue;
      const outline = collider.outline(this.scaleX * this.stretch, this.scaleY * this.stretch);
      if (!(outline.size > 0)) continue; // what is scaled to nothing touches nothing
      // A collider keeps its area, and with it its contacts.
      const area = before.find((old) => old.collider === collider) ?? contacts.add(collider, this);
      area.isGone = false;
      area.reshape(outline, filter);
      this.areas.push(area);
      if (!collider.sensor) mass += collider.density * outline.size;
    }
    this.inverseMass = this.type === 'dynamic' ? 1 / (mass || 1) : 0;
    this.locate(space);
  }

  /** Takes over what the game did to the node since the last step, and begins one of so many seconds. */
  follow(space: Matrix | null, seconds: number): void {
    const { component } = this;
    const { node } = component;
    if (node.x !== this.x || node.y !== this.y || node.angle !== this.angle || space !== this.space) this.locate(space);
    const kept = this.type === 'static' ? 0 : 1 / (1 + component.linearDamping * seconds);
    this.velocityX = finite(component.velocityX) * kept;
    this.velocityY = finite(component.velocityY) * kept;
  }

  /** Turns the velocity that the contacts have left into a move. */
  travel(seconds: number): void {
    this.moveX = this.velocityX * seconds;
    this.moveY = this.velocityY * seconds;
  }

  /** Ends the step: puts the node where the body has gone. */
  lead(): void {
    const { component, space } = this;
    if (this.type === 'static' || this.stretch === 0) return;
    component.setVelocity(this.velocityX, this.velocityY);
    if (this.moveX === 0 && this.moveY === 0) return;
    this.x = this.worldX += this.moveX;
    this.y = this.worldY += this.moveY;
    if (space) ({ x: this.x, y: this.y } = applyInverse(space, this.worldX, this.worldY));
    component.node.setPosition(this.x, this.y);
    this.placeAreas();
  }

  leave(): void {
    for (const area of this.areas) area.isGone = true;
    this.areas = [];
  }

  /** Reads where the node is in the world. */
  private locate(space: Matrix | null): void {
    const { node } = this.component;
    this.x = node.x;
    this.y = node.y;
    this.angle = node.angle;
    this.space = space;
    const { x, y } = space ? apply(space, node.x, node.y) : node;
    this.worldX = finite(x);
    this.worldY = finite(y);
    this.rotation = finite(radians(this.angle) + (space ? Math.atan2(space.b, space.a) : 0));
    this.placeAreas();
  }

  private placeAreas(): void {
    for (const area of this.areas) area.place();
  }
}
