/** The percentage at which each step of the loading sequence ends. */
const STEP_ENDS = [5, 10, 40, 50, 60, 70, 80, 100];

/** Percent per second at the beginning of a step. */
const SPEED = 6;

/** The percentage to show after a frame. It slows down towards the step's end, and hurries if a step ended early. */
export function advanceProgress(shown: number, step: number, seconds: number): number {
  const [min, max] = [STEP_ENDS[step - 1] ?? 0, STEP_ENDS[step]];
  return Math.min(max, shown + (SPEED * seconds * (max - shown)) / (max - min));
}
