/** A movement along one axis: where it is after so many seconds, and when it has ended. */
interface Glide {
  seconds: number;
  at(seconds: number): number;
}

/** Seconds in which a sliding list loses two thirds of its speed. */
const SLIDE = 0.35;

/** How hard a list that was pulled beyond its end springs back. */
const SPRING = 14;

/** Nobody sees the last half unit. */
const NEAR = 0.5;

/** Times are added up and may come out a hair too small. */
const HAIR = 1e-6;

/**
 * How a list goes on when it is let go with some speed: it slides to a halt, or runs a little over its end and springs
 * back to it.
 */
export function glide(from: number, speed: number, min: number, max: number): Glide {
  if (from < min || from > max) return spring(from, speed, from < min ? min : max);
  const goal = from + speed * SLIDE;
  if (goal >= min && goal <= max) {
    const way = goal - from;
    const seconds = SLIDE * Math.log(Math.max(1, Math.abs(way) / NEAR));
    return { seconds, at: (time) => (time < seconds - HAIR ? from + way * (1 - Math.exp(-time / SLIDE)) : goal) };
  }
  const end = goal < min ? min : max;
  const rest = 1 - (end - from) / (speed * SLIDE);
  const arrival = -SLIDE * Math.log(rest);
  const after = spring(end, speed * rest, end);
  return {
    seconds: arrival + after.seconds,
    at: (time) => (time < arrival ? from + speed * SLIDE * (1 - Math.exp(-time / SLIDE)) : after.at(time - arrival)),
  };
}

/** Comes to rest at `end` without swinging past it a second time. */
function spring(from: number, speed: number, end: number): Glide {
  const start = from - end;
  const pull = speed + SPRING * start;
  const seconds = Math.log(Math.max(2, Math.abs(start) + Math.abs(pull)) / NEAR) * (1.5 / SPRING);
  return {
    seconds,
    at: (time) => (time < seconds - HAIR ? end + (start + pull * time) * Math.exp(-SPRING * time) : end),
  };
}
