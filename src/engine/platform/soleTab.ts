import { EngineEvent, engine } from '../core/Engine.ts';
import type { KeyValueStorage, Platform } from './Platform.ts';
import { pageText } from './pageTexts.ts';
import { secureDigits } from './secureDigits.ts';

/** Holds the mark of the tab that was opened last. */
const NEWEST_KEY = 'storage_owner';
/** Holds the mark of the tab that plays, as long as it may have something to save. */
const PLAYING_KEY = 'storage_playing';

/** Milliseconds that a newer tab waits for the older one. That one may have crashed, or be frozen. */
const LONGEST_WAIT = 2000;
/** Milliseconds after which it is too late for the older one to save. */
const LONGEST_SILENCE = 1500;

type Device = Pick<Platform, 'storage' | 'now'>;

interface StorageClaim extends KeyValueStorage {
  /** Whether no other tab has anything to save. */
  isFree(): boolean;
  /** Makes this tab the one that plays. Returns false if a newer one has been opened. */
  take(): boolean;
  /** Lets a newer tab have the storage at once. Call it when all is saved. */
  rest(): void;
  /** Saves and lets go for good if a newer tab has been opened. `changed` is what another tab has written. */
  check(changed?: string | null): void;
}

/**
 * Makes the caller the only one who writes to a storage that several tabs share. The latest claim wins: it waits until
 * the older one has called `save` and let go, or takes the storage after a while. From then on the older one drops all
 * its writes; it calls `onLost` once. The marks are in the storage itself, because browsers offer their locks to https
 * pages only, and because they arrive in other tabs in the order of the writes, after the record that was saved.
 */
export function claimStorage({ storage, now }: Device, save: () => void, onLost: () => void): StorageClaim {
  const id = `${now()} ${secureDigits(16)}`;
  const written = new Set<string>();
  let isPlaying = false;
  let isLost = false;
  storage.set(NEWEST_KEY, id);

  // The marks are missing after the player cleared the site's data, until the tab that plays sets them again.
  const newest = () => storage.get(NEWEST_KEY) ?? id;
  const isNewest = () => newest() === id;
  // A tab that wakes up learns of a newer one before it learns that this one plays by now.
  const isInTime = () => now() - Number.parseInt(newest(), 10) < LONGEST_SILENCE;
  const hasMark = () => storage.get(PLAYING_KEY) === id;
  const owns = () => !isLost && (isNewest() || (hasMark() && isInTime()));
  // The mark goes when the player clears the site's data, or when an older tab lets go after this one has begun.
  const mark = () => {
    if (!isPlaying || !isNewest()) return;
    if (!storage.get(NEWEST_KEY)) storage.set(NEWEST_KEY, id);
    if (!hasMark()) storage.set(PLAYING_KEY, id);
  };
  const lose = () => {
    if (isLost) return;
    isLost = true;
    onLost();
  };
  const rest = () => {
    isPlaying = false;
    if (owns() && hasMark()) storage.remove(PLAYING_KEY);
  };
  const check = (changed?: string | null) => {
    const isOver = isLost || !isNewest();
    // For a moment, a tab that was frozen still sees its own mark, and may write over what this one has saved.
    if (owns() && (isOver || written.has(changed ?? ''))) save();
    if (!isOver) return mark();
    rest();
    lose();
  };
  const write = (change: () => void) => {
    if (!owns()) return lose();
    mark();
    change();
  };

  return {
    isFree: () => !storage.get(PLAYING_KEY),
    take() {
      if (!isNewest()) lose();
      isPlaying = !isLost;
      mark();
      return isPlaying;
    },
    rest,
    check,
    get: (key) => storage.get(key),
    set: (key, value) =>
      write(() => {
        written.add(key);
        storage.set(key, value);
      }),
    remove: (key) => write(() => storage.remove(key)),
  };
}

/**
 * Resolves when this page may play: an older tab with the game has saved then. When the game is opened in a newer tab,
 * this page's game ends with a message. Call it before anything is read or stored.
 */
export async function runInOneTab(platform: Platform): Promise<void> {
  const { page, language } = platform;
  // For the older tab, its page goes.
  const save = () => engine.events.emit(EngineEvent.Hidden);
  const claim = claimStorage(platform, save, () => {
    platform.fetch = () => new Promise(() => {});
    // The write that noticed it may be in the middle of a frame.
    queueMicrotask(() => engine?.stop());
    page.showEnd(pageText('openElsewhere', language), pageText('playHere', language));
  });
  platform.storage = claim;

  let look = () => {};
  await new Promise<void>((resolve) => {
    look = () => claim.isFree() && resolve();
    window.addEventListener('storage', look);
    platform.setTimer(resolve, LONGEST_WAIT);
    look();
  });
  window.removeEventListener('storage', look);
  if (!claim.take()) await new Promise(() => {});

  window.addEventListener('storage', ({ key }) => claim.check(key));
  // On the window, it comes after the listeners of the document, which save. A frozen page misses the storage event.
  window.addEventListener('visibilitychange', () => {
    if (document.hidden) return claim.rest();
    claim.check();
    claim.take();
  });
}
