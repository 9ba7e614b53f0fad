import { input, TouchPhase } from '../../engine/index.ts';

/**
 * Calls back when the next touch has ended, wherever that is; what is touched hears of it all the same. The answer ends
 * the waiting.
 */
export function afterNextTouch(done: () => void): () => void {
  const { events } = input();
  const owner = {};
  events.once(TouchPhase.Start, () => events.once(TouchPhase.End, done, owner), owner);
  return () => events.clearTarget(owner);
}
