import { input, TouchPhase } from '../../engine/index.ts';

/** Calls `done` when the next touch anywhere has ended, without consuming it. Returns a function that cancels. */
export function afterNextTouch(done: () => void): () => void {
  const { events } = input();
  const owner = {};
  events.once(TouchPhase.Start, () => events.once(TouchPhase.End, done, owner), owner);
  return () => events.clearTarget(owner);
}
