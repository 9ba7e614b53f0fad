const resets: (() => void)[] = [];

/** Copies arrays, maps, sets and plain objects at any depth; functions and class instances are shared. */
function copy(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(copy);
  if (value instanceof Map) return new Map([...value].map(([key, entry]) => [key, copy(entry)]));
  if (value instanceof Set) return new Set(value);
  if (typeof value !== 'object' || value === null || Object.getPrototypeOf(value) !== Object.prototype) return value;
  return Object.fromEntries(Object.entries(value).map(([key, entry]) => [key, copy(entry)]));
}

/**
 * Registers state that outlives a scene, so that every `startEngine` puts it back to what it is now. Tests and tools
 * start many games in one process, and each must begin like a freshly loaded page.
 *
 * It takes a class with static fields (`static { resetOnRestart(this); }` as its last member), a plain object, an
 * array, a map or a set, and returns it.
 */
export function resetOnRestart<T extends object>(state: T): T {
  if (state instanceof Map) {
    const entries = [...state];
    resets.push(() => {
      state.clear();
      for (const [key, value] of entries) state.set(key, copy(value));
    });
  } else if (state instanceof Set) {
    const entries = [...state];
    resets.push(() => {
      state.clear();
      for (const value of entries) state.add(value);
    });
  } else {
    const fields = Object.entries(Object.getOwnPropertyDescriptors(state))
      .filter(([, { enumerable, writable }]) => enumerable && writable)
      .map(([name, { value }]) => [name, copy(value)] as const);
    const names = new Set(Object.keys(state));
    resets.push(() => {
      if (Array.isArray(state)) state.length = 0;
      for (const name of Object.keys(state)) if (!names.has(name)) Reflect.deleteProperty(state, name);
      for (const [name, value] of fields) Reflect.set(state, name, copy(value));
    });
  }
  return state;
}

/** Restores all registered state. */
export function resetRegisteredState(): void {
  for (const reset of resets) reset();
}
