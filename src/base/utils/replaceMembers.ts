export type Replacements<T> = { [Key in keyof T]?: T[Key] | Partial<T[Key]> };

/** Replaces fields, getters or methods of a service, for tests and samples. Returns the function that undoes it. */
export function replaceMembers<T extends object>(service: T, values: Replacements<T>): () => void {
  const originals = Object.entries(values).map(([name, value]) => {
    const original = Object.getOwnPropertyDescriptor(service, name);
    Object.defineProperty(service, name, {
      value,
      writable: true,
      configurable: true,
      enumerable: original?.enumerable,
    });
    return [name, original] as const;
  });
  return () => {
    for (const [name, original] of originals) {
      if (original) Object.defineProperty(service, name, original);
      else Reflect.deleteProperty(service, name);
    }
  };
}
