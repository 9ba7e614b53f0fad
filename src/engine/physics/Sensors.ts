import { Area } from './Area.ts';
import type { Collider } from './Collider.ts';

/** Two colliders have begun or ceased to touch. */
export interface Touch {
  a: Collider;
  b: Collider;
  begins: boolean;
}

interface Overlap {
  a: Area;
  b: Area;
  /** The last sweep that found it. */
  sweep: number;
}

/** Makes one number of two ids. Ids start again after this many, long after any bullet's overlaps have ended. */
const ID_RANGE = 2 ** 26;

/**
 * Finds what sensors overlap. Most bodies of a fight are bullets, which push nothing, so they stay out of the solver:
 * all areas are kept in order from left to right, and each is compared only with those that begin before it ends.
 */
export class Sensors {
  private readonly areas: Area[] = [];
  private readonly overlaps = new Map<number, Overlap>();
  private nextId = 0;
  private sweeps = 0;

  /** A new area for a collider. It takes part until it is marked as gone. */
  add(collider: Collider): Area {
    const area = new Area(this.nextId++ % ID_RANGE, collider);
    this.areas.push(area);
    return area;
  }

  /** Appends the overlaps that have ended since the last call, then those that have begun. */
  sweep(touches: Touch[]): void {
    const { areas, overlaps } = this;
    const sweep = ++this.sweeps;
    const begun: Touch[] = [];
    this.sort();
    for (let i = 0; i < areas.length; i++) {
      const a = areas[i];
      const { right, bottom, top } = a;
      for (let j = i + 1; j < areas.length && areas[j].left <= right; j++) {
        const b = areas[j];
        if (b.bottom > top || b.top < bottom || !a.senses(b) || !a.overlaps(b)) continue;
        const key = Math.min(a.id, b.id) * ID_RANGE + Math.max(a.id, b.id);
        const known = overlaps.get(key);
        if (known) known.sweep = sweep;
        else {
          overlaps.set(key, { a, b, sweep });
          begun.push({ a: a.collider, b: b.collider, begins: true });
        }
      }
    }
    overlaps.forEach((overlap, key) => {
      if (overlap.sweep === sweep) return;
      overlaps.delete(key);
      touches.push({ a: overlap.a.collider, b: overlap.b.collider, begins: false });
    });
    touches.push(...begun);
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
