/** Functions with their receivers, called in the order in which they were registered. */
export class Delegated<A extends unknown[]> {
  // A set may change while it is walked: a delegate may register and unregister, itself included.
  private readonly entries = new Set<{ call: (...args: A) => void; receiver: unknown }>();

  /** Adds an entry, even when the same pair stands here already. */
  register(call: (...args: A) => void, receiver?: unknown): void {
    this.entries.add({ call, receiver });
  }

  /** Removes the first entry of the pair. */
  unregister(call: (...args: A) => void, receiver?: unknown): void {
    for (const entry of this.entries) {
      if (entry.call !== call || entry.receiver !== receiver) continue;
      this.entries.delete(entry);
      return;
    }
  }

  invoke(...args: A): void {
    for (const { call, receiver } of this.entries) call.apply(receiver, args);
  }
}
