interface Tracking {
  /** A field has another value. */
  change(): void;
}

/**
 * Gives a class fields that call `change` when they get another value; `first` holds what they are at the start. The
 * class declares them, so that their types and meanings stand there.
 */
export function tracked<T extends Tracking>(type: abstract new () => T, first: Partial<T>): void {
  for (const [name, value] of Object.entries(first)) {
    const kept = Symbol(name);
    Object.defineProperty(type.prototype, kept, { value, writable: true });
    Object.defineProperty(type.prototype, name, {
      get(this: Record<symbol, unknown>) {
        return this[kept];
      },
      set(this: Record<symbol, unknown> & Tracking, next: unknown) {
        if (next === this[kept]) return;
        this[kept] = next;
        this.change();
      },
    });
  }
}
