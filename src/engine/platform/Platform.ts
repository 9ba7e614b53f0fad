import type { Manifest } from '../assets/manifest.ts';

/** Texts by key. Any call may throw: the storage can be full or forbidden. */
export interface KeyValueStorage {
  get(key: string): string | null;
  set(key: string, value: string): void;
  remove(key: string): void;
}

/** Where the built assets come from. Addresses are the `file` and `page` names of the manifest. */
export interface AssetSource {
  manifest(): Promise<Manifest>;
  text(file: string): Promise<string>;
  /** A picture to draw with, by its file or by a full web address; null where nothing is drawn. */
  image(file: string): Promise<TexImageSource | null>;
  /** The address that the sound player and the font loader open. */
  address(file: string): string;
}

/** Everything the game takes from the world around it. It is handed over once, so that a test can replace any of it. */
export interface Platform {
  /** The device's clock in milliseconds since 1970. */
  now(): number;
  /** Calls back once after real milliseconds; neither pauses nor game speed change it. */
  setTimer(callback: () => void, milliseconds: number): number;
  clearTimer(timer: number): void;
  /** A number from 0 up to, but not including, 1. */
  random(): number;
  storage: KeyValueStorage;
  fetch: typeof fetch;
  assets: AssetSource;
  /** The device's language in lower case, such as "zh-tw". */
  language: string;
  /** The device's system. */
  system: 'ios' | 'android' | 'windows' | 'mac' | 'linux' | 'unknown';
  /** The app's native side, if the game runs inside one. */
  host: object | null;
  /** The canvas to draw on; null for a game without a screen. */
  canvas: HTMLCanvasElement | null;
}
