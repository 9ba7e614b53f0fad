import { type Contact, Settings, Vec2, World } from 'planck';
import { engine, type System } from '../core/Engine.ts';
import { identity, type Matrix } from '../core/geometry.ts';
import type { Node } from '../core/Node.ts';
import { reportError } from '../core/report.ts';
import type { Collider, ContactListener } from './Collider.ts';
import { type GroupFilter, type GroupPairs, groupFilters } from './groups.ts';
import type { RigidBody } from './RigidBody.ts';
import { Sensors, type Touch } from './Sensors.ts';
import { SimulatedBody } from './SimulatedBody.ts';

/** Seconds of one step; the rest of a frame waits for the next one. */
const PHYSICS_STEP = 1 / 60;

const ITERATIONS = 2;

/**
 * The physics world of the running game: no gravity, fixed steps. Nodes may be placed, created and destroyed at any
 * time, contact callbacks included; the world takes it over before its next step. While no body is active, as in a
 * pause, it stands still and forgets nothing.
 */
export class Physics implements System {
  private readonly world: World;
  private readonly sensors = new Sensors();
  private bodies: SimulatedBody[] = [];
  private readonly known = new Map<RigidBody, SimulatedBody>();
  private filters = new Map<string, GroupFilter>();
  private ahead = 0;
  private touches: Touch[] = [];
  /** Contacts that the world dropped only because a body was rebuilt; they may come back without being reported. */
  private carried: Touch[] = [];
  private rebuilding = false;
  private readonly spaces = new WeakMap<Node, { steps: number; matrix: Matrix | null }>();
  private steps = 0;

  constructor() {
    // The world counts in the units of the game, 64 to the metre.
    Settings.lengthUnitsPerMeter = 64;
    Settings.aabbMultiplier = 6; // fewer updates of the search tree for things that move steadily
    this.world = new World({ gravity: new Vec2(0, 0), allowSleep: false, continuousPhysics: false });
    this.world.on('begin-contact', (contact) => this.touched(contact, true));
    this.world.on('end-contact', (contact) => this.touched(contact, false));
  }

  /** Sets which groups of nodes touch each other; groups that are not named touch nothing. */
  setGroups(groups: readonly string[], pairs: GroupPairs): void {
    this.filters = groupFilters(groups, pairs);
    for (const body of this.bodies) body.component.reshaped = true;
  }

  /** @internal */
  add(component: RigidBody): void {
    if (this.known.has(component)) return;
    const body = new SimulatedBody(component);
    this.known.set(component, body);
    this.bodies.push(body);
  }

  /** @internal */
  remove(component: RigidBody): void {
    const body = this.known.get(component);
    if (!body) return;
    body.hasLeft = true;
    this.known.delete(component);
  }

  step(seconds: number): void {
    this.ahead += seconds;
    for (let due = this.stepsDue(seconds); due > 0; due--) {
      this.ahead -= PHYSICS_STEP;
      this.advance();
    }
  }

  /**
   * Screens and clocks are never exact. A frame about as long as some steps therefore plays just these, until a whole
   * step is missing or too many; else things would now and then stand still in one frame and jump in the next.
   */
  private stepsDue(seconds: number): number {
    const due = this.ahead / PHYSICS_STEP;
    const frame = seconds / PHYSICS_STEP;
    const whole = Math.round(frame);
    if (Math.abs(frame - whole) < 0.05) return whole + Math.trunc(due - whole);
    return Math.floor(due + 1e-4);
  }

  private advance(): void {
    const { bodies } = this;
    let running = 0;
    for (const body of bodies) if (body.isRunning) running++;
    if (running < bodies.length) this.forget((body) => (running > 0 ? !body.isRunning : body.isOver));
    if (running === 0) return;
    this.steps++;
    let parent: Node | null = null;
    let space: Matrix | null = null;
    for (const body of this.bodies) {
      const { node } = body.component;
      if (node.parent !== parent) {
        parent = node.parent;
        space = this.spaceOf(parent);
      }
      if (body.needsRebuild(space)) {
        this.rebuilding = true;
        body.rebuild(this.world, this.sensors, this.filters.get(node.group), space);
        this.rebuilding = false;
      }
      body.follow(space);
    }
    this.sensors.sweep(this.touches);
    // The world looks for new neighbours after it has moved things; what was placed may have passed them by then.
    (this.world as unknown as { findNewContacts(): void }).findNewContacts();
    this.world.step(PHYSICS_STEP, ITERATIONS, ITERATIONS);
    for (const body of this.bodies) body.lead(PHYSICS_STEP);
    this.tell();
  }

  private forget(gone: (body: SimulatedBody) => boolean): void {
    this.bodies = this.bodies.filter((body) => {
      if (!gone(body)) return true;
      body.leave(this.world);
      if (!body.hasLeft) this.known.delete(body.component);
      return false;
    });
  }

  /** From the children of a node to the world; null where both are the same, one object for as long as it holds. */
  private spaceOf(parent: Node | null): Matrix | null {
    if (!parent) return null;
    const known = this.spaces.get(parent);
    if (known?.steps === this.steps) return known.matrix;
    const now = parent.worldMatrix();
    const before = known?.matrix;
    const matrix = isSame(now, UNMOVED) ? null : before && isSame(now, before) ? before : now;
    this.spaces.set(parent, { steps: this.steps, matrix });
    return matrix;
  }

  private touched(contact: Contact, begins: boolean): void {
    const a = contact.getFixtureA().getUserData() as Collider;
    const b = contact.getFixtureB().getUserData() as Collider;
    if (this.rebuilding) {
      // Switched-off colliders end their contacts for good.
      const list = a.isRunning && b.isRunning ? this.carried : this.touches;
      list.push({ a, b, begins });
      return;
    }
    const known = begins ? this.carried.findIndex((old) => isPair(old, a, b)) : -1;
    if (known >= 0) this.carried.splice(known, 1);
    else this.touches.push({ a, b, begins });
  }

  private tell(): void {
    if (this.carried.length > 0) {
      this.touches.push(...this.carried);
      this.carried = [];
    }
    if (this.touches.length === 0) return;
    const { touches } = this;
    this.touches = [];
    for (const { a, b, begins } of touches) {
      if (a.isDoomed || b.isDoomed || (begins && !(a.isRunning && b.isRunning))) continue;
      report(a, b, begins);
      report(b, a, begins);
    }
  }
}

const UNMOVED = identity();

const isSame = (m: Matrix, n: Matrix): boolean =>
  m.a === n.a && m.b === n.b && m.c === n.c && m.d === n.d && m.tx === n.tx && m.ty === n.ty;

const isPair = (touch: Touch, a: Collider, b: Collider): boolean =>
  (touch.a === a && touch.b === b) || (touch.a === b && touch.b === a);

function report(own: Collider, other: Collider, begins: boolean): void {
  for (const component of own.node.components) {
    const listener = component as ContactListener;
    try {
      if (begins) listener.onBeginContact?.(other, own);
      else listener.onEndContact?.(other, own);
    } catch (error) {
      reportError(error);
    }
  }
}

/** The physics world of the running game. */
export const physics = (): Physics => engine.system(Physics);
