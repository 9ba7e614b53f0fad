import type { KeyValueStorage } from './Platform.ts';

/**
 * The browser's storage for texts. Where it is forbidden or full, texts are kept for this run only, and `trouble` says
 * why until the device takes them again.
 */
export function browserStorage(open: () => Storage): KeyValueStorage {
  // What the device did not take; null for what it did not let go of.
  const kept = new Map<string, string | null>();
  const given: { trouble?: 'forbidden' | 'full' } = {};
  const store = (): Storage | null => {
    try {
      return open();
    } catch {
      given.trouble = 'forbidden';
      return null;
    }
  };
  const write = (key: string, value: string | null) => {
    try {
      const device = store();
      if (value === null) device?.removeItem(key);
      else device?.setItem(key, value);
      if (!device) kept.set(key, value);
      else if (kept.delete(key) && kept.size === 0) given.trouble = undefined;
    } catch {
      given.trouble = 'full';
      kept.set(key, value);
    }
  };
  return {
    get trouble() {
      return given.trouble;
    },
    get: (key) => (kept.has(key) ? (kept.get(key) ?? null) : (store()?.getItem(key) ?? null)),
    set: write,
    remove: (key) => write(key, null),
  };
}
