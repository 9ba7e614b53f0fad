import type { AssetSource, KeyValueStorage, Platform } from './Platform.ts';
import { silentPage } from './silentPage.ts';

/** A platform without a screen, whose clock and storage a test moves by hand. */
export interface TestPlatform extends Platform {
  /** The device clock in milliseconds; set it to jump without running timers. */
  time: number;
  /** What is stored, to look at and to spoil. */
  stored: Map<string, string>;
  /** The timers that still wait. */
  timers: ReadonlyMap<number, unknown>;
  /** Lets real time pass and runs the timers that fall due. */
  advance(milliseconds: number): void;
}

const missing = async (file: string): Promise<never> => {
  throw new Error(`No asset "${file}"`);
};

const noAssets: AssetSource = {
  manifest: async () => ({ version: '0', pages: {}, bundles: {} }),
  text: missing,
  data: missing,
  image: async () => null,
  prefabs: {},
};

/** A seeded source, so that two runs are alike. */
export function seeded(seed: number): () => number {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let t = Math.imul(state ^ (state >>> 15), state | 1);
    t ^= t + Math.imul(t ^ (t >>> 7), t | 61);
    return ((t ^ (t >>> 14)) >>> 0) / 2 ** 32;
  };
}

/** A platform without a screen, with a clock that only the test moves; `changes` replace parts of it. */
export function createTestPlatform(changes: Partial<Platform> = {}): TestPlatform {
  const stored = new Map<string, string>();
  const storage: KeyValueStorage = {
    get: (key) => stored.get(key) ?? null,
    set: (key, value) => void stored.set(key, value),
    remove: (key) => void stored.delete(key),
  };
  const timers = new Map<number, { due: number; callback: () => void }>();
  let last = 0;
  return {
    time: Date.UTC(2026, 0, 5, 12),
    stored,
    timers,
    now() {
      return Math.round(this.time); // frames last fractions of a millisecond, and a real clock shows none
    },
    setTimer(callback, milliseconds) {
      timers.set(++last, { due: this.time + milliseconds, callback });
      return last;
    },
    clearTimer: (timer) => void timers.delete(timer),
    advance(milliseconds) {
      const end = this.time + milliseconds;
      for (;;) {
        const [next] = [...timers].filter(([, { due }]) => due <= end).sort((a, b) => a[1].due - b[1].due);
        if (!next) break;
        timers.delete(next[0]);
        this.time = Math.max(this.time, next[1].due);
        next[1].callback();
      }
      this.time = end;
    },
    random: seeded(7),
    storage,
    fetch: async () => {
      throw new TypeError('No network');
    },
    assets: noAssets,
    page: silentPage,
    language: 'en-us',
    system: 'unknown',
    host: null,
    canvas: null,
    ...changes,
  };
}
