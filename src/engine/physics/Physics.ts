import { engine, type System } from '../core/Engine.ts';
import { identity, type Matrix } from '../core/geometry.ts';
import type { Node } from '../core/Node.ts';
import { reportError } from '../core/report.ts';
import type { Collider, ContactListener } from './Collider.ts';
import { Contacts, type Touch } from './Contacts.ts';
import { type GroupFilter, type GroupPairs, groupFilters } from './groups.ts';
import type { RigidBody } from './RigidBody.ts';
import { SimulatedBody } from './SimulatedBody.ts';
import { pushApart, stopApproaching } from './solver.ts';

/**
 * The physics world of the running game, without gravity. Nodes may be placed, created and destroyed at any time, contact
 * callbacks included; the world takes it over before its next step. While no body is active, as in a pause, it stands
 * still and forgets nothing.
 */
export class Physics implements System {
  private readonly contacts = new Contacts();
  private bodies: SimulatedBody[] = [];
  private readonly known = new Map<RigidBody, SimulatedBody>();
  private filters = new Map<string, GroupFilter>();
  private readonly spaces = new WeakMap<Node, { steps: number; matrix: Matrix | null }>();
  private steps = 0;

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
    if (seconds === 0) return;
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
      if (body.needsRebuild(space)) body.rebuild(this.contacts, this.filters.get(node.group), space);
      body.follow(space, seconds);
    }
    const touches = this.contacts.sweep();
    stopApproaching(this.contacts.solid);
    for (const body of this.bodies) body.travel(seconds);
    pushApart(this.contacts.solid);
    for (const body of this.bodies) body.lead();
    for (const touch of touches) reportToBoth(touch);
  }

  private forget(gone: (body: SimulatedBody) => boolean): void {
    this.bodies = this.bodies.filter((body) => {
      if (!gone(body)) return true;
      body.leave();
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
}

const UNMOVED = identity();

const isSame = (m: Matrix, n: Matrix): boolean =>
  m.a === n.a && m.b === n.b && m.c === n.c && m.d === n.d && m.tx === n.tx && m.ty === n.ty;

function reportToBoth({ a, b, begins }: Touch): void {
  if (a.isDoomed || b.isDoomed || (begins && !(a.isRunning && b.isRunning))) return;
  report(a, b, begins);
  report(b, a, begins);
}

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
