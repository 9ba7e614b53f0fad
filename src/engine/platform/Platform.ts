import type { Manifest } from '../assets/manifest.ts';
import type { Prefab } from '../prefab/Prefab.ts';

/** Texts by key. Any call may throw: the storage can be full or forbidden. */
export interface KeyValueStorage {
  get(key: string): string | null;
  set(key: string, value: string): void;
  remove(key: string): void;
}

/** The modules of prefabs by bundle and path, such as "game/prefab/ui/view/ViewForge"; `virtual:prefabs` gives all. */
export type PrefabModules = Readonly<Record<string, () => Promise<{ default: Prefab }>>>;

/** A picture file that has arrived, still compressed. */
export interface EncodedImage {
  /** Can be drawn as it is; the browser then decodes it on the spot. */
  element: HTMLImageElement | HTMLCanvasElement;
  /** Decodes it in the background. */
  decode(): Promise<ImageBitmap>;
}

/** Where the built assets come from. Files are the `file` and `page` names of the manifest. */
export interface AssetSource {
  manifest(): Promise<Manifest>;
  text(file: string): Promise<string>;
  data(file: string): Promise<ArrayBuffer>;
  /** A picture to draw with, by its file or by a full web address; null where nothing is drawn. */
  image(file: string): Promise<EncodedImage | null>;
  prefabs: PrefabModules;
}

/** A question above the game, drawn by the page itself. */
export interface Sheet {
  title: string;
  text: string;
  buttons: readonly string[];
  /** It closes by itself after so many seconds, which it counts down. */
  seconds?: number;
}

/** What the game may ask of the page around it. */
export interface Page {
  /** The full address from which relative ones start. */
  readonly address: string;
  /** Opens a web address outside the game; only http and https. */
  openUrl(address: string): void;
  /** Puts a text on the clipboard; false when the device refuses. */
  copyText(text: string): Promise<boolean>;
  /** Hands a text, and an address if there is one, to the device's share sheet; false when nothing was shared. */
  share(text: string, address?: string): Promise<boolean>;
  /** Gives the position of the button that was pressed, or -1 when the time ran out. */
  ask(sheet: Sheet): Promise<number>;
  /**
   * Covers the game with a message and a button that starts it anew: it failed, or the player left it. The answer takes
   * the message away, should the game go on after all.
   */
  showEnd(text: string, button: string): () => void;
  /** Starts the game anew. */
  reload(): void;
  /** Asks the browser not to clear the game's storage when space runs low. */
  keepStorage(): void;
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
  page: Page;
  /** The device's language in lower case, such as "zh-tw". */
  language: string;
  /** The device's system. */
  system: 'ios' | 'android' | 'windows' | 'mac' | 'linux' | 'unknown';
  /** The app's native side, if the game runs inside one. */
  host: object | null;
  /** The canvas to draw on; null for a game without a screen. */
  canvas: HTMLCanvasElement | null;
}
