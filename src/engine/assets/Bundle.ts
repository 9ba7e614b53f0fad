import { audio } from '../audio/audio.ts';
import { TileMap } from '../maps/TileMap.ts';
import type { PrefabModules } from '../platform/Platform.ts';
import type { Prefab } from '../prefab/Prefab.ts';
import type { AssetOf, AssetType } from './AssetType.ts';
import type { Downloads } from './Downloads.ts';
import { loadFont } from './Font.ts';
import type { AssetEntry, FileEntry } from './manifest.ts';
import { textsIn } from './references.ts';
import { cutFrame } from './SpriteFrame.ts';

/** What a bundle knows of one asset before it is loaded. */
export type Entry = AssetEntry | { type: 'prefab'; load: PrefabModules[string] };

/** Finds what a text names, if it names an asset. */
export type Finder = (reference: string) => { bundle: Bundle; path: string; type: AssetType } | null;

/**
 * A named part of the game's assets. An asset is loaded when everything it is drawn with is there, too: a prefab or
 * map comes with all that it names, and a frame with the others on its page.
 */
export class Bundle {
  private readonly loaded = new Map<string, unknown>();
  private readonly loading = new Map<string, Promise<unknown>>();
  /** The pages that each loaded prefab and map is drawn with. */
  private readonly pages = new Map<string, ReadonlySet<string>>();

  constructor(
    readonly name: string,
    private readonly entries: ReadonlyMap<string, Entry>,
    private readonly downloads: Downloads,
    private readonly find: Finder,
  ) {}

  /** The kind of an asset, loaded or not; nothing when there is none. */
  typeOf(path: string): AssetType | undefined {
    return this.entries.get(path)?.type;
  }

  /** A loaded asset; null when it is not loaded, or does not exist. */
  get<T extends AssetType>(path: string, type: T): AssetOf[T] | null {
    const entry = this.entries.get(path);
    if (entry?.type !== type) return null;
    const known = this.loaded.get(path) as AssetOf[T] | undefined;
    if (known) return known;
    const page = entry.type === 'frame' && this.downloads.page(entry.page);
    if (!page) return null;
    const frame = cutFrame(path, entry, page.texture, page.scale);
    this.loaded.set(path, frame);
    return frame as AssetOf[T];
  }

  /** Loads an asset unless it is loaded; after a failure it can be tried again. */
  load<T extends AssetType>(path: string, type: T): Promise<AssetOf[T]> {
    const known = this.get(path, type);
    if (known) return this.restore(path)?.then(() => known) ?? Promise.resolve(known);
    const entry = this.entries.get(path);
    if (entry?.type !== type) {
      const instead = entry ? `, but a ${entry.type}` : '';
      return Promise.reject(new Error(`Bundle "${this.name}" has no ${type} "${path}"${instead}`));
    }
    let loading = this.loading.get(path);
    if (!loading) {
      loading = this.make(path, entry).finally(() => this.loading.delete(path));
      this.loading.set(path, loading);
    }
    return loading as Promise<AssetOf[T]>;
  }

  /** Brings back the pixels that a loaded asset is drawn with, if any were evicted; null when all are there. */
  restore(path: string): Promise<unknown> | null {
    const decoding = [...this.pagesOf(path)].flatMap((page) => this.downloads.page(page)?.restore() ?? []);
    // A page that fails to decode now is decoded when it is drawn.
    return decoding.length > 0 ? Promise.allSettled(decoding) : null;
  }

  /** Loads all assets of a kind in a folder and the folders in it; "" is the whole bundle. */
  loadDir<T extends AssetType>(folder: string, type: T, except: readonly string[] = []): Promise<AssetOf[T][]> {
    return this.all(folder, type, (path) => this.load(path, type), except);
  }

  /** Fetches what a folder needs, so that loading it later takes no time. `get` does not find it before. */
  async preloadDir(folder: string, type: AssetType): Promise<void> {
    await this.all(folder, type, (path) => this.fetch(path));
  }

  private async all<T>(
    folder: string,
    type: AssetType,
    call: (path: string) => Promise<T>,
    except: readonly string[] = [],
  ): Promise<T[]> {
    const start = folder && !folder.endsWith('/') ? `${folder}/` : folder;
    const paths = [...this.entries].filter(
      ([path, entry]) => entry.type === type && path.startsWith(start) && !except.includes(path),
    );
    const results = await Promise.allSettled(paths.map(([path]) => call(path)));
    const failures = results.filter((result) => result.status === 'rejected').map(({ reason }) => reason as Error);
    if (failures.length === 0) return results.map((result) => (result as PromiseFulfilledResult<T>).value);
    const reasons = failures.map(({ message }) => `\n  ${message}`).join('');
    throw new Error(`Bundle "${this.name}": ${failures.length} of ${paths.length} in "${folder}" failed:${reasons}`);
  }

  private async make(path: string, entry: Entry): Promise<unknown> {
    try {
      if (entry.type === 'frame') {
        await this.downloads.loadPage(entry.page);
        return this.get(path, entry.type);
      }
      const made = entry.type === 'prefab' ? await this.makePrefab(path, entry.load) : await this.makeFile(path, entry);
      this.loaded.set(path, made);
      return made;
    } catch (error) {
      throw new Error(`"${path}" of bundle "${this.name}" does not load: ${(error as Error).message}`, {
        cause: error,
      });
    }
  }

  private async makePrefab(path: string, load: PrefabModules[string]): Promise<Prefab> {
    const { default: prefab } = await load();
    await this.loadNamed(path, textsIn(prefab));
    return prefab;
  }

  private async makeFile(path: string, { type, file, seconds = 0, openings, rest }: FileEntry): Promise<unknown> {
    const { downloads } = this;
    try {
      if (type === 'audio') return await audio.load(path, await downloads.data(file), seconds, openings);
      if (type === 'font') {
        return await loadFont(path, await downloads.data(file), rest ? await this.load(rest, type) : undefined);
      }
      const data = JSON.parse(await downloads.text(file));
      if (type === 'json') return data;
      await this.loadNamed(path, textsIn(data));
      return new TileMap(data);
    } finally {
      downloads.forget(file);
    }
  }

  private async fetch(path: string): Promise<void> {
    const { downloads } = this;
    const entry = this.entries.get(path);
    if (!entry || this.loaded.has(path)) return;
    if (entry.type === 'frame') await downloads.image(entry.page);
    else if (entry.type === 'prefab') await this.fetchNamed(textsIn((await entry.load()).default));
    else if (entry.type === 'audio' || entry.type === 'font') await downloads.data(entry.file);
    else await downloads.text(entry.file);
  }

  private async loadNamed(owner: string, references: Iterable<string>): Promise<void> {
    const named = this.named(references);
    await Promise.all(named.map(({ bundle, path, type }) => bundle.load(path, type)));
    this.pages.set(owner, new Set(named.flatMap(({ bundle, path }) => [...bundle.pagesOf(path)])));
  }

  private pagesOf(path: string): Iterable<string> {
    const entry = this.entries.get(path);
    return entry?.type === 'frame' ? [entry.page] : (this.pages.get(path) ?? []);
  }

  private fetchNamed(references: Iterable<string>): Promise<unknown> {
    return Promise.all(this.named(references).map(({ bundle, path }) => bundle.fetch(path)));
  }

  private named(references: Iterable<string>) {
    return [...references].map(this.find).filter((found) => found !== null);
  }
}
