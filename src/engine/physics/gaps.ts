// How far two areas are apart. The answer is written into an object of the caller, since it is needed so often.
import type { Area } from './Area.ts';

export interface Gap {
  /** Negative where the areas overlap. */
  width: number;
  /** The direction in which the second area gets away from the first the soonest. */
  normalX: number;
  normalY: number;
}

/** Between two polygons that do not overlap the width may come out too small, but never below 0. */
export function measureGap(first: Area, second: Area, gap: Gap): void {
  if (first.radius > 0 && second.radius > 0) {
    fromPoint(second.x - first.x, second.y - first.y, first.radius + second.radius, gap);
  } else if (second.radius > 0) {
    fromPolygonToCircle(first, second, gap);
  } else if (first.radius > 0) {
    fromPolygonToCircle(second, first, gap);
    reverse(gap);
  } else {
    gap.width = Number.NEGATIVE_INFINITY;
    widenBySides(second, first, gap);
    reverse(gap);
    widenBySides(first, second, gap);
  }
}

function reverse(gap: Gap): void {
  gap.normalX = -gap.normalX;
  gap.normalY = -gap.normalY;
}

/** The gap to a circle whose centre lies at (x, y) from a point. */
function fromPoint(x: number, y: number, radius: number, gap: Gap): void {
  const distance = Math.sqrt(x * x + y * y);
  gap.width = distance - radius;
  gap.normalX = distance > 0 ? x / distance : 1;
  gap.normalY = distance > 0 ? y / distance : 0;
}

function fromPolygonToCircle({ sides, x: originX, y: originY }: Area, circle: Area, gap: Gap): void {
  const x = circle.x - originX;
  const y = circle.y - originY;
  let facing = 0;
  let outside = Number.NEGATIVE_INFINITY;
  for (let i = 0; i < sides.length; i++) {
    const distance = (x - sides[i].x) * sides[i].normalX + (y - sides[i].y) * sides[i].normalY;
    if (distance <= outside) continue;
    facing = i;
    outside = distance;
  }
  const from = sides[facing];
  const to = sides[(facing + 1) % sides.length];
  const { normalX, normalY } = from;
  // Past either end of the side, the corner there is the nearest point.
  if (outside > 0 && (y - from.y) * normalX < (x - from.x) * normalY) {
    fromPoint(x - from.x, y - from.y, circle.radius, gap);
  } else if (outside > 0 && (y - to.y) * normalX > (x - to.x) * normalY) {
    fromPoint(x - to.x, y - to.y, circle.radius, gap);
  } else {
    gap.width = outside - circle.radius;
    gap.normalX = normalX;
    gap.normalY = normalY;
  }
}

/** Takes the side of a polygon beyond which the other one lies farthest, if that leaves a wider gap. */
function widenBySides(polygon: Area, other: Area, gap: Gap): void {
  for (const { x, y, normalX, normalY } of polygon.sides) {
    let width = Number.POSITIVE_INFINITY;
    for (const corner of other.sides) {
      const beyond = (other.x + corner.x - polygon.x - x) * normalX + (other.y + corner.y - polygon.y - y) * normalY;
      width = Math.min(width, beyond);
    }
    if (width > gap.width) Object.assign(gap, { width, normalX, normalY });
  }
}
