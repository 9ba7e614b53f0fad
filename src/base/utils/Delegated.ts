/** Functions with their receivers, called in the order in which they were registered. */
export class Delegated<A extends unknown[]> {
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

  /** A delegate may unregister any entry; one that it registers is called from the next `invoke` on. */
  invoke(...args: A): void {
    for (const entry of [...this.entries]) if (this.entries.has(entry)) entry.call.apply(entry.receiver, args);
  }
}
