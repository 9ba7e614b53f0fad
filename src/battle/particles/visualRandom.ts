import { LCGRandom } from '../../base/utils/LCGRandom.ts';
import { resetOnRestart } from '../../engine/index.ts';

// Looks draw from a generator of their own: how many sparks fly, or whether effects are on at all, must not change
// the outcome of a seeded fight.
const state = resetOnRestart<{ generator: LCGRandom | null }>({ generator: null });

/** A number from 0 up to, but not including, 1. */
export function visualRandom(): number {
  state.generator ??= new LCGRandom(48271, 0, 2147483647, 20011);
  return state.generator.getRandom();
}

/** A whole number from `min` to `max`, both included. */
export const visualRandomInt = (min: number, max: number): number => Math.floor(visualRandom() * (max - min + 1)) + min;
