import type { KeyValueStorage } from './Platform.ts';

/** Why the device keeps no texts. */
type StorageTrouble = 'forbidden' | 'full';

/**
 * The browser's storage for texts. Where it is forbidden or full, texts are kept for this run only, and `tell` is
 * told of it, once for each reason.
 */
export function browserStorage(open: () => Storage | null, tell: (trouble: StorageTrouble) => void): KeyValueStorage {
  // What the device did not take; null stands for what it did not let go of.
  const kept = new Map<string, string | null>();
  // What the device would not show. Whoever writes it does not know what it holds, so it stays as it is.
  const hidden = new Set<string>();
  const told = new Set<StorageTrouble>();

  const complain = (trouble: StorageTrouble) => {
    if (told.has(trouble)) return;
    told.add(trouble);
    tell(trouble);
  };

  const device = (): Storage | null => {
    try {
      const storage = open();
      // Some browsers give out a storage that takes texts and throws when they are read.
      storage?.getItem('');
      if (storage) return storage;
    } catch {
      // Some browsers throw, others have none.
    }
    complain('forbidden');
    return null;
  };

  const write = (key: string, value: string | null) => {
    kept.set(key, value);
    const storage = device();
    if (!storage) return;
    // What could not be stored before is tried again.
    for (const [name, text] of kept) {
      if (hidden.has(name)) continue;
      try {
        if (text === null) storage.removeItem(name);
        else storage.setItem(name, text);
        kept.delete(name);
      } catch {
        complain('full');
      }
    }
  };

  const read = (key: string) => {
    if (kept.has(key)) return kept.get(key) ?? null;
    const storage = device();
    if (storage) hidden.delete(key);
    else hidden.add(key);
    return storage?.getItem(key) ?? null;
  };

  return {
    get: read,
    set: write,
    remove: (key) => write(key, null),
  };
}
