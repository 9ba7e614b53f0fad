import { engine } from '../core/Engine.ts';
import type { KeyValueStorage, Platform } from './Platform.ts';
import { pageText } from './pageTexts.ts';
import { secureDigits } from './secureDigits.ts';

const OWNER_KEY = 'storage_owner';

interface StorageClaim extends KeyValueStorage {
  /** Returns whether the storage still belongs to this claim. */
  check(): boolean;
}

/**
 * Makes the caller the only one who writes to a storage that several tabs share. The latest claim wins; an older one
 * drops all its writes from then on and calls `onLost` once. The claim is a mark in the storage itself, because
 * browsers offer their locks to https pages only.
 */
export function claimStorage(storage: KeyValueStorage, onLost: () => void): StorageClaim {
  const id = secureDigits(16);
  let isLost = false;
  storage.set(OWNER_KEY, id);
  const check = () => {
    // The mark is missing after the player cleared the site's data.
    if (!isLost && (storage.get(OWNER_KEY) ?? id) !== id) {
      isLost = true;
      onLost();
    }
    return !isLost;
  };
  return {
    check,
    get: (key) => storage.get(key),
    set(key, value) {
      if (check()) storage.set(key, value);
    },
    remove(key) {
      if (check()) storage.remove(key);
    },
  };
}

/** Ends this page's game, with a message, when the game is opened in another tab. Call it before anything is stored. */
export function runInOneTab(platform: Platform): void {
  const { page, language } = platform;
  const claim = claimStorage(platform.storage, () => {
    platform.fetch = () => new Promise(() => {});
    // The write that noticed it may be in the middle of a frame.
    queueMicrotask(() => engine.stop());
    page.showEnd(pageText('openElsewhere', language), pageText('playHere', language));
  });
  platform.storage = claim;
  // A frozen page misses the storage event.
  window.addEventListener('storage', claim.check);
  document.addEventListener('visibilitychange', claim.check);
}
