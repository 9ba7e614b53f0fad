/**
 * Adds a hold to a set until the returned function is called, which may happen twice. What is held lasts as long as the
 * set has members; `changed` is called after each addition and removal.
 */
export function hold(holds: Set<symbol>, changed: () => void): () => void {
  const mine = Symbol();
  holds.add(mine);
  changed();
  return () => {
    if (holds.delete(mine)) changed();
  };
}
