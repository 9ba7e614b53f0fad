import type { KeyValueStorage } from './Platform.ts';

/**
 * The browser's storage for texts. Where it is forbidden or full, texts are kept for this run only, and `trouble` says
 * why until the device takes them again.
 */
export function browserStorage(open: () => Storage): KeyValueStorage {
  // What the device did not take; null stands for what it did not let go of.
  const kept = new Map<string, string | null>();
  let trouble: KeyValueStorage['trouble'];

  const device = (): Storage | null => {
    try {
      return open();
    } catch {
      trouble = 'forbidden';
      return null;
    }
  };

  const write = (key: string, value: string | null) => {
    kept.set(key, value);
    const storage = device();
    if (!storage) return;
    try {
      if (value === null) storage.removeItem(key);
      else storage.setItem(key, value);
    } catch {
      trouble = 'full';
      return;
    }
    kept.delete(key);
    if (kept.size === 0) trouble = undefined;
  };

  return {
    get trouble() {
      return trouble;
    },
    get: (key) => (kept.has(key) ? (kept.get(key) ?? null) : (device()?.getItem(key) ?? null)),
    set: write,
    remove: (key) => write(key, null),
  };
}
