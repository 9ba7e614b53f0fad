import { Area } from './Area.ts';
import type { Collider } from './Collider.ts';
import { type Gap, measureGap } from './gaps.ts';
import type { SimulatedBody } from './SimulatedBody.ts';

/** Two colliders have begun or ceased to touch. */
export interface Touch {
  a: Collider;
  b: Collider;
  begins: boolean;
}

/** Two areas that overlap. It lasts as long as they do. */
export interface Contact extends Gap {
  older: Area;
  newer: Area;
  /** How hard two solids pressed on each other in the last step. */
  impulse: number;
  /** The last sweep that found it. */
  sweep: number;
}

const gap: Gap = { width: 0, normalX: 1, normalY: 0 };

/**
 * Finds what overlaps. All areas are kept in order from left to right, and each is compared only with those that begin
 * before it ends.
 */
export class Contacts {
  /** The contacts between solids that the last sweep found. */
  readonly solid: Contact[] = [];

  private readonly areas: Area[] = [];
  private readonly all: Contact[] = [];
  private nextId = 0;
  private sweeps = 0;

  /** A new area for a collider. It takes part until it is marked as gone. */
  add(collider: Collider, body: SimulatedBody): Area {
    const area = new Area(this.nextId++, collider, body);
    this.areas.push(area);
    return area;
  }

  /** Answers the contacts that have ended since the last call, then those that have begun. */
  sweep(): Touch[] {
    const { areas, all } = this;
    const known = all.length;
    this.sweeps++;
    this.solid.length = 0;
    this.sort();
    for (let i = 0; i < areas.length; i++) {
      const a = areas[i];
      const { right, bottom, top, mask } = a;
      for (let j = i + 1; j < areas.length && areas[j].left <= right; j++) {
        const b = areas[j];
        if ((mask & b.category) === 0 || b.bottom > top || b.top < bottom || !a.canMeet(b)) continue;
        if (a.id < b.id) this.compare(a, b);
        else this.compare(b, a);
      }
    }
    return this.takeChanges(known);
  }

  private compare(older: Area, newer: Area): void {
    measureGap(older, newer, gap);
    if (gap.width > 0) return;
    const contact = this.contactOf(older, newer);
    contact.sweep = this.sweeps;
    if (older.isSensor || newer.isSensor) return;
    contact.width = gap.width;
    contact.normalX = gap.normalX;
    contact.normalY = gap.normalY;
    this.solid.push(contact);
  }

  private contactOf(older: Area, newer: Area): Contact {
    for (const contact of newer.contacts) if (contact.older === older) return contact;
    const contact = { older, newer, width: 0, normalX: 1, normalY: 0, impulse: 0, sweep: 0 };
    newer.contacts.push(contact);
    this.all.push(contact);
    return contact;
  }

  /** Drops the contacts that the sweep has not found. Those behind the first `known` ones are new. */
  private takeChanges(known: number): Touch[] {
    const { all, sweeps } = this;
    const touches: Touch[] = [];
    let count = 0;
    for (let i = 0; i < all.length; i++) {
      const contact = all[i];
      const { older, newer } = contact;
      const lasts = contact.sweep === sweeps;
      if (lasts) all[count++] = contact;
      else newer.contacts.splice(newer.contacts.indexOf(contact), 1);
      if (!lasts || i >= known) touches.push({ a: older.collider, b: newer.collider, begins: lasts });
    }
    all.length = count;
    return touches;
  }

  /** An insertion sort, since the order changes little from step to step. It drops the areas that are gone. */
  private sort(): void {
    const { areas } = this;
    let count = 0;
    for (const area of areas) {
      if (area.isGone) continue;
      let at = count++;
      for (; at > 0 && areas[at - 1].left > area.left; at--) areas[at] = areas[at - 1];
      areas[at] = area;
    }
    areas.length = count;
  }
}
