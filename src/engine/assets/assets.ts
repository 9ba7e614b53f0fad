import { engine } from '../core/Engine.ts';
import type { AssetSource } from '../platform/Platform.ts';
import type { AssetOf, AssetType } from './AssetType.ts';
import { Bundle, type Entry, type Finder } from './Bundle.ts';
import { Downloads } from './Downloads.ts';
import type { Manifest } from './manifest.ts';
import { placeOf } from './references.ts';
import { frameOfImage, type SpriteFrame } from './SpriteFrame.ts';

/** What one source of assets has given so far. */
class Library {
  reading: Promise<Map<string, Bundle>> | null = null;
  bundles: ReadonlyMap<string, Bundle> = new Map();
  /** The bundles that the game has asked for. */
  readonly opened = new Set<string>();
  readonly remote = new Map<string, Promise<SpriteFrame>>();
  readonly arrived = new Map<string, SpriteFrame>();
}

/** The pictures, prefabs, sounds, texts and maps of the game, in bundles that the content build has made. */
class Assets {
  // They stay loaded as long as their source is used, also when another engine starts.
  private readonly libraries = new WeakMap<AssetSource, Library>();

  /** Opens a bundle, so that its assets can be loaded; rejects when that takes more than `timeout` milliseconds. */
  async loadBundle(name: string, timeout?: number): Promise<Bundle> {
    const { library } = this;
    library.reading ??= readBundles(engine.platform.assets);
    const { reading } = library;
    try {
      const bundles = await inTime(reading, timeout);
      if (library.bundles.size === 0) library.bundles = bundles;
    } catch (error) {
      // The next call asks anew, since an answer that is late may never come.
      if (library.reading === reading) library.reading = null;
      throw new Error(`Bundle "${name}" does not load: ${(error as Error).message}`, { cause: error });
    }
    const bundle = library.bundles.get(name);
    if (!bundle) throw new Error(`There is no bundle "${name}"`);
    library.opened.add(name);
    return bundle;
  }

  /** A bundle that was loaded. */
  bundle(name: string): Bundle | null {
    const { opened, bundles } = this.library;
    return (opened.has(name) && bundles.get(name)) || null;
  }

  /** A loaded asset by a reference as prefabs write it: "texture/ui/panel", or "load:texture/logo" of another bundle. */
  get<T extends AssetType>(reference: string, type: T): AssetOf[T] | null {
    const { bundle, path } = placeOf(reference);
    return this.library.bundles.get(bundle)?.get(path, type) ?? null;
  }

  /** A picture from the web that has arrived. */
  remoteFrame(address: string): SpriteFrame | null {
    return this.library.arrived.get(address) ?? null;
  }

  /** Fetches a picture from the web, once per address; one that failed can be asked for again. */
  loadRemoteFrame(address: string): Promise<SpriteFrame> {
    const { remote, arrived } = this.library;
    let loading = remote.get(address);
    if (!loading) {
      loading = engine.platform.assets
        .image(address)
        .then(async (image) => frameOfImage(address, (await image?.decode()) ?? null));
      remote.set(address, loading);
      loading.then(
        (frame) => arrived.set(address, frame),
        () => remote.delete(address),
      );
    }
    return loading;
  }

  private get library(): Library {
    const source = engine.platform.assets;
    let library = this.libraries.get(source);
    if (!library) {
      library = new Library();
      this.libraries.set(source, library);
    }
    return library;
  }
}

/** The assets of the running game. */
export const assets = new Assets();

async function readBundles(source: AssetSource): Promise<Map<string, Bundle>> {
  const manifest = await source.manifest();
  const downloads = new Downloads(source, manifest.pages);
  const bundles = new Map<string, Bundle>();
  const find: Finder = (reference) => {
    const { bundle: name, path } = placeOf(reference);
    const bundle = bundles.get(name);
    const type = bundle?.typeOf(path);
    // A prefab that another one names is created when it is needed; loading it here could go round in circles.
    return bundle && type && type !== 'prefab' ? { bundle, path, type } : null;
  };
  for (const [name, entries] of entriesOf(source, manifest)) {
    bundles.set(name, new Bundle(name, entries, downloads, find));
  }
  return bundles;
}

/** The built files and the prefabs of each bundle. */
function entriesOf({ prefabs }: AssetSource, manifest: Manifest): Map<string, Map<string, Entry>> {
  const bundles = new Map<string, Map<string, Entry>>();
  for (const [name, files] of Object.entries(manifest.bundles)) bundles.set(name, new Map(Object.entries(files)));
  for (const [place, load] of Object.entries(prefabs)) {
    const slash = place.indexOf('/');
    const name = place.slice(0, slash);
    const entries = bundles.get(name) ?? new Map<string, Entry>();
    bundles.set(name, entries.set(place.slice(slash + 1), { type: 'prefab', load }));
  }
  return bundles;
}

function inTime<T>(work: Promise<T>, timeout?: number): Promise<T> {
  if (timeout === undefined) return work;
  const { platform } = engine;
  return new Promise((resolve, reject) => {
    const timer = platform.setTimer(() => reject(new Error(`no answer in ${timeout} ms`)), timeout);
    work.then(resolve, reject).finally(() => platform.clearTimer(timer));
  });
}
