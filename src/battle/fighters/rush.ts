/** A rush runs this many times as fast as its length and time ask for. */
export const RUSH_FACTOR = 1.8;

export const rushSpeed = (seconds: number, length: number): number =>
  seconds > 0 ? (RUSH_FACTOR * length) / seconds : 0;
